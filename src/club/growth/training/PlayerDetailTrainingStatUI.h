#pragma once
#include "cards/PlayerStat.h"
#include "ui/UIBase.h"

class Button;
class Text;

// A rating that can be chosen for a training.
class PlayerDetailTrainingStatUI : public UIBase {
public:
    void Apply(PlayerStat stat, int value);
    void Apply(PlayerDetailStat stat, int value);  // with what it is good for
    void SetOn(bool value);
    void SetEnabledToggle(bool value);

    Action<> onClick;

private:
    void OnClick() { onClick(); }

    Ref<Button> button;
    Ref<SceneObject> go_Chosen;
    Ref<Text> text_Name, text_Value, text_Desc;

    FIELDS(UIBase, button, go_Chosen, text_Name, text_Value, text_Desc)
    METHODS(OnClick)
};
