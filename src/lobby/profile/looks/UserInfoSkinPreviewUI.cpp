/*
 * Shows one skin on a scroll of two pages, or an error text if the table has no row for it. Apply
 * sets skinData first, because ApplyName and OnPageChanging both read it.
 */
#include "lobby/profile/looks/UserInfoSkinPreviewUI.h"

#include "foundation/tables/UserSkinListTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/Text.h"
#include "texts/Looks.h"
#include "ui/UIUtil.h"
#include "ui/pictures/SkinUtility.h"

COMPONENT(UserInfoSkinPreviewUI)

void UserInfoSkinPreviewUI::Apply(int skinTID) {
    using namespace Manage::Skin::Utility;
    skinData = UserSkinListTBL::GetData(skinTID);
    UIUtil::SetActive(scrollSkin, bool(skinData));
    ApplyName();
    // Called before the early return, so that a missing skin turns both buttons off; a skin that
    // exists starts with only button_Next on.
    OnPageChanging(0);
    if (!skinData) return;
    // Counts on from Main_BG_Morning by the current skin time: 0 gives that entry itself, 2 the
    // one two places after it. The two enums must therefore keep the same order.
    auto lobby = GetResource(SkinType(+SkinType::Main_BG_Morning + +GetCurrentSkinTime()), skinTID);
    UIUtil::SetImage(imgDay, GetImage_UserSkinPreview(skinTID));
    UIUtil::SetImage(imgNow, lobby ? lobby : GetImage_UserInfoSkin(skinTID));
    scrollSkin->Reset();
}

void UserInfoSkinPreviewUI::ApplyName() {
    if (skinData)
        UIUtil::SetText(txtSkinName, Texts::nameOfSkin, skinData->name());
    else
        UIUtil::SetText(txtSkinName, "ERROR : NOT EXIST SKIN");
}

void UserInfoSkinPreviewUI::OnPageChanging(int page) {
    UIUtil::SetButtonEnabled(button_Prev, page > 0);
    UIUtil::SetButtonEnabled(button_Next, skinData && page == 0);
}

void UserInfoSkinPreviewUI::OnClickPrev() { scrollSkin->PreviousPage(); }
void UserInfoSkinPreviewUI::OnClickNext() { scrollSkin->NextPage(); }

bool UserInfoSkinPreviewUI::Shuts() {
    if (!isActive()) return false;
    SetActive(false);
    return true;
}
