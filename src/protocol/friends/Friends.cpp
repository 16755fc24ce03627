/*
 * Carries the friends' requests to the service and brings the answers into the lists of
 * FriendsManager. Most of the sending goes through Insist, which doesn't hold a request back while
 * the same one waits. Readers that replace whole lists stop at a failed result; those that touch
 * single entries go by the accounts that the answer names. Accounts and the data about them arrive
 * as separate blocks, which are joined here by accountID.
 */
#include "protocol/friends/Friends.h"

#include "facts/friends/FriendDefineTBL.h"
#include "facts/friends/FriendsManager.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"

namespace Net::GProtocol {
namespace {
constexpr uint16_t unknownAccount = 1002;  // a list names an account that it doesn't bring

// For callers that are about to change a list, since it raises the notice as well. Code that only
// reads takes FriendsManager::Inst(), which leaves the listeners alone.
FriendsManager& ChangedFriends() {
    FriendsManager::changed.Raise();
    return FriendsManager::Inst();
}

template <class Body>
Result Insist(const Body& body) {
    // What Lock returns is ignored on purpose: a lock that is already held doesn't stop the
    // request. The waiting box comes up only if the sending worked.
    Packet::Lock(Body::id);
    Result result = Send(body);
    if (result.isOK()) ShowWaiting(true);
    return result;
}

template <class Accounts>
std::vector<FRIEND_ID> ToIDs(const Accounts& accounts) {
    std::vector<FRIEND_ID> ids;
    for (const FriendBase& account : accounts) ids.push_back({account.accountID(), uint8_t(account.division)});
    // Keeps at most 255 accounts, the largest number that a uint8_t holds. Of 300 friends the
    // first 255 are named and the other 45 are left out; a shorter list keeps its length.
    ids.resize(std::min<size_t>(ids.size(), UINT8_MAX));
    return ids;
}

// Fills the part that all kinds of account share. What a derived type adds keeps its defaults
// until someone sets it, as SetGifts does for Friend.
template <class Account>
Account To(const FRIEND_BASE& block) {
    Account account;
    OnRead_FRIEND_BASE(block, account);
    return account;
}

void SetGifts(Friend& to, const FRIEND_GIFTS& gifts) {
    to.sendGift = gifts.sendGift;
    to.recvGift = gifts.recvGift;
    to.isSendGift = gifts.isSendGift != 0;
    to.isRecvGift = gifts.isRecvGift != 0;
    to.isRecvReward = gifts.isRecvReward != 0;
    to.champIndex = gifts.champIndex;
    to.expireTimer.Active(gifts.remainSec);
    // Last, so that the state is worked out from the new gift flags and timer.
    to.CalcState();
}

FriendSearch ToSearch(const FRIEND_BASE& block) {
    auto account = To<FriendSearch>(block);
    // Needs the ID that To has just filled in.
    FriendsManager::Inst().MarkKnown(account);
    return account;
}

// Those that the answer brings an account for.
FriendList<FriendBase> ToRequests(const std::vector<FRIEND_REQUEST>& requests, FriendList<FriendBase>& accounts) {
    FriendList<FriendBase> list;
    for (auto& request : requests) {
        auto* account = accounts.Find(request.accountID);
        // Skipped without a word; TakeRequests finds the gap afterwards by comparing the counts.
        if (!account) continue;
        // The time left belongs to the request, not to the account block, so it is set before the
        // account goes into the list.
        account->expireTimer.Active(request.remainSec);
        list.Add(*account);
    }
    return list;
}

// The same, where nobody may be missing.
template <class Lists>
Result TakeRequests(Result result, const Lists& answer, FriendList<FriendBase>& list) {
    FriendList<FriendBase> accounts;
    for (auto& block : answer.accounts) accounts.Add(To<FriendBase>(block));
    list = ToRequests(answer.requests, accounts);
    // With 3 requests and accounts for only 2 of them, the list gets 2 entries and the result
    // becomes unknownAccount. The list is replaced all the same, so the player sees those that
    // could be read.
    if (list.size() < answer.requests.size()) result.SetClientResult(unknownAccount);
    return result;
}

template <class List>
void Remove(const std::vector<FRIEND_ID>& accounts, List& list) {
    for (auto& account : accounts) list.Del(account.accountID);
}
}  // namespace

void OnRead_FRIEND_BASE(const FRIEND_BASE& block, FriendBase& account) {
    account.accountInfo = {block.accountID, block.accountName, block.accountExp};
    account.division = block.division;
    account.emblemTID = block.emblemTID;
    // States above 2 are taken as 2, so a 5 from the service becomes 2 and stays within the range
    // used here.
    account.loginState = FriendBase::ConnectState(std::min<int>(block.loginState, 2));
    account.logoutSec = block.logoutSec;
}

Result OnSend_R_FRIEND_INFO(int popupType) { return Insist(R_FRIEND_INFO{uint8_t(popupType)}); }
// The lock says that the player waits: an answer that he doesn't wait for leaves the waiting box alone.
Result OnSend_R_FRIEND_LIST(bool isAwaited) {
    // With isAwaited false the lock isn't even tried, and OnRecv_A_FRIEND_LIST can tell a silent
    // request by that.
    const bool isFirst = isAwaited && Packet::Lock(R_FRIEND_LIST::id);
    Result result = Send(R_FRIEND_LIST());
    if (result.isOK() && isFirst) ShowWaiting(true);
    return result;
}
Result OnSend_R_FRIEND_SEARCH(const std::string& searchName) {
    return Insist(R_FRIEND_SEARCH{searchName, 1, FriendDefineTBL::GetData(FriendDefineData::ListSearchMax)});
}
Result OnSend_R_FRIEND_REQUEST_RECV_LIST() { return Insist(R_FRIEND_REQUEST_RECV_LIST()); }
Result OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(int accountID, int division) {
    return Insist(R_FRIEND_REQUEST_RECV_CONFIRM{{accountID, uint8_t(division)}});
}
Result OnSend_R_FRIEND_REQUEST_RECV_DENY(int accountID, int division) {
    return Insist(R_FRIEND_REQUEST_RECV_DENY{{{accountID, uint8_t(division)}}});
}
// Names those in the game's own list, up to the limit of ToIDs; requests that haven't been loaded
// aren't denied.
Result OnSend_R_FRIEND_REQUEST_RECV_DENY_ALL() {
    return Insist(R_FRIEND_REQUEST_RECV_DENY{ToIDs(FriendsManager::Inst().reqRecvList)});
}
Result OnSend_R_FRIEND_REQUEST_SEND_LIST() { return Insist(R_FRIEND_REQUEST_SEND_LIST()); }
Result OnSend_R_FRIEND_REQUEST_SEND(int accountID, int division) {
    return Insist(R_FRIEND_REQUEST_SEND{{accountID, uint8_t(division)}});
}
// Puts the player into searchList before sending, so that someone met outside a search can still
// be moved to reqSendList, and named, by the answer.
Result AskToBeFriend(const FriendSearch& player) {
    ChangedFriends().searchList.Add(player);  // the answer looks for him there
    return OnSend_R_FRIEND_REQUEST_SEND(player.accountID(), player.division);
}
Result OnSend_R_FRIEND_REQUEST_SEND_CANCEL(int accountID, int division) {
    return Insist(R_FRIEND_REQUEST_SEND_CANCEL{{{accountID, uint8_t(division)}}});
}
Result OnSend_R_FRIEND_REQUEST_SEND_CANCEL_ALL() {
    return Insist(R_FRIEND_REQUEST_SEND_CANCEL{ToIDs(FriendsManager::Inst().reqSendList)});
}
Result OnSend_R_FRIEND_GIFT_SEND(int accountID, int division) {
    return Insist(R_FRIEND_GIFT_SEND{{{accountID, uint8_t(division)}}});
}
Result OnSend_R_FRIEND_GIFT_SEND_ALL(const std::vector<Friend>& friends) {
    // With nobody to send to, it reports OK without a request, so the caller mustn't wait for an
    // answer.
    return friends.empty() ? Result::OK() : Insist(R_FRIEND_GIFT_SEND{ToIDs(friends)});
}
Result OnSend_R_FRIEND_GIFT_RECV_REWARD(int accountID, int division) {
    return Insist(R_FRIEND_GIFT_RECV_REWARD{{{accountID, uint8_t(division)}}});
}
Result OnSend_R_FRIEND_GIFT_RECV_REWARD_ALL(const std::vector<Friend>& friends) {
    return friends.empty() ? Result::OK() : Insist(R_FRIEND_GIFT_RECV_REWARD{ToIDs(friends)});
}
Result OnSend_R_FRIEND_REMOVE(int accountID, int division) {
    return Insist(R_FRIEND_REMOVE{{{accountID, uint8_t(division)}}});
}

Result OnRecv_A_FRIEND_INFO(PacketRead& packet, int& popupType) {
    A_FRIEND_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    FriendList<FriendBase> accounts;
    // Gathered first, because friends and both kinds of request refer to these accounts by ID.
    for (auto& block : answer.accounts) accounts.Add(To<FriendBase>(block));

    popupType = answer.popupType;
    auto& friends = ChangedFriends();
    friends.isSearch = false;
    friends.friendList.clear();
    for (auto& gifts : answer.friends)
        if (auto* account = accounts.Find(gifts.accountID)) {
            Friend added{*account};
            SetGifts(added, gifts);
            friends.friendList.Add(added);
        }
    // Sorted after the loop, when each friend has his gifts and state.
    friends.SortingFriend();
    friends.reqSendList = ToRequests(answer.sent, accounts);
    friends.reqRecvList = ToRequests(answer.received, accounts);
    friends.recommendList.clear();  // what they do is of now
    for (auto& block : answer.recommended) friends.recommendList.Add(ToSearch(block));
    return result;
}

Result OnRecv_A_FRIEND_LIST(PacketRead& packet) {
    A_FRIEND_LIST answer;
    // Read before Answer, since it decides which kind of waiting Answer is told to end.
    const bool isAwaited = Packet::IsLock(R_FRIEND_LIST::id);
    auto result = Answer(packet, answer, isAwaited ? Waiting::Shown : Waiting::Hidden);
    if (!result.isOK()) return result;
    auto& friends = ChangedFriends();
    // A list that came in the background mustn't take the player away from his search results.
    if (isAwaited) friends.isSearch = false;
    friends.friendList.clear();
    // Here the accounts make the list and the gifts are added to it, so a friend without a gifts
    // block still appears, with default gifts.
    for (auto& block : answer.accounts) friends.friendList.Add(To<Friend>(block));
    for (Friend& one : friends.friendList) friends.reqSendList.Del(one.accountID());  // they have said yes
    for (auto& gifts : answer.friends) {
        auto* account = friends.friendList.Find(gifts.accountID);
        if (account)
            SetGifts(*account, gifts);
        else
            result.SetClientResult(unknownAccount);
    }
    friends.SortingFriend();
    return result;
}

Result OnRecv_A_FRIEND_SEARCH(PacketRead& packet) {
    A_FRIEND_SEARCH answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& friends = ChangedFriends();
    // Tells that the search list is the one to show; the readers of the friends' list set it back.
    friends.isSearch = true;
    friends.searchList.clear();
    for (auto& block : answer.accounts) friends.searchList.Add(ToSearch(block));
    return result;
}

Result OnRecv_A_FRIEND_REQUEST_RECV_LIST(PacketRead& packet) {
    A_FRIEND_REQUEST_RECV_LIST answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    if (answer.expiredCount > 0) {
        auto& badges = *DataCenter::Inst::notificationMgr;
        // Requests that ran out are no longer in the list, so their number is handed to the
        // notifications instead.
        badges.AddDataByClient(Notification::Type::X_FriendReqExpire, answer.expiredCount);
        badges.Refresh();
    }
    return TakeRequests(result, answer, ChangedFriends().reqRecvList);
}
Result OnRecv_A_FRIEND_REQUEST_SEND_LIST(PacketRead& packet) {
    A_FRIEND_REQUEST_SEND_LIST answer;
    auto result = Answer(packet, answer);
    return result.isOK() ? TakeRequests(result, answer, ChangedFriends().reqSendList) : result;
}

// Moves the asker from the received requests to the friends. Del gives back the entry it removed;
// if he wasn't in the list, no friend is added.
Result OnRecv_A_FRIEND_REQUEST_RECV_CONFIRM(PacketRead& packet) {
    A_FRIEND_REQUEST_RECV_CONFIRM answer;
    auto result = Answer(packet, answer);
    auto& friends = ChangedFriends();
    // His gifts come with the next list; until then the search must know him as a friend.
    if (auto asker = friends.reqRecvList.Del(answer.account.accountID)) friends.friendList.Add({*asker});
    return result;
}
Result OnRecv_A_FRIEND_REQUEST_RECV_DENY(PacketRead& packet) {
    A_FRIEND_REQUEST_RECV_DENY answer;
    auto result = Answer(packet, answer);
    // The accounts come from the answer, so denying one and denying all end in the same reader.
    Remove(answer.accounts, ChangedFriends().reqRecvList);
    return result;
}
Result OnRecv_A_FRIEND_REQUEST_SEND_CANCEL(PacketRead& packet) {
    A_FRIEND_REQUEST_SEND_CANCEL answer;
    auto result = Answer(packet, answer);
    Remove(answer.accounts, ChangedFriends().reqSendList);
    return result;
}

// Moves the asked player to the sent requests and gives his name to the caller. The search list is
// tried first, then the recommended ones. If he is in neither, name keeps what the caller had in
// it and no request is added.
Result OnRecv_A_FRIEND_REQUEST_SEND(PacketRead& packet, std::string& name) {
    A_FRIEND_REQUEST_SEND answer;
    auto result = Answer(packet, answer);
    int id = answer.account.accountID;
    auto& friends = ChangedFriends();
    auto asked = friends.searchList.Del(id);
    if (!asked) asked = friends.recommendList.Del(id);
    if (!asked) return result;
    name = asked->accountName();
    friends.reqSendList.Add(*asked);
    return result;
}

// Changes no friend: the new gift counts come with the next list.
Result OnRecv_A_FRIEND_GIFT_SEND(PacketRead& packet) {
    A_FRIEND_GIFT_SEND answer;
    return Answer(packet, answer);
}
Result OnRecv_A_FRIEND_GIFT_RECV_REWARD(PacketRead& packet) {
    A_FRIEND_GIFT_RECV_REWARD answer;
    auto result = Answer(packet, answer);
    auto& friends = ChangedFriends();
    for (auto& [accountID, division] : answer.accounts)
        if (auto* rewarded = friends.friendList.Find(accountID)) {
            // Set here without waiting for a new list; the state depends on the flags, so it is
            // worked out again before the friends are sorted.
            rewarded->isRecvReward = rewarded->isPlayRewardEff = true;
            rewarded->CalcState();
        }
    friends.SortingFriend();
    return result;
}

Result OnRecv_A_FRIEND_REMOVE(PacketRead& packet, std::string& name) {
    A_FRIEND_REMOVE answer;
    auto result = Answer(packet, answer);
    auto& friends = ChangedFriends().friendList;
    for (auto& account : answer.accounts)
        if (auto removed = friends.Del(account.accountID)) name = removed->accountName();
    return result;
}
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;

// These five hand their result to OrShowFailure, including the unknownAccount that a list reader
// may have set itself.
RECEIVE(A_FRIEND_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_LIST(packet)); }
RECEIVE(A_FRIEND_SEARCH) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_SEARCH(packet)); }
RECEIVE(A_FRIEND_REQUEST_RECV_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_REQUEST_RECV_LIST(packet)); }
RECEIVE(A_FRIEND_REQUEST_SEND_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_REQUEST_SEND_LIST(packet)); }
RECEIVE(A_FRIEND_GIFT_RECV_REWARD) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_GIFT_RECV_REWARD(packet)); }
