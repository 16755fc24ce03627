#include "match/screens/field/StealStateUI.h"

#include "engine/offense/AIFunc.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(StealStateUI)

namespace {
// With two outs and a full count, those who would be forced run anyway.
bool AreOnlyForcedRunnersGoing() {
    using enum Match::BaseRunnerState;
    if (Match::AIFunc::IsStealScene()) return false;
    const Match::BaseRunnerState bases = Match::AIFunc::GetBaseRunnerState();
    if (bases == Base1B3B) return !Match::Instance::gameInfo().steal3BtoHB();
    return bases == Base1B || bases == Base1B2B || bases == BaseFull;
}
}  // namespace

bool StealStateUI::IsShownIn(State state) const {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    return IsAnyOf(state, State::ThrowStart, State::Throw, State::ThrowEnd, State::Control) && !game.isReplayGame() &&
           game.gameInfo->isSteal() && game.defenseTeam().isMyTeam() && !AreOnlyForcedRunnersGoing();
}

void StealStateUI::Apply(State state) {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    if (game.isViewGame()) return Show(false, false);
    if (state == State::Throw) UIUtil::SetButtonEnabled(button_Throw, true);
    if (state != State::Control) Show(state != State::ThrowEnd, state != State::ThrowStart && !game.isAutoDefense());
}

void StealStateUI::Show(bool warning, bool button) {
    UIUtil::SetActive(object_isSteal, warning);
    UIUtil::SetActive(button_Throw, button);
}

// The order stands until somebody has the ball.
void StealStateUI::OnThrow() {
    UIUtil::SetButtonEnabled(button_Throw, false);
    Match::Instance::gameInterface().OnStealThrow();
}
