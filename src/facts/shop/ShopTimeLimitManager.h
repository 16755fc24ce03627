#pragma once
#include "facts/shop/DirectChargeData.h"
#include "runtime/object/Signal.h"

// The one offer that the shop makes for a limited time.
class ShopTimeLimitManager {
public:
    static inline Signal changed;

    void Destroy();
    void Setting(const DirectChargeData& offer);
    // Sold out, it is let go: so it is fetched again on a day that has more of it.
    void OnBought(int tID);
    // True when there is nothing to show: its name reads the other way round.
    bool isShow() const { return !goods.isValid() || goods.isSoldOut() || goods.remainTimer.isExpire(); }
    // The service has one that the game doesn't know yet.
    bool OnCheckRefresh(int offers) const { return offers >= 1 && !goods.isValid(); }
    // True once for each offer on this machine: its box opens by itself then.
    bool OnCheckFirst() const;

    DirectChargeData goods;
};
