#include "service/ladder/Settlement.h"

#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "service/ladder/OpenMatches.h"
#include "service/ladder/Points.h"
#include "service/ladder/Rankings.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Handler.h"
#include "service/social/Mail.h"

namespace Service::Ladder::Settlement {
namespace {
using Told = Net::E_VERSUS_SEASON_REWARD;

// Where those who have played stood at the end. Points and the longest run stand in ladderSeason.
const Schema results("ladderResults",
                     {"CREATE TABLE ladderResult (account INTEGER, ladder INTEGER, season INTEGER,"
                      " rank INTEGER NOT NULL, runRank INTEGER NOT NULL, homeruns INTEGER NOT NULL,"
                      " homerunRank INTEGER NOT NULL, strikeOuts INTEGER NOT NULL, strikeOutRank INTEGER NOT NULL,"
                      " isPaid INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, ladder, season)) WITHOUT ROWID",
                      "ALTER TABLE ladderResult ADD COLUMN week INTEGER NOT NULL DEFAULT 0"});

// Of players; a neighbour's season needs no end.
std::vector<int64_t> ClubsOf(Session& player, LadderType ladder, int season) {
    std::vector<int64_t> clubs;
    for (auto [account] : player.store().Rows<int64_t>(
             "SELECT account FROM ladderSeason WHERE ladder = ? AND season = ?", ladder, season))
        clubs.push_back(account);
    return clubs;
}

// A clock that was far ahead for a while lets another season run in the same week, which pays once.
void Freeze(Session& player, LadderType ladder, const Season& ended, const std::vector<int64_t>& clubs) {
    auto by = [&](LadderRankType type) { return RankingOf(player, ladder, type, ended); };
    const Ranking points = by(LadderRankType::Point), runs = by(LadderRankType::Successive);
    const Ranking homeruns = by(LadderRankType::Homerun), strikeOuts = by(LadderRankType::StrikeOut);
    for (int64_t account : clubs) {
        const auto standing = Find(player, account, ladder, ended.number);
        if (standing->games() == standing->forfeit) continue;  // he hasn't played
        player.store().Run(
            "INSERT INTO ladderResult (account, ladder, season, rank, runRank, homeruns, homerunRank, strikeOuts,"
            " strikeOutRank, week, isPaid) VALUES (?1, ?2, ?3, ?4, ?5, ?6, ?7, ?8, ?9, ?10,"
            " EXISTS (SELECT 1 FROM ladderResult WHERE account = ?1 AND ladder = ?2 AND week = ?10))",
            account, ladder, ended.number, points.RankOf(account), runs.RankOf(account), homeruns.ValueOf(account),
            homeruns.RankOf(account), strikeOuts.ValueOf(account), strikeOuts.RankOf(account), ended.week.number);
    }
}

int PointsAfter(int weeks, int points) {
    while (weeks-- > 0) points = PointsOfNextSeason(points);
    return points;
}

void GoOn(Session& player, LadderType ladder, int64_t account, int season, int next) {
    const int points = Find(player, account, ladder, season)->points;
    Save(player, account, ladder, next, {.points = PointsAfter(next - season, points)});
}

void Add(Told& told, const ItemUnit& prize) {
    auto known = std::ranges::find(told.rewards, prize.itemTID, &Net::VERSUS_ITEM::itemTID);
    (known == told.rewards.end() ? told.rewards.emplace_back(prize.itemTID) : *known).count += prize.itemCount;
}

// Exactly what the box of prizes reads from the same tables.
void AddPrizes(Told& told) {
    const int ladder = told.ladderType;
    if (auto points = MyClubVersusGradePointTBL::GetDataByPoint(ladder, told.gradePoint))
        if (auto row = MyClubVersusWeeklyResultGradeTBL::GetData(ladder, points->Grade(told.rank)))
            Add(told, row->item);
    for (auto [type, rank] : {std::pair(LadderRankType::Point, told.rank),
                              {LadderRankType::Successive, told.successiveRank},
                              {LadderRankType::Homerun, told.homerunRank},
                              {LadderRankType::StrikeOut, told.strikeOutRank}})
        if (auto row = MyClubVersusWeeklyResultRankTBL::GetData(ladder, type, rank)) Add(told, row->item);
}
}  // namespace

void Close(Session& player, const Season& ended, int next) {
    OpenMatches::GiveUpOverdue(player, ended.number);
    for (LadderType ladder : ladders) {
        const auto clubs = ClubsOf(player, ladder, ended.number);
        if (!clubs.empty()) Freeze(player, ladder, ended, clubs);
        for (int64_t account : clubs) GoOn(player, ladder, account, ended.number, next);
    }
}

void GiveBack(Session& player, int ended, int next, int weeks) {
    for (LadderType ladder : ladders)
        for (int64_t account : ClubsOf(player, ladder, ended)) {
            auto standing = Find(player, account, ladder, next);
            if (!standing) continue;
            const int points = Find(player, account, ladder, ended)->points;
            standing->points += PointsAfter(next - ended - weeks, points) - PointsAfter(next - ended, points);
            Save(player, account, ladder, next, *standing);
        }
}

std::optional<Told> PayOff(Session& player, LadderType ladder, const Season& now) {
    std::optional<Told> last;
    for (auto& [season, rank, runRank, homeruns, homerunRank, strikeOuts, strikeOutRank] :
         player.store().Rows<int, int, int, int, int, int, int>(
             "SELECT season, rank, runRank, homeruns, homerunRank, strikeOuts, strikeOutRank FROM ladderResult"
             " WHERE account = ? AND ladder = ? AND NOT isPaid ORDER BY season",
             player.account, ladder)) {
        const Standing ended = *Find(player, player.account, ladder, season);
        last = Told{.ladderType = uint8_t(ladder),
                    .seasonIdx = season,
                    .gradePoint = ended.points,
                    .rank = rank,
                    .strikeOutCount = strikeOuts,
                    .strikeOutRank = strikeOutRank,
                    .homerunCount = homeruns,
                    .homerunRank = homerunRank,
                    .successiveCount = ended.bestRow,
                    .successiveRank = runRank};
        AddPrizes(*last);
        for (auto [itemTID, count] : last->rewards) Mail::Send(player, Mail::From::Ladder, itemTID, count);
    }
    if (!last) return {};
    player.store().Run("UPDATE ladderResult SET isPaid = 1 WHERE account = ? AND ladder = ?", player.account, ladder);
    last->newRankPoint = Find(player, player.account, ladder, now.number)->points;
    last->newRank = RankingOf(player, ladder, LadderRankType::Point, now).RankOf(player.account);
    return last;
}

int LastRank(Session& player, int64_t account, LadderType ladder) {
    if (Neighbours::isOne(account))
        return RankingOf(player, ladder, LadderRankType::Point, Before(Now(player))).RankOf(account);
    return player.store()
        .Value<int>("SELECT rank FROM ladderResult WHERE account = ? AND ladder = ? ORDER BY season DESC LIMIT 1",
                    account, ladder)
        .value_or(0);
}
}  // namespace Service::Ladder::Settlement
