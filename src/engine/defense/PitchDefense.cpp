/*
 * Takes the defense through a pitch, from the wait with the ball in the pitcher's hand to what
 * follows: the catch, a steal, a throw to a base by the pitcher, a ball that gets away, a
 * strikeout or a home run. The handlers share the defense's state: BallHavePlayer, the clock
 * CurTime, the Play flag and the formation, which they move on by events. The catcher's part is a
 * chain: ReadyCatcher stores his motion, OnCatcherCatchSetup times the catch by it, and
 * OnCatcherCatch schedules the framing.
 */
#include "engine/actors/Actor.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DDefine.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/DefenseTables.h"
#include "engine/defense/bases/DCatchIdleManager.h"
#include "engine/defense/catching/DLoseBallCatchManager.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"

namespace Tavo::Mechanism {
namespace {
bool AreBasesEmpty() { return AIFunc::GetRunnerCount(RunnerCountType::normal) == 0; }

// He winds up only with nobody on base.
void PosePitcher(DPlayer& pitcher, AniState fromTheSet, AniState windUp) {
    // An actor without an animation is passed over, but the actor himself has to exist.
    if (auto& animation = pitcher.GetActor()->actorAnim)
        animation->ForcePlayAnimation(AreBasesEmpty() ? windUp : fromTheSet);
}

void BeginDelivery(DPlayer& pitcher) {
    // The derby has a single throw, passed for both poses so that runners make no difference.
    if (pitcher.GetParameterBool(AniParam::bHomerunDerbyMode)) {
        constexpr AniState lob = "DEFENDER.PITCHER.P_THROW.P_homerun_derby_throw";
        return PosePitcher(pitcher, lob, lob);
    }
    PosePitcher(pitcher, "DEFENDER.PITCHER.P_THROW.P_throw_1", "DEFENDER.PITCHER.P_THROW.P_throw_2");
}
}  // namespace

// Holds the play until OnEnterThrowStart sets Play again. The catcher gives a sign only if setSign
// is true.
void DefenseManager::OnEnterThrowWait(bool setSign) {
    Play = false;
    formation->OnEvent(FIELD_FORMATION_EVENT::PitcherThrow_Ready);
    AttachBall(ePP_P, BallAttachType::Hand);
    BallHavePlayer = ePP_P;
    for (DPlayer* player : DefensePlayer)
        if (player) player->SetParameterBool(AniParam::PRewind, false);
    if (DPlayer* pitcher = GetDPlayer(ePP_P)) {
        pitcher->SetParameterFloat(AniParam::PitchMotionSpeed, 1);
        PosePitcher(*pitcher, "DEFENDER.PITCHER.P_WAIT.P_wait_1", "DEFENDER.PITCHER.P_WAIT.P_wait_2");
    }
    if (DPlayer* catcher = GetDPlayer(ePP_C); catcher && setSign) {
        // The type goes in before the trigger, so that the motion it starts finds the right sign.
        catcher->SetParameter(AniParam::CatcherSignType, +AIFunc::GetCatcherSignType());
        catcher->SetTrigger(AniParam::CatcherSign);
    }
}

// Gives each fielder his part by role, then lets go of the ball and starts the clock at 0. A role
// with nobody in it is skipped.
void DefenseManager::OnEnterThrowStart(Vec3 pitchTarget) {
    for (E_PLAYER_POSITION role : fielderRoles) {
        DPlayer* player = GetDPlayer(role);
        if (!player) continue;
        // Old acts and triggers are cleared before the new ones are set. Done afterwards, this
        // would also wipe the trigger that ReadyCatcher sets.
        player->ClearNotStartAct(D_ACT_TYPE::None, -1);
        AniParamFunc::ClearTriggers(player->GetActor());
        if (role == ePP_P)
            BeginDelivery(*player);
        else if (role == ePP_C)
            ReadyCatcher(*player, pitchTarget);
        else
            player->SetReady(Stance::Own, true);
    }
    BallHavePlayer = ePP_NONE;
    CurTime = 0;
    Play = true;
    formation->OnEvent(FIELD_FORMATION_EVENT::Pitcher_ThrowMotion_Start);
    if (Instance::OFFENSE_MANAGER().isStealScene()) formation->OnEvent(FIELD_FORMATION_EVENT::Runner_Steal);
}

// He sets up where the pitch is called for, and catches it where it comes.
void DefenseManager::ReadyCatcher(DPlayer& catcher, Vec3 pitchTarget) {
    // Two lookups: the called target gives the pose in which he waits, the ball's real path the
    // one in which he catches. When the pitch misses its target the two differ, and he has to
    // reach.
    auto called = AIFunc::GetCatcherCatchMotion(pitchTarget);
    catcher.SetParameterFloat(AniParam::CatcherCatchReadyX, called.xRate);
    catcher.SetParameterFloat(AniParam::CatcherCatchReadyY, called.yRate);
    catcher.SetParameter(AniParam::CatcherCatchType, called.nMotion);

    auto thrown = AIFunc::GetCatcherCatchMotion(Vec3(Instance::BALL_MANAGER().splineZeroPos, 0));
    Vec2 framed = AIFunc::GetFramingRate(thrown.xRate, thrown.yRate);
    // OnCatcherCatchSetup reads this value back to time the catch, so ReadyCatcher has to run
    // before it.
    catcher.SetParameter(AniParam::CatcherCatchDetailType, thrown.nMotionEx);
    catcher.SetParameterFloat(AniParam::CatcherCatchX, thrown.xRate);
    catcher.SetParameterFloat(AniParam::CatcherCatchY, thrown.yRate);
    catcher.SetParameterFloat(AniParam::CatcherFramingX, framed.x);
    catcher.SetParameterFloat(AniParam::CatcherFramingY, framed.y);
    catcher.SetParameterFloat(AniParam::CatcherCatchEndMotionSpeed, 1);
    catcher.SetParameterBool(AniParam::bPitcherThrow, true);
    catcher.SetTrigger(AniParam::CatcherCatchReadyTrigger);
}

// Starts the catch motion ahead of the ball by the motion's own lead, so that glove and ball meet.
// With CurTime 0, a reach time of 0.5 and a lead of 0.2, OnCatcherCatch is due at 0.3.
void DefenseManager::OnCatcherCatchSetup() {
    DPlayer* catcher = GetDPlayer(ePP_C);
    if (!catcher) return;
    float lead = AIFunc::GetCatcherCatchMotionTime(catcher->GetParameter(AniParam::CatcherCatchDetailType));
    CallAt(CurTime + Instance::INFO_CONTAINER().pitchBallReachTime - lead, "OnCatcherCatch",
           &DefenseManager::OnCatcherCatch);
}

// Both framing steps are timed from the start of the catch motion: if it starts at 0.3, they come
// at 0.5 and 1.55.
void DefenseManager::OnCatcherCatch() {
    constexpr float framingStart = 0.2f, framingEnd = 1.25f;
    DPlayer* catcher = GetDPlayer(ePP_C);
    if (!catcher) return;
    catcher->SetTrigger(AniParam::CatcherCatchTrigger);
    CallAt(CurTime + framingStart, "CatcherCatchFramingStart", &DefenseManager::CatcherCatchFramingStart);
    CallAt(CurTime + framingEnd, "CatcherCatchFramingEnd", &DefenseManager::CatcherCatchFramingEnd);
}

void DefenseManager::CatcherCatchFramingStart() {
    if (DPlayer* catcher = GetDPlayer(ePP_C)) catcher->SetParameterFloat(AniParam::CatcherCatchEndMotionSpeed, 1);
}

void DefenseManager::CatcherCatchFramingEnd() {
    // Rushes the rest of the motion at ten times its speed. The value stays until ReadyCatcher
    // puts it back to 1 for the next pitch.
    constexpr float hurried = 10;
    if (DPlayer* catcher = GetDPlayer(ePP_C)) catcher->SetParameterFloat(AniParam::CatcherCatchEndMotionSpeed, hurried);
}

void DefenseManager::OnCatcherReturnBall(int returnBase) {
    constexpr float lobAngle = 20, lobForce = 1.74f;
    DPlayer* catcher = GetDPlayer(ePP_C);
    // 3 and 1 choose the third and the first baseman; any other number means the pitcher.
    DPlayer* receiver = GetDPlayer(returnBase == 3 ? ePP_3B : returnBase == 1 ? ePP_1B : ePP_P);
    if (!catcher || !catcher->model() || !receiver) return;
    // Only the direction depends on the receiver. Angle and force are fixed, so the distance
    // doesn't change the lob.
    Instance::BALL_MANAGER().MakeDirectionalThrowBall(
        catcher->ThrowHandPos(), Unit(receiver->FootStepPos() - catcher->FootStepPos()), lobAngle, lobForce);
}

// The end type is set before the event, so that the act which ends the catch can use it.
void DefenseManager::CatcherRises(DPlayer& catcher) {
    catcher.SetParameter(AniParam::CatchEndType, +DEFENSE_CATCH_END_TYPE::DIR_FRONT);
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::Throw_Catch_End_Act, &catcher);
}

