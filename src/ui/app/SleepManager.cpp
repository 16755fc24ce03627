#include "ui/app/SleepManager.h"

#include "foundation/app/AppData.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/GlobalDefineTBL.h"
#include "foundation/tables/PowerSavingModeTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Touches.h"
#include "ui/app/AppScene.h"
#include "ui/app/Moment.h"

void (*SleepManager::muteMatch)(bool mute) = nullptr;

namespace {
const bool isSleepAdded = AppData::Add(
    "SleepManager", {[] { SleepManager::Inst().Initialize(); }, nullptr, [] { SleepManager::Inst().Update(); }});

void MuteMatch(bool mute) {
    if (AppScene::sceneType() == SceneType::GamePlayScene && SleepManager::muteMatch) SleepManager::muteMatch(mute);
}
}  // namespace

void SleepManager::Initialize() {
    isUsing = GameSetting::IsPowerSaving;
    isSleep = true;
}

void SleepManager::Update() {
    if (IsSomebodyHere() || !Moment::isForSleep()) startTime = Clock::UnscaledTime();
    if (isUsing && !isSleep && sleepTime > 0 && IsAvailableScene() && deltaTime() > sleepTime) OnActionSleep();
}

void SleepManager::OnActionSleep() {
    isSleep = true;
    if (!isUsing) return;
    AppSound::OnMute(true);
    MuteMatch(true);
    onSleep();
}

void SleepManager::OnWake() {
    isSleep = false;
    startTime = Clock::UnscaledTime();
    SetOn(GameSetting::IsPowerSaving);
    if (!isUsing) return;
    AppSound::OnMute(false);
    MuteMatch(false);
}

void SleepManager::SetOn(bool on) {
    isUsing = on;
    if (!isUsing) return;
    sleepTime = GameSetting::powerSavingTime;
    if (sleepTime < 1) {
        int seconds = PowerSavingModeTBL::GetSec(GlobalDefineTBL::GetData(GlobalDefine::PowerSavingmodeDefaultTime));
        sleepTime = seconds;
        GameSetting::UpdateSetting(SettingType::PowerSavingTime, seconds);
    }
}

// Keys and a mouse that only moves tell it as well as a touch.
bool SleepManager::IsSomebodyHere() {
    const bool hasPressed = pressesSeen != Touches::pressCount();
    pressesSeen = Touches::pressCount();
    const bool hasMoved = Touches::pointer().delta != Vec2(0) || Touches::pointer().wheel != Vec2(0);
    return hasPressed || hasMoved || IsInput();
}

double SleepManager::deltaTime() const { return Clock::UnscaledTime() - startTime; }
bool SleepManager::IsInput() { return Touches::count() > 0 || Touches::wasPressed(); }
bool SleepManager::IsAvailableScene() { return unsigned(+AppScene::sceneType()) > 2; }
