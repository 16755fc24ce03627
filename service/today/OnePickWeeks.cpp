/*
 * Shows a week of picks, and settles weeks that are over. CloseWeeks stores the rank and reward of
 * each finished week in a row of its own and mails the reward; TellWeeks later reports the rows
 * not told yet and marks them.
 */
#include "service/today/OnePickWeeks.h"

#include "facts/today/OnePickTables.h"
#include "service/social/Mail.h"
#include "service/today/League.h"
#include "service/today/OnePick.h"

namespace Service::OnePick {
namespace {
const Schema weeks("onePickWeeks",
                   {"CREATE TABLE onePickWeek (account INTEGER, monday INTEGER, rank INTEGER NOT NULL,"
                    " item INTEGER NOT NULL, itemCount INTEGER NOT NULL, isTold INTEGER NOT NULL DEFAULT 0,"
                    " PRIMARY KEY (account, monday)) WITHOUT ROWID"});

void Close(Session& player, int monday) {
    const int rank = RankingOf(player, monday, monday + daysAWeek).RankOf(player.account);
    // A rank without a reward gives zeros. The row is written all the same, because CloseWeeks
    // takes a week without one as still to be closed.
    auto reward = TodayModePickRewardTBL::GetDataSection(rank);
    const int item = reward ? reward->rewardItemTID : 0, count = reward ? reward->rewardItemCount : 0;
    player.store().Run("INSERT INTO onePickWeek (account, monday, rank, item, itemCount) VALUES (?, ?, ?, ?, ?)",
                       player.account, monday, rank, item, count);
    if (count) Mail::Send(player, Mail::From::Picks, item, count);
}
}  // namespace

std::vector<Net::TODAY_PICKS::Pick> WeekOf(Session& player, int monday) {
    const auto picked = PicksOf(player, monday);
    std::vector<Net::TODAY_PICKS::Pick> week;
    // Makes seven entries, also for days without a pick, which have playerTID 0 and no points.
    for (int day = monday; day < monday + daysAWeek; ++day) {
        auto pick = picked.find(day);
        const int playerTID = pick == picked.end() ? 0 : pick->second;
        week.push_back({.pickDate = DateTime{day * TimeSpan::perDay},
                        .playerTID = playerTID,
                        .point = PointsOf(day, playerTID),
                        .isMatchProgress = !isRainedOut(day, playerTID)});
    }
    return week;
}

void CloseWeeks(Session& player) {
    // Finds the Monday as MondayOf does: day 17 gives 17 - 3 = 14. Only weeks before that of
    // FirstOpenDay count, so in the first ten minutes of a Monday the old week stays open for
    // Sunday's points. Weeks in which the player picked nobody get no row.
    for (auto [monday] : player.store().Rows<int>(
             "SELECT DISTINCT day - day % 7 AS monday FROM onePick WHERE account = ?1 AND day < ?2 AND monday NOT IN"
             " (SELECT monday FROM onePickWeek WHERE account = ?1) ORDER BY monday",
             player.account, MondayOf(FirstOpenDay())))
        Close(player, monday);
}

void TellWeeks(Session& player) {
    for (auto [monday, rank, item, count] : player.store().Rows<int, int, int, int>(
             "SELECT monday, rank, item, itemCount FROM onePickWeek WHERE account = ? AND NOT isTold ORDER BY monday",
             player.account)) {
        Net::E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD told{
            .playWeek = League::WeekOfSeason(DateTime{monday * TimeSpan::perDay}),
            .rank = rank,
            .rewardTID = item,
            .rewardCount = count,
            .picks = WeekOf(player, monday)};
        player.Send(told);
    }
    // Has the same condition as the query above, so it marks the weeks just sent, and they aren't
    // told again.
    player.store().Run("UPDATE onePickWeek SET isTold = 1 WHERE account = ? AND NOT isTold", player.account);
}
}  // namespace Service::OnePick
