#include "cards/tables/PlayerDefinePitchTBL.h"
#include "engine/core/GameGlobal.h"
#include "engine/tables/BallDataTBL.h"
#include "match/flow/modules/MatchParts.h"
#include "match/presentation/PlayerObject.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "runtime/object/SceneObject.h"
#include "ui/app/FPSDisplay.h"

namespace Match {
namespace {
constexpr float catchersDepth = -1;  // behind the plate

const BallData& FlightOf(const PitchInfo& pitch) { return *BallDataTBL::GetBallData(pitch.pitchTID, true); }
}  // namespace

void BasePlayModule::OnEnterBatterAdmission() {
    if (!CallNextBatter()) return;
    StepIntoTheBox();
    DirectByHand(batter(), IngameDirectionType::BatterAdmission_L, IngameDirectionType::BatterAdmission_R);
    gameSound().StopCheer();
    ActState::PlayCheer();
    gameSound().StopSound(EffectSoundType::CrowdIdleFullcount);
    gameSound().PlaySound(EffectSoundType::CrowdIdle);
    gameSound().PlayCommentary(CommentarySituation::BatterAdmission);
    ShiftForBatter();
    KeepCatcherOutOfPicture();
    FPSDisplay::pitcherOverall = pitcher().gameOverall();
    FPSDisplay::batterOverall = batter().gameOverall();
}

// He would walk back to his place past the batter who is introduced, or into one who has bunted.
void BasePlayModule::KeepCatcherOutOfPicture() {
    const Player* catcher = defenseTeam().catcher();
    if (catcher && catcher->playerObject) catcher->playerObject->TakeMark();
}

bool BasePlayModule::CallNextBatter() {
    gameInfo().batterFirstBall = true;
    gameInfo().ClearPitchingData();
    gameInfo().CalcCorrectionScoreBalance();
    playerMgr().ResetTendency();
    const bool isChanging = gameAct().change.CheckChangeAIPlayer() || gameAct().change.manager.IsChanged();
    if (isChanging && gameMgr->GetGameState() == GameStateType::BatterAdmission) timer.SetActive(false);
    return !isChanging;
}

void BasePlayModule::StepIntoTheBox() {
    gameMgr->RefreshPlayerStatus();
    playerMgr().CreateBatter();
    GameRecorder::OnEnterAtBat(&batter(), &pitcher());
    gameMgr->OnReset();
    GameDirection::SendIdleBattersAway();  // they greeted a home run
    gameMgr->RefreshPlayerRecord();
}

void BasePlayModule::ShiftForBatter() {
    gameAct().shift.Reset();
    gameAct().shift.OnDefenseFormation();
}

void BasePlayModule::OnEnterReady2Hit() {
    constexpr float secondsToDecide = 5;
    if (!Engine::Instance::IsActorActive(ePP_BATTER)) {  // he was to be replaced, and the match server let him bat
        playerMgr().CreateBatter();
        GameRecorder::OnEnterAtBat(&batter(), &pitcher());
    }
    gameMgr->OnReset();
    gameMgr->RefreshPlayerRecord();
    ActState::PlayCheer();
    playerMgr().ExecuteTendency();
    PlayCrowd();
    LookAtThePitch();
    TakeLeads();
    gameAct().batting.ResetPrediction();
    gameAct().batting.CalcPredictionSize();
    gameAct().pitching.CatcherLead();
    gameInfo().pitchAndStealTime = secondsToDecide;
    Tell(DEFENSE_EVENT_TYPE::Ready2Hit);
    ReplayCommand::Type(ReplayCommandType::RecStart);
}

void BasePlayModule::PlayCrowd() {
    using enum EffectSoundType;
    const bool isFullCount = gameInfo().strikeCount() == 2 && gameInfo().ballCount() == 3;
    gameSound().StopSound(isFullCount ? CrowdIdle : CrowdIdleFullcount);
    gameSound().PlaySound(isFullCount ? CrowdIdleFullcount : CrowdIdle);
}

void BasePlayModule::LookAtThePitch() {
    GameInfo& game = gameInfo();
    if (attackTeam().isMyTeam())
        gameCamera().ActiveBatterCamera(batter().isLeftHand);
    else
        gameCamera().ActivePitcherCamera(pitcher().isLeftHand, game.batterFirstBall, GameStateType::Ready2Hit);
    game.batterFirstBall = false;
}

void BasePlayModule::TakeMarks() {
    auto takeMark = [](E_PLAYER_POSITION role) {
        const Player* player = Instance::GetPlayer(role);
        if (player && player->playerObject) player->playerObject->TakeMark();
    };
    std::ranges::for_each(fielderRoles, takeMark);
    std::ranges::for_each(offenseRoles, takeMark);
}

void BasePlayModule::TakeLeads() {
    gameAct().steal.OnLeadRunner();
    gameAct().overLead.OnResetRunner();
    Tell(OFFENSE_EVENT_TYPE::EnterPitchAndSteal, attackTeam().curBattingOrder);
    if (gameMgr->gameForce->isActive) return;
    if (attackTeam().isAI()) {
        gameAct().steal.CheckStealBaseByAI();
        gameAct().overLead.CheckOverLeadByAI();
    }
    if (defenseTeam().isAI()) gameAct().hold.CheckHoldBaseByAI();
}

void BasePlayModule::OnUpdateReady2Hit() { gameInfo().pitchAndStealTime -= Clock::step; }

void BasePlayModule::OnEnterThrowRelease() {
    if (!attackTeam().isMyTeam())
        gameCamera().ActivePitcherCamera(pitcher().isLeftHand, false, GameStateType::ThrowRelease);
}

void BasePlayModule::OnEnterThrowWait() {
    gameMgr->TellWhoDecides();
    Tell(DEFENSE_EVENT_TYPE::PitcherThrowWait);
}

void BasePlayModule::OnEnterThrowStart() {
    const PitchInfo& pitch = gameInfo().pitchInfo();
    Batting& batting = gameAct().batting;
    ReplayCommand::Type(ReplayCommandType::Insert_Pitching);
    ReplayCommand::Type(ReplayCommandType::Insert_Steal);
    batting.CalcAutoTrackingPos(pitch.pitchPos);
    gameMgr->FromPitcherThrowTimer.SetActive(true);
    ballMgr().BuildSplinePoint_Sample(FlightOf(pitch), pitch.ballMovement, pitcher().GetPitchHandPos(),
                                      {pitch.pitchPos, 0});

    if (gameInfo().hitResult() == HitResult::Balls) {  // he is put on without a pitch
        gameInfo().isIBB = true;
        ReplayExporter::Inst().TimerStart();  // there will be no pitch to start it
        gameAct().steal.OnResetRunner();
        gameAct().overLead.OnResetRunner();
        gameMgr->SetGameState(GameStateType::ThrowEnd);
    } else {
        BeginDelivery();
    }
    attackTeam().isAI() ? batting.CheckAIPredictionHit(pitch.pitchPos) : batting.CheckPredictionHit(pitch.pitchPos);
}

void BasePlayModule::BeginDelivery() {
    const PitchInfo& pitch = gameInfo().pitchInfo();
    if (!gameMgr->isHighlightGame()) pitcher().ActiveErrorMark(pitch.carelessPitch);
    if (attackTeam().isAI()) gameAct().batting.SetupBattingAI();
    gameSound().PlayCommentary(CommentarySituation::Pitching);
    if (pitch.pitchRelease == PitchRelease::Bad) gameInterface().OnShowExclamationError(&pitcher());
    Engine::Instance::EVENT_MANAGER().parameterVector = {pitch.indicatorPos, 0};
    Tell(OFFENSE_EVENT_TYPE::PitcherThrowMotionStart);
    Tell(DEFENSE_EVENT_TYPE::PitcherThrowMotionStart);
    Tell(JUDGE_EVENT_TYPE::PitcherThrowWait);
}

void BasePlayModule::OnEnterThrow() {
    const PitchInfo& pitch = gameInfo().pitchInfo();
    ReplayExporter::Inst().TimerStart();
    pitcher().ActivePitchPowerEffect(true);
    ballMgr().SetBallType(Engine::BallType::PitchBall);
    ballMgr().BuildSplinePoint(FlightOf(pitch), pitch.ballMovement, pitcher().GetPitchHandPos(), {pitch.pitchPos, 0});
    gameAct().pitching.OnCheckHitByPitch();

    pitcher().IncPitchCount(1, pitch.pitchTID);
    pitcher().CalcStaminaByBall();
    pitcher().ActiveErrorMark(CarelessPitchType::Max);
    Tell(OFFENSE_EVENT_TYPE::EnterThrow);
    if (gameAct().batting.aiBunt) gameInterface().OnPressBunt();
    if (attackTeam().isControl()) gameSound().PlaySound(EffectSoundType::PitchBall);
    if (gameInfo().isSteal()) gameSound().PlayCommentary(CommentarySituation::Steal);
    PlaceIndicatorStart();
}

// The sign of the pitch slides in against its break.
void BasePlayModule::PlaceIndicatorStart() {
    const int pitchTID = gameInfo().pitchInfo().pitchTID;
    const auto sign = GameUtil::GetPitchDirIndicatorsData(pitchTID);
    const Vec2 crossing = ballMgr().splineZeroPos;
    if (sign.turn == 0 && sign.count == 0) return gameInfo().SetPitchIndicatorStartPos(crossing);

    const PlayerDefinePitch& kind = *PlayerDefinePitchTBL::GetData(pitchTID);
    const auto movement = float(pitcher().playerAttribute->GetPitch(pitchTID)->stats[+PitchStatType::Movement]);
    const Vec2 reach{MatchUtility::LerpByStat(kind.pitchStartX40, kind.pitchStartX100, movement),
                     MatchUtility::LerpByStat(kind.pitchStartY40, kind.pitchStartY100, movement)};
    const float angle = glm::radians(225 - 45.0f * float(sign.turn));
    const Vec2 step = Vec2(std::sin(angle), std::cos(angle)) * glm::abs(reach) * kind.pitchDistanceOffset;
    gameInfo().SetPitchIndicatorStartPos(crossing + step * float(sign.count + 1));
}

bool BasePlayModule::FlyPitch() {
    constexpr float firstSeen = 0.05f;
    Engine::BallManager& ball = ballMgr();
    if (ball.pitchRatio >= 1 || ball.GetBallPos().z < catchersDepth) return false;
    timer.time = std::max(timer.time, firstSeen);
    ball.UpdateBallLocation(timer.time, gameInfo().pitchInfo().ballReachTime);
    return true;
}

void BasePlayModule::OnUpdateThrow() {
    constexpr float buntDepth = 0.1f;
    const Engine::BallManager& ball = ballMgr();
    const GameInfo& game = gameInfo();
    if (!FlyPitch() && !game.isHit()) return EndFlight();
    if (game.hitResult() == HitResult::Balls) return;
    if (attackTeam().isControl() && game.isBuntReady()) {
        const float flightTime = game.pitchInfo().ballReachTime;
        const Vec3 meeting = ball.splineBall.FindPosition((timer.time + GameGlobal::buntHitTiming) / flightTime);
        if (meeting.z < buntDepth || ball.pitchRatio >= 1) gameInterface().OnBunt(false);
    }
    if (attackTeam().isAI()) gameAct().batting.CheckBattingAI();
}

// It has gone past the bat.
void BasePlayModule::EndFlight() {
    using enum GameStateType;
    if (ballMgr().ballType == Engine::BallType::PitchBall)
        gameCamera().isActiveCatcherArm() ? ballMgr().ballObject->SetActive(false) : ballMgr().DestroyBall();
    if (!attackTeam().isControl() && !attackTeam().isAI() && !gameInfo().isAttackThrowEnd) return;

    if (!gameMgr->isReplayGame()) gameAct().pitching.OnCheckWildPitch();
    const GameStateType chase = GameAct::IsNotOutSituation(gameInfo()) ? NotOut
                                : gameInfo().isWildPitch()             ? ThrowWildPitch
                                                                       : None;
    gameMgr->SetGameState(ThrowEnd, chase != None);
    if (chase != None) gameMgr->SetGameState(chase);
}

void BasePlayModule::OnEnterThrowEnd() {
    RuleOnPitch(true);
    ReplayCommand::Type(ReplayCommandType::Insert_ThrowEnd);
}

void BasePlayModule::RuleOnPitch(bool isShown) {
    GameInfo& game = gameInfo();
    if (gameCamera().isActiveCatcherArm() && ballMgr().ballType == Engine::BallType::PitchBall)
        Tell(DEFENSE_EVENT_TYPE::PitcherThrowEnd);
    else
        PutPitchAway();
    if (attackTeam().isControl() || attackTeam().isAI())
        game.SetHitResult(GameAct::CalcNonHitResult(game, ballMgr().splineZeroPos));
    ActState::OnThrowEnd();

    if (game.isSteal() && game.outCount() < 3) {
        if (!game.isWildPitch()) PlayOutSteal();
    } else if (game.hitResult() == HitResult::StrikeOut) {
        if (isShown) ActState::OnDirectionSO();
        Tell(DEFENSE_EVENT_TYPE::StrikeOut);
    }
    Tell(JUDGE_EVENT_TYPE::TurnResult);
}

void BasePlayModule::PutPitchAway() {
    if (ballMgr().ballType == Engine::BallType::PitchBall) ballMgr().DestroyBall();
}
}  // namespace Match
