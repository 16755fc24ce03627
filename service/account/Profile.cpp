/*
 * Answers those who look at an account's profile: the summary, the club, the quick matches, and
 * the patterns of pitching and batting. Each handler first makes sure that the account exists,
 * then fills its answer from the tables and from other services, and writes nothing to the store
 * itself. Accounts for which Neighbours::isOne holds get figures from Neighbours instead: the
 * quick match board and both patterns stop there, while the summary and the club board mix them
 * with what was read.
 */
#include "protocol/packets/ProfilePackets.h"
#include "service/account/Experience.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/championship/GrandCup.h"
#include "service/club/Club.h"
#include "service/ladder/Rankings.h"
#include "service/matches/Matches.h"
#include "service/neighbours/Neighbours.h"
#include "service/neighbours/Profiles.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
using namespace Net;

using Matches::clubPlay;
using Matches::quickMatchKinds;

// What matches leave behind. `opponent` and `play` are the kinds of play of Matches.h.
const Schema records(
    "profileRecords",
    {"CREATE TABLE IF NOT EXISTS quickMatchTally (account INTEGER, opponent INTEGER, win INTEGER NOT NULL,"
     " draw INTEGER NOT NULL, lose INTEGER NOT NULL, PRIMARY KEY (account, opponent)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS clubStanding (account INTEGER PRIMARY KEY, overall INTEGER NOT NULL,"
     " seasonLevel INTEGER, seasonSeries INTEGER, round INTEGER, rank INTEGER, isPostSeason INTEGER,"
     " win INTEGER, draw INTEGER, lose INTEGER);"
     "CREATE TABLE IF NOT EXISTS ladderStanding (account INTEGER, ladder INTEGER, rank INTEGER NOT NULL,"
     " points INTEGER NOT NULL, win INTEGER NOT NULL, draw INTEGER NOT NULL, lose INTEGER NOT NULL,"
     " PRIMARY KEY (account, ladder)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS playZone (account INTEGER, play INTEGER, isPitcher INTEGER, isLeft INTEGER,"
     " location INTEGER CHECK (location BETWEEN 0 AND 8), balls INTEGER NOT NULL, hits INTEGER NOT NULL,"
     " PRIMARY KEY (account, play, isPitcher, isLeft, location)) WITHOUT ROWID;"
     "CREATE TABLE IF NOT EXISTS playPath (account INTEGER, play INTEGER, isPitcher INTEGER,"
     " toLeft INTEGER NOT NULL, toCenter INTEGER NOT NULL, toRight INTEGER NOT NULL,"
     " PRIMARY KEY (account, play, isPitcher)) WITHOUT ROWID",
     "DROP TABLE ladderStanding",                     // nothing was ever in it
     "DELETE FROM playZone; DELETE FROM playPath"});  // foul balls were among them, as what the batter had done before

// An account's part in official championships. The days are OLE dates; `reached` is its round of the tournament.
const Schema championships(
    "championships",
    {"CREATE TABLE IF NOT EXISTS championshipStanding (account INTEGER, official INTEGER, name TEXT NOT NULL,"
     " state INTEGER, starts REAL, ends REAL, entry INTEGER, joined INTEGER, isSkipped INTEGER, rank INTEGER,"
     " points INTEGER, games INTEGER, reached INTEGER, round INTEGER, PRIMARY KEY (account, official)) WITHOUT ROWID"});

// An account without a name counts as not found, since its player hasn't finished making it. The
// refusal is thrown, so the handlers needn't test for it.
void CheckAccount(Store& store, int account) {
    if (!store.Value<int>("SELECT 1 FROM account WHERE id = ? AND name IS NOT NULL", account))
        throw Refusal{E_VERSUS_NOT_FOUND_USER};
}

// No value means that the account has no club, which the callers tell apart from a team.
std::optional<int> ClubTeam(Store& store, int account) {
    return store.Value<int>("SELECT team FROM club WHERE account = ?", account);
}

std::vector<A_ACCOUNT_PLAYBOARD_MYCLUB::Ladder> Ladders(Session& player, int account) {
    std::vector<A_ACCOUNT_PLAYBOARD_MYCLUB::Ladder> told;
    // Read once, so that all ladders are told for the same season.
    const Ladder::Season season = Ladder::Now(player);
    for (auto ladder : Ladder::ladders) {
        const int rank = Ladder::RankOf(player, account, ladder);
        // Rank 0 means that the account has no place on this ladder. It is left out, so the list
        // can be shorter than the list of ladders.
        if (!rank) continue;
        const Ladder::Standing standing = Ladder::StandingOf(player, account, ladder, season);
        told.push_back({uint8_t(ladder), standing.win, standing.draw, standing.lose, rank, standing.points});
    }
    return told;
}

