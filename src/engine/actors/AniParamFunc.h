#pragma once
#include "engine/actors/AnimatorTypes.h"
#include "engine/core/EngineTypes.h"

namespace Tavo::Mechanism {
class Actor;

// Tells an actor's animator, if there is one. What is told to a hidden body is lost.
namespace AniParamFunc {
int GetInt(const Actor* actor, AniParam param);      // -1 without an animator
float GetFloat(const Actor* actor, AniParam param);  // -1 without an animator
bool GetBool(const Actor* actor, AniParam param);

void SetBool(Actor* actor, AniParam param, bool value);
void SetInt(Actor* actor, AniParam param, int value);
void SetFloat(Actor* actor, AniParam param, float value);
void SetTrigger(Actor* actor, AniParam trigger);
void ResetTrigger(Actor* actor, AniParam trigger);
void ClearTriggers(Actor* actor);
void CrossFadeInFixedTime(Actor* actor, AniState state, float transitionSeconds, float offsetSeconds = 0);

// The same for whoever has that role.
void SetParameterBool(E_PLAYER_POSITION role, AniParam param, bool value);
void SetParameterInt(E_PLAYER_POSITION role, AniParam param, int value);
void SetParameterTrigger(E_PLAYER_POSITION role, AniParam trigger, bool resetOther);
void ResetTrigger(E_PLAYER_POSITION role, AniParam trigger);
void ResetTrigger_Defense(E_PLAYER_POSITION role);
void ResetTrigger_Offense(E_PLAYER_POSITION role);
}  // namespace AniParamFunc
}  // namespace Tavo::Mechanism
