// The acts of those who throw and receive.
#include "engine/actors/AniParamFunc.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DThrowTables.h"
#include "engine/field/CalculateUtility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/acts/DActFunc.h"
#include "engine/fielders/acts/DActManager.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"

namespace Tavo::Mechanism {
namespace {
// Adds the turn that goes with a throwing motion; the caller has to make sure that MotionInfo is
// set. The delay and angle come from the motion, and an unlisted rotate type adds no turn.
void TurnIntoThrow(DPlayer& thrower, const DThrowInfo& plan) {
    constexpr float squaredUp = 0.2f;
    auto& motion = *plan.MotionInfo;
    float start = plan.Time + motion.RotateStartDelay;
    // A negative RotateTime means that the turn takes its length from the motion, less 0.2: a
    // motion of 1.0 gives a turn of 0.8.
    float duration = motion.RotateTime < 0 ? motion.MotionTime - squaredUp : motion.RotateTime;
    auto aside = [&](float degrees) {
        // Beside flips the angle for a left-hander, so one motion entry serves both hands.
        DActFunc::Turn(thrower, start, duration, DActFunc::Beside(thrower, plan.TargetPos, degrees));
    };
    switch (motion.RotateType) {
        case THROW_ROTATE_TYPE::ToTarget:
            return DActFunc::Turn(thrower, start, duration, plan.TargetPos, TurnKind::Throw);
        case THROW_ROTATE_TYPE::FromTarget:
            return DActFunc::Turn(thrower, start, duration, DActFunc::Beside(thrower, plan.TargetPos, 180),
                                  TurnKind::Throw);
        case THROW_ROTATE_TYPE::Plus90: return aside(90);
        case THROW_ROTATE_TYPE::Minus90: return aside(-90);
        case THROW_ROTATE_TYPE::Plus45: return aside(45);
        case THROW_ROTATE_TYPE::Minus45: return aside(-45);
        default: return;
    }
}

void RunToWideThrow(const DThrowCatchInfo& plan, Vec3 catchPos, float now) {
    constexpr int pullUp = 2;
    DPlayer& receiver = *plan.Player;
    Vec3 foot = receiver.FootStepPos();
    // He arrives as fast as he can run, but no later than the ball: if the run takes 2.0 and the
    // ball is there in 1.5, the move is squeezed into 1.5.
    float arrives = std::min(now + DFieldFormationFunction::Calc_SpeedBaseCover(foot, catchPos), plan.ActionTime);
    float stops = arrives - DDefine::Base_Reach_Stop_Time;
    // When the spot is so near that he would have to stop at once, the run motion is left out and
    // he only slides over.
    if (now < stops) DActFunc::Run(receiver, now, +DEFENSE_RUN_TYPE::Fast);
    DActFunc::Turn(receiver, now, DDefine::Fast_Rotation_Time, catchPos);
    receiver.ClearMovement();
    receiver.AddActMove(now, arrives, foot, Flat(catchPos));
    // A stop that would come after the catch motion has begun is dropped, so that it doesn't break
    // into the catch.
    if (stops < plan.CatchAnimationStartTime) DActFunc::RunStop(receiver, stops, pullUp);
    // He faces the spot while he runs and turns back to the thrower once he is there.
    DActFunc::Turn(receiver, arrives, DDefine::Fast_Rotation_Time, plan.ThrowPlayer->FootStepPos());
}

// He and the ball meet at the base. Each motion has him there a little short of it, and facing its own way.
void CatchOnTheRun(const DThrowCatchInfo& plan, int motion, float duration, float now) {
    constexpr int overShoulder = 101, facingThrow = 102, foreHand = 103, backHand = 104, overOtherShoulder = 105;
    DPlayer& receiver = *plan.Player;
    Vec3 foot = receiver.FootStepPos(), thrower = plan.ThrowPlayer->FootStepPos();
    Vec3 spot = Utility::GetBasePos(plan.TargetBase), faces = thrower;
    float mirror = receiver.isLeftHand() ? -1 : 1, turns = plan.CatchAnimationStartTime;
    if (motion < overShoulder || motion > overOtherShoulder) {
        // Other motions don't bring a facing of their own, so he turns to the thrower a little
        // before the catch begins and goes all the way to the base.
        turns -= DDefine::Fast_Rotation_Time;
    } else {
        // The negative length ends the path before the base: 0.3 short for the forehand, 0.7 for
        // the rest.
        spot = Utility::ExtendVector(foot, spot, motion == foreHand ? -0.3f : -0.7f);
        float angle = motion == foreHand ? -90 : motion == backHand ? 90 : 0;
        // This motion keeps his face to the thrower and shifts him 0.2 along x instead, to
        // opposite sides for the two hands.
        if (motion == facingThrow)
            spot = CalculateUtility::CalcAdjustXZPosition(spot, -0.2f * mirror, 0);
        else
            faces = spot + CalculateUtility::RotateVectorToAngle(spot - thrower, angle * mirror);
    }
    DActFunc::Turn(receiver, turns, duration, faces);
    receiver.ClearMovement();
    receiver.AddActMove(now, plan.ActionTime, foot, spot);
}
}  // namespace

void DActManager::ThrowAct(const DThrowInfo& plan) {
    if (!plan.Player) return;
    DPlayer& thrower = *plan.Player;
    DActFunc::RemoveCatchEndBehaviour(thrower);
    // The old plan is cleared away before the new state, end time and throw type are written, so
    // the clean-up can't undo them.
    thrower.Reset(false);
    thrower.EndMotionTime = plan.DelayEndTime;
    thrower.State = DEFENSE_STATE_TYPE::Throw;
    AniParamFunc::ClearTriggers(thrower.GetActor());
    thrower.SetParameter(AniParam::ThrowType, plan.MotionInfo ? plan.MotionInfo->ParameterValue : 0);

    // While he waits he already faces the target: a throw at 3.0 with a wait of 0.5 gets the
    // waiting pose and the turn at 2.5.
    if (plan.WaitTime > 0 && !plan.IsHold) {
        float ready = plan.Time - plan.WaitTime;
        thrower.AddActAnimation(ready, AniParam::WaitForThrow);
        DActFunc::Turn(thrower, ready, DDefine::Fast_Rotation_Time, plan.TargetPos, TurnKind::Throw);
    }
    // If the moment has passed, the trigger is set directly instead of waiting in an act.
    if (plan.Time < dManager.CurTime)
        thrower.SetTrigger(AniParam::Throw);
    else
        thrower.AddActAnimation(plan.Time, AniParam::Throw);
    if (plan.MotionInfo) TurnIntoThrow(thrower, plan);
}

void DActManager::ThrowCatchAct(DThrowCatchInfo& plan, Vec3 catchPos) {
    if (!plan.Player || !plan.ThrowPlayer) return;
    DPlayer& receiver = *plan.Player;
    auto* motion = plan.MotionInfo;
    int motionId = motion ? motion->ParameterValue : 0;
    float duration = motion ? motion->MotionTime : DDefine::CatchReactionTime;
    // Counts back from the moment the ball arrives, so that the motion ends with it: arrival at
    // 2.4 and a motion of 0.6 give 1.8. It is stored in the plan before the helpers below, which
    // read it from there.
    float start = plan.CatchAnimationStartTime = plan.ActionTime - duration;
    receiver.State = DEFENSE_STATE_TYPE::ThrowCatch;
    plan.BookReceiver();
    receiver.RemoveStandAndTurn();
    receiver.StopHeadLookAt();

    if (plan.IsThrowWide && !plan.IsCatchMiss) RunToWideThrow(plan, catchPos, dManager.CurTime);
    // Older animations go before the catch trigger is added at the end, so the new trigger isn't
    // cleared with them.
    receiver.ClearNotStartAct(D_ACT_TYPE::Animation, start);
    if (plan.IsRunCatch)
        CatchOnTheRun(plan, motionId, duration, dManager.CurTime);
    else
        DActFunc::Turn(receiver, start, duration, plan.ThrowPlayer->FootStepPos(), TurnKind::Throw);
    if (motion && motion->End_RotationToMound)
        DActFunc::Turn(receiver, receiver.CatchDelayEndTime, 1, Utility::MoundPos, TurnKind::FixedOrigin);
    receiver.AddActAnimation(start, AniParam::ThrowCatch, {AniParam::ThrowCatchType, motionId});
}

void DActManager::RoundingReadyAct(float time, DPlayer& receiver, const DPlayer& thrower) {
    // The pose waits until the turn is over.
    receiver.AddActAnimation(time + DDefine::Fast_Rotation_Time, AniParam::RoundingReady);
    DActFunc::Turn(receiver, time, DDefine::Fast_Rotation_Time, thrower.FootStepPos());
}

void DActManager::JuggleAct(DPlayer& player, float time, Vec3 faces) {
    DActFunc::RemoveCatchEndBehaviour(player);
    player.ClearNotStartAct(D_ACT_TYPE::Animation, -1);
    // Fades straight into the juggle instead of using a trigger. Pending animations are dropped
    // first, so that none of them cuts it short.
    player.CrossFadeInFixedTime("DEFENDER.DEFENSE.ERROR.JUGGLE", 0.2f);
    DActFunc::Turn(player, time, DDefine::Default_Rotation_Time, faces);
}
}  // namespace Tavo::Mechanism
