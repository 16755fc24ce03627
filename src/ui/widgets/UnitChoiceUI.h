#pragma once
#include "runtime/object/Action.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIBase.h"

// One of a few things to choose from. Its screen says which is chosen.
class UnitChoiceUI : public UIBase {
public:
    void Set(bool isSelected, bool isEnabled = true);
    void SetName(std::string_view name);
    void SetName(int stringID);

    Action<> onChosen;

private:
    void OnClick();

    Ref<Button> button;
    Ref<SceneObject> go_Selected;
    Ref<Text> text_Name;

    FIELDS(UIBase, button, go_Selected, text_Name)
    METHODS(OnClick)
};
