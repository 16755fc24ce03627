#pragma once
#include "runtime/object/Component.h"

// Hides its object some time after it was shown.
class InactiveTimer : public Component {
public:
    // Each gives the object this component where it has none yet.
    static bool Active(const Ref<SceneObject>& go, float fTime, Action<> onEvent = {}, bool cancelforce = false);
    static void SetTime(const Ref<SceneObject>& go, float fTime);
    // Hides the object now. False where it has no such timer.
    static bool Break(const Ref<SceneObject>& go);

    Action<> onEvent;  // once, after the object was hidden
    float seconds = 0;
    bool realTime = false;  // the time scale doesn't matter

protected:
    void OnShown() override;
    void OnHidden() override;

private:
    void Start();
    void SwitchOff();
    Routine WaitRealTime(float seconds);

    FIELDS(Component, seconds, realTime)
};
