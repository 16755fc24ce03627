#include "ui/app/AppCrash.h"

#include <optional>

#include "foundation/config/AppConfig.h"
#include "foundation/tables/StringTBL.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/base/Trace.h"
#include "texts/UIString.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace {
constexpr size_t placesShown = 6;
std::optional<std::string> prevCrash;  // where the last reported error came from
}  // namespace

std::string AppCrash::ErrorLogBuild(const std::exception& error) {
    std::string text = Format("[{0}]", error.what()) + "\n";
    auto places = Trace::LastThrow();
    places.resize(std::min(places.size(), placesShown));
    for (const Trace::Place& place : places) text += place.method + Format("( {0})", place.source);
    return text;
}

void AppCrash::CrashProcess(const std::exception& error) {
    std::string text = ErrorLogBuild(error);
    Log::Error(text);
    auto places = Trace::LastThrow();
    std::string where = places.empty() ? error.what() : places[0].method;
    if (prevCrash == where) return;
    prevCrash = where;
    bool isForDevelopers = AppConfig::appConfigData().useErrorLogPopup;
    SystemMessageBoxUI::Open(
        isForDevelopers ? text : Format(StringTBL::GetString(Texts::lostTheConnection), "SERVER_MAX"), RestartGame);
    Clock::SetTimeScale(0);  // the next scene lets time go on
}

void AppCrash::RestartGame() {
    prevCrash.reset();
    AppScene::Load(SceneType::LoginScene, true);
}
