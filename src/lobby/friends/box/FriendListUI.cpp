#include "lobby/friends/box/FriendListUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "lobby/friends/entries/FriendListItemUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendListUI)

namespace {
FriendList<Friend>& MyFriends() { return FriendsManager::Inst().friendList; }

bool HasReward(const Friend& one) { return one.isRecvable() && !one.isRecvReward; }

std::vector<Friend> Those(bool (*wanted)(const Friend&)) {
    std::vector<Friend> friends;
    std::ranges::copy_if(MyFriends(), std::back_inserter(friends), wanted);
    return friends;
}
}  // namespace

void FriendListUI::Apply(const Shared<FriendBox::SetInfo>& info) {
    FriendTabUI::Apply(info);
    Net::GProtocol::OnSend_R_FRIEND_LIST();
}

void FriendListUI::Refresh() {
    UIUtil::SetText(text_Count, "{0}/{1}", int(MyFriends().size()),
                    FriendDefineTBL::GetData(FriendDefineData::ListMax));
    ui_ToolTip->SetString(Texts::rulesOfGifts, FriendDefineTBL::GetData(FriendDefineData::ListDeleteMax));
    ApplyScroll();
    ApplyForAll();
}

void FriendListUI::ApplyScroll() {
    BeginList(MyFriends().empty());
    for (auto& one : MyFriends()) {
        auto row = unit_Scroll->AddItem<FriendListItemUI>();
        row->onDelete = OnDeleteFriend;
        row->onSendGift = OnSendGift;
        row->onRecvReward = OnRecvReward;
        row->onDetailBox = OnDetailBox;
        row->Apply(one, FriendListItemUI::Purpose::Default);
    }
}

void FriendListUI::ApplyForAll() {
    UIUtil::SetButtonEnabled(button_SendAll, std::ranges::any_of(MyFriends(), Friend::ValidSending));
    UIUtil::SetActive(button_TakeAll, std::ranges::any_of(MyFriends(), HasReward));
}

void FriendListUI::OnDeleteFriend(int accountID) {
    if (auto* one = MyFriends().Find(accountID))
        Confirm(Texts::removeFriend, Manage::Utility::GetStringFormat(Texts::askToRemoveFriend, one->accountName()),
                [accountID, division = one->division] { Net::GProtocol::OnSend_R_FRIEND_REMOVE(accountID, division); });
}

void FriendListUI::OnSendGift(int accountID) {
    auto* one = MyFriends().Find(accountID);
    if (!one) return;
    if (one->isSendPointMax())
        MessageBoxUI::Open(MsgType::Ok, Texts::barWithFriendIsFull);
    else
        Net::GProtocol::OnSend_R_FRIEND_GIFT_SEND(accountID, one->division);
}

void FriendListUI::OnRecvReward(int accountID) {
    auto* one = MyFriends().Find(accountID);
    if (one && HasReward(*one)) Net::GProtocol::OnSend_R_FRIEND_GIFT_RECV_REWARD(accountID, one->division);
}

void FriendListUI::OnClickSendAll() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto waiting = Those(Friend::ValidSending);
    if (waiting.empty())
        MessageBoxUI::Open(MsgType::Ok, Texts::allFriendsHaveTheirGift);
    else
        Net::GProtocol::OnSend_R_FRIEND_GIFT_SEND_ALL(waiting);
}

void FriendListUI::OnClickTakeAll() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Net::GProtocol::OnSend_R_FRIEND_GIFT_RECV_REWARD_ALL(Those(HasReward));
}
