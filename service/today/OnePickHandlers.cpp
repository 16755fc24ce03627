/*
 * Answers what the client asks about the pick of the day: the state of the week, the list of
 * players, a choice and the ranking. Both main pages go through ThisWeek, which closes finished
 * weeks before it reads the current one. Results are read up to FirstOpenDay, while choices and
 * the list go by Day::Today, and the two differ in the minutes after midnight.
 */
#include "facts/today/TodayModeTables.h"
#include "protocol/packets/OnePickPackets.h"
#include "service/account/Looks.h"
#include "service/account/Names.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/server/Handler.h"
#include "service/today/BoxScore.h"
#include "service/today/OnePick.h"
#include "service/today/OnePickWeeks.h"
#include "service/today/Predictions.h"

namespace Service::OnePick {
namespace {
using namespace Net;

// Sunday's points still belong to it while they are counted.
int MondayOfThisWeek() { return MondayOf(FirstOpenDay()); }

TODAY_PICKS ThisWeek(Session& player) {
    Predictions::NoteDay(player);
    CloseWeeks(player);
    const int monday = MondayOfThisWeek();
    // The end day is left out of the ranking. On a Monday the range is therefore empty and the
    // rank 0, until Monday's own results are out.
    return {RankingOf(player, monday, FirstOpenDay()).RankOf(player.account), WeekOf(player, monday)};
}

const Handler lobbyPick([](Session& player, const R_MAINSCENE_DAILY_ONE_PICK&, A_MAINSCENE_DAILY_ONE_PICK& answer) {
    answer = {ThisWeek(player)};
    return S_SUCCESS;
});
const Handler main([](Session& player, const R_TODAY_LIVE_ONE_PICK_MAIN&, A_TODAY_LIVE_ONE_PICK_MAIN& answer) {
    answer = {ThisWeek(player)};
    // Must come after ThisWeek, whose CloseWeeks writes the rows that are told here. The lobby
    // doesn't tell them, so they wait until this page is opened.
    TellWeeks(player);
    return S_SUCCESS;
});

// What each of them did last. Who begins on the mound does so every few days.
std::vector<const League::BoxLine*> LastLines(const std::map<int, int>& players) {
    constexpr int longAgo = 14;
    std::map<int, const League::BoxLine*> found;
    const int end = FirstOpenDay();
    // Goes from the newest day back, and try_emplace keeps the first line found, so each player
    // has his latest. It stops early once all are found; who has no line within 14 days is left
    // out. The pointers stay good because BoxScores keeps its days.
    for (int day = end - 1; day >= end - longAgo && found.size() < players.size(); --day)
        for (auto& line : League::BoxScores(day))
            if (players.contains(line.playerTID)) found.try_emplace(line.playerTID, &line);
    std::vector<const League::BoxLine*> lines;
    for (auto& [playerTID, line] : found) lines.push_back(line);
    return lines;
}

const Handler players([](Session& player, const R_TODAY_LIVE_ONE_PICK_PLAYER_LIST&,
                         A_TODAY_LIVE_ONE_PICK_PLAYER_LIST& answer) {
    E_TODAY_LIVE_ONE_PICK_PLAYER_LIST list;
    E_TODAY_LIVE_ONE_PICK_HITTER_RECORD batters;
    E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD pitchers;
    auto counts = PickCounts(player, Day::Today());
    // The total is of all picks, also of players who have no recent line and so don't appear in
    // the list.
    for (auto& [playerTID, people] : counts) answer.totalPickCount += people;
    for (auto* line : LastLines(PlayersOf(Day::Today()))) {
        // The subscript gives 0 for a player whom nobody picked. The list has everybody found, and
        // his record goes to the pitchers or the batters, depending on whether the line has a
        // pitcher.
        list.players.push_back({line->playerTID, line->points, counts[line->playerTID]});
        if (line->pitcher)
            pitchers.lines.push_back({line->playerTID, *line->pitcher});
        else
            batters.lines.push_back({line->playerTID, line->batter});
    }
    player.Send(list);
    player.Send(batters);
    player.Send(pitchers);
    return S_SUCCESS;
});

// Until the first pitch he may think again. Nobody carries him twice in a week.
const Handler choose([](Session& player, const R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE& asked,
                        A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE& answer) {
    const int today = Day::Today();
    if (!Predictions::isOpen(player)) return E_TODAYMODE_NOT_TIME_TO_CHOOSE;
    if (!PlayersOf(today).contains(asked.playerTID)) return E_TODAYMODE_NOT_SELECTABLE_PLAYER;
    // Today's own row is passed over, since it is about to be replaced: the same player may be
    // sent again today. One picked on Tuesday is refused on Thursday and free again on the next
    // Monday.
    for (auto& [day, picked] : PicksOf(player, MondayOf(today)))
        if (day != today && picked == asked.playerTID) return E_TODAYMODE_DO_NOT_DUPLICATE_PLAYER;
    player.store().Run("INSERT OR REPLACE INTO onePick (account, day, player) VALUES (?, ?, ?)", player.account, today,
                       asked.playerTID);
    answer = {Day::Now().date(), asked.playerTID};
    return S_SUCCESS;
});

const Handler ranking([](Session& player, const R_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING&,
                         A_TODAY_LIVE_ONE_PICK_WEEKLY_RANKING& answer) {
    Neighbours::MoveIn(player);
    const size_t most = size_t(TodayModeDefineTBL::GetData(TodayModeDefine::ONEPICK_RANK_MAX));
    for (auto& [account, points, rank] : RankingOf(player, MondayOfThisWeek(), FirstOpenDay())) {
        // Limits the rows and not the rank, so some who share the last rank shown may be missing.
        if (answer.rows.size() == most) break;
        answer.rows.push_back({account, Looks::Worn(player.store(), account, Looks::Kind::Emblem), rank, points,
                               Names::Of(player.store(), account)});
    }
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::OnePick
