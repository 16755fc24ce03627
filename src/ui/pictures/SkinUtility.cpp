/*
 * Finds the sprites, names and texts of lobby skins in the skin table. Most pictures go through
 * GetSkinSprite, which builds the folder from the bundle name, while the icon follows the rule for
 * item icons. An ID without a row gives an empty sprite or text.
 */
#include "ui/pictures/SkinUtility.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/resources/AssetManager.h"
#include "runtime/asset/Atlas.h"
#include "texts/Account.h"
#include "ui/pictures/IconUtility.h"

namespace Manage {
namespace {
Shared<Sprite> GetSkinSprite(std::string_view bundleName, std::string_view rescName, bool isBase) {
    if (rescName.empty()) return {};
    // For a bundle called "Blue" the folder is "Skin/Base/Blue" or "Skin/Additional/Blue".
    return AssetManager::LoadAssetRes<Sprite>(Format("Skin/{0}/{1}", isBase ? "Base" : "Additional", bundleName),
                                              rescName);
}

// The pictures that the boxes show of every skin, also of one that isn't on this machine yet.
Shared<Sprite> GetBaseSprite(int ID, std::string UserSkinListData::*picture) {
    auto skin = UserSkinListTBL::GetData(ID);
    // The member pointer selects which column of the row names the picture; the folder is Base for
    // any skin.
    return skin ? GetSkinSprite(skin->bundelName, (*skin).*picture, true) : Shared<Sprite>();
}
}  // namespace

Shared<Sprite> Skin::Utility::GetResource(SkinType type, int ID) {
    // The value worn stands for the skin the account has on, and is replaced by its ID before the
    // lookup.
    auto skin = UserSkinListTBL::GetData(ID == worn ? UserInfo::Inst().accountSkinTID() : ID);
    // Unlike GetBaseSprite, this takes only the default skin from Base and the others from
    // Additional.
    return skin ? GetSkinSprite(skin->bundelName, skin->GetResource(+type), skin->isDefault()) : Shared<Sprite>();
}

Shared<Sprite> Skin::Utility::GetImage_UserInfoSkin(int ID) {
    return GetBaseSprite(ID, &UserSkinListData::userInfoResc);
}
Shared<Sprite> Skin::Utility::GetImage_UserSkinPreview(int ID) {
    return GetBaseSprite(ID, &UserSkinListData::previewResc);
}

Shared<Sprite> Skin::Utility::GetImage_UserSkinIcon(int ID) {
    auto skin = UserSkinListTBL::GetData(ID);
    return skin ? Manage::Utility::GetItemIcon(skin->iconRescName) : Shared<Sprite>();
}

std::string Skin::Utility::GetCurrentSkinName() {
    auto skin = UserSkinListTBL::GetData(UserInfo::Inst().accountSkinTID());
    // A worn skin that the table doesn't know is shown under the default skin's name.
    if (!skin) skin = UserSkinListTBL::GetDefaultData();
    return skin ? skin->name() : "";
}

std::string Skin::Utility::GetTxt_GetMethod(int ID) {
    auto skin = UserSkinListTBL::GetData(ID);
    return skin ? Manage::Utility::GetString(skin->isReward() ? Texts::asReward : Texts::inShop) : "";
}
}  // namespace Manage
