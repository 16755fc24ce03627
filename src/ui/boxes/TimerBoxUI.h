#pragma once
#include "ui/boxes/MessageBoxUI.h"

// Asks something that can't wait: when its seconds are over, the answer is Cancel. A new question answers the one
// before it.
class TimerBoxUI : public MessageBoxUI {
public:
    static Ref<TimerBoxUI> Open(MessageBoxData data);  // without a countdown
    // Cancel can be pressed after the first cancelSec seconds.
    static Ref<TimerBoxUI> Open(MessageBoxData data, int timerSec, int cancelSec);
    static void Close(bool isForce = false) { CloseBox(UI::TimerBox, isForce); }

    void OnBackKey() override {}  // the back key is no answer here

private:
    void ApplyTimer(int timerSec, int cancelSec);
    void CountDown();

    Ref<SceneObject> group_Timer;
    Ref<Text> text_RemainSec;
    int remainSec = 0;
    int possibleCancelSec = 0;  // Cancel can be pressed when no more than this is left

    FIELDS(MessageBoxUI, group_Timer, text_RemainSec)
};
