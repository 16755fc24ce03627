#include "service/championship/Guests.h"

#include <set>

#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "foundation/tables/StringTBL.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "service/championship/Describe.h"
#include "service/championship/Hall.h"
#include "service/championship/Prizes.h"
#include "service/championship/Progress.h"
#include "service/duel/QuickMatching.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Purses.h"
#include "service/server/Day.h"
#include "service/social/Presence.h"
#include "texts/Championship.h"

namespace Service::Cups::Guests {
namespace {
constexpr int secondsBetween = 10, secondsBetweenRooms = 30;

int64_t SecondsToRecruit() {
    return ChampionshipDefineTBL::GetData(ChampionshipDefineData::ChampionshipRecruitTime) * secondsOfAMinute;
}

bool MayPlay(Store& store, int account, const Cup& cup, int64_t when) {
    const int64_t fee = cup.fee()->guestCost;
    if (fee && !Neighbours::Purses(store).Has(account, fee)) return false;
    const auto limit = cup.limit();
    return !limit || Team::OfNeighbour(*cup.teams(), account, when).Keeps(*limit);
}

bool isFriendOfPlayer(Store& store, int neighbour) {
    return store
        .Value<int>("SELECT 1 FROM friendship WHERE friend = ? AND account < ?", neighbour, Neighbours::firstAccount)
        .has_value();
}

// Who is online comes first. Their own rooms leave enough of them for a player's, above all his friends, whom he may
// invite.
std::optional<int> ChooseFree(Store& store, Random& luck, const Cup& cup, int64_t when) {
    std::set<int> busy;
    for (auto [account] :
         store.Rows<int>("SELECT account FROM cupMember WHERE account > ? AND NOT isGone", Neighbours::firstAccount))
        busy.insert(account);
    std::vector<int> free;
    for (auto& who : NeighbourTBL::GetDatas())
        if (!busy.contains(who.accountID)) free.push_back(who.accountID);
    constexpr size_t forPlayers = 15;
    const bool isTheirs = !cup.officialID && !cup.people();
    if (isTheirs && free.size() <= forPlayers) return {};
    luck.Shuffle(free);
    std::ranges::stable_partition(free, [=](int account) { return Neighbours::IsOnline(account, when); });
    if (isTheirs) std::ranges::stable_partition(free, [&](int account) { return !isFriendOfPlayer(store, account); });
    const auto found = std::ranges::find_if(free, [&](int account) { return MayPlay(store, account, cup, when); });
    return found == free.end() ? std::nullopt : std::optional(*found);
}

// In a room of their own they keep a place for a person, as long as one can come.
int PlacesFor(const Cup& cup, int64_t when) {
    return cup.size()->entryMax - int(cup.members.size()) - (!cup.people() && cup.isOpen(when));
}

// Who is here, or a friend of a person who takes part, if he has been here lately. Whoever is in a room already stays
// there.
bool MayAnotherPersonCome(Server& server, const Cup& cup) {
    constexpr int64_t lately = 24 * 60 * secondsOfAMinute;
    const auto others = server.store.Rows<int64_t, bool>(
        "SELECT id, EXISTS (SELECT 1 FROM friendship JOIN cupMember USING (account)"
        " WHERE cup = ?1 AND friend = id AND account < ?2)"
        " FROM account WHERE id < ?2 AND id NOT IN (SELECT account FROM cupMember WHERE NOT isGone)",
        cup.id, Neighbours::firstAccount);
    const auto& presence = server.The<Presence>();
    return std::ranges::any_of(others, [&](auto& other) {
        const auto [account, isFriend] = other;
        return presence.IsHere(account) || (isFriend && presence.LastSeen(account) > Day::UnixNow() - lately);
    });
}

// Neighbours leave the last place next to a person to another one, until nobody can come any more.
bool isKeptForPerson(Server& server, const Cup& cup) {
    const bool isLast = std::ssize(cup.members) + 1 == cup.size()->entryMax;
    return isLast && cup.people() && cup.isOpen(Day::UnixNow()) && MayAnotherPersonCome(server, cup);
}

// Not many like to play for much.
bool isTooDear(const Cup& cup) {
    constexpr int much = 2000, likeIt = 7;
    return cup.fee()->guestCost >= much && std::ssize(cup.members) - cup.people() >= likeIt;
}

// --- Their own rooms ---

// Of the options that a room can have, the first are liked best.
template <class Table>
int Liked(Random& luck) {
    std::vector<int> options, weights;
    for (auto& row : Table::GetDatas()) {
        if constexpr (requires { row.isOnlyOfficial; })
            if (row.isOnlyOfficial) continue;
        options.push_back(row.TID);
    }
    for (size_t left = options.size(); left > 0; --left) weights.push_back(int(left));
    return options.at(size_t(luck.Pick(weights)));
}

// What somebody opens at that moment.
Cup Plan(int64_t opened) {
    constexpr float amongFriends = 0.1f;
    constexpr int pins = 10'000;
    Random luck(uint64_t(opened), "rooms of neighbours");
    Cup cup;
    cup.inningTID = Liked<ChampionshipInningOptionTBL>(luck);
    cup.entryTID = Liked<ChampionshipEntryOptionTBL>(luck);
    cup.costTID = Liked<ChampionshipCostOptionTBL>(luck);
    cup.playerTypeTID = Liked<ChampionshipPlayerTypeOptionTBL>(luck);
    if (luck.Chance(amongFriends)) cup.pin = luck.Int(1, pins);
    cup.deadline = opened + SecondsToRecruit();
    return cup;
}

// Half of them give it their own name, the others say what it is like.
std::string NameFor(const Cup& cup, int host, Random& luck) {
    constexpr int dear = 2000;
    std::vector<int> names{Texts::cupForEverybody, Texts::cupForAnybody};
    if (!cup.fee()->guestCost) names.push_back(Texts::cupForFun);
    if (cup.length()->inning == 1) names.push_back(Texts::cupOfOneInning);
    if (cup.length()->inning == 9) names.push_back(Texts::cupOfNineInnings);
    if (cup.fee()->guestCost >= dear) names.push_back(Texts::cupOfHighStakes);
    if (cup.teams()->rosterType == ::Championship::RosterType::MyClubTeam) names.push_back(Texts::cupOfClubs);
    if (cup.pin) names = {Texts::cupAmongFriends};
    const int name = luck.Chance(0.5f) ? Texts::cupOfHost : names[size_t(luck.Int(0, int(names.size())))];
    return Format(StringTBL::GetString(name), NeighbourTBL::GetData(host)->name);
}

void Open(Session& player, int64_t opened, int64_t now) {
    Random luck(uint64_t(opened), "hosts");
    Cup cup = Plan(opened);
    const auto host = ChooseFree(player.store(), luck, cup, opened);
    if (!host) return;
    cup.host = *host;
    cup.name = NameFor(cup, *host, luck);
    cup.Create(player.store());
    cup.Join(player.store(), *host, opened, {});
    Arrive(player.server, cup, std::min(now, cup.deadline - SecondsToStart()));
    Progress::CatchUp(player.server, cup, now);
}

std::vector<Cup> WithoutPeople(Store& store) {
    std::vector<Cup> cups;
    for (auto [id] : store.Rows<int>("SELECT id FROM cup WHERE official = 0 AND host > ?", Neighbours::firstAccount))
        if (Cup cup = Cup::Find(store, id).value(); !cup.people()) cups.push_back(std::move(cup));
    return cups;
}

// Nobody has won it, so everybody has his gold again.
void BreakOff(Store& store, Cup& cup) {
    if (cup.state == ChampState::Tournament) TakeFeesBack(store, cup);
    cup.Delete(store);
}

// What they opened on the days of a clock that was wrong.
void ForgetWrongClock(Store& store, int64_t now) {
    for (auto& cup : WithoutPeople(store))
        if (cup.members.front().joined > now) BreakOff(store, cup);
}

void Take(Server& server, Cup& cup, int guest, int64_t when) {
    cup.Join(server.store, guest, when, {});
    server.As(cup.host,
              [&](Session& host) { server.The<Hall>().Tell(cup, Net::E_CHAMP_JOIN{Told(host, cup.members.back())}); });
}
}  // namespace

bool Add(Server& server, Cup& cup, int64_t when) {
    if (PlacesFor(cup, when) <= 0 || isTooDear(cup)) return false;
    Random luck(uint64_t(cup.id), "guests " + std::to_string(cup.members.size()));
    const auto guest = ChooseFree(server.store, luck, cup, when);
    if (guest) Take(server, cup, *guest, when);
    return guest.has_value();
}

void Accept(Server& server, Cup& cup, int guest, int64_t when) {
    const bool isFree = server.The<Duel::QuickMatching>().IsFree(guest);
    if (isFree && cup.isOpen(when) && !cup.isFull() && !isTooDear(cup) && MayPlay(server.store, guest, cup, when))
        Take(server, cup, guest, when);
}

bool Enter(Store& store, Cup& cup, int64_t when) {
    Random luck(uint64_t(cup.id), "entrants " + std::to_string(cup.members.size()));
    const auto guest = ChooseFree(store, luck, cup, when);
    if (guest) cup.Join(store, *guest, when, {});
    return guest.has_value();
}

void Arrive(Server& server, Cup& cup, int64_t until) {
    const bool isTheirs = Neighbours::isOne(cup.host);
    if ((cup.pin && !isTheirs) || cup.officialID || cup.members.empty()) return;
    const int64_t opened = cup.members.front().joined;
    const int64_t expected = (until - opened) / secondsBetween + isTheirs;
    for (int64_t here = std::ssize(cup.members) - cup.people(); here < expected; ++here)
        if (isKeptForPerson(server, cup) || !Add(server, cup, opened + (here + 1) * secondsBetween)) return;
}

// Whoever looks after a while finds what has begun meanwhile.
void KeepRoomsOpen(Session& player) {
    constexpr int64_t roomsBefore = 9;
    Neighbours::MoveIn(player);
    const int64_t now = Day::UnixNow();
    ForgetWrongClock(player.store(), now);
    const auto last = player.store().Value<int64_t>(
        "SELECT ifnull(max(joined), 0) FROM cup JOIN cupMember ON cup = cup.id AND account = host"
        " WHERE official = 0 AND host > ?",
        Neighbours::firstAccount);
    for (int64_t room = std::max(*last / secondsBetweenRooms, now / secondsBetweenRooms - roomsBefore) + 1;
         room <= now / secondsBetweenRooms; ++room)
        Open(player, room * secondsBetweenRooms, now);
}

bool MayPlayAlone(Store& store) {
    constexpr int most = 2;
    return std::ranges::count(WithoutPeople(store), ChampState::Tournament, &Cup::state) < most;
}

void CallOff(Store& store) {
    for (auto& cup : WithoutPeople(store)) BreakOff(store, cup);
}
}  // namespace Service::Cups::Guests
