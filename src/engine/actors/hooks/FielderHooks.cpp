/*
 * These hooks tie a fielder's animation states to the game: they step or turn his body, raise
 * flags and triggers on the animator, or hand times and types to his DPlayer. Read fills the
 * fields once, and the const callbacks only look at them, so whatever one body must keep between
 * steps lies in call.memory. OnEnter prepares that memory, OnUpdate works from it, and timed hooks
 * wait there for the step in which Passes is true. A body without a DPlayer skips the parts that
 * need one.
 */
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/ThrowTypes.h"
#include "engine/field/FieldShape.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
namespace {
struct PlayerDefenderStateMoveZ : PlayerStateMachineBase {
    float vectorZ = 0;

    void Read(HookSettings& settings) override { READ_SETTINGS(vectorZ); }
    void OnEnter(HookCall& call) const override {
        call.memory.start = call.model.GetFootStepPos_YZero();
        // The path is fixed by the facing he has on entry, so turns made later in the state don't
        // bend it. A negative vectorZ takes him backwards.
        call.memory.target = call.memory.start + call.model.forward() * vectorZ;
    }
    void OnUpdate(HookCall& call) const override {
        call.FollowRootRotation();
        // His place is set outright from the share of the state gone by, so root travel isn't
        // added on top. With vectorZ 2 he is 1 along the path at normalizedTime 0.5.
        call.model.SetPosition(Lerp(call.memory.start, call.memory.target, call.animator.normalizedTime()));
    }
};
HOOK(PlayerDefenderStateMoveZ)

// For a motion that begins or ends facing aside. A positive angle is to a right-hander's left.
struct TurnsAside : PlayerStateMachineBase {
    float Angle = 0;
    bool ifLockMove = false;

    // Turn adds to the yaw, hence the minus: Angle 90 turns a right-hander by -90 degrees, and a
    // left-hander, whom Mirrored flips first, by 90.
    void TurnAside(HookCall& call) const { call.Turn(-call.Mirrored(Angle)); }
    void OnUpdate(HookCall& call) const override {
        if (!ifLockMove) call.FollowRootPosition();
    }
};

struct PlayerDefenderStateRotate : TurnsAside {
    bool checkShouldRotate = false, ClearRotate = false, DontRecalcRotate = false;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(Angle, ifLockMove, checkShouldRotate, ClearRotate, DontRecalcRotate);
    }
    void OnEnter(HookCall& call) const override {
        // The flag is read here but left as it is; PlayerDefenderStateRotateOnExit lowers it when
        // its own state begins.
        if (checkShouldRotate && !call.animator.GetBool(AniParam::ShouldRotate_OnExit)) return;
        DPlayer* fielder = call.dPlayer();
        if (fielder && ClearRotate) fielder->ClearRotation(true);
        TurnAside(call);
        // This comes after the turn, so that the new reckoning starts from the body as it now
        // faces.
        if (fielder && !DontRecalcRotate) fielder->ReCalculateRotate();
    }
};
HOOK(PlayerDefenderStateRotate)

struct PlayerDefenderStateRotateOnExit : TurnsAside {
    bool forceTurn = false;

    void Read(HookSettings& settings) override { READ_SETTINGS(Angle, ifLockMove, forceTurn); }
    // A flag left up by an earlier state would turn him on exit. It must be raised during this
    // state to count, unless forceTurn is set.
    void OnEnter(HookCall& call) const override { call.animator.SetBool(AniParam::ShouldRotate_OnExit, false); }
    void OnExit(HookCall& call) const override {
        if (!forceTurn && !call.animator.GetBool(AniParam::ShouldRotate_OnExit)) return;
        if (DPlayer* fielder = call.dPlayer()) fielder->ClearRotation(true);
        TurnAside(call);
    }
};
HOOK(PlayerDefenderStateRotateOnExit)

// He runs back looking over his shoulder, until the ball is beyond him.
struct PlayerDefenderStateRunWatchBack : PlayerStateMachineBase {
    void OnEnter(HookCall& call) const override { call.animator.SetBool(AniParam::RunWatchFront, false); }
    void OnUpdate(HookCall& call) const override {
        // Both lengths run over the ground from the field's origin, so direction plays no part: a
        // ball 60 out is beyond a fielder 55 out even when it is far to his side.
        if (glm::length(Flat(Instance::DEFENSE_MANAGER().BallPos())) > glm::length(call.model.GetFootStepPos_YZero()))
            call.animator.SetBool(AniParam::RunWatchFront, true);
    }
};
HOOK(PlayerDefenderStateRunWatchBack)

struct PlayerDefenderStateAttachBall2Hand : PlayerStateMachineBase {
    float AttachTime = 0;

    void Read(HookSettings& settings) override { READ_SETTINGS(AttachTime); }
    void OnEnter(HookCall& call) const override { call.RememberPlay(); }
    void OnUpdate(HookCall& call) const override {
        // Passes holds for one step, so a ball that isn't in his hold at that step is not attached
        // later in the state. An AttachTime of 0 means the first step whose time is above 0.
        if (call.Passes(AttachTime) && call.IsSamePlayAtEase() && call.HoldsBall())
            call.Raise(AnimatorEvent::Type::AttachBall2Hand);
    }
};
HOOK(PlayerDefenderStateAttachBall2Hand)

