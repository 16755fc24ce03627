#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Image;
class ToggleEx;

// What the tiles of emblems and lobby skins share: one of a box is chosen, and one is worn.
class LookItemUI : public UIBase {
public:
    void SetToggleState(bool isOn);  // by the box, so without a sound

    Action<int> onClickItem;  // with its TID

protected:
    void SetTID(int value);

    Ref<Image> imgEquip;

private:
    void OnToggle(bool isOn);

    Ref<ToggleEx> toggle;
    int TID = 0;
    bool isSkipSound = false;

    FIELDS(UIBase, toggle, imgEquip)
    METHODS(OnToggle)
};
