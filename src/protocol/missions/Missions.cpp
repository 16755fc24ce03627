#include "protocol/missions/Missions.h"

#include "facts/missions/MissionManager.h"

namespace Net::GProtocol {
Result OnSend_R_MISSION_REPEATED_INFO(MissionTermType termType) {
    return Request(R_MISSION_REPEATED_INFO{uint8_t(termType)});
}
Result OnSend_R_MISSION_REPEATED_RECV_REWARD(std::vector<MissionRewardRequestParam> lst) {
    const auto term = MissionManager::Inst().repeatedMission.currSelectTermType;
    return Request(R_MISSION_REPEATED_RECV_REWARD{uint8_t(term), std::move(lst)});
}
Result OnSend_R_MISSION_REPEATED_RESET() { return Request(R_MISSION_REPEATED_RESET()); }

}  // namespace Net::GProtocol
