#include "facts/missions/play/PlayMissionManager.h"

#include <algorithm>

#include "facts/missions/play/PlayMissionAnalyst.h"

using Mission::Play::ContentsType;

void PlayMission::GenerateMissions() {
    const bool hasDropped = PlayMissionAnalyst::DropOfBenched(*this);
    // A goal that has become free goes to none of those who keep theirs.
    for (const size_t firstNew = hasDropped ? 0 : items.size();
         items.size() < MissionEffectDefineTBL::GetSlotCount(missionType);) {
        auto item = PlayMissionAnalyst::Choose(*this, firstNew);
        if (!item) return;
        items.push_back(*item);
    }
}

void PlayMission::SetItems(const std::vector<PlayMissionItem>& told) {
    size_t place = 0;
    for (auto& item : told) {
        if (item.data->missionType != missionType || item.data->contentsType != contentsType) continue;
        if (place == MissionEffectDefineTBL::GetSlotCount(missionType)) return;
        if (place == items.size())
            items.push_back(item);
        else if (items[place].data->tID == item.data->tID)
            items[place].currentCount = item.currentCount;
        ++place;
    }
}

void PlayMissionManager::Initialize() {
    using enum Mission::Play::MissionType;
    *this = {};
    for (auto type : {Player, Team, Record})
        for (auto contents : {ContentsType::MyClubSeason, ContentsType::MyClubVersusAction})
            missionList.push_back({type, contents});
}

bool PlayMissionManager::lockPlayMission() const {
    return std::ranges::none_of(missionList, MissionEffectDefineTBL::GetSlotCount, &PlayMission::missionType);
}

void PlayMissionManager::SetItems(const std::vector<PlayMissionItem>& items) {
    for (auto& mission : missionList) mission.SetItems(items);
}

PlayMission* PlayMissionManager::GetMission(ContentsType contentsType, Mission::Play::MissionType missionType) {
    for (auto& mission : missionList)
        if (mission.contentsType == contentsType && mission.missionType == missionType) return &mission;
    return nullptr;
}

PlayMissionItem* PlayMissionManager::GetMissionItem(int tID, ContentsType contentsType) {
    for (auto& mission : missionList)
        for (auto& item : mission.items)
            if (mission.contentsType == contentsType && item.TID() == tID) return &item;
    return nullptr;
}
