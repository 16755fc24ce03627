#include "ui/reward/RewardExpUI.h"

#include "account/LevelUtility.h"
#include "account/UserInfo.h"
#include "account/UserSettingDefineTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/motion/TweenValue.h"

COMPONENT(RewardExpUI)

void RewardExpUI::SetInfo::Apply() {
    float reached = Manage::Utility::GetCurrLevelExpRate(UserInfo::Inst().account.accountExp);
    startSliderValue = Manage::Utility::GetCurrLevelExpRate(prevExp);
    endSliderValue = isSameLevel() ? reached : 1;
    remainSliderValue = isSameLevel() ? -1 : reached;
}

void RewardExpUI::Apply(const SetInfo& value) {
    setInfo = value;
    UIUtil::SetText(label_Exp, "+{0:n0}", setInfo.startExp);
    UIUtil::SetSlider(slider, setInfo.startSliderValue);
    UIUtil::SetText(label_Level, "{0}", setInfo.startLevel);
    UIUtil::SetActive(eff_LevelUp, false);
}

void RewardExpUI::OnHidden() {
    tween_Value->Reset();
    OnNext(State::None);
    waitsToSkip = false;
}

void RewardExpUI::OnFrame() {
    if (!waitsToSkip || !skipTimer.isExpire()) return;
    waitsToSkip = false;
    onClickTouch();
}

void RewardExpUI::OnNext(State next) {
    using enum UserSettingDefineData;
    if (state == State::Exp) AppSound::StopUISound(UIEffectSound::ExpNumber);
    if ((state == State::Slider || state == State::Remainder) && next != State::Remainder)
        AppSound::StopUISound(UIEffectSound::ExpGauge);

    switch (state = next) {
        case State::None: break;
        case State::Exp:
            AppSound::PlayUISound(UIEffectSound::ExpNumber);
            Count(float(setInfo.startExp), float(setInfo.endExp), State::Slider);
            break;
        case State::Slider:
            AppSound::PlayUISound(UIEffectSound::ExpGauge);
            Count(setInfo.startSliderValue, setInfo.endSliderValue,
                  setInfo.isSameLevel() ? State::Finish : State::Remainder);
            break;
        case State::Remainder: Count(0, setInfo.remainSliderValue, State::Level); break;
        case State::Level:
            UIUtil::SetActive(eff_LevelUp, true);
            Count(float(setInfo.startLevel), float(setInfo.endLevel), State::Finish);
            break;
        case State::Finish:
            waitsToSkip = UserSettingDefineTBL::GetData(CommonUserExpEffectSkip) == 1;
            skipTimer.Active(int(UserSettingDefineTBL::GetData(CommonUserExpEffectTimer)));
            break;
    }
}

void RewardExpUI::Count(float from, float to, State then) {
    constexpr float seconds = 1;
    tween_Value->onPlaying = Bind(this, &RewardExpUI::OnPlaying);
    tween_Value->onFinish = Bind(this, [this, then](float value) {
        OnPlaying(value);
        OnNext(then);
    });
    tween_Value->Play(from, to, seconds);
}

void RewardExpUI::OnPlaying(float value) {
    if (state == State::Exp)
        UIUtil::SetText(label_Exp, "+{0:n0}", int64_t(value));
    else if (state == State::Level)
        UIUtil::SetText(label_Level, "{0}", int(value));
    else
        UIUtil::SetSlider(slider, value);
}