// Puts the ball in the catcher's glove and asks BaseDefense for a play at once. The clock is
// restarted first, because his delay and motion times are counted from CurTime.
void DefenseManager::OnSteal() {
    constexpr float transfer = 0.15f;
    if (DPlayer* pitcher = GetDPlayer(ePP_P)) pitcher->SetMoundCheckException(false);
    Instance::INFO_CONTAINER().StealOrHoldOrWildPitch = true;
    RestartClock();
    formation->Set_Behaviour_ByHost = true;
    formation->OnEvent(FIELD_FORMATION_EVENT::Steal_Defense);
    BallHavePlayer = ePP_C;
    AttachBall(ePP_C, BallAttachType::Glove);
    if (DPlayer* catcher = GetDPlayer(ePP_C)) {
        // With a delay of 0.3 he starts in HaveBall and may act 0.3 after CurTime; with 0 he
        // starts in CatcherCatch and his delay is over at once.
        catcher->State =
            catcher->Catcher_Steal_Throw_Delay > 0 ? DEFENSE_STATE_TYPE::HaveBall : DEFENSE_STATE_TYPE::CatcherCatch;
        catcher->CatchDelayEndTime = CurTime + catcher->Catcher_Steal_Throw_Delay;
        catcher->EndMotionTime = CurTime + transfer;
        CatcherRises(*catcher);
        BaseDefense();
    }
    SetPlay(true);
    PlayReserve();
}

