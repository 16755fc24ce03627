#include "lobby/mastery/MasteryManager.h"

namespace Mastery {
Row<UserMasterySkillData> MasteryBase::skillData() const { return UserMasterySkillTBL::GetData(listData->TID, level); }

int MasteryBase::nextLevelRequiredPoint() const {
    auto next = UserMasterySkillTBL::GetData(listData->TID, level + 1);
    return next ? next->requiredPoint : -1;
}

void MasteryBase::LevelUp(int newLevel) {
    for (; level < newLevel; ++level) usedLevelupPoint += std::max(0, nextLevelRequiredPoint());
}
}  // namespace Mastery

namespace User {
using Mastery::MasteryBase;

void MasteryManager::Initialize() {
    remainPoints.clear();
    lstMasteryBase.clear();
    for (auto& mastery : UserMasteryListTBL::GetDatas()) lstMasteryBase.push_back({&mastery});
}

void MasteryManager::CacheMasteryInfo(const Mastery::InfoCacheData& info) {
    CacheRemainPoint(info.arr_masteryPoint);
    for (auto& mastery : lstMasteryBase) mastery.level = 0;
    for (auto& key : info.lstSkillCustomKey)
        if (auto* mastery = GetMastery(key.listTID); mastery && UserMasterySkillTBL::GetData(key.listTID, key.level))
            mastery->level = key.level;
}

void MasteryManager::CacheRemainPoint(const std::vector<int>& points) {
    using enum Mastery::Type;
    constexpr std::array pages{MyClub, League, Roleplaying};
    for (size_t i = 0; i < std::min(pages.size(), points.size()); ++i) remainPoints[pages[i]] = points[i];
}

int MasteryManager::GetRemainPoint(Mastery::Type page) const {
    auto found = remainPoints.find(page);
    return found == remainPoints.end() ? 0 : found->second;
}

bool MasteryManager::AbleLevelup(const MasteryBase& mastery) const {
    return GetRemainPoint(mastery.listData->type) >= mastery.nextLevelRequiredPoint();
}

MasteryBase* MasteryManager::GetMastery(int listTID) {
    auto found = std::ranges::find(lstMasteryBase, listTID, [](auto& mastery) { return mastery.listData->TID; });
    return found == lstMasteryBase.end() ? nullptr : &*found;
}

bool MasteryManager::ContainMasterySkill(int skillTID) const {
    auto skill = UserMasterySkillTBL::GetData(skillTID);
    auto* mastery = skill ? GetMastery(skill->listTID) : nullptr;
    return mastery && mastery->level >= skill->level;
}

int MasteryManager::GetIncrease(Mastery::EffectType effect) const {
    auto* mastery = GetMastery(+effect);
    auto skill = mastery ? mastery->skillData() : nullptr;
    return skill ? skill->effectValuePercentage() : 0;
}
}  // namespace User
