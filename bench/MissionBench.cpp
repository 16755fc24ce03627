/*
 * Times the mission box from its templates to a first frame that shows the repeated missions. The
 * missions are added once from the table, and each pass opens the box, brings its page to the
 * front, refreshes it and removes the box.
 */
#include <benchmark/benchmark.h>

#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "missions/box/MissionBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"

OTHER_POPUPS(MissionBoxUI)

// From the templates of all its tabs to the first frame with the day's missions.
static void OpenMissionBox(benchmark::State& state) {
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    auto& missions = MissionManager::Inst().repeatedMission;
    missions.SetDailyMissionInfo(MissionTermType::Daily, 3600);
    // Every row becomes a mission under its own term type, so the list holds whatever terms the
    // table has.
    for (auto& row : MissionRepeatTBL::GetDatas())
        missions.AddMission(row.missionRole, row.missionTermType, row.TID, row.TID, 1, row.countMax, false);
    for (auto _ : state) {
        MainUI::Open<MissionBoxUI>(UI::MissionBoxUI);
        // The page belongs to the box, so it is fetched anew after each opening.
        auto page = MissionBoxUI::GetUI(MissionBoxUI::MissionTab::Repeated);
        page->SetActive(true);
        page->Refresh();
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::MissionBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenMissionBox)->Unit(benchmark::kMillisecond);
