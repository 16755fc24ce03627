#include "lobby/friends/box/FriendRequestUI.h"

#include <utility>

#include "cards/utility/TextUtility.h"
#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "foundation/app/DataCenter.h"
#include "lobby/friends/entries/FriendReqListItemUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/friends/Friends.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Friends.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/notification/NotificationMsgUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(FriendRequestUI)

namespace {
// All in which the two lists differ.
struct RequestSide {
    FriendList<FriendBase>& requests() const { return FriendsManager::Inst().*list; }

    FriendList<FriendBase> FriendsManager::*list;
    FriendDefineData most;
    int heading, name, dropAll, empty, rules;
    int dropTitle, dropOne, dropSeveral;
    Net::Result (*fetch)();
    Net::Result (*drop)(int accountID, int division);
    Net::Result (*dropEvery)();
};

const RequestSide& SideOf(FriendBox::ReqSubTab subTab) {
    using namespace Net::GProtocol;
    static const RequestSide received{.list = &FriendsManager::reqRecvList,
                                      .most = FriendDefineData::ListAcceptMax,
                                      .heading = Texts::wouldLikeToBeFriends,
                                      .name = Texts::received,
                                      .dropAll = Texts::declineAll,
                                      .empty = Texts::nobodyWaitsForYou,
                                      .rules = Texts::requestDeclinedAfter,
                                      .dropTitle = Texts::declineRequest,
                                      .dropOne = Texts::askToDecline,
                                      .dropSeveral = Texts::askToDeclineSeveral,
                                      .fetch = OnSend_R_FRIEND_REQUEST_RECV_LIST,
                                      .drop = OnSend_R_FRIEND_REQUEST_RECV_DENY,
                                      .dropEvery = OnSend_R_FRIEND_REQUEST_RECV_DENY_ALL};
    static const RequestSide sent{.list = &FriendsManager::reqSendList,
                                  .most = FriendDefineData::ListSendMax,
                                  .heading = Texts::haveNotAnsweredYet,
                                  .name = Texts::sent,
                                  .dropAll = Texts::withdrawAll,
                                  .empty = Texts::youWaitForNobody,
                                  .rules = Texts::requestRunsOutAfter,
                                  .dropTitle = Texts::withdrawRequest,
                                  .dropOne = Texts::askToWithdraw,
                                  .dropSeveral = Texts::askToWithdrawSeveral,
                                  .fetch = OnSend_R_FRIEND_REQUEST_SEND_LIST,
                                  .drop = OnSend_R_FRIEND_REQUEST_SEND_CANCEL,
                                  .dropEvery = OnSend_R_FRIEND_REQUEST_SEND_CANCEL_ALL};
    return subTab == FriendBox::ReqSubTab::Recv ? received : sent;
}
}  // namespace

void FriendRequestUI::Apply(const Shared<FriendBox::SetInfo>& info) {
    FriendTabUI::Apply(info);
    OnSelectTab(setInfo->curReqTab);
    ApplyNotification();
}

// The rows of the other list mustn't stay for a tap that would mean something else now.
void FriendRequestUI::OnSelectTab(FriendBox::ReqSubTab subTab) {
    setInfo->curReqTab = subTab;
    BeginList(false);
    unit_Scroll->ResetPosition();
    ApplyString();
    UIUtil::SetButtonEnabled(button_RejectAll, false);
    SideOf(subTab).fetch();
}

void FriendRequestUI::OnNews() {
    const auto* news = DataCenter::Inst::notificationMgr->GetData(Notification::Type::FriendRequestRecv);
    const int before = std::exchange(told, news ? news->count : 0);
    if (isActive() && told > before && setInfo->curReqTab == FriendBox::ReqSubTab::Recv)
        SideOf(FriendBox::ReqSubTab::Recv).fetch();
}

void FriendRequestUI::Refresh() {
    ApplyString();
    ApplyScroll();
    ApplyNotification();
}

void FriendRequestUI::ApplyString() {
    auto& side = SideOf(setInfo->curReqTab);
    UIUtil::SetText(text_Heading, side.heading, FriendDefineTBL::GetData(FriendDefineData::ListMax));
    UIUtil::SetText(text_CountName, side.name);
    UIUtil::SetText(text_Count, "{0}/{1}", int(side.requests().size()), FriendDefineTBL::GetData(side.most));
    UIUtil::SetText(text_Empty, side.empty);
    UIUtil::SetButtonName(button_RejectAll, side.dropAll);
    ui_ToolTip->SetString(side.rules, FriendDefineTBL::GetData(FriendDefineData::SendLimitDay));
}

void FriendRequestUI::ApplyScroll() {
    auto& requests = SideOf(setInfo->curReqTab).requests();
    BeginList(requests.empty());
    UIUtil::SetButtonEnabled(button_RejectAll, !requests.empty());
    for (auto& request : requests) {
        auto row = unit_Scroll->AddItem<FriendReqListItemUI>();
        row->onAction = OnAcceptRequest;
        row->onCancel = Bind(this, &FriendRequestUI::OnCancel);
        row->onDetailBox = OnDetailBox;
        row->Apply(setInfo->curReqTab, request);
    }
}

// Tells once of requests that ran out unanswered.
void FriendRequestUI::ApplyNotification() {
    constexpr auto ranOut = Notification::Type::X_FriendReqExpire;
    auto& news = *DataCenter::Inst::notificationMgr;
    if (setInfo->curReqTab != FriendBox::ReqSubTab::Recv || !news.IsValid(ranOut)) return;
    NotificationMsgUI::Open(ranOut);
    news.ForceExpire(ranOut);
    news.Refresh();
}

void FriendRequestUI::OnAcceptRequest(int accountID) {
    if (auto* request = FriendsManager::Inst().reqRecvList.Find(accountID))
        Confirm(Texts::acceptRequest,
                Manage::Utility::GetStringFormat(Texts::askToBecomeFriends, request->accountName()),
                [accountID, division = request->division] {
                    Net::GProtocol::OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(accountID, division);
                });
}

void FriendRequestUI::OnCancel(int accountID) {
    auto& side = SideOf(setInfo->curReqTab);
    if (auto* request = side.requests().Find(accountID))
        Confirm(side.dropTitle, Manage::Utility::GetStringFormat(side.dropOne, request->accountName()),
                [drop = side.drop, accountID, division = request->division] { drop(accountID, division); });
}

void FriendRequestUI::OnClickCancelAll() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    auto& side = SideOf(setInfo->curReqTab);
    auto& requests = side.requests();
    if (requests.empty()) return;
    int others = int(requests.size()) - 1;
    Confirm(
        side.dropTitle,
        Manage::Utility::GetStringFormat(others ? side.dropSeveral : side.dropOne, requests[0].accountName(), others),
        [dropEvery = side.dropEvery] { dropEvery(); });
}
