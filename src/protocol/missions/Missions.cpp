#include "protocol/missions/Missions.h"

#include "account/UserInfo.h"
#include "facts/missions/MissionManager.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/SharedBlocks.h"

namespace Net::GProtocol {
static RepeatMission& Repeated() { return MissionManager::Inst().repeatedMission; }

Result OnSend_R_MISSION_REPEATED_INFO(MissionTermType termType) {
    return Request(R_MISSION_REPEATED_INFO{uint8_t(termType)});
}
Result OnSend_R_MISSION_REPEATED_RECV_REWARD(std::vector<MissionRewardRequestParam> lst) {
    const auto term = Repeated().currSelectTermType;
    return Request(R_MISSION_REPEATED_RECV_REWARD{uint8_t(term), std::move(lst)});
}
Result OnSend_R_MISSION_REPEATED_RESET() { return Request(R_MISSION_REPEATED_RESET()); }

// After a slot that the game doesn't know, nobody can tell which reward is whose: the rest is left unread.
static ItemUnits OnRead_REWARDS(PacketRead& packet, const std::vector<A_MISSION_REPEATED_RECV_REWARD::Slot>& slots) {
    ItemUnits rewards;
    for (auto& slot : slots) {
        auto* mission = Repeated().FindMissionBySlotNumber(slot.slotNumber);
        if (!mission) break;
        for (int left = mission->rewardCount(); left > 0; --left) {
            auto reward = ReadFields<MISSION_REWARD>(packet);
            rewards.emplace_back(reward.itemTID, reward.itemCount);
        }
    }
    return rewards;
}

Result OnRecv_A_MISSION_REPEATED_RECV_REWARD(PacketRead& packet, std::optional<ItemUnits>& rewards) {
    A_MISSION_REPEATED_RECV_REWARD answer;
    auto result = Answer(packet, answer);
    if (!result.isOK()) return result;
    if (!answer.slots.empty()) rewards = OnRead_REWARDS(packet, answer.slots);
    OnSend_R_MISSION_REPEATED_INFO(MissionTermType(answer.termType));
    return result;
}
}  // namespace Net::GProtocol

using DataGlobalProtocol::OrShowFailure;
using namespace Net::GProtocol;

RECEIVE(A_MISSION_REPEATED_INFO) {
    constexpr int spare = 5;  // seconds: the service's day has surely begun then
    Net::A_MISSION_REPEATED_INFO answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    auto term = MissionTermType(answer.termType);
    Repeated().SetDailyMissionInfo(term, std::min(answer.dailyResetRemain, INT32_MAX - spare) + spare);
    for (auto& from : answer.missions)
        Repeated().AddMission(MissionRole(from.role), term, from.slotNumber, from.missionTID, from.clearCount,
                              from.clearCountMax, from.isReceiveReward);
    Repeated().changed.Raise();
    return result;
}

RECEIVE(A_MISSION_REPEATED_RESET) {
    Net::A_MISSION_REPEATED_RESET answer;
    auto result = Net::Answer(packet, answer);
    if (!result.isOK()) return OrShowFailure(result);
    OnRead_GAMEMONEY(answer.wallet, UserInfo::Inst().accountMoney);
    OnSend_R_MISSION_REPEATED_INFO(MissionTermType::Daily);
    return result;
}
