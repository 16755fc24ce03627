#include "protocol/today/Today.h"

#include "cards/utility/TeamUtility.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/lobby/Awaited.h"
#include "protocol/packets/TodayPackets.h"

using namespace TodayModeUtility;

namespace Net::GProtocol {
namespace {
DataCenter::TodayModeManager& Mode() { return *DataCenter::Inst::todayMgr; }

// For who writes into it.
DataCenter::TodayModeManager& ChangedMode() {
    DataCenter::TodayModeManager::changed.Raise();
    return Mode();
}

Result OnStatus(const Result& result, const TODAY_STATUS& from) {
    if (!result.isOK()) return result;
    auto& mode = ChangedMode();
    auto& state = mode.state;
    state.serverTime = from.serverTime;
    state.currentWeekNo = from.currentWeekNo;
    state.SetState(Today::LiveMatchStatus(from.liveState));
    state.stateRemainTime = from.remainSec;
    state.remainTimer.Active(from.remainSec);
    state.seasonStatus = Today::SeasonStatus(from.seasonStatus);
    mode.live.matchSimulationMgr.Initialize(state.serverTime);
    return result;
}

Result OnPicks(const Result& result, const TODAY_PICKS& from) {
    if (!result.isOK()) return result;
    auto& mode = ChangedMode();
    auto& common = mode.common;
    common.choiceList.clear();
    common.todayChoice = {};
    mode.pick.userRank = from.rank;
    mode.pick.userPoint = 0;
    for (auto& pick : from.picks) {
        common.choiceList.push_back({pick.playerTID, GetLivePlayerTIDtoCardTID(pick.playerTID), pick.point,
                                     pick.pickDate, pick.isMatchProgress});
        mode.pick.userPoint += pick.point;
        if (mode.state.IsGameDay(pick.pickDate)) common.todayChoice = common.choiceList.back();
    }
    return result;
}

Today::TeamInfo OnRead_TodayTeamInfo(const TODAY_GAME::Team& from) {
    return {GetTeamTIDByTeamGroupTID(from.teamGroupTID), from.teamGroupTID,
            GetLivePlayerTIDtoCardTID(from.startPitcher), from.predictCount, from.score};
}

template <class Prediction>
Result OnGames(const Result& result, const TODAY_GAMES<Prediction>& from) {
    if (!result.isOK()) return result;
    auto& live = ChangedMode().live;
    live.matchMgr = {};
    live.matchPredictMgr = {};
    constexpr bool isForLobby = std::is_same_v<Prediction, TODAY_SHORT_PREDICTION>;
    for (auto& game : from.games)
        live.matchMgr.dic[game.gameKey] = {.gameKey = game.gameKey,
                                           .matchNumber = game.matchNumber,
                                           .away = OnRead_TodayTeamInfo(game.away),
                                           .home = OnRead_TodayTeamInfo(game.home),
                                           .matchState = Today::MatchProgressStatus(game.matchState),
                                           .matchDate = from.date,
                                           .matchStartTime = game.startTime,
                                           .isMatchEnd = isForLobby ? game.isMatchEnd == 1 : game.isMatchEnd != 0,
                                           .isMatchCancel = game.isMatchCancel,
                                           .gameStatusID = Today::GameStatus(game.gameStatus)};
    for (auto& prediction : from.predictions)
        if (auto* match = live.matchMgr.Get(prediction.matchNumber))
            live.matchPredictMgr.dic[match->gameKey] = {match->gameKey, match->matchNumber,
                                                        GetTeamTIDByTeamGroupTID(prediction.teamGroupTID)};
    // The player may be looking at one of them.
    std::erase_if(live.matchDetailInfoMgr.dic, [&](auto& each) { return !live.matchMgr.Get(each.first); });
    return result;
}
}  // namespace

Result OnSend_R_MAINSCENE_LIVE_TIME_STATUS(bool isAwaited) {
    return AskForLobby(R_MAINSCENE_TODAYLIVE_STATUS(), isAwaited);
}
Result OnSend_R_MAINSCENE_LIVE_PREDICT(bool isAwaited) { return AskForLobby(R_MAINSCENE_LIVE_PREDICT(), isAwaited); }
Result OnSend_R_MAINSCENE_DAILY_ONE_PICK() { return Request(R_MAINSCENE_DAILY_ONE_PICK(), Waiting::Hidden); }
Result OnSend_R_TODAY_LIVE_TIME_STATUS() { return Request(R_TODAY_LIVE_TIME_STATUS()); }
Result OnSend_R_TODAY_LIVE_ONE_PICK_MAIN() { return Request(R_TODAY_LIVE_ONE_PICK_MAIN(), Waiting::Hidden); }
Result OnSend_R_TODAY_LIVE_PREDICT_MAIN() { return Request(R_TODAY_LIVE_PREDICT_MAIN()); }

Result OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE(const std::vector<Today::LiveMatchPredictData>& predictions) {
    if (predictions.empty()) return Result::Failed();
    R_TODAY_LIVE_PREDICT_TEAM_CHOICE request;
    for (auto& prediction : predictions)
        request.predictions.push_back({prediction.gameKey, prediction.matchNumber,
                                       Manage::Utility::GetTeamGroupTIDFromTeamTID(prediction.predictTeamID)});
    return Request(request);
}

Result OnRecv_A_TODAY_LIVE_TIME_STATUS(PacketRead& packet) {
    A_TODAY_LIVE_TIME_STATUS answer;
    return OnStatus(Answer(packet, answer), answer);
}
Result OnRecv_A_TODAY_LIVE_ONE_PICK_MAIN(PacketRead& packet) {
    A_TODAY_LIVE_ONE_PICK_MAIN answer;
    return OnPicks(Answer(packet, answer, Waiting::Hidden), answer);
}
Result OnRecv_A_TODAY_LIVE_PREDICT_MAIN(PacketRead& packet) {
    A_TODAY_LIVE_PREDICT_MAIN answer;
    return OnGames(Answer(packet, answer), answer);
}

// What was refused is forgotten: also then it is seen anew what he has called.
Result OnRecv_A_TODAY_LIVE_PREDICT_TEAM_CHOICE(PacketRead& packet) {
    A_TODAY_LIVE_PREDICT_TEAM_CHOICE answer;
    auto result = Answer(packet, answer);
    auto& predictions = ChangedMode().live.matchPredictMgr.dic;
    for (auto& chosen : answer.predictions)
        predictions[chosen.gameKey] = {chosen.gameKey, chosen.matchNumber,
                                       GetTeamTIDByTeamGroupTID(chosen.teamGroupTID)};
    return result;
}

Result OnRecv_E_TODAY_LIVE_PREDICT_HIT_RESULT(PacketRead& packet, Today::TodayMatchPredictResult& result) {
    auto event = ReadFields<E_TODAY_LIVE_PREDICT_HIT_RESULT>(packet);
    result = {event.itemTID, event.itemCount};
    for (auto& game : event.games)
        result.results[game.matchNumber] = {.isCancel = game.isCancel,
                                            .awayTeamTID = GetTeamTIDByTeamGroupTID(game.awayTeamGroupTID),
                                            .awayScore = game.awayScore,
                                            .homeTeamTID = GetTeamTIDByTeamGroupTID(game.homeTeamGroupTID),
                                            .homeScore = game.homeScore};
    for (auto& prediction : event.predictions) {
        auto& game = result.results[prediction.matchNumber];
        game.predictTeamTID = GetTeamTIDByTeamGroupTID(prediction.teamGroupTID);
        game.isPredictHit = prediction.isHit == 1;
    }
    return Result::OK();
}

namespace {
void Count(int answers) {
    while (answers--)
        BehaviorFlagManager::Inst().AddConditionCount(BehaviorFlagManager::BehaviorFlag::ENTER_SCENE_MAINMENU);
}
}  // namespace
}  // namespace Net::GProtocol

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;

