/*
 * Looks up an account emblem by ID and gives its resource name, its sprite or a text on how to get
 * it. An unknown ID gives an empty result in each case.
 */
#include "ui/pictures/EmblemUtility.h"

#include "account/UserEmblemListTBL.h"
#include "cards/utility/TextUtility.h"
#include "texts/Account.h"
#include "ui/pictures/IconUtility.h"

namespace Manage {
std::string_view Emblem::Utility::GetUserEmblemRescName(int ID) {
    auto emblem = UserEmblemListTBL::GetData(ID);
    // The view doesn't own its characters, so a caller that keeps the name should copy it.
    return emblem ? emblem->rescName : std::string_view();
}

Shared<Sprite> Emblem::Utility::GetUserEmblem(int ID) {
    auto name = GetUserEmblemRescName(ID);
    return name.empty() ? Shared<Sprite>() : Manage::Utility::GetItemIcon(name);
}

std::string Emblem::Utility::GetTxt_GetMethod(int ID) {
    auto emblem = UserEmblemListTBL::GetData(ID);
    return emblem ? Manage::Utility::GetString(emblem->isReward() ? Texts::asReward : Texts::inShop) : "";
}
}  // namespace Manage
