#include "lobby/scene/Welcome.h"

#include <algorithm>
#include <array>

#include "foundation/app/AppData.h"
#include "foundation/timers/InvokeManager.h"
#include "missions/growth/MissionGuideUI.h"
#include "net/Packet.h"
#include "protocol/packets/AttendancePackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "ui/MainUI.h"
#include "ui/app/AppScene.h"
#include "ui/app/Moment.h"

OTHER_POPUPS(AttendanceBox_NewUserUI, AttendanceBoxUI)

namespace Welcome {
namespace {
constexpr auto watch = "Welcome";
std::array<Action<>, size_t(Step::Max)> waiting;

bool isMoment() { return !isStamping() && !MissionGuideUI::isOpened() && Moment::isForGreeting(); }

void Forget() {
    waiting = {};
    InvokeManager::Inst().CancelInvoke(watch);
}

void OpenNext() {
    // The gifts of the day are told before the lobby's last answer.
    if (Packet::IsLock(Net::R_MAINSCENE_RANKERBREAK::id) || !isMoment()) return;
    const bool isPlaying = AppScene::sceneType() > SceneType::MainMenuScene;  // or looking at what he has played
    const Step end = isPlaying ? Step::TimeLimitedOffer : Step::Max;
    for (int step = 0; step < +end; ++step) {
        if (!waiting[size_t(step)]) continue;
        return waiting[size_t(step)].Take()();
    }
    InvokeManager::Inst().CancelInvoke(watch);
}

void Watch() { InvokeManager::Inst().Invoke(watch, OpenNext, 0, true); }

const bool isForgottenWithTheAccount = AppData::Add("Welcome", {nullptr, Forget});
}  // namespace

bool isStamping() {
    using namespace Net;
    constexpr std::array requests{R_ATTENDANCE_INFO::id, R_ATTENDANCE_INFO_NEW_USER::id,
                                  R_ATTENDANCE_INFO_COMEBACK_USER::id};
    return std::ranges::any_of(requests, [](auto request) { return Packet::IsLock(request); }) ||
           MainUI::IsActiveUI(UI::AttendanceBox_NewUserUI) || MainUI::IsActiveUI(UI::AttendanceBoxUI);
}

void BeginVisit() { Watch(); }

void Add(Step step, Action<> open) {
    waiting[size_t(step)] = std::move(open);
    Watch();
}
}  // namespace Welcome
