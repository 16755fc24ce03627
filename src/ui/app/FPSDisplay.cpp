#include "ui/app/FPSDisplay.h"

#include "foundation/config/Config.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"

COMPONENT(FPSDisplay)

void FPSDisplay::AddTime(const std::string& key, float value) {
    if (displays) updateTime[key] += value;
}

void FPSDisplay::OnCreated() { ++displays; }
void FPSDisplay::OnRemoved() { --displays; }

void FPSDisplay::OnStarted() {
    if (displays > 1) return DestroyObject(&object());  // its scene was loaded again, the first one is still here
    timeA = Clock::UnscaledTime();
    Stage::Keep(object());
}

void FPSDisplay::OnFrame() {
    ++fps;
    deltaTime += Clock::UnscaledDelta();
    if (Clock::UnscaledTime() - timeA > 1) CloseWindow();
    if (text && text->Enabled() != GameSetting::IsFPSDisplay) text->SetEnabled(GameSetting::IsFPSDisplay);
}

void FPSDisplay::CloseWindow() {
    lastFPS = fps;
    lastTime = deltaTime / float(fps) * 1000;
    time.clear();
    for (auto& [key, sum] : updateTime) time[key] = sum / float(fps) * 1000;
    updateTime.clear();
    timeA = Clock::UnscaledTime();
    fps = 0;
    deltaTime = 0;
    if (GameSetting::IsFPSDisplay && text) Write();
}

void FPSDisplay::Write() {
    IntPair screen = Screen::size();
    std::string lines = Format("{0:0.0} ms ({1:0.} fps)\n[ {2} x {3} ]", lastTime, lastFPS, screen.x, screen.y);
    if (Config::isServerConfigLoaded()) {
        auto& servers = Config::serverConfig();
        lines += Format("\n[{0}] {1}", servers.selectedConfig, servers.GetServerIP());
    }
    text->SetText(lines);
}
