/*
 * Answers short questions about the season, each for two pairs of packets that carry the same
 * content. SeasonBrief copies the player's row of clubStanding into the answer; SeasonTeams lists
 * wins, draws and losses of the teams in his season. Both are templates, made once for each pair
 * of request and answer.
 */
#include "protocol/packets/ClubBriefPackets.h"
#include "service/season/Season.h"
#include "service/server/Handler.h"

namespace Service {
namespace {
using namespace Net;

template <class Request, class Answer>
Handler SeasonBrief() {
    return Handler([](Session& player, const Request&, Answer& answer) {
        // Columns and std::tie go by position, so both lists must change together. Without a row
        // the answer keeps its defaults.
        for (auto& row : player.store().Rows<int, int, int, int, int, int, int>(
                 "SELECT overall, seasonSeries, seasonLevel, round, win, draw, lose FROM clubStanding WHERE account = "
                 "?",
                 player.account))
            std::tie(answer.overall, answer.seriesType, answer.leagueLevel, answer.leagueRound, answer.totalWin,
                     answer.totalDraw, answer.totalLose) = row;
        return S_SUCCESS;
    });
}

template <class Request, class Answer>
Handler SeasonTeams() {
    return Handler([](Session& player, const Request&, Answer& answer) {
        auto season = Season::Find(player);
        // No season is no error: the list of teams stays empty.
        if (!season) return S_SUCCESS;
        const auto standings = Season::Standings(player, *season);
        for (auto& team : standings.teamRanks)
            answer.teams.push_back({.teamTID = team->teamID,
                                    .win = uint8_t(team->winCount),
                                    .draw = uint8_t(team->drawCount),
                                    .lose = uint8_t(team->loseCount)});
        return S_SUCCESS;
    });
}

const Handler briefs[] = {SeasonBrief<R_MAINSCENE_SEASON_INFO, A_MAINSCENE_SEASON_INFO>(),
                          SeasonBrief<R_SEASON_BRIEF_INFO, A_SEASON_BRIEF_INFO>(),
                          SeasonTeams<R_MAINSCENE_SEASON_TEAM_INFO, A_MAINSCENE_SEASON_TEAM_INFO>(),
                          SeasonTeams<R_SEASON_BRIEF_TEAM_INFO, A_SEASON_BRIEF_TEAM_INFO>()};
}  // namespace
}  // namespace Service
