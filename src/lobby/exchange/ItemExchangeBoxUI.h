#pragma once
#include "ui/UIBase.h"

class UnitScrollRectUI;

// The page of the exchange: a tile for each offer.
class ItemExchangeBoxUI : public UIBase {
public:
    void Apply();    // from its top
    void Refresh();  // where it stands

private:
    Ref<UnitScrollRectUI> slotGroupUI;
    Ref<SceneObject> go_Empty;

    FIELDS(UIBase, slotGroupUI, go_Empty)
};
