#include "protocol/today/OnePick.h"

#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "net/Request.h"
#include "protocol/packets/OnePickPackets.h"

using TodayModeUtility::GetLivePlayerTIDtoCardTID;

namespace Net::GProtocol {
namespace {
Today::TodayModeData& Players() { return DataCenter::Inst::todayMgr->common; }
Today::Position1PickData& OnePick() { return DataCenter::Inst::todayMgr->pick; }
}  // namespace

Result OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_LIST() {
    auto result = Request(R_TODAY_LIVE_ONE_PICK_PLAYER_LIST(), Waiting::Hidden);
    if (result.isOK()) Players().Clear();
    return result;
}
Result OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(int playerTID) {
    return Request(R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE{playerTID}, Waiting::Hidden);
}

void OnRecv_E_TODAY_LIVE_ONE_PICK_PLAYER_LIST(PacketRead& packet) {
    for (auto& player : ReadFields<E_TODAY_LIVE_ONE_PICK_PLAYER_LIST>(packet).players)
        Players().Add({.playerTID = player.playerTID,
                       .cardTID = GetLivePlayerTIDtoCardTID(player.playerTID),
                       .point = player.point,
                       .pickCount = player.pickCount});
}

void OnRecv_E_TODAY_LIVE_ONE_PICK_HITTER_RECORD(PacketRead& packet) {
    for (auto& line : ReadFields<E_TODAY_LIVE_ONE_PICK_HITTER_RECORD>(packet).lines)
        if (auto* player = Players().GetPlayerByPlayerTID(line.playerTID)) player->yBatterRecord = line.record;
}

void OnRecv_E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD(PacketRead& packet) {
    for (auto& line : ReadFields<E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD>(packet).lines)
        if (auto* player = Players().GetPlayerByPlayerTID(line.playerTID)) player->yPitcherRecord = line.record;
}

Result OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_LIST(PacketRead& packet) {
    A_TODAY_LIVE_ONE_PICK_PLAYER_LIST answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    if (!result.isOK()) return result;
    OnePick().totalPickCount = answer.totalPickCount;
    Players().SetRecommendList();
    return result;
}

Result OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(PacketRead& packet) {
    A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE answer;
    auto result = Answer(packet, answer, Waiting::Hidden);
    if (!result.isOK()) return result;
    Players().SetTodayChoice({.playerTID = answer.playerTID,
                              .cardTID = GetLivePlayerTIDtoCardTID(answer.playerTID),
                              .pickDate = answer.pickDate,
                              .isMatchProgress = true});
    DataCenter::TodayModeManager::changed.Raise();
    return result;
}

void OnRecv_E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD(PacketRead& packet) {
    auto event = ReadFields<E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD>(packet);
    Today::PickWeeklyResultInfo week{
        .playWeek = event.playWeek, .rank = event.rank, .rewardTID = event.rewardTID, .rewardCount = event.rewardCount};
    for (auto& pick : event.picks)
        week.playerList.push_back({.playerTID = pick.playerTID,
                                   .cardTID = GetLivePlayerTIDtoCardTID(pick.playerTID),
                                   .point = pick.point,
                                   .pickDate = pick.pickDate,
                                   .isMatchProgress = pick.isMatchProgress});
    OnePick().weeklyResults.push_back(std::move(week));
}
}  // namespace Net::GProtocol
