/*
 * Times the mail popup from template to first frame with 200 letters in it. The letters are
 * written straight into MailBox before the loop, and each pass opens the box, announces a change,
 * runs a frame and removes it.
 */
#include <benchmark/benchmark.h>

#include "facts/mail/MailBox.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Screen.h"
#include "ui/MainUI.h"

OTHER_POPUPS(MailInvenBoxUI)

namespace {
// From its template to its first frame, once 200 letters have arrived.
void OpenMailBox(benchmark::State& state) {
    constexpr int letters = 200, gold = 1, lifetime = 30 * 24 * 3600;
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    auto& mail = MailBox::Inst();
    // MailBox outlives this function, which the library may call several times. Emptying it keeps
    // the count at 200.
    mail.Reset();
    for (int uid = 1; uid <= letters; ++uid)
        mail.lstMail.push_back({.mailUID = uid,
                                .mailType = 1,
                                .expireTimer = ExpireTimer::FromSeconds(lifetime),
                                .itemUnit = {gold, uid}});
    mail.isComplete = true;
    for (auto _ : state) {
        MainUI::Open(UI::MailInvenBoxUI, false);
        MailInvenBoxUI::Active();
        // The letters were in the list before the box opened, so the change is announced by hand.
        MailBox::changed.Raise();
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::MailInvenBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenMailBox)->Unit(benchmark::kMillisecond);
}  // namespace
