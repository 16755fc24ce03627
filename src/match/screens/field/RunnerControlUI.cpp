#include "match/screens/field/RunnerControlUI.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "ui/UIUtil.h"

COMPONENT(RunnerControlUI)

using Match::BaseType, Match::Instance::gameInterface;

bool RunnerControlUI::IsShownIn(State state) const {
    const Match::GameManager& game = *Match::Instance::gameMgr;
    return state == State::Control && game.isManualGame() && game.attackTeam().isMyTeam() && !game.isAutoRunning() &&
           !Engine::Instance::INFO_CONTAINER().IsBigHomeRun();
}

void RunnerControlUI::Apply(State) {
    orders = {};
    ShowOrders();
}

void RunnerControlUI::OnUpdate(State) {
    orders.Give();
    ShowOrders();
}

void RunnerControlUI::ShowOrders() {
    bool isAnybodyFree = false, isAnybodyOrdered = false, mayAnybodyReturn = false;
    for (size_t i = 0; i < button_Back.size(); ++i) {
        const BaseType behind = BaseType(+BaseType::Base_1 + i), ahead = BaseType(+behind + 1);
        const Match::RunnerOrders::Order& order = orders.For(ahead);
        const Engine::RunnerAI* next = gameInterface().WhoIsNextTo(ahead);
        const bool isFree = next && next->playerRole() != order.runner;
        const bool isOrdered = !isFree && +order.runner;
        Show(i, isFree || isOrdered, isOrdered);
        isAnybodyFree |= isFree;
        isAnybodyOrdered |= isOrdered;

        const bool mayReturn = order.isWaiting() || gameInterface().MayRun(behind, false);
        UIUtil::SetButtonEnabled(button_Back[i], mayReturn);
        mayAnybodyReturn |= mayReturn;
    }
    Show(button_Back.size(), isAnybodyFree || isAnybodyOrdered, !isAnybodyFree && isAnybodyOrdered);
    UIUtil::SetButtonEnabled(button_AllBack, mayAnybodyReturn);
}

void RunnerControlUI::Show(size_t index, bool isPossible, bool isOrdered) {
    const Ref<Button>& button = button_On[index];
    UIUtil::SetButtonEnabled(button, isPossible);
    if (!button || isChecked[index] == isOrdered) return;
    isChecked[index] = isOrdered;
    UIUtil::SetImage(button->object().GetBelow<Image>(), UIUtil::GetAtlas("InGame"),
                     isOrdered ? "round-small-main-pressed" : "round-small-main");
    UIUtil::SetImage(button->icon, UIUtil::GetAtlas("Icons"), isOrdered ? "check" : "run");
}
