#include "lobby/attendance/AttendanceDayUI.h"

#include "facts/lobby/AttendanceManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(AttendanceDayUI)

void AttendanceDayUI::Apply(const Attendance::Day& day) {
    using Attendance::DayState;
    using State = ColorUnit::State;
    constexpr State colors[] = {State::Custom0, State::Custom1, State::Custom2};
    UIUtil::SetText(text_Day, "{0:D2}", day.day);
    rewardUI->Apply(day.reward.itemTID, day.reward.itemCount, UnitItemUI::NameType::NAMELINEXCOUNT);
    UIUtil::SetActive(group_Marking, day.state == DayState::Completed);
    UIUtil::SetActive(image_RewardReady, day.state == DayState::RewardReady);
    UIUtil::SetActive(go_Burst, false);
    for (auto& label : {text_Day, text_NamexCount}) label->SetColorOption(colors[+day.state]);
}

void AttendanceDayUI::Attend(Action<> onEnd) {
    onStampAnimationEnd = std::move(onEnd);
    UIUtil::SetActive(group_Marking, true);
    UIUtil::SetActive(go_Burst, true);
    animation_Stamp->Rewind();
    animation_Stamp->Play();
    AppSound::PlayUISound(UIEffectSound::Ok);
    CallLater(&AttendanceDayUI::OnStampAnimationEnd, animation_Stamp->Length());
}
