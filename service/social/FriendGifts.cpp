#include "facts/friends/FriendDefineTBL.h"
#include "runtime/base/Format.h"
#include "service/lobby/Badges.h"
#include "service/missions/Missions.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"
#include "service/social/Mail.h"

namespace Service::Friends {
namespace {
using enum FriendDefineData;

// One a day to each friend.
const Handler send([](Session& player, const Net::R_FRIEND_GIFT_SEND& asked, Net::A_FRIEND_GIFT_SEND&) {
    int sent = 0;
    for (auto& [account, division] : asked.accounts) {
        player.store().Run(
            "UPDATE friendship SET gifts = gifts + 1, giftDay = ?1"
            " WHERE account = ?2 AND friend = ?3 AND giftDay < ?1 AND gifts < ?4",
            Day::Today(), player.account, account, mostGifts());
        sent += player.store().changed();
    }
    Missions::Count(player, MissionType::GiftFriend, sent);
    return sent ? S_SUCCESS : E_FRIEND_GIFT_SEND_IS_MAX;
});

const Badge rewards(Notification::Type::FriendReward, [](Session& player) {
    return *player.store().Value<int>(
        "SELECT count(*) FROM friendship mine JOIN friendship his ON his.account = mine.friend AND his.friend ="
        " mine.account WHERE mine.account = ?1 AND NOT mine.isRewarded AND min(mine.gifts, his.gifts) >= ?2"
        " AND max(mine.giftDay, his.giftDay) < ?3",
        player.account, mostGifts(), Day::Today());
});

bool isFull(Session& player, int64_t account) {
    return *player.store().Value<int>(
               "SELECT count(*) FROM friendship WHERE ((account = ?1 AND friend = ?2) OR (account = ?2 AND friend = "
               "?1))"
               " AND gifts >= ?3 AND giftDay < ?4",
               player.account, account, mostGifts(), Day::Today()) == 2;
}

// Once both have had theirs it begins anew.
void Renew(Session& player, int64_t account) {
    constexpr auto sides = "((account = ?1 AND friend = ?2) OR (account = ?2 AND friend = ?1))";
    static const std::string rewarded = Format("SELECT count(*) FROM friendship WHERE isRewarded AND {0}", sides);
    static const std::string renew =
        Format("UPDATE friendship SET gifts = 0, giftDay = ?3, isRewarded = 0 WHERE {0}", sides);
    bool isNeighbour = Neighbours::isOne(account);  // they take theirs at once
    if (isNeighbour || player.store().Value<int>(rewarded, player.account, account) == 2)
        player.store().Run(renew, player.account, account, Day::Today() - 1);
}

const Handler reward([](Session& player, const Net::R_FRIEND_GIFT_RECV_REWARD& asked,
                        Net::A_FRIEND_GIFT_RECV_REWARD& answer) {
    for (auto& friendID : asked.accounts) {
        if (!isFull(player, friendID.accountID)) continue;
        player.store().Run("UPDATE friendship SET isRewarded = 1 WHERE account = ? AND friend = ? AND NOT isRewarded",
                           player.account, friendID.accountID);
        if (!player.store().changed()) continue;
        Mail::Send(player, Mail::From::Friends, FriendDefineTBL::GetData(FriendshipRewardID),
                   FriendDefineTBL::GetData(FriendshipRewardValue));
        Renew(player, friendID.accountID);
        answer.accounts.push_back(friendID);
    }
    return answer.accounts.empty() ? E_FRIEND_REWARD_FAIL_INVALID_DAY : S_SUCCESS;
});
}  // namespace
}  // namespace Service::Friends
