#pragma once
#include "net/Result.h"

class PacketRead;

// The player of the day. What the user has picked this week stands in Today.h.
namespace Net::GProtocol {
Result OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_LIST();  // forgets what was known of the players, and of his picks
Result OnSend_R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(int playerTID);

void OnRecv_E_TODAY_LIVE_ONE_PICK_PLAYER_LIST(PacketRead& packet);
void OnRecv_E_TODAY_LIVE_ONE_PICK_HITTER_RECORD(PacketRead& packet);
void OnRecv_E_TODAY_LIVE_ONE_PICK_PITCHER_RECORD(PacketRead& packet);
Result OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_LIST(PacketRead& packet);
Result OnRecv_A_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE(PacketRead& packet);
void OnRecv_E_TODAY_LIVE_ONE_PICK_WEEKLY_RANK_REWARD(PacketRead& packet);
}  // namespace Net::GProtocol
