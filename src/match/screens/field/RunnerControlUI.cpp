#include "match/screens/field/RunnerControlUI.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/UIUtil.h"

COMPONENT(RunnerControlUI)

bool RunnerControlUI::IsShownIn(State state) const {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    return state == State::Control && game.isManualGame() && game.attackTeam().isMyTeam() && !game.isAutoRunning() &&
           !Engine::Instance::INFO_CONTAINER().IsBigHomeRun();
}

void RunnerControlUI::ShowOrders() {
    const Match::GameInterface& match = Match::Instance::gameInterface();
    for (const bool isAdvance : {true, false}) {
        const int firstBase = isAdvance ? +Match::BaseType::Base_2 : +Match::BaseType::Base_1;
        bool isAnybodyReady = false;
        for (int i = 0; auto& button : isAdvance ? button_On : button_Back) {
            const bool isReady = match.MayRun(Match::BaseType(firstBase + i++), isAdvance);
            UIUtil::SetButtonEnabled(button, isReady);
            isAnybodyReady |= isReady;
        }
        UIUtil::SetButtonEnabled(isAdvance ? button_AllOn : button_AllBack, isAnybodyReady);
    }
}

void RunnerControlUI::OnAdvance(Match::BaseType base) { Match::Instance::gameInterface().OnRun(base, true); }
void RunnerControlUI::OnReturn(Match::BaseType base) { Match::Instance::gameInterface().OnRun(base, false); }
void RunnerControlUI::OnAdvanceAll() { Match::Instance::gameInterface().OnRunAll(true); }
void RunnerControlUI::OnReturnAll() { Match::Instance::gameInterface().OnRunAll(false); }