// The table has one row for each location, while the answer wants one block for each pair of
// isPitcher and isLeft. The ORDER BY brings the rows of a pair together, and a new block begins
// when the pair changes; without it a pair could be split over several blocks. Rows (0, 0, 3), (0,
// 0, 5) and (0, 1, 3) give two blocks, the first with locations 3 and 5 filled.
std::vector<USER_PLAYPATTERN_ZONE> Zones(Store& store, int account, int play) {
    std::vector<USER_PLAYPATTERN_ZONE> zones;
    for (auto& [isPitcher, isLeft, location, balls, hits] : store.Rows<uint8_t, uint8_t, size_t, int, int>(
             "SELECT isPitcher, isLeft, location, balls, hits FROM playZone WHERE account = ? AND play = ?"
             " ORDER BY isPitcher, isLeft",
             account, play)) {
        if (zones.empty() || zones.back().isPitcher != isPitcher || zones.back().isLeft != isLeft)
            zones.push_back({isPitcher, isLeft});
        // The CHECK in the table keeps location between 0 and 8, so it can serve as an index.
        // Locations without a row stay as the new block had them.
        zones.back().locations[location] = {balls, hits};
    }
    return zones;
}

// The key allows one row for each isPitcher, so nothing has to be grouped here.
std::vector<USER_PLAYPATTERN_PATH> Paths(Store& store, int account, int play) {
    std::vector<USER_PLAYPATTERN_PATH> paths;
    for (auto& [isPitcher, left, center, right] : store.Rows<uint8_t, int, int, int>(
             "SELECT isPitcher, toLeft, toCenter, toRight FROM playPath WHERE account = ? AND play = ?", account, play))
        paths.push_back({isPitcher, {left, center, right}});
    return paths;
}

// The highest official number is taken as the latest. An account that was in none gets an empty
// entry whose start and end are both OLE day 0, in 1899, so that any real championship ends later.
A_ACCOUNT_GAMEINFO::Championship LastChampionship(Store& store, int account) {
    A_ACCOUNT_GAMEINFO::Championship last;
    double starts = 0, ends = 0;
    // The columns, the types and the tie below must keep the same order, as the values are matched
    // by place alone.
    for (auto& row : store.Rows<int, std::string, int, double, double, int, int, bool, int, int, int, int, int>(
             "SELECT official, name, state, starts, ends, entry, joined, isSkipped, rank, points, games, reached, round"
             " FROM championshipStanding WHERE account = ? ORDER BY official DESC LIMIT 1",
             account))
        std::tie(last.officialIndex, last.name, last.state, starts, ends, last.entryTID, last.joinUserCount,
                 last.isPreliminarySkipped, last.preliminaryRank, last.preliminaryRankPoint, last.preliminaryPlayCount,
                 last.tournamentRound, last.championshipRound) = row;
    last.start = DateTime::FromOle(starts);
    last.end = DateTime::FromOle(ends);
    return last;
}

const Handler gameInfo([](Session& player, const R_ACCOUNT_GAMEINFO& asked, A_ACCOUNT_GAMEINFO& answer) {
    auto& store = player.store();
    int account = answer.accountID = asked.gameIndex;
    CheckAccount(store, account);
    answer.accountName = Names::Of(store, account);
    answer.accountExp = Experience::Of(player, account);
    answer.emblemTID = Looks::Worn(store, account, Looks::Kind::Emblem);
    answer.skinTID = Looks::Worn(store, account, Looks::Kind::Skin);
    // Neighbours have their steps worked out for them; for others the paid steps are added up.
    // SQLite's total() gives 0 when there are no rows, where sum() would give NULL and leave
    // nothing to read.
    answer.achievementCompleteCount =
        Neighbours::isOne(account)
            ? Neighbours::AchievementSteps(player, account)
            : *store.Value<int>("SELECT total(paidSteps) FROM achievement WHERE account = ?", account);
    answer.isMyClubCreate = ClubTeam(store, account).has_value();
    answer.myClubOverall = uint8_t(Club::Overall(player, account));
    // The summary takes just the kind, the rank and the points; wins, draws and losses are told on
    // the club board.
    for (auto& ladder : Ladders(player, account))
        answer.ladders.push_back({.kind = ladder.kind, .rank = ladder.rank, .rankPoint = ladder.rankPoint});
    answer.championship = LastChampionship(store, account);
    // A neighbour may also have a cup of the player's own. It is shown if it ended later than the
    // official one; if both ended together, the official one stays.
    if (Neighbours::isOne(account))
        if (auto alone = Cups::GrandCup::LastOf(store, account); alone && alone->end > answer.championship.end)
            answer.championship = *alone;
    return S_SUCCESS;
});

