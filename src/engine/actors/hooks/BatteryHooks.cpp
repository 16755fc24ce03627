// The pitcher's delivery, and the catcher's throw back.
#include "engine/actors/hooks/HookSettings.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/ball/BallManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
namespace {
using BodyEvent = AnimatorEvent::Type;

// A state's hand is an overhand pitcher's.
struct PitcherArmSlot : PlayerStateMachineBase {
    Vec3 side{0}, under{0};  // from there

    void Read(HookSettings& settings) override { READ_SETTINGS(side, under); }
    void OnEnter(HookCall& call) const override {
        constexpr int styles = 3;  // over, side and under, with either arm
        int style = call.actor.pitcherHand % styles;
        Vec3 shift = style == 1 ? side : style == 2 ? under : Vec3(0);
        shift.x = call.Mirrored(shift.x);
        if (auto hand = call.model.throwHand()) hand->SetPosition(hand->Position() + shift);
    }
};
HOOK(PitcherArmSlot)

// The delivery is two states: the ball leaves his hand between them.
struct PlayerPitcherStateThrow : PlayerStateMachineBase {
    bool isEnd = false;

    void Read(HookSettings& settings) override { READ_SETTINGS(isEnd); }
    void OnEnter(HookCall& call) const override {
        if (!isEnd) return call.Raise(BodyEvent::ThrowStart);
        call.memory.isDone = call.animator.GetBool(AniParam::PRewind);  // that pitch has been thrown before
        if (call.memory.isDone) return;
        call.Raise(BodyEvent::Throw);
        call.Raise(BodyEvent::CatcherCatchReady);
    }
    void OnUpdate(HookCall& call) const override {
        if (call.memory.isDone) return;
        call.FollowRootPosition();
        call.FollowRootRotation();
        // He strides up to his hand: it marks the point of release all through the delivery.
        if (auto hand = call.model.throwHand(); hand && !isEnd)
            hand->SetPosition(hand->Position() - glm::inverse(call.model.GetRotation()) * call.deltaPosition);
        if (DPlayer* pitcher = call.dPlayer(); pitcher && pitcher->MoundCheckException)
            pitcher->MoundCheckYModify = call.model.GetPosition().y;
    }
    void OnExit(HookCall& call) const override {
        if (!isEnd) call.Raise(BodyEvent::ThrowEnd);
    }
};
HOOK(PlayerPitcherStateThrow)

struct PlayerCatcherStateWait : PlayerStateMachineBase {
    void OnMachineEnter(HookCall& call) const override { call.actor.Reset(); }
};
HOOK(PlayerCatcherStateWait)

// A ball that got past him, or one that he needs for a runner, isn't thrown back.
bool CatcherMayReturn(const HookCall& call) {
    return call.HoldsBall() && !Instance::INFO_CONTAINER().StealOrHoldOrWildPitch;
}

struct PlayerCatcherStateReturn : PlayerStateMachineBase {
    BodyEvent event = BodyEvent::CatcherReturn;

    void Read(HookSettings& settings) override { READ_SETTINGS(event); }
    void OnEnter(HookCall& call) const override {
        if (CatcherMayReturn(call)) call.Raise(event);
    }
    void OnUpdate(HookCall& call) const override { call.FollowRootPosition(); }
};
HOOK(PlayerCatcherStateReturn)

// He smothers a pitch in the dirt, picks it up and throws it back.
struct PlayerCatcherStateBlocking : PlayerStateMachineBase {
    float AttachTime = 0, ReturnThrowTime = 0;

    void Read(HookSettings& settings) override { READ_SETTINGS(AttachTime, ReturnThrowTime); }
    void OnEnter(HookCall& call) const override {
        call.RememberPlay();
        call.animator.SetFloat(AniParam::CatcherMultiplier, 1);
    }
    void OnUpdate(HookCall& call) const override {
        call.FollowRootRotation();
        call.FollowRootPosition();
        if (call.memory.isDone || !call.IsSamePlayAtEase()) return;
        HitResult result = Instance::INFO_CONTAINER().hitResult;
        if (result == HitResult::HitByPitch || result == HitResult::Balls || result == HitResult::StrikeOut ||
            call.animator.GetBool(AniParam::bHit)) {
            call.memory.isDone = true;
            return call.animator.SetFloat(AniParam::CatcherMultiplier, 0.1f);
        }
        if (!call.animator.GetBool(AniParam::bCatcherCatchEnd) || !CatcherMayReturn(call)) return;
        if (call.animator.time() > AttachTime && !call.memory.hasBegun) {
            call.memory.hasBegun = true;
            call.Raise(BodyEvent::AttachBall2Hand);
        }
        call.memory.isDone = call.animator.time() > ReturnThrowTime;
        if (call.memory.isDone) call.Raise(BodyEvent::CatcherReturn);
    }
};
HOOK(PlayerCatcherStateBlocking)
}  // namespace
}  // namespace Tavo::Mechanism
