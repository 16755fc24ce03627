#pragma once
#include <string>

#include "account/UserSkinTimeTBL.h"
#include "foundation/tables/UserSkinListTBL.h"

struct Sprite;

// The looks of the lobby. What has no picture, or isn't known, is none.
namespace Manage::Skin::Utility {
constexpr int worn = -1;  // the one that the player's lobby has now

Shared<Sprite> GetResource(SkinType type, int ID = worn);
Shared<Sprite> GetImage_UserInfoSkin(int ID);
Shared<Sprite> GetImage_UserSkinPreview(int ID);
Shared<Sprite> GetImage_UserSkinIcon(int ID);
std::string GetCurrentSkinName();
std::string GetTxt_GetMethod(int ID);  // how a player comes by it
inline SkinTime GetCurrentSkinTime() { return UserSkinTimeTBL::GetTime(); }
}  // namespace Manage::Skin::Utility
