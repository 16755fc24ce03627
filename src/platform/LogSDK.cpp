/*
 * Follows the pausing of the Stage and writes a log line at each change. AddLogSDKComponent puts a
 * LogSDK on the object, and OnCreated then binds OnPaused to the Stage.
 */
#include "platform/LogSDK.h"

#include "platform/TPSDK.h"
#include "platform/TPSDKSettings.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(LogSDK)

namespace {
// Silent while TPSDKSettings::ServiceMode is "real"; the paused and resumed lines in OnPaused
// don't pass through here.
void Write(const char* what) {
    if (TPSDKSettings::isTestBuild()) TPSDK::PushLog(std::string("[LogSDK] rlx3 ") + what);
}
}  // namespace

void LogSDK::AddLogSDKComponent(SceneObject& object) {
    if (!log) log = object.Add<LogSDK>();
}

void LogSDK::LogForLogin() { Write("login"); }
void LogSDK::LogForActive() { Write("active"); }
void LogSDK::LogForPlaytime() { Write("play time"); }

void LogSDK::OnCreated() { Stage::onPaused().Add(Bind(this, &LogSDK::OnPaused)); }

// A window without the focus is a game that was put aside.
void LogSDK::OnPaused(bool paused) {
    paused ? LogForPlaytime() : LogForActive();
    TPSDK::PushLog(paused ? "[LogSDK] paused" : "[LogSDK] resumed");
}
