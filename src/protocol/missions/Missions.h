#pragma once
#include <optional>

#include "cards/items/ItemUnit.h"
#include "net/Request.h"
#include "protocol/packets/MissionPackets.h"
#include "protocol/packets/VisitPackets.h"

namespace Net::GProtocol {
// Says where the player is: OnSend_N_MISSION_CONTENTS_ENTER<N_MAINSCENE_ENTER>().
template <class Visit>
Result OnSend_N_MISSION_CONTENTS_ENTER() {
    return Send(Visit());
}

Result OnSend_R_MISSION_REPEATED_INFO(MissionTermType termType);
// Of the term that is looked at.
Result OnSend_R_MISSION_REPEATED_RECV_REWARD(std::vector<MissionRewardRequestParam> lst);
Result OnSend_R_MISSION_REPEATED_RESET();  // new missions for today, for gems
Result OnRecv_A_MISSION_REPEATED_RECV_REWARD(PacketRead& packet,
                                             std::optional<ItemUnits>& rewards);  // none: no mission
}  // namespace Net::GProtocol