// The lobby waits for three answers. Without a season this is all of them.
RECEIVE(A_MAINSCENE_TODAYLIVE_STATUS) {
    Net::A_MAINSCENE_TODAYLIVE_STATUS answer;
    const auto waiting = Net::WaitingFor(Net::R_MAINSCENE_TODAYLIVE_STATUS::id);
    auto result = OnStatus(Net::Answer(packet, answer, waiting), answer);
    bool isOffSeason = result.isOK() && Mode().state.seasonStatus != Today::SeasonStatus::Start;
    Count(isOffSeason ? 3 : 1);
    if (result.isOK() && !isOffSeason) {
        OnSend_R_MAINSCENE_LIVE_PREDICT(waiting == Net::Waiting::Shown);
        OnSend_R_MAINSCENE_DAILY_ONE_PICK();
    }
    return OrShowFailure(result);
}

RECEIVE(A_MAINSCENE_LIVE_PREDICT) {
    Net::A_MAINSCENE_LIVE_PREDICT answer;
    auto result = OnGames(Net::Answer(packet, answer, Net::WaitingFor(Net::R_MAINSCENE_LIVE_PREDICT::id)), answer);
    Count(1);
    return result;
}

RECEIVE(A_MAINSCENE_DAILY_ONE_PICK) {
    Net::A_MAINSCENE_DAILY_ONE_PICK answer;
    auto result = OnPicks(Net::Answer(packet, answer, Net::Waiting::Hidden), answer);
    Count(1);
    return OrShowFailure(result);
}
