#include "service/championship/Official.h"

#include <cmath>
#include <ranges>

#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "service/championship/Describe.h"
#include "service/championship/Guests.h"
#include "service/championship/TryoutMatch.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Daily.h"
#include "service/server/Day.h"

namespace Service::Cups::Official {
namespace {
const Schema honours("officialCups", {"CREATE TABLE officialChampion (official INTEGER PRIMARY KEY, name TEXT NOT NULL,"
                                      " account INTEGER NOT NULL, playerType INTEGER NOT NULL, ended INTEGER NOT NULL)",
                                      "ALTER TABLE officialChampion ADD COLUMN week INTEGER NOT NULL DEFAULT 0"});

bool isPerson(const Member& member) { return !Neighbours::isOne(member.account); }

int TryoutsOf(const Member& member) { return member.wins + member.losses; }

int TryoutsOfPeople(const Cup& cup) {
    int most = 0;
    for (auto& member : cup.members | std::views::filter(isPerson)) most = std::max(most, TryoutsOf(member));
    return most;
}

// A tryout of the two neighbours who have played least. None when all together have had as many as are due for each, or
// would have too few left to keep for people.
bool PlayAnother(Cup& cup, double due, int kept) {
    std::vector<Member*> free;
    int neighbours = 0, played = 0, left = 0;
    for (auto& member : cup.members) {
        if (isPerson(member) || member.isPlaying) continue;
        ++neighbours;
        played += TryoutsOf(member);
        if (TryoutsOf(member) >= mostTryouts) continue;
        free.push_back(&member);
        left += mostTryouts - TryoutsOf(member);
    }
    if (free.size() < 2 || played + 1 > due * neighbours || left < kept + 2) return false;
    Random luck(uint64_t(cup.id), "tryout with " + std::to_string(left) + " left");
    luck.Shuffle(free);
    std::ranges::stable_sort(free, {}, [](const Member* member) { return TryoutsOf(*member); });
    const bool isFirstBetter = luck.Chance(0.5f);
    ++free[isFirstBetter ? 0 : 1]->wins;
    ++free[isFirstBetter ? 1 : 0]->losses;
    return true;
}

// Who play tryouts and don't go on.
int Outsiders(int places) {
    constexpr int atLeast = 6;
    return std::max(atLeast, places / 4);
}

constexpr int upTo8 = 2;

int EntrantsOf(const Cup& cup) { return cup.size()->entryMax + Outsiders(cup.size()->entryMax); }

bool CanAnybodyJoin(Server& server) {
    const auto free = server.store.Rows<int64_t>(
        "SELECT id FROM account WHERE id < ? AND id NOT IN (SELECT account FROM cupMember WHERE NOT isGone)",
        Neighbours::firstAccount);
    return std::ranges::any_of(free, [&](auto& row) { return server.Find(std::get<0>(row)) != nullptr; });
}

Cup KeepOneOpen(Store& store, int playerTypeTID, std::string_view name) {
    constexpr int leastSeconds = 10;
    const int64_t now = Day::UnixNow();
    auto open = store.Value<int>(
        "SELECT id FROM cup WHERE official > 0 AND week = 0 AND playerType = ? AND state = ?"
        " AND deadline > ? ORDER BY deadline",
        playerTypeTID, +ChampState::Wait, now + leastSeconds);
    if (open) return Cup::Find(store, *open).value();
    const auto defaults = ChampionshipDefaultOptionTBL::GetData(+::Championship::ChampMode::Custom);
    Cup cup;
    cup.inningTID = defaults->inningOptionTID;
    cup.entryTID = upTo8;
    cup.costTID = defaults->costOptionTID;
    cup.playerTypeTID = playerTypeTID;
    cup.deadline = cup.tryoutStart = now + recruitSeconds;
    cup.name = name;
    Open(store, cup);
    return cup;
}
}  // namespace

void Open(Store& store, Cup& cup) {
    cup.Create(store);
    cup.officialID = cup.id;
    cup.name = Format(cup.name, cup.id);
    store.Run("UPDATE cup SET official = id, name = ? WHERE id = ?", cup.name, cup.id);
}

std::vector<Cup> KeepOpen(Store& store) {
    constexpr int ofClubs = 2;
    const int ofLeagueTeams =
        ChampionshipDefaultOptionTBL::GetData(+::Championship::ChampMode::Custom)->playerOptionTID;
    std::vector<Cup> open{KeepOneOpen(store, ofLeagueTeams, "Open Cup {0}"),
                          KeepOneOpen(store, ofClubs, "Club Cup {0}")};
    if (auto greatest = GrandCup::OfThisWeek(store)) open.push_back(std::move(*greatest));
    return open;
}

int Entered(const Cup& cup, int64_t now) {
    if (cup.state != ChampState::Wait) return int(cup.members.size());
    constexpr float early = 0.3f;  // who was there at once
    const int64_t open = cup.week ? TimeSpan::FromDays(7).totalSeconds() : recruitSeconds;
    const float passed = 1 - float(std::clamp<int64_t>(cup.deadline - now, 0, open)) / float(open);
    return cup.people() + int(float(EntrantsOf(cup) - 1) * std::lerp(early, 1.f, passed));
}

Standing StandingOf(const Member& member) { return {member.account, member.wins, member.losses}; }

Ranking::Ranking(const Cup& cup) {
    for (auto& member : cup.members)
        if (const Standing standing = StandingOf(member); standing.games()) push_back(standing);
    // Of two with as many points the one who needed fewer matches is better, and then who came first.
    std::ranges::stable_sort(*this, [](const Standing& x, const Standing& y) {
        return std::pair(-x.points(), x.games()) < std::pair(-y.points(), y.games());
    });
}

int Ranking::RankOf(int64_t account) const {
    auto found = std::ranges::find(*this, account, &Standing::account);
    return found == end() ? 0 : int(found - begin()) + 1;
}

int Ranking::PointsOf(int rank) const { return rank < 1 || rank > int(size()) ? 0 : at(size_t(rank - 1)).points(); }

// They take their time, but are never behind a person.
bool PlayAmongNeighbours(Cup& cup, int64_t now) {
    constexpr double secondsOfAMatch = 200;
    const double due = std::max(double(now - cup.tryoutStart) / secondsOfAMatch, double(TryoutsOfPeople(cup)));
    int kept = 0;
    for (auto& member : cup.members | std::views::filter(isPerson))
        kept += std::max(mostTryouts - TryoutsOf(member) - member.isPlaying, 0);
    bool isNews = false;
    while (PlayAnother(cup, due, kept)) isNews = true;
    return isNews;
}

int64_t TryoutEnd(const Cup& cup) { return std::min(cup.tryoutStart + tryoutSeconds, cup.DateOf(1)); }

bool IsInTournament(const Cup& cup, int64_t account) {
    const Member* member = cup.MemberOf(account);
    return cup.state >= ChampState::Tournament && member && member->seed;
}

void OnJoined(Server& server, Cup& cup, int64_t when) {
    constexpr int mostSeconds = 60;
    if (!CanAnybodyJoin(server)) return BeginTryout(server, cup, when);
    cup.deadline = cup.tryoutStart = std::min(cup.deadline, when + mostSeconds);
}

bool IsNobodyAwaited(Server& server, const Cup& cup) {
    const bool isTryout = cup.state == ChampState::Tryout;
    auto isDone = [=](const Member& member) { return isTryout ? TryoutsOf(member) >= mostTryouts : member.isTold; };
    auto isAwaited = [&](const Member& member) {
        return (isTryout || member.seed) && !isDone(member) && (member.isPlaying || server.Find(member.account));
    };
    auto people = cup.members | std::views::filter(isPerson);
    return std::ranges::any_of(people, isDone) && std::ranges::none_of(people, isAwaited);
}

void BeginTryout(Server& server, Cup& cup, int64_t when) {
    if (!cup.people()) return cup.Delete(server.store);
    cup.tryoutStart = when;
    if (cup.week) Guests::CallOff(server.store);
    while (int(cup.members.size()) < EntrantsOf(cup) && Guests::Enter(server.store, cup, when)) {
    }
    cup.state = ChampState::Tryout;
    cup.deadline = when + tryoutSeconds;
}

bool EndTryout(Server& server, Cup& cup, int64_t when) {
    if (TryoutMatch::ArePlayed(server, cup)) return false;
    for (auto& member : cup.members) TryoutMatch::GiveUp(server, cup, member);
    while (PlayAnother(cup, mostTryouts, 0)) {
    }
    const Ranking ranking(cup);
    for (auto& member : cup.members) {
        const int rank = ranking.RankOf(member.account);
        member.seed = rank <= cup.size()->entryMax ? rank : 0;
        NoteStanding(server.store, cup, member, when);
    }
    cup.state = ChampState::TryoutReward;
    cup.deadline = when + tryoutResultSeconds;
    return true;
}

void NoteChampion(Store& store, const Cup& cup, int64_t when) {
    auto champion = std::ranges::find(cup.members, cup.bracket.champion(), &Member::seed);
    store.Run(
        "INSERT OR IGNORE INTO officialChampion (official, name, account, playerType, ended, week)"
        " VALUES (?, ?, ?, ?, ?, ?)",
        cup.officialID, cup.name, champion->account, cup.playerTypeTID, when, cup.week);
}

std::vector<GrandCup::Champion> Champions(Store& store) {
    constexpr int most = 100;
    auto champions = GrandCup::WithoutPlayers(store);
    for (auto& [account, name, playerType, ended, official, week] :
         store.Rows<int64_t, std::string, int, int64_t, int, int>(
             "SELECT account, name, playerType, ended, official, week FROM officialChampion ORDER BY official DESC"
             " LIMIT ?",
             most))
        champions.push_back({account, name, playerType, ended, official, week ? GrandCup::upTo32 : upTo8});
    std::ranges::stable_sort(champions, std::greater(), &GrandCup::Champion::ended);
    return champions;
}

void NoteStanding(Store& store, const Cup& cup, const Member& member, int64_t when) {
    if (Neighbours::isOne(member.account))  // of his cups only the last is told
        store.Run("DELETE FROM championshipStanding WHERE account = ?", member.account);
    const Standing standing = StandingOf(member);
    store.Run(
        "INSERT OR REPLACE INTO championshipStanding (account, official, name, state, starts, ends, entry, joined,"
        " isSkipped, rank, points, games, reached, round) VALUES (?, ?, ?, ?, ?, ?, ?, ?, 0, ?, ?, ?, ?, ?)",
        member.account, cup.officialID, cup.name, +cup.state, ToDate(cup.tryoutStart).toOle(), ToDate(when).toOle(),
        cup.entryTID, cup.members.size(), Ranking(cup).RankOf(member.account), standing.points(), standing.games(),
        member.seed ? cup.bracket.Reached(member.seed) : 0, cup.round);
}

bool TakePrize(Store& store, int64_t account) {
    constexpr int mostOfADay = 3;
    Daily::Add(store, account, Daily::Thing::OfficialPrize);
    return Daily::Count(store, account, Daily::Thing::OfficialPrize) <= mostOfADay;
}
}  // namespace Service::Cups::Official
