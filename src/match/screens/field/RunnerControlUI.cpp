#include "match/screens/field/RunnerControlUI.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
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

namespace {
constexpr int firstAhead = +BaseType::Base_2, firstBehind = +BaseType::Base_1;
}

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
    GiveOrders();
    ShowOrders();
}

void RunnerControlUI::OnAdvance(BaseType base) {
    const Engine::RunnerAI* runner = gameInterface().WhoIsNextTo(base);
    if (runner) orders[+base - firstAhead] = {runner->playerRole()};
    GiveOrders();
}

// Each makes room for the next.
void RunnerControlUI::OnAdvanceAll() {
    for (int base = +BaseType::Base_H; base >= firstAhead; --base) OnAdvance(BaseType(base));
}

void RunnerControlUI::OnReturn(BaseType base) {
    Order& onwards = orders[+base - firstBehind];
    if (onwards.isWaiting())
        onwards = {};
    else
        gameInterface().OnRun(base, false);
}

void RunnerControlUI::OnReturnAll() {
    orders = {};
    gameInterface().OnRunAll(false);
}

// An order ends with the run, and when he is out, turns back or has to touch his base again.
void RunnerControlUI::GiveOrders() {
    for (int base = +BaseType::Base_H; base >= firstAhead; --base) {
        Order& order = orders[base - firstAhead];
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(order.runner);
        if (!runner) continue;
        const bool isOnHisWay = Match::AIFunc::IsBoundFor(*runner, Match::MBaseType(base));
        if (!isOnHisWay && (order.isTaken || gameInterface().WhoIsNextTo(BaseType(base)) != runner)) {
            order = {};
            continue;
        }
        const bool goesNow = !isOnHisWay && gameInterface().MayRun(BaseType(base), true);
        if (goesNow) gameInterface().OnRun(BaseType(base), true);
        order.isTaken = isOnHisWay || goesNow;
    }
}

void RunnerControlUI::ShowOrders() {
    bool isAnybodyFree = false, isAnybodyOrdered = false, mayAnybodyReturn = false;
    for (size_t i = 0; i < orders.size(); ++i) {
        const Engine::RunnerAI* next = gameInterface().WhoIsNextTo(BaseType(firstAhead + i));
        const bool isFree = next && next->playerRole() != orders[i].runner;
        const bool isOrdered = !isFree && +orders[i].runner;
        Show(i, isFree || isOrdered, isOrdered);
        isAnybodyFree |= isFree, isAnybodyOrdered |= isOrdered;

        const bool mayReturn = orders[i].isWaiting() || gameInterface().MayRun(BaseType(firstBehind + i), false);
        UIUtil::SetButtonEnabled(button_Back[i], mayReturn);
        mayAnybodyReturn |= mayReturn;
    }
    Show(orders.size(), isAnybodyFree || isAnybodyOrdered, !isAnybodyFree && isAnybodyOrdered);
    UIUtil::SetButtonEnabled(button_AllBack, mayAnybodyReturn);
}

void RunnerControlUI::Show(size_t index, bool isPossible, bool isOrdered) {
    const Ref<Button>& button = button_On[index];
    UIUtil::SetButtonEnabled(button, isPossible);
    if (!button || std::exchange(isChecked[index], isOrdered) == isOrdered) return;
    UIUtil::SetImage(button->object().GetBelow<Image>(), UIUtil::GetAtlas("InGame"),
                     isOrdered ? "round-small-main-pressed" : "round-small-main");
    UIUtil::SetImage(button->icon, UIUtil::GetAtlas("Icons"), isOrdered ? "check" : "run");
}
