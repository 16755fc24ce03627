#include "facts/lobby/VIP.h"

#include <utility>

#include "foundation/app/DataCenter.h"

namespace BusinessEvent {
static const bool vipFilled = DataCenter::Inst::Fill<VIP, &DataCenter::Inst::vip>("vip");

void VIP::Data::RefreshPrev(int step) {
    prevStep = step;
    if (step < currStep) return;
    currStep = step;
    state = State::Rightnow;
}

void VIP::Set(int tID, int prev, int curr, int remainSec) {
    if (tID < 1) return;
    changed.Raise();
    vipData = {tID,
               prev,
               curr,
               remainSec,
               prev == curr ? State::Already : State::Rightnow,
               ExpireTimer::FromSeconds(remainSec)};
}

void VIP::Refresh(int tID, int step) {
    changed.Raise();
    if (vipData && vipData->tID == tID) vipData->RefreshPrev(step);
}

bool VIP::Stamp() {
    changed.Raise();
    return isVIP() && std::exchange(vipData->state, State::Already) == State::Rightnow;
}
}  // namespace BusinessEvent
