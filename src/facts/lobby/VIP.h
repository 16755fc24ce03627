#pragma once
#include <optional>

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

    void Destroy() { vipData.reset(); }
    void Clear() { vipData.reset(); }
    void Set(int tID, int prev, int curr, int remainSec);
    void Refresh(int tID, int step);
    bool Stamp();  // today's; true when nobody has seen it yet
    bool isVIP() const { return vipData && vipData->isValid(); }

    std::optional<Data> vipData;
};
}  // namespace BusinessEvent
