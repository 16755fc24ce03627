#pragma once
#include "foundation/Singleton.h"
#include "runtime/object/Event.h"

// A quiet state for a game that nobody plays: silent, under the power-saving screen, until somebody wakes it.
class SleepManager : public Singleton<SleepManager> {
public:
    void Initialize();  // asleep until the login is through
    void Update();      // sleeps when nobody has touched anything for the chosen time, and nothing is played
    void OnActionSleep();
    void OnWake();

    void AddListener(Event<>::Listener listener) { onSleep.Add(std::move(listener)); }
    void ClearListener() { onSleep.RemoveAll(); }
    void SetOn(bool on);
    double deltaTime() const;  // since the last touch or wake-up
    static bool IsInput();
    static bool IsAvailableScene();  // the login is behind us

    bool isUsing = false, isSleep = false;
    double startTime = 0, sleepTime = 0;
    // The sounds of a running match; the match area sets it.
    static void (*muteMatch)(bool mute);

private:
    bool IsSomebodyHere();

    Event<> onSleep;
    int pressesSeen = 0;
};
