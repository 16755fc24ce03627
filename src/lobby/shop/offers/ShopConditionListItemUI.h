#pragma once
#include "facts/shop/DirectChargeData.h"
#include "ui/UIBase.h"

class Text;
class UILabel;

// An offer in the strip of their list.
class ShopConditionListItemUI : public UIBase {
public:
    void Apply(const DirectChargeData& offer, Action<> newOnChosen);
    void Select(bool on);

private:
    void OnClick() { onChosen(); }

    Ref<SceneObject> go_Chosen;
    Ref<UILabel> uiTxt_Name;
    Ref<Text> uiTxt_Desc;
    ExpireTimer remainTimer;
    Action<> onChosen;

    FIELDS(UIBase, go_Chosen, uiTxt_Name, uiTxt_Desc)
    METHODS(OnClick)
};
