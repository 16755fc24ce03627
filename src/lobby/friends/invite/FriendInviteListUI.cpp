/*
 * Lists the friends who are online, each with a way to invite him, or explains why nobody is
 * there. Apply empties the list for one kind of invitation, Refresh rebuilds it from the shared
 * friendList, and OnFrame keeps asking the service for news. Refresh compares what would be seen
 * with what is shown, so most of those looks needn't disturb the rows. For a room a press ends in
 * OnInviteFriend, otherwise in the friendly match's own invitation.
 */
#include "lobby/friends/invite/FriendInviteListUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "lobby/friends/entries/FriendListItemUI.h"
#include "modes/quickmatch/room/Invitations.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "protocol/championship/Tournament.h"
#include "protocol/friends/Friends.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendInviteListUI)

namespace {
using Manage::Utility::GetString, Manage::Utility::GetStringFormat;

// Being full is judged by all friends, not by those online. If ListMax were 50, then 50 friends
// who are all offline would give NotOnlineAnyFriendInFull, and 49 would give
// NotOnlineAnyFriendAndPossibleAdding.
FriendInviteListUI::EmptyType WhyEmpty(int all, int online) {
    using enum FriendInviteListUI::EmptyType;
    if (online > 0) return None;
    if (all == 0) return NotHaveAnyFriend;
    return all < FriendDefineTBL::GetData(FriendDefineData::ListMax) ? NotOnlineAnyFriendAndPossibleAdding
                                                                     : NotOnlineAnyFriendInFull;
}

// Perhaps one is on his way.
std::string NoFriendsYet() {
    // A request the player can answer himself goes before one he has sent, and only the first of
    // its list is named.
    const auto &received = FriendsManager::Inst().reqRecvList, &sent = FriendsManager::Inst().reqSendList;
    std::string text = GetString(Texts::youHaveNoFriendsYet);
    if (!received.empty())
        text += " " + GetStringFormat(Texts::waitsForYourAnswer, received.front().accountName());
    else if (!sent.empty())
        text += " " + GetStringFormat(Texts::friendHasNotAnswered, sent.front().accountName());
    return text;
}
}  // namespace

void FriendInviteListUI::Init() { unit_Scroll->Init(); }

void FriendInviteListUI::Apply(FriendInviteBoxUI::InviteType type) {
    isForRoom = type == FriendInviteBoxUI::InviteType::Championship;
    unit_Scroll->RemoveAll();
    // The snapshot has to go with the rows. If it stayed, Refresh could find the same friends
    // online, return early and leave the list empty.
    shown.clear();
    sinceLook = 0;
    SetCountText(0);
}

// Friends come and go while the list is open.
void FriendInviteListUI::OnFrame() {
    constexpr float betweenLooks = 3;
    // Unscaled time keeps the looks three seconds apart even when the game's own time is slowed or
    // stopped.
    sinceLook += Clock::UnscaledDelta();
    if (sinceLook < betweenLooks) return;
    sinceLook = 0;
    Net::GProtocol::OnSend_R_FRIEND_LIST(false);
}

void FriendInviteListUI::Refresh() {
    using enum FriendListItemUI::Purpose;
    auto& friends = FriendsManager::Inst().friendList;
    std::vector<Row> online;
    for (auto& one : friends)
        if (one.isOnline())
            online.push_back({one.accountID(), +one.loginState, one.champIndex, one.accountLevel(), one.emblemTID,
                              one.accountName()});
    // Any difference in the rows, even in their order or a level, rebuilds them all. With nobody
    // online the rebuild goes ahead regardless, because the reason may have changed: a first
    // friend who is offline turns NotHaveAnyFriend into another text.
    if (!online.empty() && online == shown) return;  // a row that is about to be pressed stays
    shown = std::move(online);
    unit_Scroll->RemoveAll();
    for (auto& one : friends) {
        if (!one.isOnline()) continue;
        auto row = unit_Scroll->AddItem<FriendListItemUI>();
        row->onDetailBox = [](int accountID) { Net::GProtocol::VisitProfile(accountID); };
        // The callback depends on the kind of box, and so does the purpose given to Apply below.
        // The two must agree, or the button would promise one invitation and send the other.
        row->onInteractFriend = isForRoom ? OnInviteFriend : QuickMatch::InviteToFriendlyMatch;
        row->Apply(one, isForRoom ? CustomModeInvite : FriendVersus);
    }
    SetCountText(unit_Scroll->count());
    // The row count equals the number online here, since one row was added for each of them after
    // the list was emptied.
    ApplyEmptyState(WhyEmpty(int(friends.size()), unit_Scroll->count()));
}

void FriendInviteListUI::SetCountText(int online) { UIUtil::SetText(text_Count, Texts::friendsOnline, online); }

void FriendInviteListUI::ApplyEmptyState(EmptyType type) {
    bool hasNone = type == EmptyType::NotHaveAnyFriend, isFull = type == EmptyType::NotOnlineAnyFriendInFull;
    UIUtil::SetActive(go_EmptyGroup, type != EmptyType::None);
    // None also ends up in the last case, but its text isn't seen because the group is off.
    UIUtil::SetText(text_Empty, hasNone  ? NoFriendsYet()
                                : isFull ? GetString(Texts::noFriendOnline)
                                         : GetString(Texts::noFriendOnlineMakeMore));
    // The way to the friend box is offered only while there is room for another friend.
    UIUtil::SetActive(button_GoToFriendBox, !isFull);
    UIUtil::SetActive(image_EmptyIcon, hasNone);
}

void FriendInviteListUI::OnInviteFriend(int accountID) {
    // The row knows only the number, and the list may have been replaced since it was drawn, so he
    // is looked up again. If he is gone, the press does nothing.
    auto* guest = FriendsManager::Inst().friendList.Find(accountID);
    if (!guest) return;
    // A friend who is already in a room gets no invitation. The message says whether it is this
    // room or another: with roomID 7, a champIndex of 7 is here and 9 is elsewhere.
    if (guest->champIndex > 0) {
        bool isHere = guest->champIndex == ChampionshipManager::Inst().roomInfo->roomID;
        MessageBoxUI::Open(MsgType::Ok, isHere ? Texts::friendIsInThisRoom : Texts::friendIsInAnotherCup);
        return;
    }
    // The delay starts with the request, without waiting for an answer to it.
    FriendsManager::Inst().ActiveInviteDelay(
        accountID, ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipInviteDelayTime));
    Net::GProtocol::OnSend_R_CHAMP_INVITE(accountID);
}

void FriendInviteListUI::OnClickGoToFriendBox() {
    FriendBoxUI::Open({.curMainTab = FriendBox::MainTab::Search});
    AppSound::PlayUISound(UIEffectSound::Select);
}
