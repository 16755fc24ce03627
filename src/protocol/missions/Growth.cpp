#include "protocol/missions/Growth.h"

#include "account/UserInfo.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "net/Request.h"
#include "protocol/packets/MissionPackets.h"

namespace Net::GProtocol {
void SetGrowth(const MISSION_GROW& mission) {
    auto& missions = MissionManager::Inst();
    missions.growthMission.Setting(mission.seasonTID, mission.missionTID, mission.count, mission.isReceiveReward == 1);
    missions.growthMission.CheckClear();
    missions.growthMission.changed.Raise();
}

Result OnSend_R_MISSION_GROW_REWARD(int seasonTID) { return Request(R_MISSION_GROW_REWARD{seasonTID}); }

Result OnRecv_A_MISSION_GROW_REWARD(PacketRead& packet, MissionGrowReward& reward) {
    A_MISSION_GROW_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    auto& account = UserInfo::Inst().account;
    auto before = account;
    SetGrowth(answer.next);
    account.accountExp = answer.accountExp;
    UserInfo::changed.Raise();
    reward = {.seasonTID = answer.next.seasonTID,
              .tID = answer.rewardedTID,
              .endExp = answer.gainedExp,
              .prevExp = before.accountExp,
              .startLevel = before.accountLevel(),
              .endLevel = account.accountLevel(),
              .reward = {answer.itemTID, answer.itemCount}};
    return result;
}
}  // namespace Net::GProtocol
