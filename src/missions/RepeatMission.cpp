#include "missions/RepeatMission.h"

#include <algorithm>

RepeatMission::Item::State RepeatMission::Item::missionState() const {
    if (isRewardReceived) return State::Completed;
    return taskCount < maxTaskCount ? State::OnGoing : State::EligibleReward;
}

int RepeatMission::Item::rewardCount() const {
    return missionTBLData ? int(MissionRepeatRewardTBL::Of(missionTBLData->TID).size()) : 0;
}

void RepeatMission::SetDailyMissionInfo(Item::TermType termType, int dailyResetRemain) {
    std::erase_if(missionList, [=](auto& mission) { return mission.termType == termType; });
    dailyResetExpire.Active(dailyResetRemain);
}

void RepeatMission::AddMission(Item::Role role, Item::TermType termType, int slotNumber, int TID, int clearCount,
                               int clearCountMax, bool isReceiveReward) {
    missionList.push_back({role, termType, slotNumber, MissionRepeatTBL::GetData(TID),
                           std::min(clearCount, clearCountMax), clearCountMax, isReceiveReward});
}

const RepeatMission::Item* RepeatMission::FindMissionBySlotNumber(int slotNum) const {
    auto found = std::ranges::find(missionList, slotNum, &Item::uiSlotNum);
    return found == missionList.end() ? nullptr : &*found;
}

std::vector<MissionRewardRequestParam> RepeatMission::eligibleRewardSlotNumberList() const {
    std::vector<MissionRewardRequestParam> list;
    for (auto& mission : missionList)
        if (mission.missionTBLData && mission.termType == currSelectTermType &&
            mission.missionState() == Item::State::EligibleReward)
            list.push_back({uint8_t(mission.uiSlotNum), uint8_t(mission.role)});
    return list;
}
