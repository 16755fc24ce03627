#pragma once
#include "ui/style/UIButton.h"

// A toggle that gives others their colours: by what the finger does, and by whether it is on.
class UIToggle : public Toggle {
public:
    using ButtonOption = ControlColors;

    class ToggleOption : public Record {
    public:
        void Set(bool bOn);
        bool isOn = false;

    private:
        Ref<SceneObject> mTarget;
        ColorUnit mOn{ColorUnit::State::Custom0}, mOff{ColorUnit::State::Custom1};

        FIELDS(Record, isOn, mTarget, mOn, mOff)
    };

protected:
    void OnShown() override;
    void OnLateFrame() override;
    void OnStarted() override;
    void ShowState(State state) override;

private:
    void ShowOn(bool bOn, bool force = false);

    std::vector<ButtonOption> mButtonOptions;
    std::vector<ToggleOption> mToggleOptions;

    FIELDS(Toggle, mButtonOptions, mToggleOptions)
};
