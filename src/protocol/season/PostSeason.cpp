#include "protocol/season/PostSeason.h"

#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "net/Request.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/season/SeasonInfo.h"
#include "protocol/season/SeasonMatch.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

namespace Net::GProtocol {
namespace {
constexpr uint16_t seriesNotEnded = 1001, noFinishedGame = 1002, noOwnGame = 1001, noBracket = 1001;

Result RefusedByGame(uint16_t clientCode) { return {0, clientCode}; }

void ReplayInBracket(ScheduleManager& league, SeriesType stage, const POSTSEASON_GAME& told) {
    PostSeason& bracket = league.postSeason;
    PostSeasonSchedule* series = bracket.FindScheduleByMatchTeam(stage, told.awayTeamTID, told.homeTeamTID);
    if (!series) return;
    if (auto game = series->matchSchedule.Find(told.round, told.awayTeamTID, told.homeTeamTID)) {
        game->Result(told.awayScore, told.homeScore);
        game->ResultEx(told.awayPitcherUID, told.homePitcherUID);
    }
    series->RefreshSeries();
    if (series->isSeriesEnding() && bracket.IsSeriesEnding(stage)) league.ApplyNextSeries(SeriesType(+stage + 1));
}
}  // namespace

Result OnSend_R_SEASON_REWARD() {
    scheduleMgr().ClearPlayerRankings();
    R_SEASON_REWARD asked;
    for (auto& award : scheduleMgr().playerAwardMgr().GatherAwardPlayers(1))
        asked.awards.push_back(
            {uint8_t(award.type), uint8_t(award.ranking), award.record->cardTID, award.record->teamTID});
    return Request(asked);
}

Result OnRecv_A_SEASON_REWARD(PacketRead& packet) {
    A_SEASON_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    scheduleMgr().Next(SeriesType(answer.seriesType), 1, false);
    RestClub();
    return result;
}

// It goes out even while an earlier one still waits for its answer.
Result OnSend_R_SEASON_POSTSEASON_INFO() {
    Result result = Request(R_SEASON_POSTSEASON_INFO());
    return result == Result::Locked() ? Send(R_SEASON_POSTSEASON_INFO()) : result;
}

Result OnRecv_A_SEASON_POSTSEASON_INFO(PacketRead& packet) {
    A_SEASON_POSTSEASON_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& league = scheduleMgr();
    for (auto& told : answer.teams)
        if (auto team = league.teamMgr.FindTeam(told.teamTID)) {
            team->seedNo = told.seed;
            team->rankInfo->prevRanking = std::exchange(team->rankInfo->ranking, told.rank);
        }
    if (!league.ApplyPostSeason()) return RefusedByGame(noBracket);
    for (auto& told : answer.games) ReplayInBracket(league, SeriesType(told.seriesType), told.game);
    return result;
}

Result OnSend_R_SEASON_POSTSEASON_SIMULATION(SeriesType stage, int firstRound) {
    const PostSeason& bracket = scheduleMgr().postSeason;
    if (!bracket.IsSeriesEnding(stage)) return RefusedByGame(seriesNotEnded);
    R_SEASON_POSTSEASON_SIMULATION asked;
    for (auto& series : bracket.schedules) {
        if (series.seriesType != stage) continue;
        for (auto& game : series.GatherResultMatches(firstRound))
            asked.games.push_back({uint8_t(game->roundNumber), game->homeTeamID, game->awayTeamID,
                                   uint16_t(game->homeTeamScore), uint16_t(game->awayTeamScore), game->homePitcherUID,
                                   game->awayPitcherUID});
    }
    return asked.games.empty() ? RefusedByGame(noFinishedGame) : Request(asked);
}

Result OnRecv_A_SEASON_POSTSEASON_SIMULATION(PacketRead& packet) {
    A_SEASON_POSTSEASON_SIMULATION answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    const bool isBeyondResult = answer.seriesType > +SeriesType::SeriesResult;
    scheduleMgr().Next(SeriesType(answer.seriesType - isBeyondResult), 1, false);
    return result;
}

Result OnRecv_E_SEASON_POSTSEASON_SERVER_SIMULATION_END(PacketRead& packet) {
    ReadFields<E_SEASON_POSTSEASON_SERVER_SIMULATION_END>(packet);
    return Result::OK();
}

Result OnSend_R_SEASON_POSTSEASON_MATCH_START(Match::PlayType type, Match::PlayStyle style, int ticketUID,
                                              bool isSkip) {
    const MatchPlay* own = scheduleMgr().GetUserMatchPlay();
    if (!own) return RefusedByGame(noOwnGame);
    return Request(R_SEASON_POSTSEASON_MATCH_START{ConvertPlayTypeToByte(type), uint8_t(style), ticketUID,
                                                   own->matchInfo->homeTeamID, own->matchInfo->awayTeamID, isSkip});
}

Result OnRecv_A_SEASON_POSTSEASON_MATCH_START(PacketRead& packet) {
    A_SEASON_POSTSEASON_MATCH_START answer;
    auto result = Answer(packet, answer);
    return result.isOK() ? OnRead_SEASON_MATCH_START(answer.terms, answer.sides, answer.pitchCount) : result;
}

Result OnSend_R_SEASON_POSTSEASON_MATCH_END() { return Request(R_SEASON_POSTSEASON_MATCH_END()); }

Result OnRecv_A_SEASON_POSTSEASON_MATCH_END(PacketRead& packet) {
    A_SEASON_POSTSEASON_MATCH_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& league = scheduleMgr();
    league.Result(answer.seriesRank, 0, league.scheduleInfo.isHasPostSeason);
    OnRead_SEASON_MATCH_END(answer.pay, SeriesType(answer.seriesType), answer.nextRound);
    return result;
}

Result OnSend_R_SEASON_POSTSEASON_REWARD() { return Request(R_SEASON_POSTSEASON_REWARD()); }

Result OnRecv_A_SEASON_POSTSEASON_REWARD(PacketRead& packet) {
    A_SEASON_POSTSEASON_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    scheduleMgr().scheduleInfo.progressState = ProgressState::Result;
    scheduleMgr().Next(SeriesType(answer.seriesType), 0, false);
    return result;
}

Result OnSend_R_SEASON_END() { return Request(R_SEASON_END()); }

Result OnRecv_A_SEASON_END(PacketRead& packet, MyClubSeasonEndData& end) {
    A_SEASON_END answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    end = {answer.seriesType, answer.leagueLevel};
    RestClub();
    return result;
}
}  // namespace Net::GProtocol
