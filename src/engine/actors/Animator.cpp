/*
 * Moves a body through the states of a table in fixed steps. Callers leave word in parameters,
 * triggers or a requested state; Step then enters the request, follows the transitions that have
 * come due, and advances time. Enter lets the old state's hooks finish before Begin swaps the
 * state and wipes their memories, then calls the new state's hooks. The entry counter tells a loop
 * over hooks that the state has changed under it. SetController must come first, since Step does
 * nothing without a state.
 */
#include "engine/actors/Animator.h"

#include "engine/actors/AnimatorTables.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"

using Tavo::Mechanism::Animator;
COMPONENT(Animator)

namespace Tavo::Mechanism {
void Animator::SetController(AnimatorController controller) {
    using enum AniParam;
    controller_ = controller;
    values = {};
    // These multiply the pace of a state that names one of them as its speed, so a zero would hold
    // it still.
    for (AniParam pace : {PitchMotionSpeed, LineDriveMotionSpeed, CatcherMultiplier, CatcherCatchEndMotionSpeed})
        SetFloat(pace, 1);
    Rest();
    if (!state_) throw Error(Format("AnimatorState.csv has no state for {0}", NameOf(controller)));
}

void Animator::Rest() {
    requested = {};
    ClearTriggers();
    fade = 0;
    Begin(AnimatorStateTBL::First(controller_));
}

AniState Animator::stateId() const { return state_ ? state_->id : AniState(); }

void Animator::SetTrigger(AniParam trigger) {
    // Setting a pending trigger again moves it to the back of the line: A, B, A is followed as B,
    // A.
    ResetTrigger(trigger);
    triggers.push_back(trigger);
    hasNews = true;
}

void Animator::Play(AniState state, float normalizedTime) { Request(state, normalizedTime, 0, 0); }

void Animator::CrossFadeInFixedTime(AniState state, float transitionSeconds, float offsetSeconds) {
    Request(state, 0, offsetSeconds, transitionSeconds);
}

void Animator::Request(AniState state, float normalizedTime, float seconds, float fadeSeconds) {
    const AnimatorStateData* data = AnimatorStateTBL::Find(state);
    if (!data) return Log::Error(Format("{0} is asked for a state that AnimatorState.csv lacks", object().name));
    // Half of a 2 second state plus 0.3 seconds starts at 1.3. A later request replaces this one.
    requested = {data, normalizedTime * data->length + seconds, fadeSeconds, true};
    ClearTriggers();
}

void Animator::Step() {
    if (!state_ || speed == 0 || !object().Active()) return;
    // The request is emptied before Enter runs, so one that a hook makes meanwhile is kept for the
    // next step.
    if (requested.state) Enter(std::exchange(requested, {}));
    if (hasNews) FollowNews();
    Advance();
}

void Animator::FollowNews() {
    constexpr int mostInOneStep = 4;  // a table may lead in a circle
    // Begin raises hasNews, so the search goes on from the new state at once. After four
    // transitions the flag stays up and the rest waits for the next step.
    for (int taken = 0; taken < mostInOneStep && hasNews; ++taken) {
        hasNews = false;
        const AnimatorTransitionData* transition = nullptr;
        for (size_t i = 0; i < triggers.size() && !transition; ++i) transition = FindTransition(triggers[i]);
        // Used up before Enter, so that a hook may set the same trigger afresh. Triggers that fit
        // no transition stay pending.
        if (transition)
            ResetTrigger(transition->trigger);
        else
            transition = FindTransition(AniParam::none);
        if (transition) Enter({transition->to, 0, transition->fade});
    }
}

bool Animator::Meets(const AnimatorConditions& conditions) const {
    return std::ranges::all_of(conditions.ranges, [&](auto& range) {
        return range.min <= GetFloat(range.param) && GetFloat(range.param) <= range.max;
    });
}

const AnimatorTransitionData* Animator::FindTransition(AniParam trigger) const {
    for (const AnimatorTransitionData& transition : AnimatorTransitionTBL::From(*state_))
        if (transition.trigger == trigger && Meets(transition.conditions)) return &transition;
    return nullptr;
}

// A hook may hide the body or give it another role: then the state's other hooks are not called.
template <class Call>
void Animator::EachHook(float delta, Call call) {
    if (!actor_ || !actor_->model) return;
    const int entry = entries;
    for (size_t i = 0; entry == entries && i < state_->hooks.size(); ++i) {
        HookCall body{*actor_, *actor_->model, *this, memories[i], delta};
        call(*state_->hooks[i], body);
    }
}

void Animator::Enter(const Entry& entry) {
    EachHook(0, [](auto& hook, HookCall& body) { hook.OnExit(body); });
    Begin(entry.state);
    time_ = entry.time;
    fade = entry.fade;
    // An entry by Play or CrossFadeInFixedTime is forced and skips OnMachineEnter, but not
    // OnEnter.
    if (!entry.isForced) EachHook(0, [](auto& hook, HookCall& body) { hook.OnMachineEnter(body); });
    EachHook(0, [](auto& hook, HookCall& body) { hook.OnEnter(body); });
}

void Animator::Begin(const AnimatorStateData* state) {
    state_ = state;
    ++entries;
    time_ = bodyYaw = bodyDrop = 0;
    memories = {};
    hasNews = true;
    if (!state) return;
    length_ = state->length;
    PlaceHands();
}

void Animator::HideTurn(Quat facing) { hiddenTurn = {object().Rotation(), facing}; }

Quat Animator::seenRotation() const {
    const Quat rotation = object().Rotation();
    // The hidden facing holds while the rotation equals exactly the one HideTurn stored; any other
    // is shown as it is.
    return rotation == hiddenTurn.first ? hiddenTurn.second : rotation;
}

void Animator::PlaceHands() {
    if (!actor_ || !actor_->model) return;
    const ActorObject& model = *actor_->model;
    Vec3 side(model.isLeftHand ? -1 : 1, 1, 1);
    if (auto hand = model.throwHand()) hand->SetPosition(state_->hand * side);
    if (auto glove = model.glove()) glove->SetPosition(state_->glove * side);
}

void Animator::Advance() {
    const AnimatorStateData& state = *state_;
    float delta = Clock::step * speed * (state.speed == AniParam::none ? 1 : GetFloat(state.speed));
    // Without a loop the travel stops at the length, though time_ runs on: 0.95 seconds into a 1
    // second state, a step of 0.1 plays only 0.05.
    float played = state.loops ? delta : std::clamp(length_ - time_, 0.0f, delta);
    time_ += delta;

    float share = applyRootMotion ? played / length_ : 0, turn = state.turn * share;
    Vec3 travel = state.travel == Vec3(0) ? Vec3(0) : object().Rotation() * state.travel * share;
    if (state.hooks.empty()) {
        object().SetPosition(object().Position() + travel);
        if (turn != 0) object().SetRotation(Yaw(YawOf(object().Rotation()) + turn));
    }

    constexpr float rounding = 0.001f;  // a length of whole steps takes just those
    bool isOver = time_ >= length_ - rounding;
    const int entry = entries;
    EachHook(delta, [&](auto& hook, HookCall& body) {
        body.deltaPosition = travel;
        body.deltaTurn = turn;
        hook.OnUpdate(body);
        isOver |= body.endsState;
    });
    // If a hook has already begun another state, that one stands and the table's next state is
    // dropped.
    if (!isOver || entry != entries || state.next == AniState()) return;
    constexpr float usualFade = 0.1f;
    Enter({AnimatorStateTBL::Find(state.next), 0, usualFade});
}
}  // namespace Tavo::Mechanism
