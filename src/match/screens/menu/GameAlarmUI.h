#pragma once
#include "foundation/timers/CustomTimer.h"
#include "ui/UIBase.h"

class Text;
class UnitTweener;

// A question that slides in over the match, and that goes by itself where it is given a time.
class GameAlarmUI : public UIBase {
public:
    void Apply(Action<> action, Action<> cancel, int mainStringID, int subStringID, float seconds);

protected:
    void OnFrame() override;

private:
    void OnClickAction() { Answer(onAction); }
    void OnClickCancel() { Answer(onCancel); }
    void Answer(Action<> answer);

    Ref<UnitTweener> unit_tweener;
    Ref<Text> txt_Main, txt_Sub;
    Action<> onAction, onCancel;
    CustomTimer delayTimer;  // runs while it waits for an answer
    float delay = 0;

    FIELDS(UIBase, unit_tweener, txt_Main, txt_Sub)
    METHODS(OnClickAction, OnClickCancel)
};
