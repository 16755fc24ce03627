/*
 * Holds the points left on each page and the level of each mastery, and answers what can be
 * learned or opened. Initialize builds one object per row of the list table; CacheMasteryInfo then
 * fills in levels, so it needs that list to exist. Lookups go by the mastery's number in the list
 * table, and an unknown one gives an empty pointer that the callers here check.
 */
#include "account/mastery/MasteryManager.h"

#include <algorithm>

#include "account/mastery/MasteryBase.h"
#include "account/mastery/MasteryTables.h"

using Mastery::MasteryBase;

namespace User {
void MasteryManager::Initialize() {
    remainPoints = {};
    // The objects are made anew, so pointers handed out earlier no longer follow the account.
    lstMasteryBase.clear();
    for (auto& mastery : UserMasteryListTBL::GetDatas()) lstMasteryBase.push_back(MakeShared<MasteryBase>(&mastery));
}

void MasteryManager::CacheMasteryInfo(const Mastery::InfoCacheData& info) {
    CacheRemainPoint(info.arr_masteryPoint);
    // The answer is taken as complete: a mastery that it doesn't name falls back to 0. Keys whose
    // mastery or level isn't in the tables are skipped.
    for (auto& mastery : lstMasteryBase) mastery->level = 0;
    for (auto& key : info.lstSkillCustomKey)
        if (auto mastery = GetMastery(key.listTID); mastery && UserMasterySkillTBL::GetData(key.listTID, key.level))
            mastery->level = key.level;
}

void MasteryManager::CacheRemainPoint(const std::vector<int>& points) {
    using enum Mastery::Type;
    // Fixes which page each position of the incoming list belongs to; surplus entries are ignored.
    constexpr std::array pages{MyClub, League, Roleplaying};
    for (size_t i = 0; i < std::min(pages.size(), points.size()); ++i) SetPoint(pages[i], points[i]);
}

void MasteryManager::SetPoint(Mastery::Type page, int points) {
    // The cast turns a negative page into a huge number, so this one test keeps the write inside
    // the array.
    if (size_t(page) < remainPoints.size()) remainPoints[size_t(page)] = points;
}

int MasteryManager::GetRemainPoint(Mastery::Type page) const {
    return size_t(page) < remainPoints.size() ? remainPoints[size_t(page)] : -1;
}

// The points are a copy, but the masteries are shared with the manager, so a later level change
// shows in a Core already handed out.
MasteryManager::Core MasteryManager::GetCore(Mastery::Type page) const {
    Core core{GetRemainPoint(page)};
    std::ranges::copy_if(lstMasteryBase, std::back_inserter(core.lstCoreMastery),
                         [page](auto& mastery) { return mastery->masteryType() == page; });
    return core;
}

bool MasteryManager::Core::IsPossibleReset() const {
    return std::ranges::any_of(lstCoreMastery, [](auto& mastery) { return mastery->level > 0; });
}

Shared<MasteryBase> MasteryManager::GetMastery(int listTID) const {
    auto found = std::ranges::find(lstMasteryBase, listTID, [](auto& mastery) { return mastery->listData->TID; });
    return found == lstMasteryBase.end() ? nullptr : *found;
}

MasteryManager::Masteries MasteryManager::GetMasteryBasesFromListTIDList(std::span<const int> listTIDs) const {
    Masteries masteries;
    // Unknown numbers are left out, so the result may be shorter than the list and its positions
    // may not match.
    for (int TID : listTIDs)
        if (auto mastery = GetMastery(TID)) masteries.push_back(mastery);
    return masteries;
}

bool MasteryManager::AbleLevelup(const MasteryBase& mastery) const {
    return GetRemainPoint(mastery.masteryType()) >= mastery.nextLevelRequiredPoint();
}

// A skill is one level of a mastery: the skill of level 2 counts as held when its mastery stands
// at 2 or 3, but not at 1.
bool MasteryManager::ContainMasterySkill(int skillTID) const {
    auto skill = UserMasterySkillTBL::GetData(skillTID);
    auto mastery = skill ? GetMastery(skill->listTID) : nullptr;
    return mastery && mastery->level >= skill->level;
}

// One of the skills it asks for is enough.
bool MasteryManager::IsOpen(const UserMasteryStepData& step) const {
    auto& required = step.lstRequiredMasterySkillTID;
    // Numbers below 1 are empty slots. A step with nothing else, or with an empty list, is open to
    // everybody; in a mixed list they are ignored.
    return std::ranges::all_of(required, [](int TID) { return TID < 1; }) ||
           std::ranges::any_of(required, [this](int TID) { return ContainMasterySkill(TID); });
}

// Gives 0 for an unknown mastery or a level without a row, so callers can add the result without a
// check.
int MasteryManager::GetPercentage(int listTID) const {
    auto mastery = GetMastery(listTID);
    auto skill = mastery ? mastery->skillData() : nullptr;
    return skill ? skill->effectValuePercentage() : 0;
}

int MasteryManager::increaseInResultGoldPercentage() const {
    // A number in the mastery list table; the bonus depends on that row keeping it.
    constexpr int sponsors = 7;
    return GetPercentage(sponsors);
}
}  // namespace User
