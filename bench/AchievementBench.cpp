/*
 * Times a mission tab from building it out of a named template to its first frame, for the
 * achievement and hall of fame templates. Strings, tables and records are prepared once, before
 * the loop. Each pass opens the tab, fills it, runs a frame and removes it.
 */
#include <benchmark/benchmark.h>

#include "facts/missions/MissionManager.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "missions/box/MissionUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"

OTHER_POPUPS(MissionBoxUI)

namespace {
// From its template to its first frame, with every record held.
void OpenMissionTab(benchmark::State& state, const char* templateName) {
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    for (auto& item : MissionManager::Inst().hof.lstItems) {
        item.record = 1000;
        item.emblemTID = 2;
    }
    for (auto _ : state) {
        auto tab = MainUI::Open<MissionUI>(UI::MissionBoxUI, UIResc("Mission", templateName));
        tab->Apply(0);
        tab->Refresh();
        Stage::Frame(0);
        Screen::Update();
        // Closing is timed too. It also lets the next pass build the tab anew.
        MainUI::RemoveUI(UI::MissionBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK_CAPTURE(OpenMissionTab, Achievements, "AchievementUI")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenMissionTab, HallOfFame, "HofUI")->Unit(benchmark::kMillisecond);
}  // namespace
