#pragma once
#include "runtime/object/Component.h"

// Tells the platform when the game is played. It lives on an object that outlives the scenes.
class LogSDK : public Component {
public:
    static void AddLogSDKComponent(SceneObject& object);  // once

    // For test builds only
    static void LogForLogin();
    static void LogForActive();
    static void LogForPlaytime();

protected:
    void OnCreated() override;

private:
    void OnPaused(bool paused);

    static inline Ref<LogSDK> log;

    FIELDS(Component)
};
