#include "match/flow/rulings/ActState.h"

#include "account/UserPlayPattern.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Chance.h"
#include "engine/defense/DefenseTables.h"
#include "engine/offense/AIFunc.h"
#include "facts/match/GameSituation.h"
#include "match/data/Team.h"
#include "match/flow/rulings/Cues.h"
#include "match/presentation/PlayerManager.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/tables/AISituationTables.h"

namespace Match::ActState {
namespace {
void OnBallDead() {
    if (Info().hitResult() == HitResult::Homerun) {
        Game().SetGameState(GameStateType::HomeRun, true);
    } else if (Info().hitResult() == HitResult::GroundDouble) {
        RuleTurn(TurnResult::GroundRuleDouble);
        Tell(OFFENSE_EVENT_TYPE::GroundDouble);
    }
    Engine::Instance::BALL_MANAGER().DestroyBall();
    Game().gameCamera().SetTarget({});
}

void OnBallLands() {
    constexpr float nearTheLine = 40, pastTheBases = 30;  // degrees, metres
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    if (Info().hitResult() == HitResult::BuntOut) return OnJudgeRunnerOut(ePP_BATTER, true, false);
    if (Info().hitResult() != HitResult::GroundBall) return;
    if (ball.ballPhysics.IsCollision() == 0)
        Sound(EffectSoundType::FenceHit);
    else if (std::abs(Info().hitInfo().LRValue) > nearTheLine && glm::length(ball.GetBallPos()) > pastTheBases)
        Sound(EffectSoundType::CallFair);
}

bool IsBatterOut(GameSituationType situation) {
    using enum GameSituationType;
    return situation == SO || situation == GO || situation == AO || situation == GDP || situation == TP;
}
}  // namespace

void LaunchBattedBall() {
    const HitInfo& hit = Info().hitInfo();
    Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    ball.OnHit(hit.hitPos);
    ball.MakeHitBall(hit.hitPos, hit.LHValue, hit.LRValue, hit.hitForce, hit.hitSlice, hit.sliceAngle, hit.slicePoint);
    if (Info().isFoul() && Game().gameForce) Game().gameForce->End();
}

void OnHitBall() {
    if (!Info().isHit() || Info().isHitByPitch()) return;
    LaunchBattedBall();
    Info().SetHitDistance(glm::length(Engine::Instance::BALL_MANAGER().ballPhysics.GetImpactPosition(0)));
    if (!Game().isDerby()) Tell(OFFENSE_EVENT_TYPE::Hit);  // there nobody runs
    Game().SetGameState(GameStateType::Hit, true);
    Tell(DEFENSE_EVENT_TYPE::Hit_Pitcher_Reaction);
    Tell(JUDGE_EVENT_TYPE::Hit);
}

// The defense comes first: it drops all delayed calls, and the batter's start is one.
void OnHitRewindStart() {
    LaunchBattedBall();
    Tell(DEFENSE_EVENT_TYPE::HitRewind);
    Tell(OFFENSE_EVENT_TYPE::HitRewind);
    Tell(JUDGE_EVENT_TYPE::HitRewind);
}

void OnBallReport(Engine::ObjectReportType report) {
    using enum Engine::ObjectReportType;
    if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::HitBall) return;
    if (report == BallImpact) OnBallLands();
    if (report == BallDead) OnBallDead();
    if (report == BallEnd && Info().hitResult() == HitResult::GroundDouble) Tell(OFFENSE_EVENT_TYPE::GroundDouble);
}

void OnPitching() {
    if (Game().GetGameState() == GameStateType::ThrowStart) Game().SetGameState(GameStateType::Throw, true);
}

