/*
 * Supplies the lobby skins to a box that shows looks by kind. The kinds, the list and the worn
 * skin are read from the player's skin manager at each call, so nothing here needs to be kept up
 * to date. Wearing a skin only sends a request, and the answer redraws the box through Refresh.
 */
#include "lobby/profile/UserInfoSkinBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "lobby/account/SkinUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/account/UserKindTBL.h"
#include "lobby/notification/Notification.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Looks.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(UserInfoSkinBoxUI)

namespace {
constexpr int depth = 960;

bool Listen() {
    using enum Net::PROTOCOL_TYPE;
    // The result isn't looked at, so a refused request also redraws the box from the current
    // state.
    for (auto id : {A_ACCOUNT_EQUIP_SKIN, A_SHOP_BUY})
        DataGlobalProtocol::Received(id).Add([](const Net::Result&) { UserInfoSkinBoxUI::Refresh(); });
    return true;
}
// Exists for its side effect: initialising it registers the handlers, without any box being open.
const bool listens = Listen();

User::SkinManager& Skins() { return UserInfo::Inst().skinMgr; }
}  // namespace

void UserInfoSkinBoxUI::Open() {
    auto box = MainUI::ActiveUI<UserInfoSkinBoxUI>(UI::UserInfoSkinBoxUI, UIResc("MainMenu", "UserInfoSkinBoxUI"), depth);
    if (box) box->Apply();
}

void UserInfoSkinBoxUI::Refresh() {
    // Checked first because the answers also arrive while the box is shut, for example after a
    // purchase made elsewhere.
    if (MainUI::IsActiveUI(UI::UserInfoSkinBoxUI))
        MainUI::GetUI<UserInfoSkinBoxUI>(UI::UserInfoSkinBoxUI)->Apply();
}

std::vector<int> UserInfoSkinBoxUI::Kinds() const { return Skins().GetActiveFilterList(); }
std::string UserInfoSkinBoxUI::KindName(int kind) const {
    return Manage::Utility::GetString(UserSkinKindTBL::GetStringTID(kind));
}
int UserInfoSkinBoxUI::Worn() const { return Skins().GetCurrentTID(); }
void UserInfoSkinBoxUI::Wear(int TID) { Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_SKIN(TID); }
void UserInfoSkinBoxUI::TellNews() { ShowNews(+Notification::Type::GameUISkin); }

std::vector<LookBoxUI::Look> UserInfoSkinBoxUI::List(int kind) const {
    std::vector<Look> list;
    for (auto& skin : Skins().GetSortList(kind)) {
        // Fetched once, as it serves both as icon and as picture.
        auto icon = Manage::Skin::Utility::GetImage_UserSkinIcon(skin->TID);
        list.push_back({.TID = skin->TID,
                        .name = skin->name(),
                        .description = skin->description(),
                        .icon = icon,
                        .picture = icon,
                        .shopLink = skin->shopLinkTID,
                        .appMove = skin->appMoveTID,
                        .owned = Skins().Get(skin->TID)});
    }
    return list;
}
