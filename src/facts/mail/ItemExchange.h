#pragma once
#include <string>
#include <vector>

#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"

// Items can be traded in for others, at rates that the service sets.
namespace ItemExchange {
struct Slot {
    NESTED_ENUM(State, Default, Exchangeable, Soldout)

    bool limited() const { return totalExchangeCount > 0; }
    int AbleExchangeCount() const;  // what the player can have now
    State ExchangeState() const;
    int64_t Price(int count) const { return int64_t(sourCount) * count; }
    std::string RemainingExchangeCountDesc() const;

    int SlotNum = 0;
    int sourTID = 0, sourCount = 0;  // that one of the other costs
    int destTID = 0;
    int takenCount = 0, totalExchangeCount = 0;  // of the other; without a total there is no limit
    bool IsEvent = false;
    ExpireTimer eventEndDate;
};

class Manager {
public:
    static inline Signal changed;

    Slot* Find(int slotNum);
    bool ExistsExchangeable() const;

    std::vector<Slot> slots;
};

int64_t GetRemainingItemCount(int itemTID);  // that the player owns, in the wallet too
}  // namespace ItemExchange