void OnPitchingEnd() { Tell(OFFENSE_EVENT_TYPE::Pitching_End); }
void OnCatcherCatch() { Tell(DEFENSE_EVENT_TYPE::Pitching_Catcher_Catch_Ready); }
void OnCatcherReturn() { Tell(DEFENSE_EVENT_TYPE::Pitching_Catcher_Return); }
void OnCatcherReturn1B() { Tell(DEFENSE_EVENT_TYPE::Pitching_Catcher_Return, +MBaseType::Base1); }
void OnCatcherReturn3B() { Tell(DEFENSE_EVENT_TYPE::Pitching_Catcher_Return, +MBaseType::Base3); }
void OnRunToFirstBase() { Tell(OFFENSE_EVENT_TYPE::ChangeBatter2Runner); }

// In the tenth of a tie-break the first two of the order are on base.
int FirstInOrder(const Team& team, int inning) {
    constexpr int firstExtraInning = 10, thirdOfTheOrder = 2;
    return Info().isTieBreaking && inning == firstExtraInning ? thirdOfTheOrder : team.curBattingOrder;
}

// The two who bat before the man who is up begin on second and first.
void SetTieBreakingRunner() {
    Team& team = Instance::attackTeam();
    team.SetBattingOrder(FirstInOrder(team, Info().inning()));
    Tell(OFFENSE_EVENT_TYPE::ClearRunner);
    for (E_PLAYER_POSITION role : {ePP_RUNNER_2B, ePP_RUNNER_1B}) {
        int slot = (team.curBattingOrder + battingOrderCount - +Engine::StartBaseOf(role)) % battingOrderCount;
        if (Player* runner = team.FindBatterByIndex(slot)) Game().playerMgr->CreateRunner(role, runner->cardTID());
    }
}

void SetErrorChance() {
    using enum AIDefenseConstantsType;
    Random& chance = Chance::rules();
    auto between = [&](AIDefenseConstantsType min, AIDefenseConstantsType max) {
        return chance.Float(AIDefenseConstTBL::GetData(min), AIDefenseConstTBL::GetData(max));
    };
    GameInfo& info = Info();
    info.errorTunnelChance = chance.Float(0, 100);
    info.errorFumbleChance = chance.Float(0, 100);
    info.errorLRDegree = between(ERR_BOUNCE_DIGREE_MIN, ERR_BOUNCE_DIGREE_MAX);
    info.errorLHDegree = uint8_t(chance.Int(5, 30));
    info.errorPower = uint8_t(int(between(ERR_BOUNCE_SPEED_MIN, ERR_BOUNCE_SPEED_MAX)));
}

void AddPlayPattern() {
    const bool isInPlay = Info().isHit() && (!Info().isFoul() || Info().hitResult() == HitResult::FlyOut);
    Team &batting = Instance::attackTeam(), &fielding = Instance::defenseTeam();
    bool isPitcher = fielding.isMyTeam();
    if (!isInPlay || !(isPitcher ? fielding : batting).isControl() || !Game().userPlayPattern) return;
    auto* latest = Game().newSituations().FindFromDesc(batting.curBatter()->cardTID(), Info().inningType());
    if (!latest || latest->situation == GameSituationType::SF || latest->situation == GameSituationType::SAC) return;

    const Player& opponent = isPitcher ? *batting.curBatter() : *fielding.pitcher();
    Game().userPlayPattern->AddHitBall(isPitcher, opponent.isLeftHand, Info().hitInfo().LRValue,
                                       +MatchUtility::GetPitchCourse(Info().pitchInfo().pitchPos),
                                       IsBatterOut(latest->situation));
}

bool IsEqualSituation(int situationID, int scoreType, int scoreDifference) {
    auto row = AISituationTBL::GetData(situationID);
    if (!row || !row->FitsLead(scoreDifference)) return false;
    if (row->runnerState != row->any && row->runnerState != +Engine::AIFunc::GetBaseRunnerState()) return false;
    return row->FitsCounts({.outCount = Info().outCount(),
                            .ballCount = Info().ballCount(),
                            .strikeCount = Info().strikeCount(),
                            .scoreType = ScoreType(scoreType)});
}
}  // namespace Match::ActState
