#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

namespace Service {
struct ShopOptionData {
    bool isSale() const { return salePrice < price; }
    bool isBonus() const { return bonusTID > 0; }

    int count = 0;  // below 1 there is no such option
    int price = 0, salePrice = 0;
    int bonusTID = 0, bonusCount = 0;

    COLUMNS(count, price, salePrice, bonusTID, bonusCount)
};

struct ShopGoodsData {
    bool isSale() const { return std::ranges::any_of(options, &ShopOptionData::isSale); }
    bool isBonus() const { return std::ranges::any_of(options, &ShopOptionData::isBonus); }

    int shopUID = 0;
    int shopKind = 0, subCategory = 0;
    int linkID = 0;                             // by which emblems, skins and offers name it
    std::string title, description, mainTitle;  // without a title it is called as its item is
    int mainOrderNo = 0, orderNo = 0;           // without a mainOrderNo it isn't on the main page
    int firstDay = 0, days = 0;                 // of each week, Sunday is 0; 0 days are all of them
    int level = 0;                              // that the player must have reached
    int personalLimit = 0, dailyLimit = 0;      // 0 is none
    MoneyType moneyType = MoneyType::Gold;
    int vipTID = 0;  // a pass that comes with it
    int itemTID = 0;
    bool isHot = false, isEvent = false, isNew = false;
    std::array<ShopOptionData, 3> options;

    COLUMNS(shopUID, shopKind, subCategory, linkID, title, description, mainTitle, mainOrderNo, orderNo, firstDay, days,
            level, personalLimit, dailyLimit, moneyType, vipTID, itemTID, IfOne(isHot), IfOne(isEvent), IfOne(isNew),
            options)
};

// All that the shop sells, and for how much.
class ShopGoodsTBL : public KeyedTable<ShopGoodsTBL, ShopGoodsData, &ShopGoodsData::shopUID> {};
}  // namespace Service
