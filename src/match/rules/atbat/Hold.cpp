#include "match/rules/atbat/Hold.h"

#include "engine/core/EventManager.h"
#include "engine/core/Option.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/running/RunnerMove.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/GameAct.h"
#include "match/rules/RuleValues.h"

namespace Match {
void Hold::CheckHoldBaseByAI() {
    if (Engine::Instance::OPTION().GetFlag(Engine::Option::Flag::Disable_AI_Hold)) return;
    const BaseType target = FindRunnerHoldTarget();
    holdBase = target != BaseType::Max && CalcExecuteAIRunnerHold(target) ? target : BaseType::Max;
}

// The man who has an open base ahead of him, unless that is home.
BaseType Hold::FindRunnerHoldTarget() const {
    const GameInfo& game = gameInfo();
    if (game.outCount() == 2 && game.strikeCount() == 2 && game.ballCount() == 3) return BaseType::Max;
    if (PlayerAt(ePP_RUNNER_2B)) return PlayerAt(ePP_RUNNER_3B) ? BaseType::Max : BaseType::Base_2;
    return PlayerAt(ePP_RUNNER_1B) ? BaseType::Base_1 : BaseType::Max;
}

bool Hold::CalcExecuteAIRunnerHold(BaseType base) const {
    const bool isFirst = base == BaseType::Base_1;
    const float speed = OwnStat(*PlayerAt(isFirst ? ePP_RUNNER_1B : ePP_RUNNER_2B), PlayerDetailStat::R_Speed);
    return MatchUtility::CheckRandomPer100(
        ByStat(isFirst ? PitchAI::Pitcher_Pickoff_1B_Min : PitchAI::Pitcher_Pickoff_2B_Min, speed));
}

// The computer's pitcher may notice who has strayed too far from his base.
void Hold::LookOverAgain() {
    constexpr float noticesHim = 25;  // percent
    const bool isOff = Engine::Instance::OPTION().GetFlag(Engine::Option::Flag::Disable_AI_Hold) || activeForce();
    if (holdBase != BaseType::Max || isOff || !gameMgr.defenseTeam().isAI()) return;
    const BaseType target = FindRunnerHoldTarget();
    if (target == BaseType::Max || !gameMgr.gameAct->overLead.IsFarFrom(target)) return;
    if (MatchUtility::CheckRandomPer100(noticesHim)) holdBase = target;
}

void Hold::OnHoldBase() {
    LookOverAgain();
    gameInfo().holdBase = holdBase;
}

// The pitcher lets him take his lead before he throws over.
bool Hold::IsRunnerSteppingOff() const {
    if (holdBase == BaseType::Max) return false;
    const auto* runner = Engine::Instance::GetRunner(E_PLAYER_POSITION(+ePP_BATTER + +holdBase));
    return runner && runner->move &&
           (runner->currState() == Engine::RunnerState::Wait || runner->move->isSidestepping());
}

bool Hold::OnActive() {
    const BaseType base = gameInfo().holdBase;
    if (base < BaseType::Base_1 || base > BaseType::Base_3) return false;
    auto& events = Engine::Instance::EVENT_MANAGER();
    events.OnEvent_Defense(DEFENSE_EVENT_TYPE::HoldBase, +base);
    events.OnEvent_Judgement(JUDGE_EVENT_TYPE::HoldBase, MBaseType(base));
    return true;
}
}  // namespace Match