// When, after this catch, he may start the ball around the infield.
struct PlayerDefenderRoundingStartTime : PlayerStateMachineBase {
    float Time = 0;
    ROUNDING_TYPE ForceRoundingType = ROUNDING_TYPE::None;
    int hitCatchParam = -1;
    bool isOnlyOutfielder = false, isOnlyInfielder = false;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(Time, ForceRoundingType, hitCatchParam, isOnlyOutfielder, isOnlyInfielder);
    }
    void OnEnter(HookCall& call) const override {
        // Each flag shuts out the other group, so setting both shuts out everyone.
        if (call.actor.isInfielder() ? isOnlyOutfielder : isOnlyInfielder) return;
        // A hitCatchParam of 0 or less accepts every type of catch.
        if (hitCatchParam > 0 && hitCatchParam != call.animator.GetInt(AniParam::HitCatchType)) return;
        if (DPlayer* fielder = call.dPlayer()) fielder->SetupRoundingStartTime(Time, ForceRoundingType);
    }
};
HOOK(PlayerDefenderRoundingStartTime)

struct PlayerDefenderSetGoDugOutType : PlayerStateMachineBase {
    DEFENSE_GO_DUGOUT_TYPE Type = DEFENSE_GO_DUGOUT_TYPE::GoDugout_Walk;
    float Time = 0;

    void Read(HookSettings& settings) override { READ_SETTINGS(Type, Time); }
    void OnEnter(HookCall& call) const override {
        if (DPlayer* fielder = call.dPlayer()) fielder->SetupGoDugoutType(Type, Time);
    }
};
HOOK(PlayerDefenderSetGoDugOutType)

struct PlayerDefenderSetIdle : PlayerStateMachineBase {
    bool PosChange = false;
    float TargetRate = 1;

    void Read(HookSettings& settings) override { READ_SETTINGS(PosChange, TargetRate); }
    void OnUpdate(HookCall& call) const override {
        if (PosChange) call.GroundStep();
        // TargetRate is a share of the state's length: at 0.5, a state of 1.2 seconds goes idle as
        // it passes 0.6.
        if (call.Passes(TargetRate * call.animator.length())) call.animator.SetTrigger(AniParam::Idle);
    }
};
HOOK(PlayerDefenderSetIdle)

// Turns the drawn body over a part of the state; the times are shares of its length.
struct PlayerDefenderBodyCalibrate : PlayerStateMachineBase {
    float CalibrationAngle = 0, StartTime = 0, EndTime = 1;
    bool PosChange = false, setIdle = true;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(CalibrationAngle, StartTime, EndTime, PosChange, setIdle);
    }
    void OnUpdate(HookCall& call) const override {
        if (PosChange) call.GroundStep();
        if (setIdle && call.dPlayer() && call.Passes(call.animator.length()))
            call.dPlayer()->AddActAnimation(Instance::DEFENSE_MANAGER().CurTime, AniParam::Idle);
        // Only the drawn yaw changes, not the model's rotation. With CalibrationAngle 30 between
        // 0.2 and 0.6, normalizedTime 0.4 gives 15, or -15 for a left-hander.
        call.animator.bodyYaw =
            call.Mirrored(CalibrationAngle) * Utility::Ratio(StartTime, EndTime, call.animator.normalizedTime());
    }
};
HOOK(PlayerDefenderBodyCalibrate)

// A pitcher who becomes a fielder: his drawn feet come down from the rubber's height to the slope that he stands on.
struct PlayerDefenderFeetCalibrate : PlayerStateMachineBase {
    bool newSetup = true, bounceBackOption = false;
    float DurationTime = 0.2f, bounceBackStartTime = 0, bounceBackTime = 0;

    void Read(HookSettings& settings) override {
        READ_SETTINGS(newSetup, DurationTime, bounceBackOption, bounceBackStartTime, bounceBackTime);
    }
    void OnEnter(HookCall& call) const override {
        DPlayer* fielder = call.dPlayer();
        if (!fielder) return;
        // yDiff is a reference into the memory, so the subtraction below also changes what
        // OnUpdate will read.
        float& yDiff = call.memory.value = fielder->MoundCheckYModify;
        if (!newSetup || call.animator.GetBool(AniParam::PRewind) || yDiff == 0) return;
        Vec3 feet = call.model.GetPosition();
        // Takes off the ground's height under him: an offset of 0.25 over ground at 0.1 leaves
        // 0.15.
        yDiff -= FieldShape::HeightAt(feet.x, feet.z);
        fielder->SetMoundCheckException(false);
        fielder->MoundCheckYModify = yDiff;
    }
    void OnUpdate(HookCall& call) const override {
        DPlayer* fielder = call.dPlayer();
        if (!fielder) return;
        float time = call.animator.time(), yDiff = call.memory.value, drop = yDiff;
        // Starts gently and ends at the whole yDiff: halfway through DurationTime the factor is 1
        // - cos 45°, about 0.29. A DurationTime of 0 is not divided by, since no time is below it.
        if (newSetup && time < DurationTime) drop *= 1 - std::cos(time / DurationTime * glm::half_pi<float>());
        // The way back starts from the whole yDiff, not from the eased drop, so it joins smoothly
        // only if it starts after DurationTime. It also fades the fielder's own offset, not just
        // the drawn one.
        if (bounceBackOption && time > bounceBackStartTime)
            fielder->MoundCheckYModify = drop = Lerp(yDiff, 0.0f, (time - bounceBackStartTime) / bounceBackTime);
        call.animator.bodyDrop = drop;
    }
};
HOOK(PlayerDefenderFeetCalibrate)
}  // namespace
}  // namespace Tavo::Mechanism