// The pitcher keeps the ball and the play runs from time 0, but nothing is thrown yet: that is
// left to OnHold_Throw.
void DefenseManager::OnHold_Event() {
    if (DPlayer* pitcher = GetDPlayer(ePP_P)) {
        pitcher->SetMoundCheckException(false);
        pitcher->State = DEFENSE_STATE_TYPE::PitcherHold;
    }
    Instance::INFO_CONTAINER().StealOrHoldOrWildPitch = true;
    CurTime = 0;
    BallHavePlayer = ePP_P;
    formation->OnEvent(FIELD_FORMATION_EVENT::Pitcher_Hold);
    Play = true;
}

void DefenseManager::OnHold_Throw(MBaseType base) {
    formation->Set_Behaviour_ByHost = true;
    // The times must be worked out before GetExpectDefense is asked for the throw. A client that
    // isn't in control stops short of throwing.
    timeExpect->ExpectTime_Simple(holder());
    Instance::INFO_CONTAINER().HoldBase = base;
    AIFunc::OnHold_RunnerSet();
    if (IsMyClientControl()) Play_Throw(timeExpect->GetExpectDefense(base));
}

// Turns the pitch into a loose ball: nobody holds it, and it flies on like a batted one from the
// start, angles and power kept in InfoContainer. Those values have to be filled in before this
// call.
void DefenseManager::LetPitchGo() {
    InfoContainer& info = Instance::INFO_CONTAINER();
    info.SetHitBallCatchType(HITBALL_CATCH_TYPE::WildPitch, HITBALL_CATCH_TYPE::WildPitch);
    info.StealOrHoldOrWildPitch = true;
    SetBallHavePlayer(ePP_NONE);
    Instance::BALL_MANAGER().OnLoseBall(info.wildPitchStartPos);
    Instance::BALL_MANAGER().MakeHitBall(info.wildPitchStartPos, info.wildPitchLHDegree, info.wildPitchLRDegree,
                                         info.wildPitchPower);
}

