#include "service/championship/Cup.h"

#include "facts/championship/RoomNameRules.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "runtime/base/Utf.h"
#include "service/matches/KeptMatches.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/PassedTime.h"

namespace Service::Cups {
namespace {
// `course` is the bracket with the dates of its rounds. Who is in a championship is in no other.
const Schema schema(
    "cups",
    {"CREATE TABLE cup (id INTEGER PRIMARY KEY AUTOINCREMENT, official INTEGER NOT NULL, name TEXT NOT NULL,"
     " pin INTEGER NOT NULL, host INTEGER NOT NULL, inning INTEGER NOT NULL, entry INTEGER NOT NULL,"
     " cost INTEGER NOT NULL, playerType INTEGER NOT NULL, state INTEGER NOT NULL DEFAULT 1,"
     " deadline INTEGER NOT NULL DEFAULT 0, round INTEGER NOT NULL DEFAULT 0, course BLOB NOT NULL DEFAULT x'');"
     "CREATE INDEX cupDeadlines ON cup (deadline);"
     "CREATE TABLE cupMember (cup INTEGER, account INTEGER, joined INTEGER NOT NULL, seed INTEGER NOT NULL DEFAULT 0,"
     " isReady INTEGER NOT NULL DEFAULT 0, isGone INTEGER NOT NULL DEFAULT 0, team BLOB NOT NULL,"
     " PRIMARY KEY (cup, account)) WITHOUT ROWID;"
     "CREATE UNIQUE INDEX cupOfMember ON cupMember (account) WHERE NOT isGone",
     "ALTER TABLE cup ADD COLUMN tryoutStart INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE cupMember ADD COLUMN prize INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE cupMember ADD COLUMN wins INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE cupMember ADD COLUMN losses INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE cupMember ADD COLUMN isPlaying INTEGER NOT NULL DEFAULT 0;"
     "ALTER TABLE cupMember ADD COLUMN isTold INTEGER NOT NULL DEFAULT 0",
     "ALTER TABLE cup ADD COLUMN week INTEGER NOT NULL DEFAULT 0",
     "CREATE TABLE cupClock (id INTEGER PRIMARY KEY CHECK (id = 1), ahead INTEGER NOT NULL)"});

struct KeptBracket {
    std::vector<int64_t> began;
    Bracket bracket;
    WIRE(began, bracket)
};
}  // namespace

std::optional<Cup> Cup::Find(Store& store, int id) {
    Cup cup;
    cup.id = id;
    for (auto& row :
         store.Rows<int, std::string, int, int64_t, int, int, int, int, int, int64_t, int, std::string, int64_t, int>(
             "SELECT official, name, pin, host, inning, entry, cost, playerType, state, deadline, round, course,"
             " tryoutStart, week FROM cup WHERE id = ?",
             id)) {
        int state = 0;
        std::string course;
        std::tie(cup.officialID, cup.name, cup.pin, cup.host, cup.inningTID, cup.entryTID, cup.costTID,
                 cup.playerTypeTID, state, cup.deadline, cup.round, course, cup.tryoutStart, cup.week) = row;
        cup.state = ChampState(state);
        cup.name = Utf::Start(cup.name, ::Championship::mostCharactersOfRoomName());  // earlier ones had no limit
        if (!course.empty()) {
            auto kept = KeptMatches::Restored<KeptBracket>(course);
            cup.began = std::move(kept.began);
            cup.bracket = std::move(kept.bracket);
        }
        for (auto& [account, joined, seed, isReady, isGone, prize, wins, losses, isPlaying, isTold] :
             store.Rows<int64_t, int64_t, int, bool, bool, int64_t, int, int, bool, bool>(
                 "SELECT account, joined, seed, isReady, isGone, prize, wins, losses, isPlaying, isTold FROM cupMember"
                 " WHERE cup = ? ORDER BY joined, account",
                 id))
            cup.members.push_back({account, joined, seed, isReady, isGone, prize, wins, losses, isPlaying, isTold});
        return cup;
    }
    return {};
}

std::optional<int> Cup::IdOf(Store& store, int64_t account) {
    return store.Value<int>("SELECT cup FROM cupMember WHERE account = ? AND NOT isGone", account);
}

std::optional<Cup> Cup::Of(Store& store, int64_t account) {
    auto id = IdOf(store, account);
    return id ? Find(store, *id) : std::nullopt;
}

std::vector<int> Cup::Due(Store& store, int64_t now) {
    std::vector<int> due;
    for (auto& [id] : store.Rows<int>("SELECT id FROM cup WHERE deadline <= ? AND state < ? ORDER BY deadline, id", now,
                                      +ChampState::End))
        due.push_back(id);
    return due;
}

int64_t Cup::FollowClock(Store& store) {
    constexpr int64_t leastMove = 10 * secondsOfAMinute;
    const int64_t ahead = SecondsAhead(store);
    const auto known = store.Value<int64_t>("SELECT ahead FROM cupClock");
    const int64_t move = ahead - known.value_or(ahead);
    if (known && std::abs(move) < leastMove) return 0;
    store.Run("INSERT OR REPLACE INTO cupClock (id, ahead) VALUES (1, ?)", ahead);
    if (!move) return 0;
    store.Run("UPDATE cupMember SET joined = joined + ?", move);
    for (auto& [id] : store.Rows<int>("SELECT id FROM cup")) {
        Cup cup = Find(store, id).value();
        cup.deadline += move;
        cup.tryoutStart += move;
        for (int64_t& began : cup.began) began += move;
        cup.Save(store);
    }
    return move;
}

void Cup::Postpone(Store& store, int id, int64_t deadline) {
    store.Run("UPDATE cup SET deadline = ? WHERE id = ?", deadline, id);
}

std::vector<int> Cup::Recruiting(Store& store) {
    std::vector<int> recruiting;
    for (auto& [id] : store.Rows<int>("SELECT id FROM cup WHERE state = ? AND official = 0 AND (pin = 0 OR host > ?)",
                                      +ChampState::Wait, Neighbours::firstAccount))
        recruiting.push_back(id);
    return recruiting;
}

std::vector<int> Cup::Watched(Store& store, ChampState state) {
    std::vector<int> watched;
    for (auto& [id] : store.Rows<int>("SELECT DISTINCT cup FROM cupMember JOIN cup ON cup = cup.id"
                                      " WHERE account < ? AND NOT isGone AND state = ?",
                                      Neighbours::firstAccount, +state))
        watched.push_back(id);
    return watched;
}

void Cup::Create(Store& store) {
    store.Run(
        "INSERT INTO cup (official, name, pin, host, inning, entry, cost, playerType, week)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?)",
        officialID, name, pin, host, inningTID, entryTID, costTID, playerTypeTID, week);
    id = int(store.lastId());
    Save(store);
}

void Cup::Save(Store& store) const {
    store.Run(
        "UPDATE cup SET state = ?, deadline = ?, round = ?, entry = ?, tryoutStart = ?, course = CAST(? AS BLOB)"
        " WHERE id = ?",
        +state, deadline, round, entryTID, tryoutStart, KeptMatches::Stored(KeptBracket{began, bracket}), id);
    for (auto& member : members)
        store.Run(
            "UPDATE cupMember SET seed = ?, isReady = ?, isGone = ?, prize = ?, wins = ?, losses = ?, isPlaying = ?,"
            " isTold = ? WHERE cup = ? AND account = ?",
            member.seed, member.isReady, member.isGone, member.prize, member.wins, member.losses, member.isPlaying,
            member.isTold, id, member.account);
}

void Cup::Delete(Store& store) {
    state = ChampState::End;
    store.Run("DELETE FROM cupMember WHERE cup = ?", id);
    store.Run("DELETE FROM cup WHERE id = ?", id);
}

Team Cup::Build(Session& player, int teamTID, const Team::Wish& lineup) const {
    Team team = Team::Build(player, *teams(), teamTID, lineup);
    if (auto kept = limit(); kept && !team.Keeps(*kept)) throw Refusal{E_CHAMP_JOIN_CONDITION_TEAMGROUP};
    return team;
}

void Cup::Join(Store& store, int64_t account, int64_t when, const Team& team) {
    if (store.Value<int>("SELECT 1 FROM cupMember WHERE account = ? AND NOT isGone", account))
        throw Refusal{E_CHAMP_ALREADY_JOIN_CHAMP};
    store.Run("INSERT INTO cupMember (cup, account, joined, team) VALUES (?, ?, ?, CAST(? AS BLOB))", id, account, when,
              Neighbours::isOne(account) ? "" : KeptMatches::Stored(team));
    members.push_back({account, when});
}

void Cup::Leave(Store& store, int64_t account) {
    store.Run("DELETE FROM cupMember WHERE cup = ? AND account = ?", id, account);
    std::erase_if(members, [=](const Member& member) { return member.account == account; });
}

void Cup::Dismiss(Store& store, int64_t account) {
    Require(account).isGone = true;
    const bool isForgotten = state == ChampState::End && std::ranges::all_of(members, &Member::isGone);
    isForgotten ? Delete(store) : Save(store);
}

Team Cup::TeamOf(Store& store, int64_t account) const {
    if (Neighbours::isOne(account)) {
        const Member* member = MemberOf(account);
        return Team::OfNeighbour(*teams(), int(account), member ? member->joined : Day::UnixNow());
    }
    return KeptMatches::Restored<Team>(
        *store.Value<std::string>("SELECT team FROM cupMember WHERE cup = ? AND account = ?", id, account));
}

void Cup::Keep(Store& store, int64_t account, const Team& team) const {
    store.Run("UPDATE cupMember SET team = CAST(? AS BLOB) WHERE cup = ? AND account = ?", KeptMatches::Stored(team),
              id, account);
}

Member* Cup::MemberOf(int64_t account) {
    auto found = std::ranges::find(members, account, &Member::account);
    return found == members.end() ? nullptr : &*found;
}

Member* Cup::WithSeed(int seed) {
    auto found = std::ranges::find(members, seed, &Member::seed);
    return found == members.end() || !seed ? nullptr : &*found;
}

Member& Cup::Require(int64_t account) {
    Member* member = MemberOf(account);
    if (!member || member->isGone) throw Refusal{E_CHAMP_NOT_FOUND_CHAMP};
    return *member;
}

bool Cup::IsAmongNeighbours(const Pairing& match) const {
    return std::ranges::none_of(members, [&](const Member& member) {
        return !Neighbours::isOne(member.account) && member.seed &&
               (member.seed == match.topSeedNo || member.seed == match.botSeedNo);
    });
}

int Cup::people() const {
    return int(std::ranges::count_if(members, [](auto& member) { return !Neighbours::isOne(member.account); }));
}

bool Cup::isOpen(int64_t now) const { return state == ChampState::Wait && deadline - now > SecondsToStart(); }

// They take turns. The greatest cup is open to all clubs.
Row<ChampionshipLineupConditionData> Cup::limit() const {
    if (!officialID || week || teams()->rosterType != ::Championship::RosterType::MyClubTeam) return {};
    const auto limits = ChampionshipLineupConditionTBL::GetDatas();
    return Row<ChampionshipLineupConditionData>(&limits[size_t(officialID) % limits.size()]);
}

int64_t Cup::DateOf(int aRound) const {
    if (aRound <= int(began.size())) return began.at(size_t(aRound - 1));
    const bool isBeforeItsTryouts = officialID && state < ChampState::TryoutReward;
    const int64_t start = isBeforeItsTryouts ? tryoutStart + tryoutSeconds + tryoutResultSeconds : deadline;
    return (began.empty() ? start : began.back()) +
           (aRound - std::max(int(began.size()), 1)) * length()->intervalTime * secondsOfAMinute;
}

int64_t SecondsToStart() {
    return ChampionshipDefineTBL::GetData(ChampionshipDefineData::RoomStartEnterWaitTime) * secondsOfAMinute;
}
}  // namespace Service::Cups
