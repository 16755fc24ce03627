#pragma once
#include "protocol/packets/SharedBlocks.h"

namespace Net {
struct SHOP_GOODS {
    struct Option {
        int32_t itemTID = 0, itemCount = 0;  // below 1 there is no such option
        int32_t price = 0, salePrice = 0;
        int32_t bonusTID = 0, bonusCount = 0;
        WIRE(itemTID, itemCount, price, salePrice, bonusTID, bonusCount)
    };

    int32_t shopUID = 0;
    uint8_t subCategory = 0;
    std::string title, description, mainTitle;
    uint8_t isMainGoods = 0;
    int32_t mainOrderNo = 0, orderNo = 0;
    int32_t remainSec = 0;  // on sale; 0 is for ever
    int32_t globalLimit = 0, globalBuy = 0;
    int32_t personalLimit = 0, personalBuy = 0;
    int32_t dailyLimit = 0, dailyBuy = 0;
    int32_t moneyType = 0;
    int32_t chargeTID = 0, onlyShowTID = 0;
    int32_t itemTID = 0;
    uint8_t isHot = 0, isSale = 0, isLimited = 0, isBonus = 0, isNew = 0, isEvent = 0;
    std::array<Option, 3> options;
    WIRE(shopUID, subCategory, title, description, mainTitle, isMainGoods, mainOrderNo, orderNo, remainSec, globalLimit,
         globalBuy, personalLimit, personalBuy, dailyLimit, dailyBuy, moneyType, chargeTID, onlyShowTID, itemTID, isHot,
         isSale, isLimited, isBonus, isNew, isEvent, options)
};

struct R_SHOP_LIST {
    uint8_t shopKind = 0;
    PACKET(27000, shopKind)
};
struct A_SHOP_LIST {
    uint8_t shopKind = 0;
    std::vector<SHOP_GOODS> goods;
    PACKET(27001, shopKind, goods)
};

struct R_SHOP_ELEMENT {
    int32_t shopLinkID = 0;
    PACKET(27002, shopLinkID)
};
struct A_SHOP_ELEMENT {
    int32_t unused = 0;
    SHOP_GOODS goods;
    PACKET(27003, unused, goods)
};

struct R_SHOP_BUY {
    int32_t shopUID = 0;
    uint8_t option = 0;
    uint8_t isSale = 0, isBonus = 0;  // what the player was promised
    PACKET(27004, shopUID, option, isSale, isBonus)
};
struct A_SHOP_BUY {
    int32_t shopUID = 0;
    int32_t itemTID = 0, itemCount = 0;
    int32_t bonusTID = 0, bonusCount = 0, unused = 0;
    int32_t openUID = 0, openCount = 0;  // a pack to be opened at once
    uint8_t useFilter = 0;
    std::vector<ITEM_INFO> items;
    std::vector<ITEM_TEAM_EQUIPMENT> teamEquipment;
    std::vector<EMBLEM_INFO> emblems;
    std::vector<UISKIN_INFO> skins;
    std::vector<GAMEMONEY> spent, gained, wallet;
    PACKET(27005, shopUID, itemTID, itemCount, bonusTID, bonusCount, unused, openUID, openCount, useFilter, items,
           teamEquipment, emblems, skins, spent, gained, wallet)
};

// Emblems that the player has earned the right to buy.
struct R_SHOP_EMBLEM_CONDITION_CLEAR_LIST {
    PACKET(20400)
};
struct A_SHOP_EMBLEM_CONDITION_CLEAR_LIST {
    std::vector<int32_t> emblemTIDs;
    PACKET(20401, emblemTIDs)
};
}  // namespace Net
