#include "engine/core/GameGlobal.h"
#include "engine/defense/Plans.h"
#include "engine/field/Utility.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "facts/match/FlowTables.h"
#include "match/flow/modules/MatchParts.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/presentation/players/TagCall.h"
#include "match/rules/MatchUtility.h"

namespace Match {
namespace {
bool IsBigHomeRun() { return Engine::Instance::INFO_CONTAINER().IsBigHomeRun(); }

// Nobody will catch it, and it puts nobody out.
bool IsDeadFoul(const GameInfo& game) {
    return game.isFoul() && game.hitResult() != HitResult::FlyOut && game.hitResult() != HitResult::BuntOut;
}

// He is on his way from the first moment: a foul leaves the bat only once.
bool IsFoulPopToCatcher(const GameInfo& game) {
    return game.isFoul() && game.hitResult() == HitResult::FlyOut &&
           Engine::Instance::INFO_CONTAINER().hitCatchPlayer == ePP_C;
}

bool IsBehindThePlate(const HitInfo& hit) {
    return Engine::Instance::INFO_CONTAINER().hitCatchPlayer == ePP_C &&
           (hit.LHValue > 90 || std::abs(hit.LRValue) > 90);
}

EffectSoundType CrackOfTheBat(float distance) {
    using enum EffectSoundType;
    return distance > GameGlobal::outFieldDistance ? Hit3 : distance > GameGlobal::inFieldDistance ? Hit2 : Hit1;
}
}  // namespace

void BasePlayModule::OnEnterHit() {
    GameInfo& game = gameInfo();
    const bool isBunt = game.isBuntReady();
    batter().ActiveHitPowerEffect(true);
    Engine::Instance::INFO_CONTAINER().hitTime = gameMgr->FromPitcherThrowTimer.time;

    gameSound().PlaySound(isBunt ? EffectSoundType::Bunt : CrackOfTheBat(game.impactDistance()));
    isBunt ? gameSound().PlayCommentary(CommentarySituation::Bunt) : CommentOnSwing();
    if (game.isFoul()) {
        game.SetTurnResult(isBunt && game.strikeCount() >= 2 ? TurnResult::Out : TurnResult::Foul);
        Tell(JUDGE_EVENT_TYPE::TurnResult);
    }
    if (game.hitResult() != HitResult::Foul) {
        gameSound().StopCheer();
        gameSound().PlaySound(isHomeAtBat() ? EffectSoundType::CrowdCheerHit_Home
                                            : EffectSoundType::CrowdCheerHit_Away);
    }
    ReplayCommand::Type(ReplayCommandType::Insert_Hit);
}

void BasePlayModule::CommentOnSwing() {
    using enum CommentarySituation;
    const GameInfo& game = gameInfo();
    if (game.isFoul()) return gameSound().PlayCommentary(FoulBall);

    if (attackTeam().isControl() && game.impactDistance() > GameGlobal::bigHitDistance) gameCamera().Shake();
    const float fromFence = MatchUtility::DistanceFromFenceToPosition(ballMgr().ballPhysics.GetImpactPosition(0));
    if (fromFence < float(IngameCommonTBL::GetData(IngameCommonData::Longhit_Checker))) gameMgr->PlayVibrate();

    const bool isDeep = game.impactDistance() > GameGlobal::outFieldDistance;
    gameSound().PlayCommentary(game.hitResult() == HitResult::Homerun ? Homerun : isDeep ? OutField : InField);
    if (IsBigHomeRun() && !gameMgr->isDerby())
        DirectByHand(batter(), IngameDirectionType::Homerun_L, IngameDirectionType::Homerun_R);
}

// We watch the ball leave the bat before we follow it; a home run a little longer.
void BasePlayModule::OnUpdateHit() {
    constexpr float HitHomerunDelayTime = 1, glance = 0.2f;
    float watchTime = GetPlayTime(GameStateType::Hit);
    if (gameInfo().hitResult() == HitResult::Homerun)
        watchTime = IsBigHomeRun() ? gameMgr->gameDirection->directionTime : HitHomerunDelayTime;
    if (IsFoulPopToCatcher(gameInfo())) {
        if (timer.time >= glance && gameCamera().actionType == CameraActionType::None) FilmBattedBall();
    } else if (!IsDeadFoul(gameInfo())) {
        gameCamera().FollowOffTheBat(ballMgr().GetBallPos());
    }
    if (timer.time >= watchTime) FollowBattedBall();
}

void BasePlayModule::FollowBattedBall() {
    GameInfo& game = gameInfo();
    const float seen = ballMgr().ballPhysics.ActionTime;
    if (!game.isFoul()) ActState::OnHitRewindStart(), gameCamera().film.flight.GoOn(seen);
    if (IsDeadFoul(game)) {
        game.SetTurnResult(TurnResult::Foul);
        gameInterface().OnTurnResult({TurnResult::Foul});
        gameSound().PlayCommentary(CommentarySituation::Foul);
        gameSound().PlaySound(EffectSoundType::CallFoul);
        if (game.strikeCount() < 2) game.IncStrikeCount(), gameInterface().OnRefreshScoreBoard();
        return MoveOn(GameStateType::TurnEnd);
    }
    FilmBattedBall();
    KeepCatcherOutOfPicture();
    MoveOn(GameStateType::Control);
}

void BasePlayModule::FilmBattedBall() {
    if (IsBehindThePlate(gameInfo().hitInfo()))
        Direct(IngameDirectionType::BehindCatch);
    else if (IsBigHomeRun())
        DirectByHand(batter(), IngameDirectionType::BatterLink_L, IngameDirectionType::BatterLink_R);
    else
        gameCamera().ActiveCamera(CameraType::TraceCamera_02, false, ballMgr().ballObject);
}

// Who orders his runners or fielders himself has to see the ball, as long as there is anything to order.
void BasePlayModule::WatchThePlate() {
    const bool seesToItself = attackTeam().isMyTeam() ? gameMgr->isAutoRunning() : gameMgr->isAutoDefense();
    const bool isWanted = gameMgr->isManualGame() && (seesToItself || PlateWatch::IsRunCertain());
    plateWatch.Update(isWanted || gameMgr->isViewGame());
}

void BasePlayModule::CallPlay() {
    const GameInfo& game = gameInfo();
    if (isPlayCalled || TagCall::isOn()) return;
    if (game.isFoul() || game.hitResult() == HitResult::GroundDouble) return;
    isPlayCalled = true;
    const int bases = game.isHit() ? ActState::HitBases() : 0;
    const TurnResult called = game.turnResult();  // whose words have told of any error
    const bool isUntold = called == TurnResult::Out ? ActState::IsFieldersChoice() || (game.isHit() && isWalkOff())
                                                    : ActState::WasMisplayed();
    const Player* thief = ActState::WhoStole();
    if (thief && called != TurnResult::Safe && called != TurnResult::Out) {  // nobody threw, so nobody was called
        gameSound().PlayCommentary(CommentarySituation::StealSuccess);
        return gameInterface().OnTurnResult({TurnResult::Safe, thief});
    }
    if (bases == 0 && called != TurnResult::Safe && isUntold)
        gameInterface().OnTurnResult({TurnResult::Safe, &batter()});
    if (bases == 0) return;
    gameInterface().OnTurnResult({TurnResult::Safe, &batter(), bases});
    if (bases == 1) return;
    gameSound().PlaySound(isHomeAtBat() ? EffectSoundType::CrowdCheerHit_Home : EffectSoundType::CrowdCheerHit_Away);
}

void BasePlayModule::OnEnterThrowWildPitch() {
    PutPitchAway();
    if (gameInfo().outCount() < 3) {
        enableStealCam = true;
        Tell(DEFENSE_EVENT_TYPE::WildPitch);
        Tell(JUDGE_EVENT_TYPE::WildPitch);
        ActState::OnDirectionWildPitch();
        gameMgr->SetGameState(GameStateType::Control);
    } else if (gameInfo().hitResult() == HitResult::StrikeOut) {
        ActState::OnDirectionSO();
    }
    Tell(OFFENSE_EVENT_TYPE::WildPitch);
}

void BasePlayModule::OnEnterNotOut() {
    PutPitchAway();
    Tell(gameInfo().isWildPitch() ? DEFENSE_EVENT_TYPE::NotOut_WildPitch : DEFENSE_EVENT_TYPE::NotOut_Blocked);
    ActState::OnDirectionNotOut();
    Tell(OFFENSE_EVENT_TYPE::NotOut);
    gameMgr->SetGameState(GameStateType::Control);
}

void BasePlayModule::PlayOutSteal() {
    enableStealCam = true;
    Tell(DEFENSE_EVENT_TYPE::RunnerSteal);
    AlertUmpiresToSteals();
    ActState::OnDirectionSteal();
    if (gameInfo().hitResult() != HitResult::NotOut)
        gameMgr->SetGameState(GameStateType::Control);  // that has its own way there
}

void BasePlayModule::AlertUmpiresToSteals() {
    for (auto base : {MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH})
        if (Engine::Instance::INFO_CONTAINER().GetIsStealTarget(base)) Tell(JUDGE_EVENT_TYPE::Steal, base);
}

void BasePlayModule::OnEnterHold() {
    using enum IngameDirectionType;
    const BaseType base = gameInfo().holdBase;
    gameSound().PlaySound(isHomeAtBat() ? EffectSoundType::CrowdJeer_Away : EffectSoundType::CrowdJeer_Home);
    const IngameDirectionType atSecond = attackTeam().isMyTeam() ? Hold_2B_Att : Hold_2B_Def;
    Direct(base == BaseType::Base_1 ? Hold_1B : base == BaseType::Base_2 ? atSecond : Hold_3B);
    Tell(JUDGE_EVENT_TYPE::HoldBase, MBaseType(base));
    if (!gameInfo().isSteal()) return;
    enableStealCam = true;
    AlertUmpiresToSteals();
    gameMgr->SetGameState(GameStateType::Control);
}

void BasePlayModule::OnUpdateHold() {
    if (!IsTimeUp(GameStateType::Hold)) return;
    if (AIFunc::IsHoldCatchMiss()) {
        gameCamera().ActiveCamera(CameraType::Steal_Defense, false, ballMgr().ballObject);
        MoveOn(GameStateType::Control);
    } else if (Engine::Utility::IsEnableTurnEnd(true) && !gameInfo().isSteal()) {
        MoveOn(GameStateType::TurnEnd);
    }
}

bool BasePlayModule::IsEnabledTurnEnd() {
    constexpr float stealTime = 2;  // for which the camera stays with the runner, wherever the ball is
    if (gameInfo().isSteal() && enableStealCam && gameCamera().curCamTime > stealTime) {
        enableStealCam = false;
        gameCamera().ActiveCamera(CameraType::Steal_Defense, false, ballMgr().ballObject);
    }
    switch (gameInfo().hitResult()) {
        case HitResult::Homerun: return false;
        // The bases are given when the ball is dead or at rest.
        case HitResult::GroundDouble:
            return ballMgr().ballType != Engine::BallType::HitBall || !ballMgr().ballPhysics.IsActive;
        default: return Engine::Utility::IsEnableTurnEnd(false);
    }
}
}  // namespace Match
