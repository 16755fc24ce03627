#pragma once
#include <optional>
#include <vector>

#include "foundation/timers/ExpireTimer.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"

namespace BusinessEvent {
// The player's VIP pass, which gives him something each day.
class VIP {
public:
    static inline Signal changed;

    NESTED_ENUM(State, Rightnow, Already)  // today's stamp is still to be shown, or was

    struct Data {
        bool isValid() const { return tID >= 1 && !remain.isExpire(); }
        void RefreshPrev(int step);

        int tID = 0;                     // UserVIPTBL
        int prevStep = 0, currStep = 0;  // days: shown last, and reached
        int remainSec = 0;
        State state = State::Rightnow;
        ExpireTimer remain;
    };

    // What the pass's box shows: the latest answer of the service.
    struct Calendar {
        int tID = 0;
        int todayStep = 0;
        int remainSec = 0;
        bool isVIP = false;
        bool isAnimation = false;  // today's stamp is new
        std::vector<int> lstRewardDays;
    };

    void Destroy() { vipData.reset(); }
    void Clear() { vipData.reset(); }
    void Set(int tID, int prev, int curr, int remainSec);
    void Refresh(int tID, int step);
    bool Stamp();  // today's; true when nobody has seen it yet
    bool isVIP() const { return vipData && vipData->isValid(); }

    std::optional<Data> vipData;
    Calendar calendar;
};
}  // namespace BusinessEvent
