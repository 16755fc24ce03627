#include "club/season/autoplay/AutoPlayer.h"

#include "foundation/AppString.h"
#include "foundation/settings/GameSetting.h"
#include "texts/AutoPlay.h"

namespace MyClub {
using Auto::Step;

AutoPlayer::AutoPlayer() { AddSteps(); }

void AutoPlayer::Play(const Auto::Config& cfg, Auto::IControl* ctrl) {
    GameSetting::IsAutoPlaying = true;
    config = cfg;
    autoCtrl = ctrl;
    playCount = 0;
    Delay();
    if (autoCtrl) autoCtrl->OnActiveUI(0, config.maxPlayCount, [this] { Break(); });
    stepMgr.ChangeState(Step::Entry);
}

void AutoPlayer::Update() {
    Step step = autoStep();
    bool isDelayed = step == Step::MatchStart || step == Step::MatchResultEx || step == Step::NextRound;
    if (!isPlaying() || (isDelayed && !delayTimer.isExpire())) return;
    stepMgr.Update();
    Delay();
}

void AutoPlayer::Next(Step step) {
    if (stepMgr.ChangeState(step)) Delay();
}

void AutoPlayer::Start() {
    ++playCount;
    if (autoCtrl) autoCtrl->OnRefreshUI(playCount, config.maxPlayCount);
}

void AutoPlayer::Break() {
    LOG(Texts::autoPlayStopped);
    Stop();
}

void AutoPlayer::Stop() {
    GameSetting::IsAutoPlaying = false;
    stepMgr.ChangeState(Step::None);
    if (auto* control = std::exchange(autoCtrl, nullptr)) control->OnBreakUI();
}

void AutoPlayer::LOG(int stringID) const {
    if (autoCtrl) autoCtrl->OnLOG(autoStep(), AppString::GetString(stringID));
}
}  // namespace MyClub
