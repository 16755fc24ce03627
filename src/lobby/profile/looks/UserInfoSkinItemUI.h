#pragma once
#include "lobby/profile/looks/LookItemUI.h"

class ColorSetter;
class Text;

// A lobby skin in its box. One that the player doesn't own tells how to come by it.
class UserInfoSkinItemUI : public LookItemUI {
public:
    void Apply(int userSkinTID);
    void SetUseableState(bool isUseable);
    void SetEquipState(bool isEquip);

private:
    Ref<Image> imgSkin;
    Ref<ColorSetter> colorSetter;
    Ref<SceneObject> goLockGroup;
    Ref<Text> txtLock;

    FIELDS(LookItemUI, imgSkin, colorSetter, goLockGroup, txtLock)
};
