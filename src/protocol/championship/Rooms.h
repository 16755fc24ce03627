#pragma once
#include "facts/championship/data/ChampionshipRoom.h"
#include "net/Result.h"

class Roster;

// Custom championships before their room is entered. What the answers tell is kept by ChampionshipManager.
namespace Net::GProtocol {
Result OnSend_R_CHAMP_LOBBY_INFO();
Result OnSend_R_CHAMP_CREATE(const Championship::RoomSetInfo& roomSetInfo, int teamTID, const Shared<Roster>& roster);
Result OnSend_R_CHAMP_JOININFO_MEMBER(int roomID, int page);
Result OnSend_R_CHAMP_SECRET_CHECK(int roomID);
Result OnSend_R_CHAMP_JOIN(int roomID, int password, int teamTID, const Shared<Roster>& roster);
Result OnSend_R_CHAMP_SERVER_CONFIG();  // its answer leads to the championship server
Result OnSend_N_CHAMP_INVITE_ANSWER();  // he has accepted it or not

Result OnRecv_A_CHAMP_CREATE(PacketRead& packet);
Result OnRecv_A_CHAMP_SECRET_CHECK(PacketRead& packet, bool& isSecret);
Result OnRecv_A_CHAMP_JOIN(PacketRead& packet);
Result OnRecv_A_CHAMP_SERVER_CONFIG(PacketRead& packet);
Result OnRecv_E_CHAMP_INVITE(PacketRead& packet, std::string& friendName);
}  // namespace Net::GProtocol
