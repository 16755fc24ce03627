#pragma once
#include "cards/PlayerBaseList.h"
#include "net/Result.h"

namespace Match {
class GameReward;
}

namespace Net::GProtocol {
// Of the match that the quick match's manager holds.
Result OnSend_N_QUICKMATCH_AI_MATCH_START();
Result OnSend_R_QUICKMATCH_AI_MATCH_END();  // fails for one without a result
void ReportQuickMatch();                    // the same; a failure completes the reward as a refusal does
// They complete the reward, also after a refusal.
Result OnRecv_A_QUICKMATCH_AI_MATCH_END(PacketRead& packet, Match::GameReward& reward);
Result OnRecv_E_NETWORKMATCH_MATCH_END_QUICKMATCH(PacketRead& packet, Match::GameReward& reward);

Result OnSend_R_QUICKMATCH_RANDOM_Q_JOIN(int quickTeamTID, int playTypeSettingTID, int uniformTID,
                                         const PlayerList& players, int pitcherOrder);
Result OnSend_R_QUICKMATCH_RANDOM_Q_CANCEL();
Result OnRecv_A_QUICKMATCH_RANDOM_Q_JOIN(PacketRead& packet);
Result OnRecv_A_QUICKMATCH_RANDOM_Q_CANCEL(PacketRead& packet);
Result OnRecv_E_QUICKMATCH_RANDOM_Q_CANCEL(PacketRead& packet);

Result OnSend_R_QUICKMATCH_RECORDS();  // nobody waits for it
Result OnRecv_A_QUICKMATCH_RECORDS(PacketRead& packet);
}  // namespace Net::GProtocol
