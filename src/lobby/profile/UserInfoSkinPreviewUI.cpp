/*
 * Gathers the pictures that a skin has and leafs through them, with ShowPage keeping the image and
 * both buttons in step.
 */
#include "lobby/profile/UserInfoSkinPreviewUI.h"

#include "lobby/account/SkinUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoSkinPreviewUI)

namespace {
std::vector<Shared<Sprite>> PicturesOf(int skinTID) {
    using namespace Manage::Skin::Utility;
    std::vector<Shared<Sprite>> pictures{
        GetImage_UserSkinPreview(skinTID), GetResource(SkinType::Main_BG_Morning, skinTID),
        GetResource(SkinType::Main_BG_Afternoon, skinTID), GetResource(SkinType::Main_BG_Night, skinTID)};
    // A skin may lack some of the four. Dropping the empty ones leaves no blank pages: with only
    // the preview and the night picture, pages 0 and 1 remain.
    std::erase_if(pictures, [](auto& picture) { return !picture; });
    return pictures;
}
}  // namespace

void UserInfoSkinPreviewUI::Apply(int skinTID) {
    auto skin = UserSkinListTBL::GetData(skinTID);
    // An unknown skin leaves the preview as it was.
    if (!skin) return;
    pictures = PicturesOf(skinTID);
    UIUtil::SetText(txtSkinName, skin->name());
    ShowPage(0);
    SetActive(true);
}

void UserInfoSkinPreviewUI::ShowPage(int page) {
    currPage = page;
    // Page 0 is also shown for an empty list. The image is then cleared and both buttons are
    // disabled.
    UIUtil::SetImage(skinItemUI, size_t(page) < pictures.size() ? pictures[size_t(page)] : Shared<Sprite>());
    UIUtil::SetButtonEnabled(button_Prev, page > 0);
    UIUtil::SetButtonEnabled(button_Next, size_t(page + 1) < pictures.size());
}

bool UserInfoSkinPreviewUI::Shuts() {
    // False tells the caller that there was nothing to shut.
    if (!isActive()) return false;
    SetActive(false);
    return true;
}
