#include "facts/friends/FriendDefineTBL.h"
#include "runtime/base/Random.h"
#include "service/lobby/Badges.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/social/Friends.h"
#include "service/social/Presence.h"

namespace Service::Friends {
namespace {
constexpr size_t curious = 2;  // so many ask a new player by themselves

// The first time a player is in the lobby.
void SayHello(Session& player) {
    player.store().Run("INSERT OR IGNORE INTO greeted (account) VALUES (?)", player.account);
    if (!player.store().changed()) return;
    for (auto& neighbour : NeighbourTBL::GetDatas().first(curious)) {
        player.server.The<Presence>().NoteVisit(neighbour.accountID);
        Ask(player, neighbour.accountID, player.account);
    }
}

// Who is asked says yes after a moment, or when he is here again. While the player has no room for him, he waits.
void SayYes(Session& player) {
    constexpr int secondsToThink = 30;
    auto hasRoom = [&] {
        return player.store().Value<int>("SELECT count(*) FROM friendship WHERE account = ?", player.account) <
               FriendDefineTBL::GetData(FriendDefineData::ListMax);
    };
    for (auto& [neighbour, sent] :
         player.store().Rows<int, int64_t>("SELECT receiver, sent FROM friendRequest WHERE sender = ? AND receiver > ?",
                                           player.account, Neighbours::firstAccount))
        if (player.server.The<Presence>().LastSeen(neighbour) >= sent + secondsToThink && hasRoom())
            Join(player, player.account, neighbour);
}

// --- Gifts ---

struct Giver {
    int account = 0;
    int gifts = 0, lastDay = 0;
    int64_t since = 0;                  // when they became friends
    int received = 0, receivedDay = 0;  // what he was given himself, and the last day of it
};

// He has been here on that day, as a friend.
bool HasCome(Session& player, const Giver& giver, int day) {
    const auto midnight = [](int of) { return int64_t(DateTime{of * TimeSpan::perDay}.toUtc().toUnix()); };
    const int64_t seen = day == Day::Today() ? player.server.The<Presence>().LastSeen(giver.account)
                                             : Neighbours::LastSeen(giver.account, midnight(day + 1) - 1);
    return seen >= std::max(midnight(day), giver.since);
}

// Many think of it when they are here, and everybody who was given something on a day before.
bool Gives(Session& player, const Giver& giver, int day) {
    constexpr float thoughtfulness = 0.6f;
    Random mood(uint64_t(day) << 32 | uint64_t(giver.account), "neighbours' gifts");
    const int toRepay = giver.received - (giver.receivedDay >= day);
    return (mood.Chance(thoughtfulness) || toRepay > giver.gifts) && HasCome(player, giver, day);
}

// Who gave something while the clock was far ahead may give again tomorrow.
void ForgetWrongClock(Session& player) {
    player.store().Run("UPDATE friendship SET giftDay = ?1 WHERE giftDay > ?2 AND ?3 IN (account, friend)",
                       Day::Today(), Day::Today() + Day::mostDaysAhead, player.account);
}

// Also those of the days on which the player didn't look.
void GiveGifts(Session& player) {
    const int today = Day::Today(), most = mostGifts();
    for (auto& [account, gifts, lastDay, since, received, receivedDay] :
         player.store().Rows<int, int, int, int64_t, int, int>(
             "SELECT his.account, his.gifts, his.giftDay, his.since, mine.gifts, mine.giftDay FROM friendship his"
             " JOIN friendship mine ON mine.account = his.friend AND mine.friend = his.account"
             " WHERE his.friend = ? AND his.account > ? AND his.giftDay < ? AND his.gifts < ?",
             player.account, Neighbours::firstAccount, today, most)) {
        Giver giver{account, gifts, lastDay, since, received, receivedDay};
        for (int day = std::max(lastDay, today - most) + 1; day <= today && giver.gifts < most; ++day)
            if (Gives(player, giver, day)) {
                ++giver.gifts;
                giver.lastDay = day;
            }
        if (giver.gifts > gifts)
            player.store().Run("UPDATE friendship SET gifts = ?, giftDay = ? WHERE account = ? AND friend = ?",
                               giver.gifts, giver.lastDay, account, player.account);
    }
}

// Whoever has asked somebody and is here needn't look for his answer.
class Answers : public Ongoing {
public:
    explicit Answers(Server& server) : server(server) {}

    void EverySecond() override {
        for (auto [asker] :
             server.store.Rows<int64_t>("SELECT DISTINCT sender FROM friendRequest WHERE sender < ?1 AND receiver > ?1",
                                        Neighbours::firstAccount))
            if (auto* player = server.Find(asker)) server.Transact([&] { SayYes(*player); });
    }

private:
    Server& server;
};

const Schema greeted("greeted", {"CREATE TABLE IF NOT EXISTS greeted (account INTEGER PRIMARY KEY)"});
}  // namespace

void CatchUpWithNeighbours(Session& player) {
    Neighbours::MoveIn(player);
    SayHello(player);
    SayYes(player);
    ForgetWrongClock(player);
    GiveGifts(player);
}

void HaveMet(Server& server, int64_t account, int64_t neighbour) {
    constexpr float interest = 0.25f;
    Random mood(uint64_t(Day::Today()) << 32 | uint64_t(neighbour), "acquaintances");
    if (Neighbours::isOne(account) || !Neighbours::isOne(neighbour) || !mood.Chance(interest)) return;
    server.As(neighbour, [&](Session& he) { TryToAsk(he, account); });
}

void HearNeighbours(Server& server) { server.The<Answers>(); }
}  // namespace Service::Friends
