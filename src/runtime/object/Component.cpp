/*
 * Keeps the enabled flag and hands routines and delayed calls to their own keepers, with this
 * component or its life as the owner.
 */
#include "runtime/object/Component.h"

#include "runtime/object/DelayedCalls.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/SceneObject.h"

void Component::SetEnabled(bool enabled) {
    if (enabled_ == enabled) return;
    // Set before waking or sleeping, so code that runs then sees the new state, and asking for it
    // again changes nothing.
    enabled_ = enabled;
    // On a hidden object only the flag changes.
    if (!object_->isShown()) return;
    if (enabled)
        Lifecycle::WakeComponent(*this);
    else
        Lifecycle::SleepComponent(*this);
}

RoutineHandle Component::StartRoutine(Routine routine) { return Routines::Start(*this, std::move(routine)); }
void Component::StopRoutines() { Routines::StopAllOf(life()); }

void Component::AddDelayedCall(const MethodKey& key, float seconds, std::function<void()> call) {
    DelayedCalls::Add(*this, key, seconds, std::move(call));
}
void Component::CancelDelayedCall(const MethodKey& key) { DelayedCalls::Cancel(*this, &key); }
void Component::CancelCalls() { DelayedCalls::Cancel(*this, nullptr); }
bool Component::HasDelayedCall(const MethodKey& key) const { return DelayedCalls::Has(*this, key); }
