// A throw, from the decision to the catch or the miss.
#include "engine/core/CallBackManager.h"
#include "engine/core/DInvokeManager.h"
#include "engine/core/EventManager.h"
#include "engine/defense/Plans.h"
#include "engine/defense/bases/DErrorJudgeManager.h"
#include "engine/defense/bases/DUserControlManager.h"
#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/JudgeManager.h"
#include "runtime/base/Clock.h"

namespace Tavo::Mechanism {
namespace {
// Nobody else is left to play on after a catch at that base.
bool IsLastPlay(MBaseType base) {
    // With no runner alive every catch is the last play, and with two or more none is. With
    // exactly one left it depends on the base: he must be the runner found for this one.
    int alive = AIFunc::GetRunnerCount(RunnerCountType::alive_include_batter);
    if (alive != 1) return alive == 0;
    RunnerAI* runner = Instance::GetRunner(Instance::OFFENSE_MANAGER().GetRunnerAheadToBase(base));
    return runner && runner->isAlive();
}

void LaunchThrow(const DThrowInfo& plan, Vec3 hand, Vec3 target, bool airResist) {
    constexpr float mass = 0.145f;
    // BallDir keeps the full ground distance rather than a unit vector, because ScheduleArrival
    // takes its length to time the flight.
    Plans::Receive().BallDir = Flat(target - hand);
    // The ball is given an impulse, speed times mass: a throw at 40 starts with 5.8.
    Instance::BALL_MANAGER().MakeThrowBall(hand, Unit(Flat(target - hand)), plan.LHAngle, plan.Speed * mass, airResist);
}

// A plan that comes late, from the other person, still needs a moment to fly.
float TimeLeftUntil(float arrival) { return std::max(arrival - Instance::DEFENSE_MANAGER().CurTime, 0.1f); }
}  // namespace

void DefenseManager::Play_Throw(DBaseDefenseTimeInfo& play) {
    // A tag still under way belongs to the previous play and must not go on beside the throw.
    if (tag->isRunning()) CancelTag();
    if (play.Base == MBaseType::Juggle) return Play_Throw_Juggle(play);
    CancelRoundingCatch();
    throwing->Setup(play, IsBase(play.Base));
    if (!throwing->SetupDone) return;

    // From here on the runners race the real throw.
    auto& plan = throwing->Info;
    // ReachTime is a duration counted from play.StartTime, while ActionStartTime is a moment on
    // the game clock. A throw that starts at 10 and arrives at 11.8 has a ReachTime of 1.8.
    play.ReachTime = plan.ArrivalTime() - play.StartTime;
    play.ActionStartTime = plan.BallStartTime;
    auto closePlay = AIFunc::IsBangBangPlayAtHomeTag(plan.TargetBase, plan.IsThrowWide, plan.ArrivalTime() - CurTime);
    Throw_Action();
    // The receiver's setup is given the play with the real times written above. It also has to be
    // done before the ball leaves the hand, since OnThrowBallStart gives up unless both plans are
    // set up.
    throwCatch->Setup(play, IsLastPlay(play.Base), HOME_BASE_TAG_TYPE(closePlay.type), closePlay.runnerToH);
    formation->OnEvent(FIELD_FORMATION_EVENT::Throw_Decision);
    Instance::CALLBACK_MANAGER().sender().OnSend_N_MATCH_DEFENDER_THROW(plan, throwCatch->Info);
}

void DefenseManager::CancelThrowMotion() {
    // Pending calls are found by name, so these strings must match the ones Throw_Action passes to
    // CallAt.
    DInvokeManager::RemoveInvoke("OnThrowMotionStart");
    DInvokeManager::RemoveInvoke("OnThrowBallStart");
}

void DefenseManager::Throw_Action() {
    CancelThrowMotion();
    if (!throwing->SetupDone) return;
    auto& plan = throwing->Info;
    formation->RemoveReserveFormationBehaviour(plan.Player, CurTime, false);
    act->ThrowAct(plan);
    // A plan may reach this client after its motion should have begun. The motion then starts at
    // once, while the release keeps its planned time.
    if (plan.Time < CurTime)
        OnThrowMotionStart();
    else
        CallAt(plan.Time, "OnThrowMotionStart", &DefenseManager::OnThrowMotionStart);
    CallAt(plan.BallStartTime, "OnThrowBallStart", &DefenseManager::OnThrowBallStart);
    // Kept for Play_Rounding, which times the receiver by it.
    InvokedThrowStartTIme = plan.BallStartTime;
}

void DefenseManager::OnThrowMotionStart() {
    constexpr float whoosh = 0.25f;
    // This may run from a timer, and by then the throw may no longer be under way.
    if (!throwing->isRunning()) return;
    auto& plan = throwing->Info;
    Instance::CALLBACK_MANAGER().PlayCommentary(plan.IsHold ? Mechanism_Commentary::Hold : Mechanism_Commentary::Throw);
    if (throwing->IsAttachBall())
        AttachBall(plan.Player->DefenseRole(), throwing->IsGloveThrow() ? BallAttachType::Glove : BallAttachType::Hand);
    // The sound leads the release by a quarter of a second, so a ball let go at 10 is heard from
    // 9.75. A toss makes none.
    if (!plan.IsToss) CallAt(plan.BallStartTime - whoosh, "ThrowSound", &DefenseManager::ThrowSound);
}

void DefenseManager::ThrowSound() {
    Instance::CALLBACK_MANAGER().PlayEffectSound(Mechanism_Effect_Sound::DefenseThrow);
}

void DefenseManager::OnThrowBallStart() {
    // The release needs both ends of the throw: the thrower's plan for the launch and the
    // receiver's for the arrival.
    if (!throwing->SetupDone || !throwCatch->SetupDone) return;
    auto& plan = throwing->Info;
    if (plan.IsHold) {
        Instance::INFO_CONTAINER().RunnerHoldDelay = 0;
        Instance::EVENT_MANAGER().OnEvent_Offense(OFFENSE_EVENT_TYPE::PitcherThrowMotionStart, 1);
        AIFunc::OnHold_RunnerRun();
    }
    // An outfielder's bad throw pulls the receiver off the base; an infielder's is in the dirt and gets by him.
    if (plan.IsThrowWide && plan.Player->isInfielder()) {
        // Must be settled before the ball is aimed. IsCatchMiss makes ScheduleArrival book the
        // miss instead of the catch, and IsThrowBound brings the aim of a soft throw down to the
        // ground.
        plan.IsThrowWide = false;
        plan.IsThrowBound = throwCatch->Info.IsCatchMiss = true;
    }
    Vec3 hand = throwing->IsGloveThrow() ? plan.Player->GlovePos() : plan.Player->ThrowHandPos();
    // Four steps that depend on each other. The launch sets BallDir, the arrival is timed from it,
    // the receiver picks his motion for the place the ball reaches by then, and that motion may
    // ask for a second launch to where its glove is.
    AimThrow(hand);
    float flight = ScheduleArrival(DDefine::ArmStretchLength);
    ReadyToReceive(flight);
    AimAtGlove(hand);

    throwing->PlayDone = true;
    SetBallHavePlayer(ePP_NONE);
    if (!plan.IsHold) AIFunc::TurnBackFromThrow(throwCatch->Base());
    AIFunc::SetRunnerMotionOnThrow(throwCatch->Base());
    formation->OnEvent(FIELD_FORMATION_EVENT::Throw_Ball_Start);
    CallAt(CurTime + 1, "OnAfterThrow", &DefenseManager::OnAfterThrow);
    if (!plan.Player->isInfielder()) Instance::CALLBACK_MANAGER().SetupThrowToInfieldCam(flight);
    Instance::CALLBACK_MANAGER().OnSetCamTarget(Instance::BALL_MANAGER().ballObject);
    Instance::JUDGE_MANAGER().need_Additional_Rotate_Behav = true;
}

void DefenseManager::AimThrow(Vec3 hand) {
    auto& plan = throwing->Info;
    // Soft throws cover the way at an even speed without air resistance, aimed at catching height,
    // or at the ground for a bounce. Others get their launch from CalcDetail and fly with air
    // resistance.
    bool isSoft = plan.IsRounding || plan.IsToss || throwCatch->Info.IsRunCatch;
    float time = TimeLeftUntil(plan.ArrivalTime());
    if (isSoft)
        throwing->CalcDetailEvenSpeed(time, hand, plan.TargetPos,
                                      plan.IsThrowBound ? 0 : DDefine::Head_Height_Catch_Height / 100);
    else
        throwing->CalcDetail(time, hand);
    LaunchThrow(plan, hand, plan.TargetPos, !isSoft);
}

// The ball in flight is caught or missed that far short of where it is aimed. Answers in how many seconds.
float DefenseManager::ScheduleArrival(float reach) {
    // The reach shortens the path that is timed: a ball aimed 30 away with a reach of 1 is timed
    // over 29.
    float flight = Ball().Calc_Distance_Time(glm::length(throwCatch->BallDir) - reach);
    // The negated test also catches a NaN, not just zero or a negative time. In those cases, and
    // when the game runs very fast, the planned arrival is used, at least 0.1 seconds ahead.
    if (Clock::TimeScale() > DDefine::Too_Fast_Timescale_Standard || !(flight > 0))
        flight = TimeLeftUntil(throwCatch->Time());
    // AimAtGlove can schedule a second arrival for the same throw. Without removing the first, the
    // ball would be caught or missed twice.
    DInvokeManager::RemoveInvoke("OnThrowCatch");
    DInvokeManager::RemoveInvoke("OnThrowCatchMiss");
    if (throwCatch->Info.IsCatchMiss)
        CallAt(CurTime + flight, "OnThrowCatchMiss", &DefenseManager::OnThrowCatchMiss);
    else
        CallAt(CurTime + flight, "OnThrowCatch", &DefenseManager::OnThrowCatch);
    return flight;
}

// Now he sees where the ball really comes.
void DefenseManager::ReadyToReceive(float flight) {
    auto& plan = throwCatch->Info;
    Vec3 catchPos = Ball().GetPosition(flight);
    plan.IsThrowWide = throwing->Info.IsThrowWide;
    // A wide or missed ball cannot count as a catch on the base, so OnThrowCatch will not report
    // one.
    if (plan.IsThrowWide || plan.IsCatchMiss) plan.IsOnBaseCatch = false;
    // A catch on the run keeps the height and motion already planned, except on a hold. Otherwise
    // both follow from where the ball really comes, with the height in centimetres.
    if (!plan.IsRunCatch || plan.IsHold) {
        plan.Height = catchPos.y * 100;
        throwCatch->SetupMotion();
    }
    // The timed flight replaces the planned moment, so the catching motion meets the real ball.
    plan.ActionTime = CurTime + flight;
    if (plan.IsThrowWide) formation->RemoveReserveFormationBehaviour(plan.Player, CurTime, true);
    act->ThrowCatchAct(plan, catchPos);
}

// Some receiving motions have the glove in a place of their own, and the ball is sent there instead.
void DefenseManager::AimAtGlove(Vec3 hand) {
    auto* motion = throwCatch->Info.MotionInfo;
    // Without an adjustment the throw launched by AimThrow stands as it is.
    if (!motion || !motion->CatchPosAdjust) return;
    auto& plan = throwing->Info;
    DPlayer& receiver = *throwCatch->Player();
    // The sideways offset is written for a right-hander and mirrored for a left-hander: 0.3
    // becomes -0.3.
    float aside = receiver.isLeftHand() ? -motion->XAdjust : motion->XAdjust, time = TimeLeftUntil(throwCatch->Time());
    Vec3 way = throwCatch->BallDir, foot = receiver.FootStepPos(), glove = plan.TargetPos;
    switch (motion->AdjustCalcType) {
        // The ball keeps its air resistance here and flies to a new target, so its arrival has to
        // be timed again, this time with the motion's ZAdjust as the reach.
        case THROW_AIM_TYPE::BesideTarget:
            glove = CalculateUtility::CalcAdjustXZPosition(way, {0, 0, 1}, glove, aside, 0);
            throwing->CalcDetail(time, hand);
            LaunchThrow(plan, hand, glove, true);
            ScheduleArrival(motion->ZAdjust);
            return;
        case THROW_AIM_TYPE::BesideReceiver:
            glove = CalculateUtility::CalcAdjustXZPosition(way, foot, foot, aside, 0);
            [[fallthrough]];
        case THROW_AIM_TYPE::AtHeight:
            // The speed is chosen to fill the time left until the catch, so the arrival already
            // scheduled still holds and is not booked again.
            throwing->CalcDetailEvenSpeed(time, hand, glove, motion->YAdjust);
            return LaunchThrow(plan, hand, glove, false);
        default: return;
    }
}

void DefenseManager::OnAfterThrow() { formation->OnEvent(FIELD_FORMATION_EVENT::Throw_Ball_After); }

void DefenseManager::OnThrowCatch() {
    auto& callBack = Instance::CALLBACK_MANAGER();
    callBack.PlayEffectSound(Mechanism_Effect_Sound::DefenseCatch);
    FirstDefenseAfterCatchDone = throwCatch->PlayDone = true;
    const DThrowCatchInfo caught = throwCatch->Info;  // a play that was waiting for him replaces the plan
    if (!caught.Player) return;
    auto role = caught.Player->DefenseRole();
    SetBallHavePlayer(role);
    // Comes after the ball has been given to him, since a waiting play may start a throw from his
    // hand right here.
    PlayReserve();
    AttachBall(role, caught.AttachType);
    if (caught.IsOnBaseCatch && IsBase(caught.TargetBase))
        callBack.OnJudgeReport(AI_REPORT::eAR_DEFENDER_BASE_CATCH, role, caught.TargetBase);

    // FinishCatch stands first because it also sets how the receiver leaves his catch. Behind
    // either of the other tests it would be skipped on some catches.
    if (FinishCatch(caught) && AIFunc::IsRunnerOut(ePP_BATTER) && AIFunc::IsRunnerTurnEnd()) {
        // A user who has reserved a base gets one more throw before the ball goes around. The flag
        // set below uses up that chance, so the next catch that ends a turn goes to the rounding.
        if (EndSituationOneMoreThrow || userControl->ReservedBase == MBaseType::None)
            return Play_Rounding(caught.Player, CurTime + DDefine::Default_Rounding_Start_Delay);
        EndSituationOneMoreThrow = true;
    }
    BaseDefense(MBaseType::None, caught.TargetBase, true);
    Instance::JUDGE_MANAGER().need_Additional_Rotate_Behav = true;
}

// How the receiver comes out of his catch. True when it was the last play of a turn, and the inning goes on.
bool DefenseManager::FinishCatch(const DThrowCatchInfo& caught) {
    DPlayer& receiver = *caught.Player;
    bool endsInning = Instance::INFO_CONTAINER().outCount > 2;
    // A catch that still needs a tag, or a close play at the plate, leaves the runner to be put
    // out, so it does not end the turn yet.
    bool endsTurn = IsLastPlay(caught.TargetBase) && !caught.IsTagNeed && !caught.IsBangBangPlay();
    receiver.SetParameter(AniParam::CatchEndType, +DEFENSE_CATCH_END_TYPE::NORMAL_END);
    if (endsInning) {
        formation->OnEvent(FIELD_FORMATION_EVENT::Inning_End);
    } else if (!endsTurn && caught.MotionInfo && !caught.IsRounding && !caught.IsBangBangPlay()) {
        // Play goes on, so he walks out of the catch instead of ending there, and the formation
        // learns which base he is at. Rounding catches keep the normal end set above.
        receiver.SetParameter(AniParam::CatchEndType, +DEFENSE_CATCH_END_TYPE::TURN_END_WALK);
        formation->OnEventPlayer(FIELD_FORMATION_EVENT::Throw_Catch_End_Act, &receiver, caught.TargetBase);
    }
    receiver.SetParameterBool(AniParam::ThrowCatchToEndMotion, endsInning || endsTurn);
    return endsTurn && !endsInning;
}

void DefenseManager::OnThrowCatchMiss() {
    constexpr float skipAngle = 20, skipForce = 60;
    auto& plan = throwing->Info;
    Instance::CALLBACK_MANAGER().PlayCommentary(Mechanism_Commentary::Error);
    errorJudge->ThrowErrorJudge(plan.Player, plan.TargetBase);  // while the runner is still making for that base
    if (plan.IsHold) AIFunc::OnHold_Error();
    // The ball is let go at the point the throw was aimed at and skips on along the same heading,
    // 20 degrees up, so it runs past the receiver.
    Instance::BALL_MANAGER().OnLoseBall(plan.TargetPos);
    Instance::BALL_MANAGER().MakeHitBall(plan.TargetPos, skipAngle, Heading(throwCatch->BallDir), skipForce);
    SetBallHavePlayer(ePP_NONE);
    throwCatch->PlayDone = true;
    // One side alone decides who chases the ball, so that the two persons of a duel do not pick
    // different men.
    if (formation->IsFormationHost()) ChaseMissedThrow();
}

// The receiver has to turn and find it, so the man who backs him up may be quicker.
void DefenseManager::ChaseMissedThrow() {
    DPlayer* chaser = throwCatch->Player();
    float delay = DDefine::ThrowLoseBallDelay;
    MBaseType base = throwing->Info.TargetBase;
    if (DPlayer* backUp = BackUpOf(base)) {
        // The receiver's time includes his delay, while the backup starts at once. If they need
        // 2.1 and 2.0 seconds the backup goes; on a tie it stays with the receiver.
        if (DLoseBallCatchFunc::CalcLoseBallCatchTime(*backUp, Ball(), 0) <
            DLoseBallCatchFunc::CalcLoseBallCatchTime(*chaser, Ball(), delay)) {
            formation->RemoveReserveFormationBehaviour(backUp, CurTime, true);
            chaser = backUp;
            delay = 0;
        } else if (base == MBaseType::Base1) {
            // At first base a slower backup is told to stop, as the receiver takes the ball
            // himself.
            formation->OnEventPlayer(FIELD_FORMATION_EVENT::BackupStop, backUp);
        }
    }
    loseBall->Setup_CatchMiss(*chaser, Ball(), delay);
    formation->OnEventPlayer(FIELD_FORMATION_EVENT::Catch_Miss_CatchPlayer, chaser, MBaseType::None, delay);
    formation->OnEvent(FIELD_FORMATION_EVENT::Throw_Ball_Catch_Miss);
}

DPlayer* DefenseManager::BackUpOf(MBaseType base) const {
    // The receiver cannot back himself up. At first base a man counts only while the formation has
    // him backing up there; at the other bases it is enough that he is not the receiver.
    auto isThere = [&](const DPlayer* player) {
        if (!player || player == throwCatch->Player()) return false;
        auto doing = formation->Doing(player);
        return base != MBaseType::Base1 || doing == FIELD_FORMATION_BEHAVIOUR::Base_BackUp_1B ||
               doing == FIELD_FORMATION_BEHAVIOUR::Base_BackUp_1B_Ready;
    };
    auto firstOf = [&](E_PLAYER_POSITION first, E_PLAYER_POSITION second) {
        return isThere(GetDPlayer(first))    ? GetDPlayer(first)
               : isThere(GetDPlayer(second)) ? GetDPlayer(second)
                                             : nullptr;
    };
    // The first name is preferred. When the second baseman takes the throw at second, the
    // shortstop is the backup, and when the pitcher covers home it is the catcher. Third base has
    // none, so the receiver goes after the ball.
    switch (base) {
        case MBaseType::Base1: return firstOf(ePP_C, ePP_RF);
        case MBaseType::Base2: return firstOf(ePP_2B, ePP_SS);
        case MBaseType::BaseH: return firstOf(ePP_P, ePP_C);
        default: return nullptr;
    }
}
}  // namespace Tavo::Mechanism
