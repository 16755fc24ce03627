#pragma once
#include <map>

#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"

// Times at which some matches pay more.
namespace BusinessEvent {
ENUM(Type, None, HotTime_VersusAction_Gold, HotTime_VersusHighlight_Gold, Max)

struct Data {
    bool isValid() const { return rewardRate > 0 && !remainTimer.isExpire(); }

    int rewardRate = 1;
    ExpireTimer remainTimer;
};

class Instance {
public:
    void Initialize() { dicDatas.clear(); }
    void Destroy() { dicDatas.clear(); }

    // In place of the one before; other types than those above are no event.
    void Add(Type type, int rewardRate, int remainSec);
    const Data* Get(Type type) const;

private:
    std::map<Type, Data> dicDatas;
};
}  // namespace BusinessEvent
