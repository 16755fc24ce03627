#pragma once
#include "runtime/ui/Selectable.h"
#include "ui/style/ColorUnit.h"

// What else changes its colour with a control: a label, an icon, the edge around it.
class ControlColors : public Record {
public:
    void Set(Selectable::State state) const;

private:
    Ref<SceneObject> mTarget;
    ColorUnit mNormal{ColorUnit::State::Custom0}, mPressed{ColorUnit::State::Custom1};
    ColorUnit mDisable{ColorUnit::State::Custom2};

    FIELDS(Record, mTarget, mNormal, mPressed, mDisable)
};

class UIButton : public Button {
public:
    using ColorOptions = ControlColors;

protected:
    void OnShown() override;
    void ShowState(State state) override;

private:
    std::vector<ColorOptions> mColorOptions;

    FIELDS(Button, mColorOptions)
};
