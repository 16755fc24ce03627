#include "lobby/friends/entries/FriendListItemUI.h"

#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "modes/quickmatch/room/Invitations.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/UIUtil.h"

RECORD(FriendListItemUI::Gauge)
COMPONENT(FriendListItemUI)

namespace {
int RewardText(FriendState state) {
    switch (state) {
        case FriendState::PointMax: return Texts::tomorrow;
        case FriendState::Reward: return Texts::takeFriendsReward;
        case FriendState::Receive: return Texts::inYourMail;
        default: return Texts::friendsTurn;
    }
}

// Only who is online and has time can be invited. The button says it.
int MatchText(const Friend& friendData) {
    using enum Friend::ConnectState;
    switch (friendData.loginState) {
        case Connect: return Texts::inviteToFriendlyMatch;
        case GamePlaying: return Texts::isPlayingNow;
        default: return Texts::notOnlineNow;
    }
}
}  // namespace

void FriendListItemUI::Gauge::Apply(int gifts, bool isGivenToday) const {
    int maxGift = FriendDefineTBL::GetData(FriendDefineData::FriendshipMax);
    if (toggle) toggle->SetOn(isGivenToday);
    UIUtil::SetSlider(slider, float(gifts), 0, float(maxGift));
    UIUtil::SetText(text_Count, "{0}/{1}", gifts, maxGift);
}

void FriendListItemUI::Apply(Friend& shown, Purpose forWhat) {
    friendData = shown;
    purpose = forWhat;
    isExpire = friendData.expireTimer.isExpire();
    ApplyBase(friendData);
    ApplyGiftState();
    ApplyButtonState();
    UIUtil::SetActive(group_RecvEffect, std::exchange(shown.isPlayRewardEff, false));
    EnableFriendDetailOptions(purpose == Purpose::Default);
    UIUtil::SetActive(text_RemainTimer, false);
    UIUtil::SetButtonName(button_FriendVersus, Texts::inviteToFriendlyMatch);
    if (purpose == Purpose::CustomModeInvite) RefreshInvite();
}

void FriendListItemUI::EnableFriendDetailOptions(bool enable) {
    UIUtil::SetActive(group_Gift, enable);
    UIUtil::SetActive(button_DetailFriendVersus, enable);
    UIUtil::SetActive(button_Delete, enable);
}

void FriendListItemUI::ApplyGiftState() {
    using enum FriendState;
    sendGift.Apply(friendData.sendGift, friendData.isSendGift);
    recvGift.Apply(friendData.recvGift, friendData.isRecvGift);
    UIUtil::SetActive(image_NormalReward, friendData.state != Reward && friendData.state != Receive);
    UIUtil::SetActive(image_ValidReward, friendData.state == Reward);
    UIUtil::SetActive(image_RecvReward, friendData.state == Receive);
}

void FriendListItemUI::ApplyButtonState() {
    UIUtil::SetActive(button_SendGift, !friendData.isSendPointMax());
    UIUtil::SetButtonEnabled(button_SendGift, Friend::ValidSending(friendData));
    UIUtil::SetActive(button_RecvReward, friendData.isSendPointMax());
    UIUtil::SetButtonEnabled(button_RecvReward, !friendData.isRecvReward && friendData.isRecvable());
    UIUtil::SetText(text_Reward, RewardText(friendData.state));
    UIUtil::SetText(text_DetailFriendVersus, MatchText(friendData));
    UIUtil::SetButtonEnabled(button_DetailFriendVersus, friendData.loginState == Friend::ConnectState::Connect);
    UIUtil::SetActive(button_FriendVersus, purpose == Purpose::FriendVersus || purpose == Purpose::CustomModeInvite);
}

void FriendListItemUI::OnFrame() {
    if (!isExpire && friendData.expireTimer.isExpire()) BeginGiftPeriod();
    if (purpose == Purpose::CustomModeInvite) RefreshInvite();
}

// The day turns on the screen, and nothing has to be asked for it.
void FriendListItemUI::BeginGiftPeriod() {
    isExpire = true;
    friendData.BeginGiftPeriod();
    if (auto* held = FriendsManager::Inst().friendList.Find(accountID); held && held->expireTimer.isExpire())
        held->BeginGiftPeriod();
    ApplyGiftState();
    ApplyButtonState();
}

void FriendListItemUI::RefreshInvite() {
    auto delay = FriendsManager::Inst().inviteExpireTimer(accountID);
    bool isWaiting = !delay.isExpire();
    UIUtil::SetButtonName(button_FriendVersus, isWaiting ? Texts::waitSeconds : Texts::invite, delay.seconds());
    UIUtil::SetButtonEnabled(button_FriendVersus, !isWaiting);
    UIUtil::SetActive(text_RemainTimer, isWaiting);
    if (isWaiting) UIUtil::SetText(text_RemainTimer, Texts::invitedAgainInSeconds, int(delay.totalSeconds()) + 1);
}

void FriendListItemUI::OnClickFriendVersus() {
    if (onInteractFriend)
        onInteractFriend(accountID);
    else
        QuickMatch::InviteToFriendlyMatch(accountID);
}
