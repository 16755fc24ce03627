#pragma once
#include "net/wire/Fields.h"

// Offers of the shop that the lobby shows by itself.
namespace Net {
struct R_SHOP_POPUP_CONDITION_CLEAR_LIST {
    PACKET(27112)
};
struct A_SHOP_POPUP_CONDITION_CLEAR_LIST {
    struct Offer {
        int32_t shopLinkTID = 0;
        std::string name;
        int32_t TID = 0, limitCount = 0, buyCount = 0, remainSec = 0;
        WIRE(shopLinkTID, name, TID, limitCount, buyCount, remainSec)
    };
    std::vector<Offer> offers;
    PACKET(27113, offers)
};

struct R_SHOP_TIME_LIMIT_EXISTS_CHECK {
    PACKET(27116)
};
struct A_SHOP_TIME_LIMIT_EXISTS_CHECK {
    int32_t offers = 0;
    PACKET(27117, offers)
};

struct R_SHOP_TIME_LIMIT {
    PACKET(27118)
};
struct A_SHOP_TIME_LIMIT {
    int32_t shopUID = 0, TID = 0, onlyShowTID = 0, shopLinkTID = 0;
    Ascii imageName;
    int32_t buyCount = 0, limitCount = 0, remainSec = 0;
    PACKET(27119, shopUID, TID, onlyShowTID, shopLinkTID, imageName, buyCount, limitCount, remainSec)
};

// The player has just unlocked one.
struct E_SHOP_CONDITION_IMAGE {
    int32_t TID = 0, shopLinkTID = 0;
    uint8_t noticeType = 0, sellType = 0;
    Ascii imageName;
    int32_t remainSec = 0;
    PACKET(29008, TID, shopLinkTID, noticeType, sellType, imageName, remainSec)
};
}  // namespace Net
