#pragma once
#include "facts/championship/data/ChampionshipResults.h"
#include "net/Result.h"
#include "runtime/object/Shared.h"

class Roster;

// Official championships: their list, the tryouts and the way into the tournament. Its matches are in Matches.h.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_OFFICIAL_INFO();
Result OnSend_R_CHAMP_OFFICIAL_JOIN(int officialID, int teamTID, const Shared<Roster>& roster);
Result OnSend_R_CHAMP_OFFICIAL_ENTER();

Result OnSend_R_CHAMP_PRELIMINARY_INFO(int count);  // of the ranks that are told with it
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_TOP(int officialID, int count);
Result OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_MY(int officialID, int count);
Result OnSend_R_CHAMP_PRELIMINARY_RESULT();
Result OnSend_R_CHAMP_PRELIMINARY_Q_CANCEL();
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_CONTINUE();
Result OnSend_R_CHAMP_PRELIMINARY_MATCH_COUNT();

Result OnRecv_A_CHAMP_OFFICIAL_INFO(PacketRead& packet);
Result OnRecv_A_CHAMP_OFFICIAL_JOIN(PacketRead& packet);
Result OnRecv_A_CHAMP_OFFICIAL_ENTER(PacketRead& packet, Championship::ChampState& state);
Result OnRecv_E_CHAMP_TOURNAMENT_REWARD_EX(
    PacketRead& packet, Championship::TournamentReward& end);  // of a championship that ended without him

Result OnRecv_A_CHAMP_PRELIMINARY_INFO(PacketRead& packet);
Result OnRecv_A_CHAMP_PRELIMINARY_RESULT(PacketRead& packet, Championship::TryoutReward& tryouts);
Result OnRecv_E_CHAMP_PRELIMINARY_RESULT(PacketRead& packet, Championship::TryoutReward& tryouts);
Result OnRecv_A_CHAMP_PRELIMINARY_MATCH_COUNT(PacketRead& packet);
}  // namespace Net::GProtocol
