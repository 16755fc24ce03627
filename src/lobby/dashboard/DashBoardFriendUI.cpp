#include "lobby/dashboard/DashBoardFriendUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendsManager.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "texts/Friends.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(FriendBoxUI)

COMPONENT(DashBoardFriendUI)

static FriendSearch ShownPlayer() {
    const DashBoardManager::Account& account = DataCenter::Inst::dashboardMgr->account;
    FriendSearch player;
    player.accountInfo = account;
    player.division = account.division;
    player.emblemTID = account.emblemTID;
    FriendsManager::Inst().MarkKnown(player);
    return player;
}

void DashBoardFriendUI::AskForFriends() {
    if (MainUI::IsActiveUI(UI::FriendBoxUI)) return;
    Net::GProtocol::OnSend_R_FRIEND_LIST();
    Net::GProtocol::OnSend_R_FRIEND_REQUEST_SEND_LIST();
}

void DashBoardFriendUI::Apply() {
    SetActive(!DataCenter::Inst::dashboardMgr->account.isMine());
    const FriendSearch player = ShownPlayer();
    UIUtil::SetButtonName(button_Add, player.isFriend    ? Texts::yourFriendAlready
                                      : player.isRequest ? Texts::requestIsOpen
                                                         : Texts::addFriend);
    UIUtil::SetButtonEnabled(button_Add, !player.isFriend && !player.isRequest);
}

void DashBoardFriendUI::OnClickAdd() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Ask(
        Manage::Utility::GetStringFormat(Texts::askToAddFriend, ShownPlayer().accountName()),
        [player = ShownPlayer()] { Net::GProtocol::AskToBeFriend(player); }, AppString::GetString(Texts::addFriend));
}
