#include "lobby/scene/Welcome.h"

#include <algorithm>
#include <array>

#include "foundation/app/AppData.h"
#include "foundation/timers/InvokeManager.h"
#include "net/Packet.h"
#include "ui/MainUI.h"

namespace Welcome {
namespace {
constexpr auto watch = "Welcome";
std::array<Action<>, size_t(Step::Max)> waiting;

// The gifts of the day are told before the lobby's last answer, and each asks for its card.
bool isCardOnItsWay() {
    using enum Net::PROTOCOL_TYPE;
    constexpr std::array requests{R_MAINSCENE_RANKERBREAK, R_ATTENDANCE_INFO, R_ATTENDANCE_INFO_NEW_USER,
                                  R_ATTENDANCE_INFO_COMEBACK_USER};
    return std::ranges::any_of(requests, [](auto request) { return Packet::IsLock(request); });
}

bool isScreenTaken() {
    constexpr std::array others{UI::Waiting,         UI::MessageBox,           UI::AttendanceBox_NewUserUI,
                                UI::AttendanceBoxUI, UI::ShopConditionBoxUI,   UI::ShopDetailBoxUI,
                                UI::CardFilterBoxUI, UI::ShopPackageOpenBoxUI, UI::RewardEffectBoxUI,
                                UI::GamePlayScene};
    return std::ranges::any_of(others, MainUI::IsActiveUI);
}

void Forget() {
    waiting = {};
    InvokeManager::Inst().CancelInvoke(watch);
}

void OpenNext() {
    if (isCardOnItsWay() || isScreenTaken()) return;
    for (auto& open : waiting)
        if (open) return open.Take()();
    Forget();
}

const bool isForgottenWithTheAccount = AppData::Add("Welcome", {nullptr, Forget});
}  // namespace

void Add(Step step, Action<> open) {
    waiting[size_t(step)] = std::move(open);
    InvokeManager::Inst().Invoke(watch, OpenNext, 0, true);
}
}  // namespace Welcome
