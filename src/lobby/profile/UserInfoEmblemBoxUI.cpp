#include "lobby/profile/UserInfoEmblemBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "lobby/account/EmblemUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/account/UserKindTBL.h"
#include "lobby/notification/Notification.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Looks.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(UserInfoEmblemBoxUI)

namespace {
constexpr int depth = 960;

bool Listen() {
    using enum Net::PROTOCOL_TYPE;
    for (auto id : {A_SHOP_EMBLEM_CONDITION_CLEAR_LIST, A_ACCOUNT_EQUIP_EMBLEM, A_SHOP_BUY})
        DataGlobalProtocol::Received(id).Add([](const Net::Result&) { UserInfoEmblemBoxUI::Refresh(); });
    return true;
}
const bool listens = Listen();

User::EmblemManager& Emblems() { return UserInfo::Inst().emblemMgr; }
}  // namespace

// The service tells which emblems the player has earned meanwhile.
void UserInfoEmblemBoxUI::Open() {
    auto box =
        MainUI::ActiveUI<UserInfoEmblemBoxUI>(UI::UserInfoEmblemBoxUI, UIResc("MainMenu", "UserInfoEmblemBoxUI"), depth);
    if (box) box->Apply();
    Net::GProtocol::OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
}

void UserInfoEmblemBoxUI::Refresh() {
    if (MainUI::IsActiveUI(UI::UserInfoEmblemBoxUI))
        MainUI::GetUI<UserInfoEmblemBoxUI>(UI::UserInfoEmblemBoxUI)->Apply();
}

std::vector<int> UserInfoEmblemBoxUI::Kinds() const { return Emblems().GetActiveFilterList(); }
std::string UserInfoEmblemBoxUI::KindName(int kind) const {
    return Manage::Utility::GetString(UserEmblemKindTBL::GetStringTID(kind));
}
int UserInfoEmblemBoxUI::Worn() const { return Emblems().GetCurrentTID(); }
void UserInfoEmblemBoxUI::Wear(int TID) { Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_EMBLEM(TID); }
void UserInfoEmblemBoxUI::TellNews() { ShowNews(+Notification::Type::GameEmblem); }

std::vector<LookBoxUI::Look> UserInfoEmblemBoxUI::List(int kind) const {
    std::vector<Look> list;
    for (auto& emblem : Emblems().GetSortList(kind)) {
        auto picture = Manage::Emblem::Utility::GetUserEmblem(emblem->TID);
        bool isLocked = !Emblems().GetUnLockState(emblem->TID);
        list.push_back({.TID = emblem->TID,
                        .name = emblem->name(),
                        .description = isLocked ? Manage::Utility::GetString(emblem->unlockConditionDescTID)
                                                : emblem->description(),
                        .icon = picture,
                        .picture = picture,
                        .shopLink = emblem->linkID,
                        .appMove = emblem->linkType,
                        .isLocked = isLocked,
                        .owned = Emblems().Get(emblem->TID)});
    }
    return list;
}
