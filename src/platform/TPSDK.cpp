#include "platform/TPSDK.h"

#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"

void TPSDK::PushLog(const std::string& text) { Log::Note(text); }

void TPSDK::ShowBanner(const std::string& name) {
    if (name == "end") ExitApp();
}

void TPSDK::ExitApp() { Stage::Quit(); }
