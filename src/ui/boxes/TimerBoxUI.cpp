#include "ui/boxes/TimerBoxUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(TimerBoxUI)
POPUP(TimerBox, 16, Popup::Question, 1000, UIResc("In_Common", "TimerBoxUI"), true)

Ref<TimerBoxUI> TimerBoxUI::Open(MessageBoxData data) { return Open(std::move(data), 0, 0); }

Ref<TimerBoxUI> TimerBoxUI::Open(MessageBoxData data, int timerSec, int cancelSec) {
    auto box = MainUI::GetUI<TimerBoxUI>(UI::TimerBox);
    if (!box) return {};
    box->Break();
    box->Clear();
    data.hasCloseButton = timerSec < 1;
    data.PutCashFirst();
    box->Push(std::move(data));
    box->ApplyTimer(timerSec, cancelSec);
    return box;
}

void TimerBoxUI::ApplyTimer(int timerSec, int cancelSec) {
    remainSec = timerSec;
    possibleCancelSec = timerSec - cancelSec;
    UIUtil::SetActive(group_Timer, timerSec > 0);
    UIUtil::SetButtonEnabled(btnCancel, timerSec < 1);
    if (timerSec > 0) CountDown();
}

void TimerBoxUI::CountDown() {
    if (remainSec < 1) return OnMessage(MsgID::Cancel);
    UIUtil::SetButtonEnabled(btnCancel, remainSec <= possibleCancelSec);
    UIUtil::SetText(text_RemainSec, std::to_string(remainSec--));
    CallLater(&TimerBoxUI::CountDown, 1);
}