void DefenseManager::ChasePitch(FIELD_FORMATION_EVENT event) {
    DPlayer* catcher = GetDPlayer(ePP_C);
    if (!catcher) return;
    // The plan for the loose ball comes first, since CatchPlayer() below is the man it names.
    loseBall->Setup_CatchMiss(*catcher, Ball(), 0);
    formation->Set_Behaviour_ByHost = true;
    formation->OnEvent(event);
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::Catch_Miss_CatchPlayer, catcher);
    loseBall->CatchPlayer()->State = DEFENSE_STATE_TYPE::LoseBallCatch;
    timeExpect->ExpectTime_Simple(loseBall->CatchPlayer());
}

void DefenseManager::OnWildPitch() {
    LetPitchGo();
    // With the bases empty nobody can advance, so the ball isn't chased and at most the catcher's
    // bHit is set.
    if (!AreBasesEmpty()) return ChasePitch(FIELD_FORMATION_EVENT::Wild_Pitch);
    if (DPlayer* catcher = GetDPlayer(ePP_C); catcher && !AIFunc::IsNoRunner_NoBlock())
        catcher->SetParameterBool(AniParam::bHit, true);
}

// Unlike OnWildPitch, this has the ball chased with empty bases too, because the batter himself
// may run to first.
void DefenseManager::OnNotOut_WildPitch() {
    Instance::INFO_CONTAINER().NotOutSituation = true;
    LetPitchGo();
    ChasePitch(FIELD_FORMATION_EVENT::NotOut);
}

// The third strike was stopped, so the catcher has the ball, though the play still counts as a
// WildPitch for those who read the catch type.
void DefenseManager::OnNotOut_Blocked() {
    InfoContainer& info = Instance::INFO_CONTAINER();
    info.SetHitBallCatchType(HITBALL_CATCH_TYPE::WildPitch, HITBALL_CATCH_TYPE::WildPitch);
    info.StealOrHoldOrWildPitch = info.NotOutSituation = true;
    BallHavePlayer = ePP_C;
    formation->Set_Behaviour_ByHost = true;
    formation->OnEvent(FIELD_FORMATION_EVENT::NotOut);
    DPlayer* catcher = GetDPlayer(ePP_C);
    if (!catcher) return;
    timeExpect->ExpectTime_Simple(catcher);
    if (AreBasesEmpty()) {
        catcher->State = DEFENSE_STATE_TYPE::NotOutBlock;
        // Only the batter can be put out, so first base is passed as if a button had asked for it.
        BaseDefense(MBaseType::Base1);
    } else {
        catcher->State = DEFENSE_STATE_TYPE::HaveBall;
        CatcherRises(*catcher);
        // With runners on he doesn't throw at once but watches them, and his first look is put off
        // by the extra delay.
        catchIdle->Setup(catcher, DDefine::Idle_Check_Time_NotOut);
    }
}

void DefenseManager::OnStrikeOut() {
    // outCount has to include this strikeout by now. With 2 or fewer the formation stays as it is.
    if (Instance::INFO_CONTAINER().outCount >= 3) formation->OnEvent(FIELD_FORMATION_EVENT::Inning_End);
}

// No ball is left to play, so the fielders take the formation named in the constants table and go
// back to idle.
void DefenseManager::OnHomeRun() {
    SetFormationShift(int(AIDefenseConstTBL::GetData(AIDefenseConstantsType::HomeRun_Formation_ID)), true);
    for (DPlayer* player : DefensePlayer) {
        if (!player) continue;
        player->Reset(true);
        player->SetTrigger(AniParam::Idle);
    }
}
}  // namespace Tavo::Mechanism
