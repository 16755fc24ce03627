#pragma once
#include <map>
#include <optional>

#include "facts/lobby/BusinessEventType.h"
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Signal.h"

// Times at which some matches pay more.
namespace BusinessEvent {
struct HotTimeValue {
    bool isValid() const { return rewardRate > 0; }

    int rewardRate = 1;
};

struct Data {
    bool isValid() const { return value.isValid() && !remainTimer.isExpire(); }

    HotTimeValue value;
    ExpireTimer remainTimer;
};

class Instance {
public:
    static inline Signal changed;

    void Initialize() { Clear(); }
    void Destroy() { Clear(); }

    void Add(Type type, std::optional<HotTimeValue> value, int remainSec);  // in place of the one before
    void Remove(Type type) { dicDatas.erase(type); }
    void Clear() { dicDatas.clear(); }
    const Data* Get(Type type) const;  // also one that is over

private:
    std::map<Type, Data> dicDatas;
};

namespace Utility {
std::optional<HotTimeValue> GetData(Type eventType, int rewardRate);  // none for a type that this game doesn't know
}
}  // namespace BusinessEvent
