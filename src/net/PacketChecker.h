#pragma once
#include "runtime/object/Component.h"

// Notices when an answer is long overdue.
class PacketChecker : public Component {
public:
    // Finds the checker on the object or adds one.
    static Ref<PacketChecker> Active(SceneObject& object, float limit, Action<> onDisorder);
    // Frees every request, and closes the screen that waits for their answers.
    static void UnlockAll();

    float normalTime = 30;  // seconds without an answer or a new request
    Action<> onDisorder;

protected:
    void OnCreated() override;
    void OnShown() override { StartRoutine(Watch()); }

private:
    Routine Watch();
    void OnPaused(bool paused);

    bool pauseState = false;

    FIELDS(Component, normalTime)
};
