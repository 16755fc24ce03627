/*
 * Times three popups from template to first frame through one function, which takes the popup to
 * remove and a function that opens it. The attendance card is filled in before the loop, whichever
 * popup is measured.
 */
#include <benchmark/benchmark.h>

#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "lobby/attendance/AttendanceBoxUI.h"
#include "lobby/vip/VIPViewBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"
#include "ui/offers/ShopConditionBoxUI.h"

OTHER_POPUPS(AttendanceBoxUI, ShopConditionBoxUI, VIPViewBoxUI)

namespace {
// From its template to its first frame.
void OpenGiftBox(benchmark::State& state, const Popup* popup, void (*open)()) {
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    Attendance::ServerInfoData card{.myDay = 14};
    // 28 days with the player at day 14, so there are days on both sides of the current one.
    for (int day = 1; day <= 28; ++day) card.schedules.push_back({day, 1, 1000});
    DataCenter::Inst::attendanceMgr->SetInfo(AttendanceManager::Type::Normal, card);
    for (auto _ : state) {
        open();
        Stage::Frame(0);
        Screen::Update();
        // Has to be the popup that open() opened, or that one would stay for the next pass.
        MainUI::RemoveUI(*popup);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK_CAPTURE(OpenGiftBox, StampCard, &UI::AttendanceBoxUI, AttendanceBoxUI::Open)->Unit(benchmark::kMillisecond);
// Open takes arguments here, so a lambda without captures wraps it: only such a one turns into a
// plain function pointer.
BENCHMARK_CAPTURE(OpenGiftBox, SeasonTicket, &UI::VIPViewBoxUI, [] {
    VIPViewBoxUI::Open(1, false);
})->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(OpenGiftBox, Offer, &UI::ShopConditionBoxUI, [] {
    ShopConditionBoxUI::Open({.imageName = "weekend"});
})->Unit(benchmark::kMillisecond);
}  // namespace
