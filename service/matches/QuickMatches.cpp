#include "service/matches/QuickMatches.h"

#include "facts/quickmatch/QuickMatchCommonDefineTBL.h"
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/Outcome.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "runtime/base/Random.h"
#include "service/account/Wallet.h"
#include "service/duel/Rooms.h"
#include "service/matches/Counters.h"
#include "service/matches/Possible.h"
#include "service/neighbours/Deeds.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"

namespace Service {
namespace {
using Records = Net::A_QUICKMATCH_RECORDS;
using Matches::Beginnings;

// The match that a player has begun, and those that he has finished. `played` is an OLE date.
const Schema quickMatches(
    "quickMatches",
    {"CREATE TABLE quickMatchOpen (account INTEGER PRIMARY KEY, isHome INTEGER NOT NULL, team INTEGER NOT NULL,"
     " otherTeam INTEGER NOT NULL);"
     "CREATE TABLE quickMatchGame (id INTEGER PRIMARY KEY, account INTEGER NOT NULL, opponent INTEGER NOT NULL,"
     " opponentName TEXT NOT NULL DEFAULT '', played REAL NOT NULL, isHome INTEGER NOT NULL, team INTEGER NOT NULL,"
     " otherTeam INTEGER NOT NULL, ownScore INTEGER NOT NULL, otherScore INTEGER NOT NULL,"
     " winPitcher INTEGER NOT NULL, losePitcher INTEGER NOT NULL);"
     "CREATE INDEX quickMatchGamesOfAccount ON quickMatchGame (account, opponent)",
     "ALTER TABLE quickMatchGame ADD COLUMN hasLeft INTEGER NOT NULL DEFAULT 0",
     "ALTER TABLE quickMatchGame ADD COLUMN otherClub INTEGER NOT NULL DEFAULT 0",
     "ALTER TABLE quickMatchGame ADD COLUMN isWalkover INTEGER NOT NULL DEFAULT 0"});

// None for a team that he can't field.
std::set<int> CardsOf(Session& player, int quickTeamTID) {
    std::set<int> cards;
    if (auto team = QuickMatchTeamTBL::GetData(quickTeamTID); team && team->isMyClub) {
        for (auto [card] : player.store().Rows<int>("SELECT tid FROM card WHERE account = ?", player.account))
            cards.insert(card);
    } else if (team) {
        for (auto& row : QuickMatchTeamLineupTBL::GetDatas(quickTeamTID)) cards.insert(row.cardTID);
    }
    return cards;
}

const Handler start([](Session& player, const Net::N_QUICKMATCH_AI_MATCH_START& told) {
    QuickMatches::DropOpen(player);
    if (CardsOf(player, told.quickTeamTID).empty() || CardsOf(player, told.opQuickTeamTID).empty()) return;
    player.store().Run("INSERT INTO quickMatchOpen (account, isHome, team, otherTeam) VALUES (?, ?, ?, ?)",
                       player.account, told.fieldType, told.quickTeamTID, told.opQuickTeamTID);
    player.server.The<Beginnings>().Note(player.account, Beginnings::Mode::QuickMatch);
});

// Another match, which goes on without him, may wait for him: only the one that he has left is given up.
const Handler quit([](Session& player, const Net::N_ACCOUNT_INGAME_QUIT&) {
    if (!QuickMatches::DropOpen(player)) player.server.The<Duel::Rooms>().Quit(player.account);
});

// Only the match that he has begun can end, and only once.
void CloseOpenMatch(Session& player, const Net::R_QUICKMATCH_AI_MATCH_END& told) {
    player.store().Run("DELETE FROM quickMatchOpen WHERE account = ? AND isHome = ? AND team = ? AND otherTeam = ?",
                       player.account, told.isHome, told.quickTeamTID, told.opQuickTeamTID);
    if (!player.store().changed()) throw Refusal{E_QUICKMATCH_NOT_FOUND_MATCH};
}

void CheckPitchers(const Matches::Report& report, Session& player, const Net::R_QUICKMATCH_AI_MATCH_END& told) {
    const auto otherCards = CardsOf(player, told.opQuickTeamTID);
    for (int pitcher : {told.winPitcherTID, told.losePitcherTID, told.savePitcherTID})
        if (pitcher && !report.ownCards.contains(pitcher) && !otherCards.contains(pitcher)) throw Refusal{E_UNKNOWN};
}

void CheckResult(const Matches::Report& report, Session& player) {
    auto length = PlayTypeSettingTBL::GetData(PlayTypeSettingTBL::ConvertPlayType(report.innings));
    if (!length) throw Refusal{E_QUICKMATCH_INVALID_PLAYTYPE};
    if (!Matches::IsPossible({length->endInning - length->startInning + 1, report.ownScore, report.otherScore,
                              Matches::SumOf(report.batters), Matches::SumOf(report.pitchers)}))
        throw Refusal{E_UNKNOWN};
    player.server.The<Beginnings>().CheckTime(player.account, Beginnings::Mode::QuickMatch, *length,
                                              report.ownScore + report.otherScore);
}

// The scores say who has won, whatever the game calls the result.
const Handler finish([](Session& player, const Net::R_QUICKMATCH_AI_MATCH_END& told,
                        Net::A_QUICKMATCH_AI_MATCH_END& answer) {
    CloseOpenMatch(player, told);
    const Matches::Report report{.play = Matches::againstComputer,
                                 .team = told.quickTeamTID,
                                 .innings = told.innings,
                                 .ownScore = told.isHome ? told.homeScore : told.awayScore,
                                 .otherScore = told.isHome ? told.awayScore : told.homeScore,
                                 .ownCards = CardsOf(player, told.quickTeamTID),
                                 .batters = told.batters,
                                 .pitchers = told.pitchers,
                                 .pattern = told.playPattern};
    CheckPitchers(report, player, told);
    CheckResult(report, player);
    auto pay = Matches::Book(player, report);
    QuickMatches::Keep(player, report,
                       {.isHome = told.isHome != 0,
                        .otherTeam = told.opQuickTeamTID,
                        .winPitcherTID = told.winPitcherTID,
                        .losePitcherTID = told.losePitcherTID});
    answer = {pay.accountExp, pay.rewards, Wallet::All(player)};
    return S_SUCCESS;
});

Records::Mode RecordOf(Store& store, int account, int opponent) {
    Records::Mode mode;
    auto& tally = mode.tally;
    for (auto& row : store.Rows<int, int, int>(
             "SELECT win, draw, lose FROM quickMatchTally WHERE account = ? AND opponent = ?", account, opponent))
        std::tie(tally.win, tally.draw, tally.lose) = row;
    tally.pitcher = Matches::Counters(store, account, opponent, true);
    tally.batter = Matches::Counters(store, account, opponent, false);
    const int shown = QuickMatchCommonDefineTBL::GetData(QuickMatchCommonDefineData::GAMERESULT_REGISTER_COUNT);
    for (auto& [played, isHome, team, otherTeam, ownScore, otherScore, winner, loser, name, otherClub, hasLeft,
                isWalkover] :
         store.Rows<double, bool, int, int, int, int, int, int, std::string, int, bool, bool>(
             "SELECT played, isHome, team, otherTeam, ownScore, otherScore, winPitcher, losePitcher, opponentName,"
             " otherClub, hasLeft, isWalkover FROM quickMatchGame WHERE account = ? AND opponent = ? ORDER BY id DESC "
             "LIMIT ?",
             account, opponent, shown))
        mode.games.push_back({DateTime::FromOle(played), isHome, team, otherTeam, ownScore, otherScore, winner, loser,
                              name, otherClub, hasLeft, isWalkover});
    return mode;
}

// In the hands of the accounts from `first` to `last`.
std::vector<Records::Team> TeamsOf(Store& store, int first, int last) {
    std::map<int, Records::Tally> tallies;
    for (auto [team, win, draw, lose] :
         store.Rows<int, int, int, int>("SELECT team, sum(isWalkover OR (ownScore > otherScore AND NOT hasLeft)),"
                                        " sum(ownScore = otherScore AND NOT hasLeft AND NOT isWalkover),"
                                        " sum(hasLeft OR (ownScore < otherScore AND NOT isWalkover)) FROM "
                                        "quickMatchGame WHERE account BETWEEN ? AND ? GROUP BY team",
                                        first, last))
        tallies[team] = {win, draw, lose};
    for (auto [team, isPitcher, item, total] : store.Rows<int, bool, size_t, int>(
             "SELECT team, isPitcher, item, sum(total) FROM playCounter"
             " WHERE account BETWEEN ? AND ? AND play < ? GROUP BY team, isPitcher, item",
             first, last, Matches::quickMatchKinds))
        (isPitcher ? tallies[team].pitcher : tallies[team].batter)[item] = total;
    std::vector<Records::Team> teams;
    for (auto& [team, tally] : tallies) teams.push_back({team, tally});
    return teams;
}

// The neighbours count with what they have played lately: each has his favourite team, and sometimes another one.
void AddNeighbours(Session& player, std::vector<Records::Team>& teams) {
    constexpr int lately = 90, faithful = 45;  // days
    std::vector<int> choice;
    for (auto& team : QuickMatchTeamTBL::GetDatas())
        if (!team.isMyClub) choice.push_back(team.TID);
    const Neighbours::Deeds deeds(player, Day::Now() - TimeSpan::FromDays(lately));
    for (auto& neighbour : NeighbourTBL::GetDatas()) {
        const int account = neighbour.accountID;
        Random taste(uint64_t(account) << 32 | uint64_t((Day::Today() + account) / faithful), "neighbours' teams");
        const int team = choice.at(size_t(taste.Int(0, int(choice.size()))));
        auto known = std::ranges::find(teams, team, &Records::Team::quickTeamTID);
        auto& tally = (known == teams.end() ? teams.emplace_back(team) : *known).tally;
        for (auto mode : Neighbours::quickPlay) {
            const auto played = deeds.Played(account, mode);
            tally.win += played.win;
            tally.draw += played.draw;
            tally.lose += played.lose;
        }
        Counters::Add(tally.pitcher, deeds.Pitching(account, Neighbours::quickPlay));
        Counters::Add(tally.batter, deeds.Batting(account, Neighbours::quickPlay));
    }
}

Records RecordsOf(Session& player) {
    Records records;
    records.now = Day::Now();
    for (int opponent = 0; auto& mode : records.modes) mode = RecordOf(player.store(), player.account, opponent++);
    records.everybody = TeamsOf(player.store(), 0, INT32_MAX);
    AddNeighbours(player, records.everybody);
    records.mine = TeamsOf(player.store(), player.account, player.account);
    return records;
}

const Handler kept([](Session& player, const Net::R_QUICKMATCH_RECORDS&, Records& answer) {
    answer = RecordsOf(player);
    return S_SUCCESS;
});
}  // namespace

bool QuickMatches::DropOpen(Session& player) {
    player.store().Run("DELETE FROM quickMatchOpen WHERE account = ?", player.account);
    return player.store().changed();
}

void QuickMatches::TellRecords(Session& player) { player.Send(Net::Outcome<Records>{.event = RecordsOf(player)}); }

void QuickMatches::Keep(Session& player, const Matches::Report& report, const Game& game) {
    player.store().Run(
        "INSERT INTO quickMatchGame (account, opponent, opponentName, played, isHome, team, otherTeam, ownScore,"
        " otherScore, winPitcher, losePitcher, hasLeft, otherClub, isWalkover)"
        " VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        player.account, report.play, game.opponentName, Day::Now().toOle(), game.isHome, report.team, game.otherTeam,
        report.ownScore, report.otherScore, game.winPitcherTID, game.losePitcherTID, report.hasLeft, game.otherClub,
        report.isWalkover);
    const int lead = report.lead();
    player.store().Run(
        "INSERT INTO quickMatchTally (account, opponent, win, draw, lose) VALUES (?, ?, ?, ?, ?) ON CONFLICT"
        " DO UPDATE SET win = win + excluded.win, draw = draw + excluded.draw, lose = lose + excluded.lose",
        player.account, report.play, lead > 0, lead == 0, lead < 0);
}
}  // namespace Service
