/*
 * Runs the two invite boxes, which share one class and one layout but are separate popups, so each
 * can be opened, closed and asked about by its type. Open stores the type and then selects the
 * only tab, whose handler sets the texts, empties the list and asks the service for friends. The
 * rows appear later, when FriendsManager raises its change signal and the list refreshes.
 */
#include "lobby/friends/invite/FriendInviteBoxUI.h"

#include "facts/friends/FriendsManager.h"
#include "lobby/friends/invite/FriendInviteListUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipScene.h"
#include "texts/Friends.h"
#include "texts/Profile.h"
#include "texts/QuickMatch.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(FriendInviteBoxUI)
POPUP(QuickMatchFriendInviteBoxUI, 75, Popup::Page, 920, UIResc("Friend", "FriendInviteBoxUI"))
POPUP(ChampionshipFriendInviteBoxUI, 78, Popup::Page, 920, UIResc("Friend", "FriendInviteBoxUI"))

namespace {
// Lets a move to either popup go through Open, so the box gets its type and its tab as it does
// from a direct call.
const bool moves[] = {
    AppMove::AddPopup(UI::QuickMatchFriendInviteBoxUI,
                      [](int, int) { FriendInviteBoxUI::Open(FriendInviteBoxUI::InviteType::QuickMatch); }),
    AppMove::AddPopup(UI::ChampionshipFriendInviteBoxUI,
                      [](int, int) { FriendInviteBoxUI::Open(FriendInviteBoxUI::InviteType::Championship); })};
}  // namespace

// Every type but Championship gives the quick match box, even None, so None has to be ruled out
// before this is asked.
const Popup& FriendInviteBoxUI::GetUIType(InviteType type) {
    return type == InviteType::Championship ? UI::ChampionshipFriendInviteBoxUI : UI::QuickMatchFriendInviteBoxUI;
}

void FriendInviteBoxUI::Open(InviteType type) {
    auto box = MainUI::Open<FriendInviteBoxUI>(GetUIType(type));
    if (!box) return;
    // The type must be set before the tab is selected, because OnClickFriendTab reads it for the
    // title, the heading and the kind of invitation.
    box->inviteType = type;
    box->tabFrameUI->SelectTab(0, -1, true);
}

void FriendInviteBoxUI::Close(InviteType type) {
    // IsOpen is false for None, so closing None doesn't shut the quick match box by way of
    // GetUIType.
    if (IsOpen(type)) MainUI::InactiveUI(GetUIType(type));
}

bool FriendInviteBoxUI::IsOpen(InviteType type) {
    return type != InviteType::None && MainUI::IsActiveUI(GetUIType(type));
}

FriendInviteBoxUI::InviteType FriendInviteBoxUI::openType() {
    // If both boxes are open, QuickMatch is the one reported.
    for (auto type : {InviteType::QuickMatch, InviteType::Championship})
        if (IsOpen(type)) return type;
    return InviteType::None;
}

void FriendInviteBoxUI::Init() {
    Follow(
        this, [this] { listUI->Refresh(); }, FriendsManager::changed);
    listUI->Init();
    tabFrameUI->Init();
    tabFrameUI->SetTab(
        0, {.titleStringTID = Texts::friends, .onClickAction = Bind(this, &FriendInviteBoxUI::OnClickFriendTab)});
    tabFrameUI->Apply();
}

void FriendInviteBoxUI::OnClickFriendTab() {
    bool isRoom = inviteType == InviteType::Championship;
    frameUI->SetTitle(isRoom ? Texts::invite : Texts::inviteFriend);
    UIUtil::SetText(text_Heading, Texts::friendsOnlineCanBeInvited,
                    AppString::GetString(isRoom ? Texts::customCups : Texts::titleFriendlyMatch));
    FriendsManager::Inst().isSearch = false;
    // Empties the list before the request goes out, so no rows from an earlier opening are left
    // while the answer is on its way.
    listUI->Apply(inviteType);
    Net::GProtocol::OnSend_R_FRIEND_LIST();
    // Somebody may have been asked to be one.
    if (FriendsManager::Inst().friendList.empty()) Net::GProtocol::OnSend_R_FRIEND_INFO(+inviteType);
}

void FriendInviteBoxUI::OnClickUnionTab() {
    AppSound::PlayUISound(UIEffectSound::Select);
    MessageBoxUI::Open(MsgType::Ok, Texts::noUnionsToJoin);
}
