#include "platform/ads/AdManager.h"

#include "foundation/AppString.h"
#include "platform/ads/AdVideoUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/lobby/Advertising.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
constexpr double adGlobalCoolTime = 60, adReloadTime = 10;  // seconds; the next video is there before the pause is over
constexpr int titleNotice = 900086, textWait = 994014, textNone = 994017;

double readyAt = 0;

std::optional<std::string> TimeLeft() {
    double left = readyAt - Clock::UnscaledTime();
    if (left <= 0) return {};
    return Format(AppString::GetString(textWait), int(left) + 1);
}

void Tell(std::string text, std::function<std::optional<std::string>()> onRemainString = {}) {
    MessageBoxUI::Open(
        {.msg = text, .title = AppString::GetString(titleNotice), .onRemainString = std::move(onRemainString)});
}

void OnClosed(int contentsID, bool isWatched) {
    readyAt = Clock::UnscaledTime() + adGlobalCoolTime;
    AppSound::PlayRandomBGM();
    if (isWatched) Net::GProtocol::OnSend_R_ADVERTISEMENT_REWARD(contentsID);
}
}  // namespace

void AdManager::Show(int contentsID) {
    if (readyAt - Clock::UnscaledTime() > adReloadTime) return Tell(TimeLeft().value_or(""), TimeLeft);
    if (AdVideoUI::Play([contentsID](bool isWatched) { OnClosed(contentsID, isWatched); }))
        AppSound::StopBGMSound();
    else
        Tell(AppString::GetString(textNone));
}
