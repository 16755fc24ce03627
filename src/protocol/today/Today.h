#pragma once
#include "facts/today/TodayMatchPredictResult.h"
#include "facts/today/TodayModeManager.h"
#include "net/Result.h"

class PacketRead;

// The league's games of the day. The answers to the lobby's questions are received there; the others belong to the
// mode.
namespace Net::GProtocol {
// And then the games and the pick, while there is a season
Result OnSend_R_MAINSCENE_LIVE_TIME_STATUS(bool isAwaited = true);
Result OnSend_R_MAINSCENE_LIVE_PREDICT(bool isAwaited = true);
Result OnSend_R_MAINSCENE_DAILY_ONE_PICK();

Result OnSend_R_TODAY_LIVE_TIME_STATUS();
Result OnSend_R_TODAY_LIVE_ONE_PICK_MAIN();
Result OnSend_R_TODAY_LIVE_PREDICT_MAIN();
Result OnSend_R_TODAY_LIVE_PREDICT_TEAM_CHOICE(const std::vector<Today::LiveMatchPredictData>& predictions);
Result OnSend_R_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(const Today::MatchInfo& match);
Result OnSend_R_TODAY_LIVE_ROSTER(const std::string& gameKey, int homeTeamGroupTID, int awayTeamGroupTID);

Result OnRecv_A_TODAY_LIVE_TIME_STATUS(PacketRead& packet);
Result OnRecv_A_TODAY_LIVE_ONE_PICK_MAIN(PacketRead& packet);
Result OnRecv_A_TODAY_LIVE_PREDICT_MAIN(PacketRead& packet);
Result OnRecv_A_TODAY_LIVE_PREDICT_TEAM_CHOICE(PacketRead& packet);
Result OnRecv_E_TODAY_LIVE_PREDICT_HIT_RESULT(PacketRead& packet, Today::TodayMatchPredictResult& result);
Result OnRecv_A_TODAY_LIVE_PREDICT_TEAM_DETAIL_INFO(PacketRead& packet, std::string& gameKey, int& matchNumber);
Result OnRecv_A_TODAY_LIVE_ROSTER(PacketRead& packet, std::string& gameKey);
}  // namespace Net::GProtocol
