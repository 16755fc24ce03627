#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "facts/season/SeriesType.h"
#include "net/Result.h"

class PacketRead;

struct MyClubSeasonEndData {
    int seriesType = 0, leagueLevel = 0;
};

// From the pennant race's awards to the season's end. An answer names the next stage; the schedule goes there with its
// OnNextRound.
namespace Net::GProtocol {
Result OnSend_R_SEASON_REWARD();
Result OnSend_R_SEASON_POSTSEASON_INFO();
// The games of a series without the club, once it is decided.
Result OnSend_R_SEASON_POSTSEASON_SIMULATION(MyClub::Season::SeriesType stage, int firstRound);
// The club's game of this round.
Result OnSend_R_SEASON_POSTSEASON_MATCH_START(Match::PlayType type, Match::PlayStyle style, int ticketUID, bool isSkip);
Result OnSend_R_SEASON_POSTSEASON_MATCH_END();
Result OnSend_R_SEASON_POSTSEASON_REWARD();
Result OnSend_R_SEASON_END();

Result OnRecv_A_SEASON_REWARD(PacketRead& packet);
Result OnRecv_A_SEASON_POSTSEASON_INFO(PacketRead& packet);  // leaves the load's state to whoever has asked
Result OnRecv_A_SEASON_POSTSEASON_SIMULATION(PacketRead& packet);
Result OnRecv_E_SEASON_POSTSEASON_SERVER_SIMULATION_END(PacketRead& packet);
Result OnRecv_A_SEASON_POSTSEASON_MATCH_START(PacketRead& packet);
Result OnRecv_A_SEASON_POSTSEASON_MATCH_END(PacketRead& packet);
Result OnRecv_A_SEASON_POSTSEASON_REWARD(PacketRead& packet);
Result OnRecv_A_SEASON_END(PacketRead& packet, MyClubSeasonEndData& end);
}  // namespace Net::GProtocol
