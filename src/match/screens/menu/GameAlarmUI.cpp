#include "match/screens/menu/GameAlarmUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitTweener.h"

COMPONENT(GameAlarmUI)

void GameAlarmUI::Apply(Action<> action, Action<> cancel, int mainStringID, int subStringID, float seconds) {
    onAction = std::move(action);
    onCancel = std::move(cancel);
    delay = seconds;
    UIUtil::SetText(txt_Main, mainStringID);
    UIUtil::SetText(txt_Sub, subStringID);
    SetActive(true);
    unit_tweener->SetBeginState();
    unit_tweener->PlayForward();
    delayTimer.SetActive(true);
}

void GameAlarmUI::OnFrame() {
    if (!delayTimer.Active()) return SetActive(unit_tweener->isPlaying());
    delayTimer.AddDeltaTime();
    if (delay > 0 && delayTimer.time > delay) OnClickCancel();
}

void GameAlarmUI::Answer(Action<> answer) {
    if (!delayTimer.Active()) return;
    delayTimer.SetActive(false);
    unit_tweener->PlayReverse();
    answer();
}
