#include "service/social/Friends.h"

#include "facts/friends/FriendDefineTBL.h"
#include "protocol/packets/Outcome.h"
#include "runtime/base/Random.h"
#include "runtime/base/Utf.h"
#include "service/championship/Cup.h"
#include "service/lobby/Badges.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "service/social/FriendCode.h"

namespace Service::Friends {
namespace {
using enum FriendDefineData;

int Rule(FriendDefineData rule) { return FriendDefineTBL::GetData(rule); }
int secondsToAnswer() { return Rule(SendLimitDay) * 24 * 3600; }

// Gifts of both sides fill up; the day after the last one, there is a reward.
std::vector<Net::FRIEND_GIFTS> Gifts(Session& player) {
    std::vector<Net::FRIEND_GIFTS> gifts;
    int today = Day::Today();
    for (auto& [account, sent, sentDay, isRewarded, received, receivedDay] :
         player.store().Rows<int, int, int, int, int, int>(
             "SELECT mine.friend, mine.gifts, mine.giftDay, mine.isRewarded, his.gifts, his.giftDay"
             " FROM friendship mine JOIN friendship his ON his.account = mine.friend AND his.friend = mine.account"
             " WHERE mine.account = ? LIMIT 255",
             player.account)) {
        bool hasSent = sentDay == today, hasReceived = receivedDay == today;
        gifts.push_back({.accountID = account,
                         .sendGift = int16_t(sent),
                         .recvGift = int16_t(received),
                         .isSendGift = hasSent,
                         .isRecvGift = hasReceived,
                         .isRecvReward = uint8_t(isRewarded),
                         .remainSec = hasSent || hasReceived ? Day::SecondsLeft() : 0,
                         .champIndex = Cups::Cup::IdOf(player.store(), account).value_or(0)});
    }
    return gifts;
}

enum class Side { Sent, Received };
// Those that can still be answered.
std::vector<Net::FRIEND_REQUEST> Requests(Session& player, int64_t of, Side side) {
    constexpr auto sent =
        "SELECT receiver, sent + ?2 - unixepoch() AS remain FROM friendRequest WHERE sender = ?1 AND remain > 0";
    constexpr auto received =
        "SELECT sender, sent + ?2 - unixepoch() AS remain FROM friendRequest WHERE receiver = ?1 AND remain > 0";
    std::vector<Net::FRIEND_REQUEST> requests;
    for (auto& [account, remainSec] :
         player.store().Rows<int, int>(side == Side::Sent ? sent : received, of, secondsToAnswer()))
        requests.push_back({account, remainSec});
    return requests;
}

template <class Entries>
void Describe(Session& player, const Entries& entries, std::vector<Net::FRIEND_BASE>& accounts) {
    for (auto& entry : entries)
        if (accounts.size() < UINT8_MAX) accounts.push_back(Friends::Describe(player, entry.accountID));
}

// Gives how many went unanswered for too long.
int DropOldRequests(Session& player) {
    player.store().Run("DELETE FROM friendRequest WHERE receiver = ? AND sent <= unixepoch() - ?", player.account,
                       secondsToAnswer());
    return player.store().changed();
}

int CountFriends(Session& player, int64_t account) {
    return *player.store().Value<int>("SELECT count(*) FROM friendship WHERE account = ?", account);
}
int CountSent(Session& player, int64_t account) { return int(Requests(player, account, Side::Sent).size()); }
int CountReceived(Session& player, int64_t account) { return int(Requests(player, account, Side::Received).size()); }
const Badge badge(Notification::Type::FriendRequestRecv,
                  [](Session& player) { return CountReceived(player, player.account); });

bool hasAsked(Session& player, int64_t sender, int64_t receiver) {
    return std::ranges::count(Requests(player, sender, Side::Sent), receiver, &Net::FRIEND_REQUEST::accountID);
}

void TellBadges(Session& player, int64_t account) {
    if (auto* online = player.server.Find(account)) Badge::Tell(*online);
}

// Rather those who are here: they answer soon. Where many players have accounts, it is somewhere among them that he
// looks.
std::vector<int> Strangers(Session& player) {
    constexpr int mostPlayers = 100;
    Random& luck = Random::Stream("strangers");
    const int players =
        *player.store().Value<int>("SELECT max(id) FROM account WHERE id < ?", Neighbours::firstAccount);
    const int first = luck.Int(1, players - mostPlayers + 2);
    std::vector<int> strangers;
    for (auto& [account] : player.store().Rows<int>(
             "SELECT id FROM account WHERE (id BETWEEN ?2 AND ?3 OR id > ?4) AND id != ?1 AND name IS NOT NULL"
             " AND id NOT IN (SELECT friend FROM friendship WHERE account = ?1)"
             " AND id NOT IN (SELECT receiver FROM friendRequest WHERE sender = ?1)"
             " AND id NOT IN (SELECT sender FROM friendRequest WHERE receiver = ?1)",
             player.account, first, first + mostPlayers - 1, Neighbours::firstAccount))
        strangers.push_back(account);
    luck.Shuffle(strangers);
    std::ranges::stable_partition(strangers, [&](int account) { return isHere(player.server, account); });
    strangers.resize(std::min(strangers.size(), size_t(Rule(FriendRecomPrepareListCount))));
    return strangers;
}

const Handler info([](Session& player, const Net::R_FRIEND_INFO& asked, Net::A_FRIEND_INFO& answer) {
    CatchUpWithNeighbours(player);
    Badge::Tell(player);  // somebody may have asked just now, or a reward has ripened overnight
    answer.popupType = asked.popupType;
    answer.friends = Gifts(player);
    answer.sent = Requests(player, player.account, Side::Sent);
    answer.received = Requests(player, player.account, Side::Received);
    Describe(player, answer.friends, answer.accounts);
    Describe(player, answer.sent, answer.accounts);
    Describe(player, answer.received, answer.accounts);
    for (int stranger : Strangers(player)) answer.recommended.push_back(Friends::Describe(player, stranger));
    return S_SUCCESS;
});

Net::A_FRIEND_LIST ListOf(Session& player) {
    Net::A_FRIEND_LIST list;
    list.friends = Gifts(player);
    Describe(player, list.friends, list.accounts);
    return list;
}

const Handler list([](Session& player, const Net::R_FRIEND_LIST&, Net::A_FRIEND_LIST& answer) {
    CatchUpWithNeighbours(player);
    answer = ListOf(player);
    return S_SUCCESS;
});

const Handler search([](Session& player, const Net::R_FRIEND_SEARCH& asked, Net::A_FRIEND_SEARCH& answer) {
    constexpr size_t longestName = 16;
    if (asked.name.empty() || Utf::Count(asked.name) > longestName) return E_FRIEND_SEARCH_INVALID_STRING;
    CatchUpWithNeighbours(player);
    answer.name = asked.name;
    for (auto& [account] : player.store().Rows<int>(
             "SELECT id FROM account LEFT JOIN friendCode ON account = id"
             " WHERE id != ?1 AND (instr(lower(name), lower(?2)) OR code = ?2) ORDER BY length(name) LIMIT ?3",
             player.account, asked.name, std::clamp(asked.count, 0, Rule(ListSearchMax))))
        answer.accounts.push_back(Friends::Describe(player, account));
    return answer.accounts.empty() ? S_FRIEND_SEARCH_RESULT_IS_EMPTY : S_SUCCESS;
});

const Handler received([](Session& player, const Net::R_FRIEND_REQUEST_RECV_LIST&,
                          Net::A_FRIEND_REQUEST_RECV_LIST& answer) {
    answer.expiredCount = DropOldRequests(player);
    answer.requests = Requests(player, player.account, Side::Received);
    Describe(player, answer.requests, answer.accounts);
    return S_SUCCESS;
});
const Handler sent([](Session& player, const Net::R_FRIEND_REQUEST_SEND_LIST&,
                      Net::A_FRIEND_REQUEST_SEND_LIST& answer) {
    CatchUpWithNeighbours(player);
    answer.requests = Requests(player, player.account, Side::Sent);
    Describe(player, answer.requests, answer.accounts);
    return S_SUCCESS;
});

Net::ReturnCode CheckAsk(Session& player, int64_t other) {
    bool exists =
        player.store().Value<int>("SELECT 1 FROM account WHERE id = ? AND name IS NOT NULL", other).has_value();
    if (!exists || other == player.account) return E_EXERCISE_INVALID_USER;
    if (AreFriends(player, other)) return E_FRIEND_ALREADY_FRIEND;
    if (hasAsked(player, player.account, other)) return E_FRIEND_REQUEST_FAIL_ALREADY_SEND;
    if (hasAsked(player, other, player.account)) return E_FRIEND_REQUEST_FAIL_ALREADY_RECV;
    if (CountFriends(player, player.account) >= Rule(ListMax)) return E_FRIEND_REQUEST_FAIL_MY_FRIEND_MAX;
    if (CountSent(player, player.account) >= Rule(ListSendMax)) return E_FRIEND_REQUEST_FAIL_MY_SEND_MAX;
    if (CountFriends(player, other) >= Rule(ListMax)) return E_FRIEND_REQUEST_FAIL_FRIEND_MAX;
    return CountReceived(player, other) >= Rule(ListAcceptMax) ? E_FRIEND_REQUEST_FAIL_RECV_MAX : S_SUCCESS;
}

const Handler ask([](Session& player, const Net::R_FRIEND_REQUEST_SEND& asked, Net::A_FRIEND_REQUEST_SEND& answer) {
    if (auto fault = TryToAsk(player, asked.account.accountID); fault != S_SUCCESS) return fault;
    FriendCode::Send(player);
    answer.account = asked.account;
    return S_SUCCESS;
});

const Handler confirm([](Session& player, const Net::R_FRIEND_REQUEST_RECV_CONFIRM& asked,
                         Net::A_FRIEND_REQUEST_RECV_CONFIRM& answer) {
    int other = asked.account.accountID;
    if (!hasAsked(player, other, player.account)) return E_FRIEND_IS_DELETED;
    if (CountFriends(player, player.account) >= Rule(ListMax)) return E_FRIEND_CONFIRM_FAIL_MY_FRIEND_MAX;
    if (CountFriends(player, other) >= Rule(ListMax)) return E_FRIEND_CONFIRM_FAIL_FRIEND_MAX;
    Join(player, other, player.account);
    Badge::Tell(player);
    answer.account = asked.account;
    return S_SUCCESS;
});

const Handler deny([](Session& player, const Net::R_FRIEND_REQUEST_RECV_DENY& asked,
                      Net::A_FRIEND_REQUEST_RECV_DENY& answer) {
    for (auto& account : asked.accounts)
        player.store().Run("DELETE FROM friendRequest WHERE sender = ? AND receiver = ?", account.accountID,
                           player.account);
    Badge::Tell(player);
    answer.accounts = asked.accounts;
    return S_SUCCESS;
});
const Handler withdraw([](Session& player, const Net::R_FRIEND_REQUEST_SEND_CANCEL& asked,
                          Net::A_FRIEND_REQUEST_SEND_CANCEL& answer) {
    for (auto& account : asked.accounts) {
        player.store().Run("DELETE FROM friendRequest WHERE sender = ? AND receiver = ?", player.account,
                           account.accountID);
        TellBadges(player, account.accountID);
    }
    answer.accounts = asked.accounts;
    return S_SUCCESS;
});

const Schema partings("partings",
                      {"CREATE TABLE IF NOT EXISTS parting (account INTEGER PRIMARY KEY, day INTEGER NOT NULL,"
                       " count INTEGER NOT NULL)"});

// Gives how many that makes today.
int CountParting(Session& player) {
    return *player.store().Value<int>(
        "INSERT INTO parting (account, day, count) VALUES (?1, ?2, 1) ON CONFLICT (account)"
        " DO UPDATE SET count = iif(day = ?2, count + 1, 1), day = ?2 RETURNING count",
        player.account, Day::Today());
}

const Handler part([](Session& player, const Net::R_FRIEND_REMOVE& asked, Net::A_FRIEND_REMOVE& answer) {
    for (auto& [account, division] : asked.accounts) {
        if (player.store().Value<int>("SELECT giftDay FROM friendship WHERE account = ? AND friend = ?", player.account,
                                      account) == Day::Today())
            return E_FRIEND_REMOVE_FAIL_GIFTDATE;
        player.store().Run(
            "DELETE FROM friendship WHERE (account = ?1 AND friend = ?2) OR (account = ?2 AND friend = ?1)",
            player.account, account);
        if (!player.store().changed()) continue;
        if (CountParting(player) > Rule(ListDeleteMax)) return E_FRIEND_REMOVE_FAIL_GIFTDATE;
        if (auto* left = player.server.Find(account)) TellList(*left);
    }
    Badge::Tell(player);
    answer.accounts = asked.accounts;
    return S_SUCCESS;
});
}  // namespace

void TellList(Session& player) { player.Send(Net::Outcome<Net::A_FRIEND_LIST>{uint16_t(+S_SUCCESS), ListOf(player)}); }

Net::ReturnCode TryToAsk(Session& player, int64_t other) {
    if (auto fault = CheckAsk(player, other); fault != S_SUCCESS) return fault;
    Ask(player, player.account, other);
    TellBadges(player, other);
    return S_SUCCESS;
}
}  // namespace Service::Friends
