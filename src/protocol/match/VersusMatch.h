#pragma once
#include "facts/match/DataLoader.h"
#include "net/Result.h"
#include "protocol/packets/LadderPlayPackets.h"

// Takes over what a match server tells before and after a match between two people.
namespace Net::GProtocol {
Result OnRecv_A_USER_JOIN(PacketRead& packet);

// In place of their training these have the sum of all their bonuses, which goes under that key.
std::vector<Match::xPlayerData> OnRead_A_USER_JOIN_P_LIST(const std::vector<MATCH_PLAYER>& block, int statKey);
// Adds to the side's those that are of one of its players.
void OnRead_A_SEASON_PLAYER_RECORD_MYCLUB(const std::vector<MATCH_SEASON_RECORD>& block, bool isPitcher,
                                          std::span<const Match::xPlayerData> players, Match::xTeamLoadInfo& side);
std::vector<Match::xTeamRecentRecord> OnRead_A_TEAM_RECENT_RECORD_MYCLUB(const std::vector<MATCH_RECENT_RECORD>& block);

Match::GameLoader OnRead_E_MATCH_GAME_RESULT(const E_MATCH_GAME_RESULT& body, const Match::DataManager& match);
Result OnRecv_E_MATCH_GAME_RESULT(PacketRead& packet);  // of the match just played; and leaves the match server
void LeaveMatchServer();
}  // namespace Net::GProtocol
