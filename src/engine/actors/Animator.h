#pragma once
#include <array>
#include <bitset>
#include <memory>
#include <vector>

#include "engine/actors/AnimatorTypes.h"
#include "runtime/base/Math.h"
#include "runtime/object/Component.h"

struct AnimatorStateData;

namespace Tavo::Mechanism {
class Actor;
class PlayerStateMachineBase;

// What a body is doing, as far as the game is concerned: a state of AnimatorState.csv, the time in it, and all that it
// was told. It moves in fixed steps and has no mesh. What is drawn follows it, and never steers it.
class Animator : public Component {
public:
    Animator();
    ~Animator() override;

    float speed = 1;

    // Another set of states: he starts in its first one, and has been told nothing.
    void SetController(AnimatorController controller);
    AnimatorController controller() const { return controller_; }
    void SetActor(Actor* actor) { actor_ = actor; }  // whom the hooks act on; an umpire has none
    Actor* actor() const { return actor_; }

    bool GetBool(AniParam param) const { return values[+param] != 0; }
    int GetInt(AniParam param) const { return int(values[+param]); }
    float GetFloat(AniParam param) const { return values[+param]; }
    void SetBool(AniParam param, bool value) { SetFloat(param, value); }
    void SetInt(AniParam param, int value) { SetFloat(param, float(value)); }
    void SetFloat(AniParam param, float value);
    // A trigger stays set until it has led to a state.
    void SetTrigger(AniParam trigger);
    void ResetTrigger(AniParam trigger);
    void ClearTriggers();
    AniParam pendingTrigger() const;

    // Both take effect in the next step.
    void Play(AniState state, float normalizedTime = 0);
    void CrossFadeInFixedTime(AniState state, float transitionSeconds, float offsetSeconds = 0);

    void Step();  // one fixed step; nothing while the body is hidden

    // For those who follow it.
    const AnimatorStateData* state() const { return state_; }
    AniState stateId() const;
    float time() const { return time_; }  // seconds in this state
    float length() const { return length_; }
    float normalizedTime() const { return time_ / length_; }  // goes on beyond 1
    int entryCount() const { return entries; }                // changes with every entry, also into the same state
    float fadeSeconds() const { return fade; }                // how softly the last entry should look
    AniParam lastTrigger() const { return lastTrigger_; }     // the last one that led to a state

    FIELDS(Component, speed)

private:
    const AnimatorStateData* state_ = nullptr;
    AnimatorController controller_ = AnimatorController::None;
    Actor* actor_ = nullptr;
    std::array<float, size_t(AniParam::Max)> values{};
    float time_ = 0, length_ = 1, fade = 0;
    int entries = 0;
    AniParam lastTrigger_ = AniParam::none;
};
}  // namespace Tavo::Mechanism
