#include "match/rules/atbat/Steal.h"

#include "engine/actors/Actor.h"
#include "engine/core/Chance.h"
#include "engine/core/EventManager.h"
#include "engine/core/Option.h"
#include "engine/defense/throwing/DThrowFunc.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/DefaultRunnerConstTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/Pitching.h"
#include "match/rules/tables/AISituationTables.h"

namespace Match {
namespace {
constexpr float luckOfTheJump = 0.3f;

float StealRunTime(const Engine::RunnerAI& runner) {
    const Vec3 base = Engine::Utility::GetBasePos(Engine::NextBase(runner.currentBase));
    return AIFunc::CalcExpectedRunTime(&runner, runner.GetPosition(), base) +
           DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::Steal_Judgement_Delay);
}

// From the catcher's glove to the tag.
float CatcherThrowTime(MBaseType base) {
    const Engine::DPlayer* catcher = Engine::Instance::GetDPlayer(ePP_C);
    if (!catcher) return 0;
    const auto flight = Engine::DThrowFunc::CalcThrowTime(*catcher, catcher->FootStepPos(),
                                                          Engine::Utility::GetBasePos(base), base, true);
    return flight.value_or(0) + Engine::DThrowFunc::GetGeneralThrowTime() + Engine::DDefine::Default_Tag_Ready_Time;
}
}  // namespace

void Steal::OnLeadRunner() {
    Engine::Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::CalcRunnerLead);
    OnResetRunner();
    for (auto role : runnerRoles)
        At(role) = {
            .isEnable = IsEnableStealAI(role), .delayTime = CalcStealDelayTime(role), .safeShare = SafeShare(role)};
}

void Steal::CheckStealBaseByAI() {
    if (Engine::Instance::OPTION().GetFlag(Engine::Option::Flag::Disable_AI_Steal)) return;
    for (Runner& runner : runners) runner.isSteal = runner.isEnable;
}

bool Steal::IsEnableStealAI(E_PLAYER_POSITION role) const {
    const Player* runner = PlayerAt(role);
    if (!runner || !runner->actor || !runner->actor->aiRunner) return false;
    if (Engine::Instance::INFO_CONTAINER().OffenseControlType == MControlType::Replay_Playing) return false;

    AISituation now = AttackSituation();
    const bool runsAnyway = now.outCount == 2 && now.ballCount == 3 && now.strikeCount == 2;
    if (runsAnyway) {
        now.scoreType = ScoreType::Any;
        now.lead = AISituationData::any;
    }
    auto situation = AISituationTBL::GetData(now);
    if (!situation) return false;

    auto habit =
        AIRunnerConditionTBL::GetData(+Engine::StartBaseOf(role), int(OwnStat(*runner, PlayerDetailStat::R_Speed)),
                                      runsAnyway ? StealChance::Any : JudgeRace(role), situation->id);
    if (!habit) return false;
    const float sense = OwnStat(*runner, PlayerDetailStat::R_StealSense);
    return MatchUtility::CheckRandomPer100(100 *
                                           MatchUtility::LerpByStat(habit->stealTryMin, habit->stealTryMax, sense));
}

// In seconds, for one who is off with the pitcher's first move.
float Steal::BehindTheBall(E_PLAYER_POSITION role) const {
    const Engine::RunnerAI& runner = *PlayerAt(role)->actor->aiRunner;
    return StealRunTime(runner) - PitchTime() - CatcherThrowTime(Engine::NextBase(runner.startBase()));
}

StealChance Steal::JudgeRace(E_PLAYER_POSITION role) const {
    const float late = BehindTheBall(role) - HeadStart(role);
    const bool isMyTeam = gameMgr.attackTeam().isMyTeam();
    if (late <= -AIRunnerTBL::GetValue(AIRunnerType::Steel_Success, isMyTeam)) return StealChance::Success;
    if (late >= AIRunnerTBL::GetValue(AIRunnerType::Steel_Impossible, isMyTeam)) return StealChance::Impossible;
    return StealChance::Maybe;
}

// From his first move to the catcher's glove, for a good fastball.
float Steal::PitchTime() const {
    constexpr float goodSpeed = 0.9f, toTheGlove = 1.1f;
    float delivery = Engine::Utility::GetPlayerAnimationPlayTime(ePP_P, "throw_1");
    if (delivery < 0) delivery = Engine::Utility::GetPlayerAnimationPlayTime(ePP_P, "SetPosition_Throw");
    const int fastball = pitcherAttribute().GetFirstPitchTID();
    return delivery + toTheGlove * Pitching::CalcBallReachTime(pitcher(), fastball, PitchRelease::Normal, goodSpeed);
}

// It hangs on his jump: with the best he is still in time, with the worst he no longer is.
float Steal::SafeShare(E_PLAYER_POSITION role) const {
    constexpr float latestStart = 0.56f, leastSure = 0.02f, mostSure = 0.9f;
    const Player* runner = PlayerAt(role);
    if (!runner || !runner->actor || !runner->actor->aiRunner) return 0;
    const float usual = UsualDelay(role), spare = latestStart - BehindTheBall(role) + HeadStart(role);
    return std::clamp((spare - usual * (1 - luckOfTheJump)) / (2 * luckOfTheJump * usual), leastSure, mostSure);
}

float Steal::UsualDelay(E_PLAYER_POSITION role) const {
    return DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::Steal_DelayTime) +
           Engine::Instance::GetActor(role)->actorAttrib.GetAttrib(
               Engine::ActorAttributeType::R_AddStat_Steal_DelayTime);
}

// Nobody holds a man at second. But he isn't off before the pitcher.
float Steal::HeadStart(E_PLAYER_POSITION role) const {
    if (role != ePP_RUNNER_2B) return 0;
    return std::min(DefaultRunnerConstTBL::GetData(DefaultRunnerConstType::SecondLeadingTime),
                    UsualDelay(role) * (1 - luckOfTheJump));
}

float Steal::CalcStealDelayTime(E_PLAYER_POSITION role) const {
    const Player* runner = PlayerAt(role);
    if (!runner || !runner->actor) return 0;
    const float jump = 1 + Chance::rules().Float(-luckOfTheJump, luckOfTheJump);
    return runner->tendency->effect.Accept_StealDelay(UsualDelay(role) * jump - HeadStart(role));
}

void Steal::SetStealRunner(E_PLAYER_POSITION role, bool isSteal) {
    if (Engine::Utility::IsRunner(role)) At(role).isSteal = isSteal;
}

void Steal::SetStealDelayTime(E_PLAYER_POSITION role, float seconds) {
    if (Engine::Utility::IsRunner(role)) At(role).delayTime = seconds;
}

void Steal::OnVerifyStealState() {
    for (auto [behind, ahead] : {std::pair(ePP_RUNNER_2B, ePP_RUNNER_3B), std::pair(ePP_RUNNER_1B, ePP_RUNNER_2B)})
        if (PlayerAt(ahead) && !At(ahead).isSteal) At(behind).isSteal = false;
}

void Steal::OnStealRunner() {
    for (auto role : runnerRoles) {
        const Runner& runner = At(role);
        const auto target = BaseType(Engine::NextBase(Engine::StartBaseOf(role)));
        gameInfo().SetStealBase(target, runner.isSteal, runner.isSteal ? runner.delayTime : 0);
    }
}

void Steal::OnResetRunner() {
    runners = {};
    Engine::Instance::INFO_CONTAINER().ResetStealInfo();
}
}  // namespace Match
