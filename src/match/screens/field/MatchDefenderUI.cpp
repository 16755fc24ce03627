#include "match/screens/field/MatchDefenderUI.h"

#include "engine/defense/Plans.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"

COMPONENT(MatchDefenderUI)

void MatchDefenderUI::Init() {
    NewBases(+MatchUI::Max);
    LoadUI(MatchUI::ThrowControl, "DefenserControlUI");
    LoadUI(MatchUI::Minimap, "MinimapUI");
    LoadUI(MatchUI::StealThrow, "StealStateUI");
}

// There is nothing to order any more, and the ball comes down behind the buttons.
void MatchDefenderUI::OnUpdate(State state) {
    StateScreen::OnUpdate(state);
    if (state == State::Control && Engine::Plans::IsLeavingPark()) SetActive(false);
}

bool MatchDefenderUI::IsShownIn(State state) const {
    using enum Match::GameStateType;
    return IsAnyOf(state, Ready2Hit, ThrowWait, ThrowStart, Throw, Hit, ThrowEnd, Hold, Control, ControlEnd, TurnEnd) &&
           (Match::Instance::defenseTeam().isMyTeam() || Match::Instance::gameMgr->isHighlightGame());
}
