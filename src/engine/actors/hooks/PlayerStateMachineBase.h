#pragma once
#include <memory>

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"

namespace Tavo::Mechanism {
class HookSettings;

// The body that a hook is called for, and what its state would do to it in this step.
struct HookCall {
    Actor& actor;
    ActorObject& model;
    Animator& animator;
    HookMemory& memory;
    float delta = 0;  // seconds
    Vec3 deltaPosition{0};
    float deltaTurn = 0;
    bool endsState = false;  // a hook may end it early

    DPlayer* dPlayer() const { return actor.isDefender() ? actor.dPlayer.get() : nullptr; }
    RunnerAI* aiRunner() const { return actor.isBatter() || actor.isRunner() ? actor.aiRunner.get() : nullptr; }
    float Mirrored(float angle) const { return actor.isLeftHand ? -angle : angle; }
    void FollowRootPosition() const { model.SetPosition(model.GetPosition() + deltaPosition); }
    void FollowRootRotation() const { Turn(deltaTurn); }
    void GroundStep() const { model.SetPosition(Flat(model.GetPosition() + deltaPosition)); }
    void Turn(float degrees) const {
        if (degrees != 0) model.SetRotation(Yaw(YawOf(model.GetRotation()) + degrees));
    }
    // True in the one step in which the state passes that time.
    bool Passes(float seconds) const { return animator.time() > seconds && animator.time() - delta <= seconds; }
    void RememberPlay() const;
    bool IsSamePlayAtEase() const;  // as the one remembered, and the game isn't rushing by
    bool HoldsBall() const;
    static void Raise(AnimatorEvent::Type event) { ActorAnimation::AnimEvent().OnEvent(event); }
};

// Something that a state of the animator does to the game. One hook serves all bodies: it holds its settings only.
// A state that has hooks moves its body only through them.
class PlayerStateMachineBase {
public:
    virtual ~PlayerStateMachineBase() = default;

    virtual void Read(HookSettings& settings) {}
    virtual void OnMachineEnter(HookCall& call) const {}  // before OnEnter, unless the state was forced
    virtual void OnEnter(HookCall& call) const {}
    virtual void OnUpdate(HookCall& call) const {}
    virtual void OnExit(HookCall& call) const {}

    // None for a name that no HOOK has made known.
    static std::shared_ptr<const PlayerStateMachineBase> Make(std::string_view name, HookSettings& settings);
    static bool Register(std::string_view name, std::shared_ptr<PlayerStateMachineBase> (*make)());
};
}  // namespace Tavo::Mechanism

// Lets AnimatorState.csv name a hook.
#define HOOK(Name)                                                              \
    [[maybe_unused]] const bool known##Name = PlayerStateMachineBase::Register( \
        #Name, []() -> std::shared_ptr<PlayerStateMachineBase> { return std::make_shared<Name>(); });
