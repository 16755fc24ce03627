#include "match/screens/replay/ReplaySkipUI.h"

#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"

COMPONENT(ReplaySkipUI)

bool ReplaySkipUI::IsShownIn(State state) const {
    return (state >= State::Ready2Hit && state <= State::TurnEnd) ||
           (state >= State::ChangeInning && state <= State::Pause);
}

void ReplaySkipUI::OnClickSkip() { Match::Instance::gameInterface().OnSkip(); }
