#pragma once
#include <array>
#include <vector>

#include "engine/actors/AnimatorTypes.h"
#include "runtime/base/Math.h"
#include "runtime/object/Component.h"

struct AnimatorConditions;
struct AnimatorStateData;
struct AnimatorTransitionData;

namespace Tavo::Mechanism {
class Actor;

// What a hook remembers while its state lasts.
struct HookMemory {
    bool hasBegun = false, isDone = false;
    int playKey = -1;
    float value = 0;
    Vec3 start{0}, target{0};
};

// What a body is doing, as far as the game is concerned: a state of AnimatorState.csv, the time in it, and all that it
// was told. It moves in fixed steps and has no mesh. What is drawn follows it, and never steers it.
class Animator : public Component {
public:
    static constexpr size_t maxHooks = 3;  // of one state

    float speed = 1;
    bool applyRootMotion = true;  // off while a wall is in his way

    // Another set of states: he starts in its first one, and has been told nothing.
    void SetController(AnimatorController controller);
    AnimatorController controller() const { return controller_; }
    void SetActor(Actor* actor) { actor_ = actor; }  // whom the hooks act on; an umpire has none
    void Rest();                                     // back to the first state, and no hook hears of it

    bool GetBool(AniParam param) const { return values[+param] != 0; }
    int GetInt(AniParam param) const { return int(values[+param]); }
    float GetFloat(AniParam param) const { return values[+param]; }
    bool Meets(const AnimatorConditions& conditions) const;
    void SetBool(AniParam param, bool value) { SetFloat(param, value); }
    void SetInt(AniParam param, int value) { SetFloat(param, float(value)); }
    void SetFloat(AniParam param, float value) { hasNews |= std::exchange(values[+param], value) != value; }
    // A trigger stays set until it has led to a state. Several are followed in the order they were set.
    void SetTrigger(AniParam trigger);
    void ResetTrigger(AniParam trigger) { std::erase(triggers, trigger); }
    void ClearTriggers() { triggers.clear(); }
    AniParam pendingTrigger() const { return triggers.empty() ? AniParam::none : triggers.front(); }

    // Both take effect in the next step, and overrule the triggers that were set before.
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
    float bodyYaw = 0, bodyDrop = 0;  // degrees and metres by which the drawn body should differ from the clip
    // A turn that begins where it ends leads the body all the way round, and is over as if he had stood still.
    void HideTurn(Quat facing);
    Quat seenRotation() const;

    FIELDS(Component, speed)

private:
    struct Entry {
        const AnimatorStateData* state = nullptr;
        float time = 0, fade = 0;
        bool isForced = false;
    };

    void Request(AniState state, float normalizedTime, float seconds, float fadeSeconds);
    void FollowNews();
    const AnimatorTransitionData* FindTransition(AniParam trigger) const;
    void Enter(const Entry& entry);
    void Begin(const AnimatorStateData* state);
    void PlaceHands();
    void Advance();
    template <class Call>
    void EachHook(float delta, Call call);

    AnimatorController controller_ = AnimatorController::None;
    Actor* actor_ = nullptr;
    std::array<float, size_t(AniParam::Max)> values{};
    std::vector<AniParam> triggers;
    bool hasNews = false;  // only then a transition may have become due
    Entry requested;

    const AnimatorStateData* state_ = nullptr;
    float time_ = 0, length_ = 1, fade = 0;
    int entries = 0;
    std::array<HookMemory, maxHooks> memories;
    std::pair<Quat, Quat> hiddenTurn{{0, 0, 0, 0}, {1, 0, 0, 0}};  // how the body is turned, and how he is seen
};
}  // namespace Tavo::Mechanism
