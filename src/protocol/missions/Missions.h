#pragma once
#include "net/Request.h"
#include "protocol/packets/As.h"
#include "protocol/packets/MissionPackets.h"

namespace Net::GProtocol {
// Says where the player is: OnSend_N_MISSION_CONTENTS_ENTER<PROTOCOL_TYPE::N_MAINSCENE_ENTER>().
template <PROTOCOL_TYPE screen>
Result OnSend_N_MISSION_CONTENTS_ENTER() {
    return Send(As<screen>());
}

Result OnSend_R_MISSION_REPEATED_INFO(MissionTermType termType);
// Of the term that is looked at.
Result OnSend_R_MISSION_REPEATED_RECV_REWARD(std::vector<R_MISSION_REPEATED_RECV_REWARD::Slot> slots);
Result OnSend_R_MISSION_REPEATED_RESET();  // new missions for today, for gems
Result OnSend_R_MISSION_GROW_REWARD(int seasonTID);

// What matches count. They take no lock, and nothing waits for them.
Result OnSend_N_MISSION_INGAME_LIST(const PLAY_MISSIONS& missions);
Result OnSend_R_MISSION_INGAME_UPDATE(const PLAY_MISSIONS& missions);
Result OnSend_N_MISSION_INGAME_REWARD(const PLAY_MISSIONS& missions);
Result OnSend_R_MISSION_INGAME_LIST(int gameType);
Result OnSend_N_MISSION_OUTBREAK_REWARD(const std::vector<int>& missions);
}  // namespace Net::GProtocol
