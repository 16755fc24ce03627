/*
 * Reads and writes animator parameters for an actor, or for whoever holds a role. Reads need only
 * an animator, while writes pass through Listening and vanish unless the animator is enabled and
 * the body active. Booleans and integers are written as floats, so SetFloat is the one path for
 * values. The role versions look the actor up and hand over to the others, where a null actor is
 * caught by AnimatorOf.
 */
#include "engine/actors/AniParamFunc.h"

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/core/Instance.h"

namespace Tavo::Mechanism::AniParamFunc {
namespace {
Animator* AnimatorOf(const Actor* actor) { return actor ? actor->animator() : nullptr; }

Animator* Listening(const Actor* actor) {
    Animator* animator = AnimatorOf(actor);
    return animator && animator->Enabled() && actor->isActive() ? animator : nullptr;
}
}  // namespace

// The fraction is cut off: 2.9 reads as 2.
int GetInt(const Actor* actor, AniParam param) { return int(GetFloat(actor, param)); }

float GetFloat(const Actor* actor, AniParam param) {
    Animator* animator = AnimatorOf(actor);
    return animator ? animator->GetFloat(param) : -1;
}

bool GetBool(const Actor* actor, AniParam param) {
    Animator* animator = AnimatorOf(actor);
    // No animator reads as false, so a caller can't tell it from a parameter that is off.
    return animator && animator->GetBool(param);
}

// True goes in as 1 and false as 0.
void SetBool(Actor* actor, AniParam param, bool value) { SetFloat(actor, param, value); }

void SetInt(Actor* actor, AniParam param, int value) { SetFloat(actor, param, float(value)); }

void SetFloat(Actor* actor, AniParam param, float value) {
    if (Animator* animator = Listening(actor)) animator->SetFloat(param, value);
}

void SetTrigger(Actor* actor, AniParam trigger) {
    if (Animator* animator = Listening(actor)) animator->SetTrigger(trigger);
}

void ResetTrigger(Actor* actor, AniParam trigger) {
    if (Animator* animator = Listening(actor)) animator->ResetTrigger(trigger);
}

void ClearTriggers(Actor* actor) {
    if (Animator* animator = Listening(actor)) animator->ClearTriggers();
}

void CrossFadeInFixedTime(Actor* actor, AniState state, float transitionSeconds, float offsetSeconds) {
    if (Animator* animator = Listening(actor)) animator->CrossFadeInFixedTime(state, transitionSeconds, offsetSeconds);
}

void SetParameterBool(E_PLAYER_POSITION role, AniParam param, bool value) {
    SetBool(Instance::GetActor(role), param, value);
}

void SetParameterInt(E_PLAYER_POSITION role, AniParam param, int value) {
    SetInt(Instance::GetActor(role), param, value);
}

void SetParameterTrigger(E_PLAYER_POSITION role, AniParam trigger, bool resetOther) {
    Actor* actor = Instance::GetActor(role);
    // Old triggers go before the new one is set, or it could be wiped along with them. A defender
    // loses just the two situation triggers; for other roles the animator's triggers are cleared
    // as a whole.
    if (resetOther && Utility::IsDefenser(role))
        ResetTrigger_Defense(role);
    else if (resetOther)
        ClearTriggers(actor);
    SetTrigger(actor, trigger);
}

void ResetTrigger(E_PLAYER_POSITION role, AniParam trigger) { ResetTrigger(Instance::GetActor(role), trigger); }

void ResetTrigger_Defense(E_PLAYER_POSITION role) {
    ResetTrigger(role, AniParam::tSituationP);
    ResetTrigger(role, AniParam::tSituationC);
}

void ResetTrigger_Offense(E_PLAYER_POSITION role) {
    ResetTrigger(role, AniParam::tEvent);
    ResetTrigger(role, AniParam::tCurrBatter);
}
}  // namespace Tavo::Mechanism::AniParamFunc
