#pragma once
#include "cards/teamdeck/TeamDeckData.h"
#include "facts/match/DataLoader.h"
#include "protocol/packets/KeptMatchPackets.h"

// Takes over the blocks in which a server describes a match, in any mode.
namespace Net::GProtocol {
// With what training, enhancement and skills add to them.
std::vector<Match::xPlayerData> OnRead_A_MATCH_PLAYER_LIST_MYCLUB(const std::vector<MATCH_PLAYER>& block);
Match::xPlayerData OnRead_MATCH_PLAYER(const MATCH_PLAYER& told);  // without
void OnRead_MATCH_PLACES(const MATCH_PLACES& block, Match::xPlayerData& player);
int OnRead_A_STAFF_MYCLUB(const std::vector<MATCH_STAFF>& block);  // the head coach; 0 without one
std::vector<TeamDeckData> OnRead_A_MATCH_TEAMDECK(const std::vector<MATCH_TEAMDECK>& block);

std::vector<Match::xChangeData> OnRead_E_MATCH_PLAYER_CHANGE_LIST(const std::vector<Numbered<MATCH_CHANGE>>& block);
std::vector<Match::xPlayerRecord> OnRead_E_MATCH_PLAYER_RECORD(const std::vector<MATCH_PLAYER_RECORD>& block);
std::vector<Match::xStreakRecord> OnRead_E_MATCH_PLAYER_STREAK_RECORD(const std::vector<MATCH_STREAK>& block);
UserPlayPattern OnRead_A_MATCH_PLAYPATTERN(const MATCH_PLAYPATTERN& block);
Match::GameSituation OnRead_E_MATCH_GAME_RESULT_SITUATION(const std::vector<Numbered<MATCH_SITUATION>>& block);
void OnRead_MATCH_INNING_SCORE(const std::vector<MATCH_INNING_SCORE>& block, Match::GameLoader& loader);
void OnRead_MATCH_DECISIONS(const MATCH_DECISIONS& block, Match::GameLoader& loader);

// How a match stands that is taken up again; the loader says who plays in it.
Shared<Match::GameLoader> OnRead_KEPT_MATCH(const KEPT_MATCH& kept, const Match::DataLoader& match);
// The game has played it by itself, and its best plays can still be seen.
bool HasReel(const Match::DataManager& match);
}  // namespace Net::GProtocol
