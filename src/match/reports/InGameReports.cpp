#include "match/reports/InGameReports.h"

#include "account/UserPlayPattern.h"
#include "facts/match/GameSituation.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameKeeper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/change/Change.h"
#include "protocol/quickmatch/MatchReport.h"

namespace Net::GProtocol {
namespace {
using Match::Instance::gameMgr;

std::vector<MATCH_PLAYER_RECORD> OnPack_MATCH_PLAYER_RECORD(const std::vector<Match::xPlayerRecord>& records) {
    std::vector<MATCH_PLAYER_RECORD> block;
    for (auto& record : records)
        block.push_back({record.cardTID, uint8_t(record.recordType), uint8_t(std::min(record.recordValue, UINT8_MAX))});
    return block;
}

std::vector<MATCH_STREAK> OnPack_MATCH_PLAYER_STREAK_RECORD(const std::vector<Match::xStreakRecord>& streaks) {
    std::vector<MATCH_STREAK> block;
    for (auto& [cardTID, type, streak] : streaks)
        block.push_back({cardTID, uint8_t(type), streak.ongoing, streak.maximum});
    return block;
}

std::vector<MATCH_STAMINA> OnPack_MATCH_PLAYER_STAMINA(const Match::Team& team) {
    std::vector<MATCH_STAMINA> block;
    for (const Match::Player* pitcher : team.pitchers)
        if (pitcher) block.push_back({pitcher->cardTID(), uint8_t(pitcher->useStamina), uint8_t(pitcher->fatigue)});
    return block;
}

MATCH_RUNNER RunnerOn(Match::E_PLAYER_POSITION base) {
    if (gameMgr->GetGameState() == Match::GameStateType::ChangeInningEnd) return {};  // they are still walking off
    const Match::Player* runner = Match::Instance::GetPlayer(base);
    const Match::PlayerRecorder* pitcher = runner ? runner->recorder->opponentPitcher : nullptr;
    return pitcher ? MATCH_RUNNER{runner->cardTID(), pitcher->cardTID} : MATCH_RUNNER{};
}

INGAME_NEWS OnPack_INGAME_NEWS() {
    using enum Match::E_PLAYER_POSITION;
    const Match::GameKeeper& keeper = *gameMgr->gameKeeper;
    const Match::GameInfo& game = *gameMgr->gameInfo;
    const Match::GameRecorder& scorer = *gameMgr->gameRecorder;
    const Match::TeamKeepData &away = keeper.awayTeamData, &home = keeper.homeTeamData;
    const bool hasPattern = gameMgr->userPlayPattern && !gameMgr->isHighlightGame();
    return {
        .inning = uint8_t(game.inning()),
        .inningType = uint8_t(game.inningType()),
        .inningScore = int16_t(game.inningScore()),
        .records = {{OnPack_MATCH_PLAYER_RECORD(away.pitcherRecords), OnPack_MATCH_PLAYER_RECORD(home.pitcherRecords)},
                    {OnPack_MATCH_PLAYER_RECORD(away.batterRecords), OnPack_MATCH_PLAYER_RECORD(home.batterRecords)}},
        .streaks = OnPack_MATCH_PLAYER_STREAK_RECORD(keeper.userTeamData().streakRecords),
        .count = {uint8_t(game.outCount()), uint8_t(game.strikeCount()), uint8_t(game.ballCount())},
        .runners = {RunnerOn(ePP_RUNNER_1B), RunnerOn(ePP_RUNNER_2B), RunnerOn(ePP_RUNNER_3B)},
        .decisions = {scorer.winPitcherUID(), scorer.losePitcherUID(), scorer.savePitcherUID()},
        .pattern = hasPattern ? PackPlayPattern(*gameMgr->userPlayPattern) : MATCH_PLAYPATTERN(),
        .situations = OnPack_MATCH_SITUATION(keeper.situations()),
        .stamina = {OnPack_MATCH_PLAYER_STAMINA(*gameMgr->awayTeam), OnPack_MATCH_PLAYER_STAMINA(*gameMgr->homeTeam)}};
}
}  // namespace

std::vector<MATCH_SITUATION> OnPack_MATCH_SITUATION(std::span<const Match::GameSituationInfo> situations) {
    std::vector<MATCH_SITUATION> block;
    for (auto& info : situations.last(std::min<size_t>(situations.size(), UINT8_MAX)))
        block.push_back({info.cardTID, uint8_t(info.inning), uint8_t(info.inningType), uint8_t(info.situation), 0,
                         uint8_t(info.position), uint8_t(info.index), uint8_t(info.overall), uint8_t(info.extraValue)});
    return block;
}

INGAME_TURNEND OnPack_INGAME_TURNEND() {
    return {OnPack_INGAME_NEWS(), gameMgr->defenseTeam().pitcher()->pitchCount,
            uint8_t(gameMgr->attackTeam().curBattingOrder)};
}

INGAME_SKIPPED OnPack_INGAME_SKIPPED() {
    INGAME_SKIPPED report{OnPack_INGAME_NEWS()};
    for (const Match::Team* team : {gameMgr->awayTeam.get(), gameMgr->homeTeam.get()}) {
        const auto side = size_t(team->fieldType());
        for (int inning = 1; int16_t & runs : report.inningScores[side])
            runs = int16_t(gameMgr->gameInfo->gameScore.GetInningScore(inning++, Match::InningType(side)));
        report.pitchCount[side] = team->pitcher()->pitchCount;
        report.batterIndex[side] = uint8_t(team->curBattingOrder);
    }
    return report;
}

INGAME_PLAYER_CHANGE OnPack_INGAME_PLAYER_CHANGE(FieldType side, std::span<const Match::ChangeData> changes) {
    INGAME_PLAYER_CHANGE request{uint8_t(side)};
    for (auto& change : changes) request.changes.push_back({change.outCardTID, change.inCardTID});
    return request;
}

INGAME_INNING_CHANGE OnPack_INGAME_INNING_CHANGE() {
    return {uint8_t(gameMgr->gameInfo->inningType()), uint8_t(gameMgr->gameInfo->inning())};
}

INGAME_HOLDCONDITION OnPack_INGAME_HOLDCONDITION(FieldType side) {
    const Match::GameRecorder& scorer = *gameMgr->gameRecorder;
    return {uint8_t(side), (side == FieldType::Away ? scorer.awayTeam : scorer.homeTeam).holdCondition};
}

Result ForgetIfSent(const Result& report) {
    if (report.isOK()) gameMgr->gameKeeper->Reset();
    return report;
}

Result OnRead_A_INGAME_PLAYER_CHANGE(PacketRead& packet) {
    INGAME_PLAYER_CHANGE answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    std::vector<Match::ChangeData> changes;
    for (auto& change : answer.changes) changes.push_back({change.inCardTID, change.outCardTID});
    gameMgr->gameAct->change.ChangePlayer(FieldType(answer.fieldType), changes, Match::Change::CardsOnBase());
    return result;
}

Result OnRead_A_INGAME_INNING_CHANGE(PacketRead& packet) {
    constexpr uint16_t noKeptMatch = 1001;
    Match::GameKeeper::UnPauseInningChange();
    INGAME_INNING_CHANGE answer;
    auto result = Answer(packet, answer);
    if (result.isOK() && !(gameMgr && gameMgr->gameKeeper)) result.SetClientResult(noKeptMatch);
    return result;
}
}  // namespace Net::GProtocol
