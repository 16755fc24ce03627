// A season is started, loaded and given up.
#include <set>

#include "facts/season/tables/SeasonPostSeasonTBL.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "service/club/Club.h"
#include "service/season/Records.h"
#include "service/season/Stamina.h"
#include "service/season/Wages.h"
#include "service/server/Handler.h"

namespace Service::Season {
namespace {
using namespace Net;
using Records::Line, Records::Span;

// Who comes in last plays each of the series.
int LastSeed(const MyClub::Season::SeasonCalendar& season) {
    int last = 0;
    for (auto& series : SeasonPostSeasonTBL::GetDatas(season.postSeasonCase()))
        last = std::max({last, series.firstSeedNo, series.secondSeedNo});
    return last;
}

const Handler start([](Session& player, const R_SEASON_START& asked, A_SEASON_START&) {
    const int team = Club::Require(player).teamTID;
    if (Find(player)) return E_SEASON_ALREADY_START;
    auto level = SeasonSettingDifficultTBL::GetData(asked.level);
    const SeasonLevels results = Levels(player);
    if (!level || !results.IsOpen(asked.level)) return E_UNKNOWN;
    State state{.level = asked.level,
                .teamTID = team,
                .stage = SeriesType::PennantRace,
                .round = 1,
                .calendar = SeasonSpecTBL::CalendarAfter(results.seasons())};
    if (asked.userTeamTID != team || !state.seasonCalendar().isOwnClubIn()) return E_TEAMUID_IS_INVALID;
    if (!level->gameCount) {
        state.stage = SeriesType::PostSeason_C;
        state.isPostSeason = true;
        state.pennantRank = LastSeed(state.seasonCalendar());
    }
    Save(player, state);
    Stamina::Reset(player);
    return S_SUCCESS;
});

const Handler destroy([](Session& player, const R_SEASON_DESTROY&, A_SEASON_DESTROY&) {
    Require(player);
    Erase(player);
    Stamina::Reset(player);
    return S_SUCCESS;
});

const Handler playInfo([](Session& player, const R_SEASON_PLAY_INFO&, A_SEASON_PLAY_INFO& answer) {
    const State state = Find(player).value_or(State());
    answer = {uint8_t(state.level), uint8_t(state.stage), uint8_t(state.round), uint8_t(PaidGames(player)),
              uint8_t(AddedGames(player))};
    const SeasonLevels levels = Levels(player);
    for (auto& row : SeasonSettingDifficultTBL::GetDatas())
        if (auto result = levels.GetData(row.level); result.playCount || result.winCount)
            answer.levels.push_back({.level = uint8_t(row.level),
                                     .playCount = result.playCount,
                                     .winCount = result.winCount,
                                     .isFirstWin = result.isFirstWin});
    return S_SUCCESS;
});

const Handler info([](Session& player, const R_SEASON_INFO&, A_SEASON_INFO& answer) {
    const State state = Require(player);
    answer = {.calendar = uint8_t(state.calendar),
              .level = uint8_t(state.level),
              .seriesType = uint8_t(state.stage),
              .userTeamTID = state.teamTID,
              .round = uint8_t(state.round),
              .hrDerbyIndex = uint8_t(state.hrDerbyIndex),
              .allStarIndex = uint8_t(state.allStarIndex),
              .isPlaying = state.isMatchOpen,
              .isPostSeason = state.isPostSeason,
              .seriesRank = uint8_t(state.seriesRank),
              .pennantRaceRank = uint8_t(state.pennantRank),
              .gameCount = uint8_t(PaidGames(player)),
              .addGameCount = uint8_t(AddedGames(player))};
    return S_SUCCESS;
});

// In the level's order, which the game keeps among players who are tied.
const Handler teams([](Session& player, const R_SEASON_INFO_TEAM&, A_SEASON_INFO_TEAM& answer) {
    const State state = Require(player);
    const auto standings = Standings(player, state);
    for (int teamTID : state.seasonCalendar().teams()) {
        auto& team = *standings.Find(teamTID);
        answer.teams.push_back({teamTID, uint8_t(team.gameCount() % MyClub::Season::MaxStarter), uint8_t(team.winCount),
                                uint8_t(team.drawCount), uint8_t(team.loseCount),
                                uint8_t(std::clamp(team.winContinue, INT8_MIN, INT8_MAX))});
    }
    return S_SUCCESS;
});

// The list has only so many places: those who played least are left out.
void AddPlayers(std::vector<A_SEASON_INFO_RECORD::Player>& list, std::vector<Line> lines) {
    std::ranges::stable_sort(lines, std::greater(), [](const Line& line) { return line.counters[0]; });
    lines.resize(std::min(lines.size(), size_t(UINT8_MAX)));
    for (auto& line : lines) {
        auto& to = list.emplace_back(line.cardUID).values;
        std::ranges::transform(line.counters, to.begin(),
                               [](int count) { return int16_t(std::min(count, INT16_MAX)); });
    }
}

const Handler records([](Session& player, const R_SEASON_INFO_RECORD&, A_SEASON_INFO_RECORD& answer) {
    const State state = Require(player);
    const Career career = CareerOf(player);
    answer = {career.win, career.lose, career.draw};
    for (auto& line : Records::All(player, Span::Career))
        (line.isPitcher ? answer.totalPitching : answer.totalBatting) = line.counters;

    const Span span = SeasonSettingDifficultTBL::HasPennantRace(state.level) ? Span::PennantRace : Span::PostSeason;
    std::set<int> owned;
    for (auto& card : Cards::All(player)) owned.insert(card.uid);
    std::vector<Line> pitchers, batters;
    for (auto& line : Records::All(player, span)) {
        if (line.cardUID == Line::wholeTeam)
            (line.isPitcher ? answer.pitching : answer.batting).push_back({line.teamTID, line.counters});
        else if (line.teamTID != state.teamTID || owned.contains(line.cardUID))
            (line.isPitcher ? pitchers : batters).push_back(line);
    }
    AddPlayers(answer.pitchers, std::move(pitchers));
    AddPlayers(answer.batters, std::move(batters));
    return S_SUCCESS;
});

const Handler rounds([](Session& player, const R_SEASON_INFO_ROUND&, A_SEASON_INFO_ROUND& answer) {
    Require(player);
    for (auto& game : Games(player))
        if (game.stage == SeriesType::PennantRace)
            answer.games.push_back({uint8_t(game.round), game.awayTID, game.homeTID, int16_t(game.awayScore),
                                    int16_t(game.homeScore), game.awayPitcherTID, game.homePitcherTID});
    return S_SUCCESS;
});
}  // namespace
}  // namespace Service::Season
