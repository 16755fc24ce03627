/*
 * Draws one skin in three separate steps: its icon and the text on how to get it, then the lock
 * and colour, then the equipped mark. Apply leaves lock and mark alone, so an item given another
 * TID needs all three calls.
 */
#include "lobby/profile/looks/UserInfoSkinItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/SkinUtility.h"
#include "ui/style/ColorSetter.h"

COMPONENT(UserInfoSkinItemUI)

void UserInfoSkinItemUI::Apply(int userSkinTID) {
    SetTID(userSkinTID);
    UIUtil::SetImage(imgSkin, Manage::Skin::Utility::GetImage_UserSkinIcon(userSkinTID));
    UIUtil::SetText(txtLock, Manage::Skin::Utility::GetTxt_GetMethod(userSkinTID));
}

void UserInfoSkinItemUI::SetUseableState(bool isUseable) {
    UIUtil::SetActive(goLockGroup, !isUseable);
    colorSetter->SetColor(isUseable ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
}

void UserInfoSkinItemUI::SetEquipState(bool isEquip) { UIUtil::SetActive(imgEquip, isEquip); }
