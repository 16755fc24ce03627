#include "facts/missions/RepeatMission.h"

#include <algorithm>

#include "facts/missions/MissionTables.h"

RepeatMission::Item::State RepeatMission::Item::missionState() const {
    if (isRewardReceived) return State::Completed;
    return taskCount < maxTaskCount ? State::OnGoing : State::EligibleReward;
}

int RepeatMission::Item::progress() const {
    return maxTaskCount > 0 ? int(float(taskCount) / float(maxTaskCount) * 100) : -1;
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

std::vector<RepeatMission::Item> RepeatMission::GetMissionList(Item::TermType termType) const {
    auto list = missionList;
    std::erase_if(list, [=](auto& mission) { return mission.termType != termType; });
    std::ranges::stable_sort(list, {}, [](auto& mission) { return std::pair(-+mission.role, mission.missionState()); });
    return list;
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
            list.push_back(mission.claim());
    return list;
}
