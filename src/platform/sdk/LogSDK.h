#pragma once
#include <string>

#include "platform/sdk/TPConstants.h"
#include "runtime/object/Component.h"

// Tells the platform when the game is used. A build for real players tells nothing.
class LogSDK : public Component {
public:
    static void AddLogSDKComponent(const Ref<SceneObject>& object);  // one for the whole game
    static void InitSDK(EServiceMode mode);
    static void SetLogServiceMode(EServiceMode mode);
    static void LogForLogin(const std::string& buildID);
    static void LogForActive(const std::string& buildID);
    static void LogForPlaytime(const std::string& buildID);

protected:
    void OnCreated() override;

private:
    void OnPaused(bool isPaused);

    static inline Ref<LogSDK> log;

    FIELDS(Component)
};
