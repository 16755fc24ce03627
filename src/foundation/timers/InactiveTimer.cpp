/*
 * Hides an object after some seconds and then runs a callback. Active puts the component on the
 * object if needed and starts the wait, which also starts whenever the object is shown. Both kinds
 * of wait, as well as Break, end in SwitchOff.
 */
#include "foundation/timers/InactiveTimer.h"

#include "runtime/object/Reflect.h"

COMPONENT(InactiveTimer)

bool InactiveTimer::Active(const Ref<SceneObject>& go, float fTime, Action<> onEvent, bool cancelforce) {
    if (!go) return false;
    SetTime(go, fTime);
    auto timer = go->Get<InactiveTimer>();
    if (cancelforce) timer->CancelCall(&InactiveTimer::SwitchOff);
    timer->Start();
    timer->onEvent = std::move(onEvent);
    return true;
}

void InactiveTimer::SetTime(const Ref<SceneObject>& go, float fTime) {
    // The lower limit keeps Start from ignoring the time: 0 becomes 0.001, and the object goes off
    // almost at once.
    if (go) go->GetOrAdd<InactiveTimer>()->seconds = std::max(0.001f, fTime);
}

// Doesn't just cancel the wait: the object is hidden now and the callback runs.
bool InactiveTimer::Break(const Ref<SceneObject>& go) {
    auto timer = go ? go->Get<InactiveTimer>() : nullptr;
    if (!timer) return false;
    timer->SwitchOff();
    return true;
}

void InactiveTimer::OnShown() { Start(); }

void InactiveTimer::OnHidden() { CancelCall(&InactiveTimer::SwitchOff); }

void InactiveTimer::Start() {
    if (seconds <= 0) return;
    if (realTime) {
        // Ends an earlier wait, so that a restart counts the full time again.
        StopRoutines();
        StartRoutine(WaitRealTime(seconds));
    } else {
        CallLater(&InactiveTimer::SwitchOff, seconds);
    }
}

Routine InactiveTimer::WaitRealTime(float seconds) {
    co_await RealSeconds(seconds);
    SwitchOff();
}

void InactiveTimer::SwitchOff() {
    object().SetActive(false);
    // The callback is taken out of the member before it runs, so it can set a new one for the next
    // wait.
    onEvent.Take()();
}
