#pragma once
#include "engine/actors/AnimatorEvent.h"
#include "engine/actors/AnimatorTypes.h"
#include "runtime/object/Ref.h"

namespace Tavo::Mechanism {
class Actor;
class Animator;

// The match's say in how a player moves: which set of states he has, and which motions of his own.
class ISetter {
public:
    virtual ~ISetter() = default;
    virtual bool isRefresh() const = 0;  // his motions have changed
    virtual void SetActor(Actor* actor) = 0;
    virtual AnimatorController FindSrcAnimator() const = 0;
    virtual bool ReplaceAnimation() = 0;
};

// An actor's hold on the animator of his body.
class ActorAnimation {
public:
    explicit ActorAnimation(Actor& actor);
    ~ActorAnimation();

    static AnimatorEvent& AnimEvent();

    Animator* animator() const { return animator_.get(); }

    void Setting(ISetter* setter);  // it must last as long as he plays
    bool Refresh(bool force);
    void ResetStateMachine();
    void Reset();  // for the next play
    void ForcePlayAnimation(AniState state, float normalizedTime = 0);
    void Pause();
    void UnPause();
    AniParam GetNoPlayedTrigger() const;

private:
    void ResetDefence();
    void ResetOffense();

    Actor& actor;
    ISetter* setter_ = nullptr;
    Ref<Animator> animator_;
};
}  // namespace Tavo::Mechanism
