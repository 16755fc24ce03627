#include "facts/missions/GrowthMission.h"

#include <algorithm>
#include <ranges>

#include "cards/utility/TextUtility.h"
#include "facts/missions/MissionTables.h"
#include "foundation/AppString.h"
#include "texts/Alarms.h"
#include "texts/GrowthMissions.h"

namespace Mission::Growth {
void GrowthBase::Setting(int newCount, bool isReceiveReward) {
    count = std::min(newCount, mission->count);
    if (count < mission->count)
        state = GrowthState::Doing;
    else
        state = isReceiveReward ? GrowthState::Complete : GrowthState::Reward;
}

Row<MissionGrowRewardTBLData> GrowthBase::reward() const { return MissionGrowReward::GetData(mission->rewardTID); }

GrowthSeason::GrowthSeason(const MissionGrowGroupData& season) : tblData(&season) {
    for (auto& mission : MissionGrowTBL::GetDatas(season.tID)) lst.push_back({&mission});
    std::ranges::stable_sort(lst, {}, [](auto& step) { return step.mission->orderBy; });
    if (!lst.empty()) lst[0].Setting(0, false);
}

void GrowthSeason::Setting(int missionTID, int count, bool isReceiveReward) {
    auto reached = std::ranges::find(lst, missionTID, [](auto& step) { return step.mission->tID; });
    if (reached == lst.end()) return;
    reached->Setting(count, isReceiveReward);
    for (auto& before : std::span(lst.begin(), reached)) before.Setting(before.mission->count, true);
}

const GrowthBase* GrowthSeason::FindDoingBase() const {
    for (auto& step : std::views::reverse(lst))
        if (step.state != GrowthState::Lock) return &step;
    return nullptr;
}

void GrowthMission::Load() {
    *this = {};
    for (auto& season : MissionGrowGroupTBL::GetDatas()) Missions.emplace_back(season);
    std::ranges::stable_sort(Missions, {}, [](auto& season) { return season.tblData->orderBy; });
}

void GrowthMission::Setting(int seasonTID, int missionTID, int count, bool isReceiveReward) {
    for (auto& season : Missions)
        if (season.tblData->tID == seasonTID) season.Setting(missionTID, count, isReceiveReward);
}

void GrowthMission::CheckClear() {
    for (auto& season : Missions)
        season.isSeasonClear |=
            std::ranges::all_of(season.lst, [](auto& step) { return step.state == GrowthState::Complete; });
    isAllClear = std::ranges::all_of(Missions, &GrowthSeason::isSeasonClear);
}

const GrowthBase* GrowthMission::GetDoingMission(int seasonTID) const {
    auto* season = Find(seasonTID);
    return season ? season->FindDoingBase() : nullptr;
}

bool GrowthMission::IsReward(int seasonTID, int tID) const {
    auto* doing = GetDoingMission(seasonTID);
    return doing && doing->mission->tID == tID && doing->state == GrowthState::Reward;
}

bool GrowthMission::IsNotice(int seasonTID) const {
    auto* season = Find(seasonTID);
    return season && std::ranges::count(season->lst, GrowthState::Reward, &GrowthBase::state) > 0;
}

int GrowthMission::GetDoingNo(int seasonTID) const {
    auto* doing = GetDoingMission(seasonTID);
    return doing ? doing->mission->orderBy : 0;
}

static const GrowthSeason* FirstSeason(const std::vector<GrowthSeason>& seasons, auto isWanted) {
    auto found = std::ranges::find_if(seasons, isWanted);
    return found == seasons.end() ? nullptr : &*found;
}

const GrowthSeason* GrowthMission::Find(int seasonTID) const {
    return FirstSeason(Missions, [=](auto& season) { return season.tblData->tID == seasonTID; });
}

const GrowthSeason* GrowthMission::FindByOrderBy(int orderBy) const {
    return FirstSeason(Missions, [=](auto& season) { return season.tblData->orderBy == orderBy; });
}

const GrowthSeason* GrowthMission::FindNotClearSeason() const {
    return FirstSeason(Missions, [](auto& season) { return !season.isSeasonClear; });
}

int GrowthMission::FindClearSeasonCount() const {
    return int(std::ranges::count_if(Missions, &GrowthSeason::isSeasonClear));
}

std::string Utility::GetGrowthNoString(const MissionGrowData& mission) {
    return Manage::Utility::GetStringFormat(Texts::stepNumber, mission.orderBy);
}

std::string Utility::GetGrowthNameString(const MissionGrowData& mission) {
    return Manage::Utility::GetStringFormat(mission.titleID, mission.count);
}

std::string Utility::GetGrowthNumNameString(const MissionGrowData& mission) {
    const std::string season = AppString::GetString(MissionGrowGroupTBL::GetData(mission.seasonTID)->titleID);
    return Manage::Utility::GetStringFormat(Texts::growthStepAndName, mission.orderBy, GetGrowthNameString(mission),
                                            season);
}
}  // namespace Mission::Growth
