#pragma once
#include <vector>

#include "facts/shop/DirectChargeData.h"
#include "runtime/object/Signal.h"

// The offers that the player has unlocked. Each goes when its time is over.
class ShopConditionManager {
public:
    static inline Signal changed;

    void Destroy();
    // Not one that he has already, that is sold out or over, or that has no end.
    void Add(const DirectChargeData& offer);
    void OnBought(int tID);  // one that is sold out goes
    bool isRemain() const { return !lst.empty(); }

    std::vector<DirectChargeData> lst;

private:
    void OnExpire(int tID);
    bool IsContain(int tID) const;
};
