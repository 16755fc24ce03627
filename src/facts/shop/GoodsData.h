#pragma once
#include <array>
#include <vector>

#include "cards/items/ItemUnit.h"
#include "facts/shop/DirectChargeData.h"

ENUM(ShopTag, HOT, SALE, LIMITE, BONUSE, EVENT, NEW)

namespace Shop {
// So many of it, for that price.
struct BuyOption {
    bool isDiscount() const { return priceDiscount > 0 && priceDiscount != priceOriginal; }

    int itemTID = 0;  // 0: that of the goods
    int itemCount = 0;
    int priceOriginal = 0, priceDiscount = 0;
    ItemUnitEx bonusItem;  // for nothing on top
};
}  // namespace Shop

// Something that the shop sells.
struct GoodsData {
    bool GetActiveTag(ShopTag tag) const { return lstTags[size_t(tag)]; }
    void SetActiveTag(ShopTag tag, bool isActive) { lstTags[size_t(tag)] = isActive; }
    int ItemOf(const Shop::BuyOption& option) const { return option.itemTID ? option.itemTID : itemTID; }
    bool isSoldOut() const {
        return (personalLimit > 0 && personalBuy >= personalLimit) || (dailyLimit > 0 && dailyBuy >= dailyLimit);
    }
    // Its places in the lists. Numbers go up to 255, so what is sold out comes last.
    int order() const { return isSoldOut() ? orderNo << 8 : orderNo; }
    int mainOrder() const { return isSoldOut() ? mainOrderNo << 8 : mainOrderNo; }

    int shopUID = 0;
    int itemTID = 0;
    int subCategory = 0;
    MoneyType moneyType = MoneyType::Gold;
    std::string goodsTitle, goodsDescript, mainTitle;
    std::vector<Shop::BuyOption> buyOptions;
    int orderNo = 0, mainOrderNo = 0;
    std::array<bool, 6> lstTags{};  // by ShopTag
    bool isMainGoods = false;
    bool isOnTimer = false;
    ExpireTimer remainTimer;
    int globalLimit = 0, globalBuy = 0;  // below 1 there is no limit
    int personalLimit = 0, personalBuy = 0;
    int dailyLimit = 0, dailyBuy = 0;
    DirectChargeData chargeData;
};
