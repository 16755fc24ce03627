#include "ui/GameSleepUI.h"

#include "runtime/base/Clock.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "texts/TranslatedString.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/Moment.h"
#include "ui/app/SleepManager.h"
#include "ui/style/UIColorGroup.h"
#include "ui/widgets/UnitStringUI.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(GameSleepUI)
POPUP(GameSleepUI, 1, Popup::Show, 10000, UIResc(1030), true)

namespace {
constexpr float knobWidth = 50;
constexpr float hintGoes = 0.1f, wakes = 0.8f;  // parts of the slide
constexpr float lowBattery = 0.3f;

ColorUnit::State StateOf(bool isMarked) { return isMarked ? ColorUnit::State::Custom0 : ColorUnit::State::Normal; }
}  // namespace

Ref<GameSleepUI> GameSleepUI::instance() { return MainUI::GetUI<GameSleepUI>(UI::GameSleepUI); }

void GameSleepUI::Open() {
    if (auto ui = instance()) ui->OpenUI();
}

void GameSleepUI::Close() {
    if (auto ui = instance(); ui && ui->isActive()) ui->CloseUI();
}

void GameSleepUI::Init() {
    UIBase::Init();
    if (sprite_WakeBG) {
        orgWakeX = sprite_WakeBG->rect().Position().x;
        orgWakeWidth = sprite_WakeBG->rect().Size().x - knobWidth;
    }
    SleepManager::Inst().AddListener(Bind(this, &GameSleepUI::OpenUI));
    UnitStringUI::Set(unit_Strings, 0, Texts::slideToWakeUp);
}

void GameSleepUI::OpenUI() {
    if (!unit_Tweener) return;
    SetActive(true);
    Reset();
    Touches::Select({});  // keys don't reach what lies below
    pressesSeen = Touches::pressCount();
    unit_Tweener->onTweenComplete.RemoveAll();
    unit_Tweener->SetBeginState();
    unit_Tweener->PlayForward();
}

void GameSleepUI::CloseUI() {
    if (!unit_Tweener) return;
    unit_Tweener->onTweenComplete.RemoveAll();
    unit_Tweener->onTweenComplete.Add(Bind(this, &GameSleepUI::OnFinishTween));
    unit_Tweener->PlayReverse();
}

void GameSleepUI::OnFinishTween(bool) {
    SleepManager::Inst().OnWake();
    SetActive(false);
}

void GameSleepUI::Reset() {
    UIUtil::SetActive(label_WakeText, true);
    UIUtil::SetSlider(slider_Wake, 0, 0, 1);
    for (auto& label : {label_Time_H, label_Time_M, label_Time}) {
        if (!label) continue;
        label->SetColorOption(ColorUnit::State::Normal);
        label->SetEffectOption(EffectUnit::State::Normal);
    }
    ShowNetwork();
    ShowBattery(Device::BatteryLevel(), Device::isCharging());
}

void GameSleepUI::ShowNetwork() {
    auto network = Device::NetworkTo();
    UIUtil::SetActive(sprite_Data, network == Device::Network::Mobile);
    UIUtil::SetActive(sprite_Wifi, network == Device::Network::Lan);
}

void GameSleepUI::ShowBattery(float level, bool isCharging) {
    UIUtil::SetSlider(slider_Battery, level, 0, 1);
    ColorUnitUtility::SetColorUnit(sprite_Battery, StateOf(level <= lowBattery));
    ColorUnitUtility::SetColorUnit(sprite_Charge, StateOf(isCharging));
}

void GameSleepUI::OnValueChangeWake(float value) {
    if (value >= hintGoes) UIUtil::SetActive(label_WakeText, false);
}

void GameSleepUI::OnPointerUpWake() {
    if (slider_Wake->Value() >= wakes) {
        slider_Wake->SetValue(1);
        return CloseUI();
    }
    slider_Wake->SetValue(0);
    UIUtil::SetActive(label_WakeText, true);
}

void GameSleepUI::OnFrame() {
    const bool isOnSlide = slider_Wake && Touches::pointer().pressed == &slider_Wake->object();
    const bool hasPressed = pressesSeen != Touches::pressCount(), wasSomethingOn = isSomethingOn;
    pressesSeen = Touches::pressCount();
    isSomethingOn = !Moment::isForSleep();
    if ((hasPressed && !isOnSlide) || (isSomethingOn && !wasSomethingOn)) CloseUI();
    if (slider_Wake && sprite_WakeBG) {
        float left = 1 - slider_Wake->Value();
        auto& ground = sprite_WakeBG->rect();
        ground.SetPosition({left * orgWakeX, ground.Position().y});
        ground.SetWidth(left * orgWakeWidth + knobWidth);
    }
    ShowClock();
}

void GameSleepUI::ShowClock() {
    DateTime now = Clock::Now();
    UIUtil::SetText(label_Time_H, "{0:D2}", now.hour());
    UIUtil::SetText(label_Time_M, "{0:D2}", now.minute());
    UIUtil::SetText(label_Time, now.second() % 2 ? " " : ":");
}
