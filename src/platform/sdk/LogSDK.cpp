/*
 * Tells the platform when play stops and goes on. InitSDK makes one kept scene object with the
 * component on it, and from then on the stage's pause signal drives OnPaused, which reports
 * playtime on a pause and activity on a return. Those reports go out only in a test build, which
 * TPSDK reads from the settings and not from the mode given to InitSDK.
 */
#include "platform/sdk/LogSDK.h"

#include "platform/local/LocalPlatform.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"

COMPONENT(LogSDK)

void LogSDK::AddLogSDKComponent(const Ref<SceneObject>& object) {
    // While log holds the first component, a second call adds none, so a pause is not reported
    // twice.
    if (object && !log) log = object->Add<LogSDK>();
}

void LogSDK::InitSDK(EServiceMode mode) {
    if (!log) AddLogSDKComponent(&Stage::Create("LogSDK", &Stage::Kept()));
    SetLogServiceMode(mode);
}

void LogSDK::SetLogServiceMode(EServiceMode mode) { LocalPlatform::Inst().javaSetLogServiceMode(mode); }

void LogSDK::LogForLogin(const std::string& buildID) {
    if (TPSDK::isTestBuild()) LocalPlatform::Inst().javaLogForLogin(buildID);
}

void LogSDK::LogForActive(const std::string& buildID) {
    if (TPSDK::isTestBuild()) LocalPlatform::Inst().javaLogForActive(buildID);
}

void LogSDK::LogForPlaytime(const std::string& buildID) {
    if (TPSDK::isTestBuild()) LocalPlatform::Inst().javaLogForPlaytime(buildID);
}

void LogSDK::OnCreated() { Stage::onPaused().Add(Bind(this, &LogSDK::OnPaused)); }

// On a desktop, a window that loses the focus is what a pause is elsewhere.
void LogSDK::OnPaused(bool isPaused) {
    if (isPaused) {
        LogForPlaytime(TPConstants::buildID);
    } else {
        LogForActive(TPConstants::buildID);
        TPSDK::CheckAppPermission(TPConstants::buildID);
    }
    TPSDK::PushLog(Format("[LogSDK] focus : {0}", !isPaused));
}
