#include "match/flow/RunnerOrders.h"

#include "engine/core/Instance.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"

namespace Match {
namespace {
// Each makes room for the next.
constexpr BaseType ahead[] = {BaseType::Base_H, BaseType::Base_3, BaseType::Base_2},
                   behind[] = {BaseType::Base_1, BaseType::Base_2, BaseType::Base_3};
}  // namespace

void RunnerOrders::Advance(BaseType base) {
    const Engine::RunnerAI* runner = Instance::gameInterface().WhoIsNextTo(base);
    if (runner) orders[Index(base)] = {runner->playerRole()};
    Give();
}

void RunnerOrders::AdvanceAll() {
    for (BaseType base : ahead) Advance(base);
}

// Who hasn't gone yet just stays.
void RunnerOrders::Return(BaseType base) {
    Order& onwards = orders[Index(BaseType(+base + 1))];
    if (onwards.isWaiting())
        onwards = {};
    else
        Instance::gameInterface().OnRun(base, false);
}

void RunnerOrders::ReturnAll() {
    orders = {};
    for (BaseType base : behind) Return(base);
}

// An order ends with the run, and when he is out, turns back or has to touch his base again.
void RunnerOrders::Give() {
    GameInterface& user = Instance::gameInterface();
    for (BaseType base : ahead) {
        Order& order = orders[Index(base)];
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(order.runner);
        if (!runner) continue;
        const bool isOnHisWay = AIFunc::IsBoundFor(*runner, MBaseType(base));
        if (!isOnHisWay && (order.isTaken || user.WhoIsNextTo(base) != runner)) {
            order = {};
            continue;
        }
        const bool goesNow = !isOnHisWay && user.MayRun(base, true);
        if (goesNow) user.OnRun(base, true);
        order.isTaken = isOnHisWay || goesNow;
    }
}
}  // namespace Match
