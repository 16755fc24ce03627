#pragma once
#include "match/screens/GameStateUI.h"

class Button;
class ScreenToolTip;
class Text;
class Toggle;

// The buttons at the top right: how the match is played, camera, substitutions and pause.
class GameMenuUI : public StatePanel {
public:
    Action<> onTime, onPlayerChange, onTutorialGuide;

    void Init() override;
    void OnEnter(State state) override;
    bool Shuts() override;
    void OnBackKey() override { OnOption(); }

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ApplyToggleActive();
    void ApplyToggleIsOn();
    void OnOption();
    void OnPlayerChange();
    void OnTutorialGuide();
    void OnCameraChange();
    void OnToggle_PlayModeChange(bool isOn);

    Ref<Toggle> toggle_Manual, toggle_View, toggle_Auto;
    Ref<Button> button_Change, button_Guide, button_Camera;
    Ref<Text> txt_ChangeCount;
    Ref<ScreenToolTip> tip_Pause;
    bool isApplying = false;  // it isn't the user who switches the toggles

    FIELDS(StatePanel, toggle_Manual, toggle_View, toggle_Auto, button_Change, button_Guide, button_Camera,
           txt_ChangeCount, tip_Pause)
    METHODS(OnOption, OnPlayerChange, OnTutorialGuide, OnCameraChange, OnToggle_PlayModeChange)
};
