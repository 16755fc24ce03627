#include "protocol/missions/PlayMissions.h"

#include "net/Request.h"

using Mission::Play::PKT_NotifyParam;

namespace Net::GProtocol {
Result OnSend_N_MISSION_INGAME_LIST(uint8_t gameType, std::vector<PKT_NotifyParam> lst) {
    return Send(N_MISSION_INGAME_LIST{{gameType, std::move(lst)}});
}
Result OnSend_R_MISSION_INGAME_UPDATE(uint8_t gameType, std::vector<PKT_NotifyParam> lst) {
    return Send(R_MISSION_INGAME_UPDATE{{gameType, std::move(lst)}});
}
Result OnSend_N_MISSION_INGAME_REWARD(uint8_t gameType, std::vector<PKT_NotifyParam> lst) {
    return Send(N_MISSION_INGAME_REWARD{{gameType, std::move(lst)}});
}
Result OnSend_R_MISSION_INGAME_LIST(int gameType) { return Send(R_MISSION_INGAME_LIST{uint8_t(gameType)}); }
Result OnSend_N_MISSION_OUTBREAK_REWARD(std::vector<int> missions) {
    return Send(N_MISSION_OUTBREAK_REWARD{std::move(missions)});
}
}  // namespace Net::GProtocol

