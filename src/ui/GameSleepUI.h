#pragma once
#include "ui/UIBase.h"

class Slider;
class UILabel;
class UISprite;
class UnitStringUI;
class UnitTweener;

// Lies over the game while it saves power: a clock, the battery, and a slide that wakes the game. So does any key, and
// a click anywhere.
class GameSleepUI : public UIBase {
public:
    static void Open();
    static void Close();

    void Init() override;
    void OnBackKey() override { CloseUI(); }  // the back key wakes it too: what lies below isn't seen
    void OnValueChangeWake(float value);
    void OnPointerUpWake();

protected:
    void OnFrame() override;

private:
    static Ref<GameSleepUI> instance();
    void OpenUI();
    void CloseUI();
    void OnFinishTween(bool forward);
    void Reset();
    void ShowNetwork();
    void ShowBattery(float level, bool isCharging);
    void ShowClock();

    Ref<UnitStringUI> unit_Strings;
    Ref<UnitTweener> unit_Tweener;
    Ref<Slider> slider_Wake, slider_Battery;
    Ref<UISprite> sprite_WakeBG, sprite_Charge, sprite_Battery, sprite_Wifi, sprite_Data;
    Ref<UILabel> label_WakeText, label_Time_H, label_Time_M, label_Time;
    float orgWakeWidth = 0, orgWakeX = 0;
    int pressesSeen = 0;
    bool isSomethingOn = false;  // that has begun by itself

    FIELDS(UIBase, unit_Strings, unit_Tweener, slider_Wake, slider_Battery, sprite_WakeBG, sprite_Charge,
           sprite_Battery, sprite_Wifi, sprite_Data, label_WakeText, label_Time_H, label_Time_M, label_Time)
    METHODS(OnValueChangeWake, OnPointerUpWake, CloseUI)
};
