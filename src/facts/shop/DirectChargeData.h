#pragma once
#include <string>

#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

ENUM(DirectGoodsNoticeType, None, Popup)
ENUM(DirectGoodsSellType, Once = 1, Period)

// An offer of the shop that the lobby shows by itself, until it ends.
struct DirectChargeData {
    void Setting() { remainTimer.Active(isPeriod() ? remainTime : 0); }

    bool isValid() const { return tID > 0; }
    bool isPeriod() const { return sellType == DirectGoodsSellType::Period; }
    bool isCountLimit() const { return limitCount > 0; }
    bool isSoldOut() const { return isCountLimit() && buyCount >= limitCount; }

    int tID = 0;      // of its goods; below 1 there is none
    int shopUID = 0;  // tells one time-limited offer from the next
    int onlyShowTID = 0;
    int shopLinkTID = 0;  // ShopPopUpTBL, which has its pictures
    std::string name, imageName, imageButtonName;
    DirectGoodsNoticeType noticeType = DirectGoodsNoticeType::None;
    DirectGoodsSellType sellType = DirectGoodsSellType::Once;
    int remainTime = 0;  // in seconds, when it came
    ExpireTimer remainTimer;
    int buyCount = 0, limitCount = 0;
};
