#pragma once
#include <cstddef>
#include <memory>

class Component;
class SceneObject;

// Makes the runtime's calls in their order: created, shown, started, hidden, removed.
class Lifecycle {
public:
    static void Wake(SceneObject& object);  // its whole tree, as far as it is active
    static void Sleep(SceneObject& object);
    static void WakeComponent(Component& component);
    static void SleepComponent(Component& component);
    static void RunStarts();  // OnStarted of all that was shown for the first time
    static void Remove(SceneObject& object);
    static void FreeRemoved();

private:
    static void RemoveCalls(SceneObject& object);
    static void EndLives(SceneObject& object);
};
