#include "match/screens/field/MatchRunnerUI.h"

#include "engine/defense/Plans.h"
#include "match/data/Team.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"

COMPONENT(MatchRunnerUI)

void MatchRunnerUI::Init() {
    NewBases(+MatchUI::Max);
    LoadUI(MatchUI::RunControl, "RunnerControlUI");
    LoadUI(MatchUI::Minimap, "MinimapUI");
}

// There is nothing to order any more, and the ball comes down behind the buttons.
void MatchRunnerUI::OnUpdate(State state) {
    StateScreen::OnUpdate(state);
    if (state == State::Control && Engine::Plans::IsLeavingPark()) SetActive(false);
}

bool MatchRunnerUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    return IsAnyOf(state, Ready2Hit, ThrowWait, ThrowStart, Throw, Hit, ThrowEnd, Control, ControlEnd, TurnEnd) &&
           Match::Instance::attackTeam().isMyTeam();
}
