#include "service/social/InvitingNeighbours.h"

#include "facts/match/PlayTypeSettingTBL.h"
#include "runtime/base/Random.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/social/Invitations.h"

namespace Service {
namespace {
constexpr int aMinute = 60;
Random& Luck() { return Random::Stream("invitations"); }

// In a half hour. Few friends think of him more often, so that somebody new hears of them.
float InclinationOf(size_t friends) {
    constexpr size_t few = 3;
    return friends <= few ? 0.85f : 0.4f;
}

std::vector<int64_t> FriendsOf(const Session& player) {
    std::vector<int64_t> friends;
    for (auto [neighbour] :
         player.server.store.Rows<int>("SELECT friend FROM friendship WHERE account = ? AND friend > ?", player.account,
                                       Neighbours::firstAccount))
        friends.push_back(neighbour);
    return friends;
}
}  // namespace

double InvitingNeighbours::SecondsToThink() {
    constexpr float least = 3, most = 9;
    return Luck().Float(least, most);
}

bool InvitingNeighbours::SaysYes() {
    constexpr float willingness = 0.8f;
    return Luck().Chance(willingness);
}

void InvitingNeighbours::EverySecond() {
    const double now = server.seconds();
    auto decided = std::ranges::find_if(thinking, [=](auto& each) { return now > each.second; });
    if (decided != thinking.end()) Answer(thinking.extract(decided).key());
    if (now < nextCalls) return;
    nextCalls = now + aMinute;
    CallPlayers();
}

void InvitingNeighbours::Answer(int64_t neighbour) {
    const bool isAgree = SaysYes();
    server.Transact([&] { server.As(neighbour, [&](Session& he) { Invitations::Reply(he, {.isAgree = isAgree}); }); });
}

// --- Ideas of their own ---

void InvitingNeighbours::CallPlayers() {
    for (auto [account] : server.store.Rows<int64_t>(
             "SELECT DISTINCT account FROM friendship WHERE account < ?1 AND friend > ?1", Neighbours::firstAccount))
        if (auto* player = server.Find(account)) Call(*player);
}

// In some half hours a friend feels like playing him, from one of its minutes on. Who is in a match or watches a show
// isn't disturbed: his game says so, and the friend asks again a minute later.
void InvitingNeighbours::Call(Session& player) {
    constexpr int64_t halfHour = 30 * aMinute;
    auto& matching = server.The<Duel::QuickMatching>();
    const auto until = quiet.find(player.account);
    const bool isQuiet = until == quiet.end() || server.seconds() < until->second;  // also before he is in the lobby
    if (isQuiet || !matching.IsFree(player.account)) return;
    auto friends = FriendsOf(player);
    const int64_t now = Day::UnixNow();
    Random whim(uint64_t(player.account) << 32 | uint64_t(now / halfHour), "friends' whims");
    if (!whim.Chance(InclinationOf(friends.size())) || now % halfHour < whim.Int(0, halfHour / 2)) return;

    std::erase_if(friends, [&](int64_t who) { return !Neighbours::IsOnline(int(who), now) || !matching.IsFree(who); });
    if (friends.empty()) return;
    const int64_t caller = friends[size_t(whim.Int(0, int(friends.size())))];
    server.Transact([&] {
        server.As(caller, [&](Session& he) {
            Invitations::Ask(he, {.matchQType = Duel::QuickRoom::AgainstFriend,
                                  .playTypeSettingTID = PlayTypeSettingTBL::GetData(PlayRuleType::Inning4)->TID,
                                  .accountID = int(player.account)});
        });
    });
}

void InvitingNeighbours::Welcome(int64_t player) {
    constexpr double toArrive = 5 * aMinute;
    quiet.try_emplace(player, server.seconds() + toArrive);  // he comes back to the lobby more than once
}

void InvitingNeighbours::NoteAnswer(int64_t player) {
    constexpr double aWhile = 120 * aMinute;
    quiet[player] = server.seconds() + aWhile;
}

void InvitingNeighbours::OnClosed(Session& gone) {
    if (gone.isGame) quiet.erase(gone.account);
}
}  // namespace Service