const Handler clubBoard([](Session& player, const R_ACCOUNT_PLAYBOARD_MYCLUB& asked,
                           A_ACCOUNT_PLAYBOARD_MYCLUB& answer) {
    auto& store = player.store();
    CheckAccount(store, asked.gameIndex);
    auto team = ClubTeam(store, asked.gameIndex);
    // Having no club is a result with a code of its own, not a refusal, and the rest of the answer
    // stays empty.
    if (!team) return S_ACCOUNT_PLAYBOARD_NOT_CREATED_MYCLUB;
    answer.teamTID = *team;
    // The account is the key, so this runs once or not at all. Without a row the standing keeps
    // its defaults.
    for (auto& standing : store.Rows<int, int, int, int, int, int, int, int, int>(
             "SELECT overall, seasonLevel, seasonSeries, round, rank, isPostSeason, win, draw, lose"
             " FROM clubStanding WHERE account = ?",
             asked.gameIndex))
        std::tie(answer.teamOverall, answer.seasonLevel, answer.seasonSeries, answer.roundNumber, answer.rank,
                 answer.isPostSeason, answer.win, answer.draw, answer.lose) = standing;
    // Has to come after the loop, as it replaces the stored overall with the present one.
    answer.teamOverall = uint8_t(Club::Overall(player, asked.gameIndex));
    answer.ladders = Ladders(player, asked.gameIndex);
    // Last, so that a neighbour's figures go on top of what the tables gave.
    if (Neighbours::isOne(asked.gameIndex)) Neighbours::Tell(player, asked.gameIndex, answer);
    return S_SUCCESS;
});

const Handler quickMatchBoard([](Session& player, const R_ACCOUNT_PLAYBOARD_QUICKMATCH& asked,
                                 A_ACCOUNT_PLAYBOARD_QUICKMATCH& answer) {
    CheckAccount(player.store(), asked.gameIndex);
    if (Neighbours::isOne(asked.gameIndex)) {
        Neighbours::Tell(player, asked.gameIndex, answer);
        return S_SUCCESS;
    }
    // A kind of opponent that was never played has no row and is missing from the answer, not sent
    // as zeros.
    for (auto& [opponent, win, draw, lose] : player.store().Rows<uint8_t, int, int, int>(
             "SELECT opponent, win, draw, lose FROM quickMatchTally WHERE account = ?", asked.gameIndex))
        answer.tallies.push_back({opponent, win, draw, lose});
    return S_SUCCESS;
});

const Handler clubPattern([](Session& player, const R_ACCOUNT_PLAYPATTERN_MYCLUB& asked,
                             A_ACCOUNT_PLAYPATTERN_MYCLUB& answer) {
    auto& store = player.store();
    CheckAccount(store, asked.gameIndex);
    // Set before the branch, so that it is told for neighbours as well.
    answer.isMyClubCreate = ClubTeam(store, asked.gameIndex).has_value();
    if (Neighbours::isOne(asked.gameIndex)) {
        Neighbours::Tell(player, asked.gameIndex, answer);
        return S_SUCCESS;
    }
    // The last argument picks the side: true for pitching, false for batting.
    answer.pitcher = Matches::Counters(store, asked.gameIndex, clubPlay, true);
    answer.batter = Matches::Counters(store, asked.gameIndex, clubPlay, false);
    answer.zones = Zones(store, asked.gameIndex, clubPlay);
    answer.paths = Paths(store, asked.gameIndex, clubPlay);
    return S_SUCCESS;
});

const Handler quickMatchPattern([](Session& player, const R_ACCOUNT_PLAYPATTERN_QUICKMATCH& asked,
                                   A_ACCOUNT_PLAYPATTERN_QUICKMATCH& answer) {
    auto& store = player.store();
    CheckAccount(store, asked.gameIndex);
    if (Neighbours::isOne(asked.gameIndex)) {
        Neighbours::Tell(player, asked.gameIndex, answer);
        return S_SUCCESS;
    }
    // The kind of opponent is also the play under which these figures are stored, just as clubPlay
    // is for the club. Each kind adds one pitcher and one batter entry, even if it was never
    // played.
    for (uint8_t opponent = 0; opponent < quickMatchKinds; ++opponent) {
        answer.pitchers.push_back({opponent, Matches::Counters(store, asked.gameIndex, opponent, true)});
        answer.batters.push_back({opponent, Matches::Counters(store, asked.gameIndex, opponent, false)});
        // Zones and paths come from rows, so a kind may add none or several. Each entry carries
        // its opponent: two blocks for kind 1 become two entries marked 1.
        for (auto& zone : Zones(store, asked.gameIndex, opponent)) answer.zones.push_back({opponent, zone});
        for (auto& path : Paths(store, asked.gameIndex, opponent)) answer.paths.push_back({opponent, path});
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service
