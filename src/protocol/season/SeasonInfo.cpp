#include "protocol/season/SeasonInfo.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/packets/SeasonPackets.h"

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr, MyClub::Utility::seasonMgr;

namespace Net::GProtocol {
namespace {
constexpr uint16_t noSeries = 1001, unknownTeam = 1001, noSchedule = 1001;

Result With(Result result, uint16_t clientCode) {
    result.SetClientResult(clientCode);
    return result;
}

// These go out even while an earlier one still waits for its answer.
template <class Body>
Result Ask(const Body& body) {
    Result result = Request(body);
    return result == Result::Locked() ? Send(body) : result;
}

// Unless its reader gets to the end, the load has failed.
template <class Body>
Result ReadSlice(PacketRead& packet, Body& answer) {
    seasonMgr().loadState = SeasonLoadState::Failed;
    return Answer(packet, answer);
}

template <class Record, class Values>
void Fill(Record& record, const Values& values) {
    std::copy_n(values.begin(), +Record::Type::RecordMax, record.record.begin());
}

template <class Record>
void SetTotals(const std::vector<A_SEASON_INFO_RECORD::Team>& totals, Record TeamTotalRecord::*kind) {
    for (auto& from : totals)
        if (auto team = scheduleMgr().teamMgr.FindTeam(from.teamTID))
            Fill(team->seasonRecords().totalRecord.*kind, from.values);
}

template <class Record>
void InsertRecords(const std::vector<A_SEASON_INFO_RECORD::Player>& players,
                   void (TeamRecord::*insert)(Shared<Record>, bool)) {
    for (auto& from : players) {
        auto team = scheduleMgr().teamMgr.FindTeamOfPlayer(from.cardUID);
        if (!team) continue;
        auto card = team->teamRoster->FindCard(from.cardUID);
        auto record = MakeShared<Record>(from.cardUID, card->cardTID(), team->teamTID);
        record->position = +card->mainPosition();
        Fill(*record, from.values);
        (team->seasonRecords().*insert)(record, true);
    }
}

void SetCareer(Team& own, const A_SEASON_INFO_RECORD& answer) {
    own.totalResult = {answer.totalWin, answer.totalLose, answer.totalDraw};
    auto& totals = own.totalRecord.emplace(own.teamTID, own.teamTID);
    Fill(totals.pitcherRecords, answer.totalPitching);
    Fill(totals.batterRecords, answer.totalBatting);
}

// How he has fared against each team follows from the scores.
void CountMeetings(ScheduleManager& league) {
    for (auto& team : league.teamMgr.teams) team->recordInfo.otherRecord = {};
    const int own = league.userTeamTID();
    for (auto& game : league.pennantRace.matchSchedule.matchInfos) {
        if (!game->isMatchEnd || !game->Has(own)) continue;
        const int other = game->awayTeamID == own ? game->homeTeamID : game->awayTeamID;
        if (auto team = league.teamMgr.FindTeam(other))
            team->recordInfo.otherRecord.Result(game->GetTeamScoreByTeamTID(own) - game->GetTeamScoreByTeamTID(other));
    }
}
}  // namespace

Result OnSend_R_SEASON_PLAY_INFO() { return Ask(R_SEASON_PLAY_INFO()); }
Result OnSend_R_SEASON_INFO() { return Ask(R_SEASON_INFO()); }
Result OnSend_R_SEASON_INFO_TEAM() { return Ask(R_SEASON_INFO_TEAM()); }
Result OnSend_R_SEASON_INFO_RECORD() { return Ask(R_SEASON_INFO_RECORD()); }
Result OnSend_R_SEASON_INFO_ROUND() { return Ask(R_SEASON_INFO_ROUND()); }
Result OnSend_R_SEASON_DESTROY() { return Ask(R_SEASON_DESTROY()); }
Result OnSend_R_SEASON_START(int seasonLevel, int userTeamTID) {
    return Ask(R_SEASON_START{.level = uint8_t(seasonLevel), .userTeamTID = userTeamTID});
}

void RestClub() {
    for (auto& card : DataCenter::Inst::myClubMgr->roster->GetPlayers()) card->useStamina = card->fatigue = 0;
}

bool isNoSeason(const Result& info) {
    return info.returnCode() == ReturnCode::E_SEASON_NEED_CREATE || info.client() == noSeries;
}

Result OnRecv_A_SEASON_PLAY_INFO(PacketRead& packet) {
    A_SEASON_PLAY_INFO answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& season = seasonMgr();
    season.SetGameCount(answer.gameCount, answer.addGameCount);
    season.scheduleMgr.Set(SeriesType(answer.seriesType), answer.level, answer.round);
    for (auto& each : answer.levels)
        season.levelMgr.Add(each.level, {each.winCount, each.playCount, each.isFirstWin > 0});
    if (answer.seriesType) season.createState = SeasonCreateState::WasCreated;
    season.loadState = SeasonLoadState::BaseInfo;
    return result;
}

Result OnRecv_A_SEASON_INFO(PacketRead& packet) {
    A_SEASON_INFO answer;
    auto result = ReadSlice(packet, answer);
    if (!result.isOK()) return result;
    if (!answer.seriesType) return With(result, noSeries);
    const auto stage = SeriesType(answer.seriesType);
    auto& league = scheduleMgr();
    seasonMgr().SetGameCount(answer.gameCount, answer.addGameCount);
    league.Start(answer.userTeamTID, answer.level, false);
    league.scheduleInfo.calendar = answer.calendar;
    league.scheduleInfo.hrDerbyIndex = answer.hrDerbyIndex;
    league.scheduleInfo.allStarIndex = answer.allStarIndex;
    league.Reset(stage, answer.round, answer.isPlaying ? MatchState::Playing : MatchState::Waiting);
    league.Result(answer.seriesRank, answer.pennantRaceRank, answer.isPostSeason);
    const bool isOver = stage == SeriesType::SeasonResult;
    league.scheduleInfo.progressState = isOver ? ProgressState::End : ProgressState::Ing;
    seasonMgr().loadState = isOver ? SeasonLoadState::Ending : SeasonLoadState::TeamInfo;
    return result;
}

Result OnRecv_A_SEASON_INFO_TEAM(PacketRead& packet) {
    A_SEASON_INFO_TEAM answer;
    auto result = ReadSlice(packet, answer);
    if (!result.isOK()) return result;
    auto& league = scheduleMgr();
    league.teamMgr.Clear();
    for (auto& from : answer.teams) {
        auto team = league.BuildSeasonTeam(from.teamTID, from.teamTID == league.userTeamTID());
        if (!team) return With(result, unknownTeam);
        team->rankInfo->ApplyTeamRecord(from.win, from.lose, from.draw, int8_t(from.streak));
        team->totalResult = {from.win, from.lose, from.draw};
        team->SetStarter(from.starter);
    }
    league.InitSeasonTeamRecords();
    seasonMgr().loadState = SeasonLoadState::Record;
    return result;
}

Result OnRecv_A_SEASON_INFO_RECORD(PacketRead& packet) {
    A_SEASON_INFO_RECORD answer;
    auto result = ReadSlice(packet, answer);
    if (!result.isOK()) return result;
    if (auto own = scheduleMgr().userTeam()) SetCareer(*own, answer);
    SetTotals(answer.pitching, &TeamTotalRecord::pitcherRecords);
    SetTotals(answer.batting, &TeamTotalRecord::batterRecords);
    InsertRecords(answer.pitchers, &TeamRecord::InsertPitcherRecord);
    InsertRecords(answer.batters, &TeamRecord::InsertBatterRecord);
    scheduleMgr().ClearPlayerRankings();
    seasonMgr().loadState = SeasonLoadState::Schedule;
    return result;
}

Result OnRecv_A_SEASON_INFO_ROUND(PacketRead& packet) {
    A_SEASON_INFO_ROUND answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& race = scheduleMgr().pennantRace;
    if (!race.isValid()) return With(result, noSchedule);
    for (auto& from : answer.games)
        if (auto game = race.matchSchedule.Find(from.round, from.awayTeamTID, from.homeTeamTID)) {
            game->Result(from.awayScore, from.homeScore);
            game->ResultEx(from.awayPitcherUID, from.homePitcherUID);
        }
    CountMeetings(scheduleMgr());
    return result;
}

Result OnRecv_A_SEASON_START(PacketRead& packet) {
    A_SEASON_START answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    seasonMgr().createState = SeasonCreateState::NowCreate;
    seasonMgr().loadState = SeasonLoadState::BaseInfo;
    RestClub();
    return result;
}

Result OnRecv_A_SEASON_DESTROY(PacketRead& packet) {
    A_SEASON_DESTROY answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    seasonMgr().CleanUp();
    RestClub();
    return result;
}
}  // namespace Net::GProtocol
