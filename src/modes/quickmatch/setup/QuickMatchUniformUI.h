#pragma once
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

// What the player's team may wear.
class QuickMatchUniformUI : public UIBase {
public:
    static void Open(Action<int> onSelect);  // a row of UniformListTBL
    void OnBackKey() override;

private:
    void SetUniformList();
    void Select(int index);
    void OnClickApply();
    void OnClickShop();
    void OnClickCancel() { Shuts(); }

    Ref<UnitScrollRectUI> scroll_Unifom;
    Ref<UnitItemUI> unit_item;
    Ref<Text> text_Desc;
    Ref<SceneObject> goEquipState;
    std::vector<int> itemTIDs;
    int uniformTID = 0;
    Action<int> onSelectUniform;

    FIELDS(UIBase, scroll_Unifom, unit_item, text_Desc, goEquipState)
    METHODS(OnClickApply, OnClickShop, OnClickCancel)
};
