/*
 * Builds the tree of achievements from the tables and moves its groups along as steps are counted
 * and paid. Init must come first, since SetItems and the claims only find items that it made.
 * Progress then goes through SetProgress, which deals a group's steps out anew among the same
 * items, so a pointer to an item may stand for another step afterwards.
 */
#include "facts/missions/Achievement.h"

#include "facts/locks/ContentsLock.h"
#include "facts/missions/AchievementTables.h"
#include "foundation/AppString.h"

namespace {
// The group's item takes the first step that isn't paid, or the last; its sub items take the others. The count goes on
// from one step to the next.
void SetProgress(Achievement::Item& item, int paidSteps, int count) {
    int group = item.tblData->group, steps = AchievementTBL::GetMaxStep(group);
    // With 3 steps and 1 paid, the group's item takes step 2 and its sub items take 1 and 3. With
    // all 3 paid, min(4, 3) keeps it on step 3.
    int current = std::min(paidSteps + 1, steps);
    auto subItem = item.lstSubItem.begin();
    for (int step = 1; step <= steps; ++step) {
        // MakeGroup gives a group one sub item fewer than it has steps, so the iterator doesn't
        // run past the end.
        auto& holder = step == current ? item : **subItem++;
        holder.Set(*AchievementTBL::GetData(group, step));
        // Set makes a step unpaid again, so the lock has to come after it.
        if (step <= paidSteps) holder.CompleteLock();
    }
    item.SetCount(count);
}
}  // namespace

void Achievement::Item::Set(const AchievementTBLData& row) {
    tblData = &row;
    step = row.step;
    std::vector<Reward> rewards;
    if (auto reward = AchievementRewardTBL::GetData(row.rewardTID))
        for (auto& item : reward->rewardItemList()) rewards.push_back({item.itemTID, item.itemCount});
    Apply(0, row.countMax, row.titleID, row.detailStringID, row.linkType, std::move(rewards), false);
}

bool Achievement::Branch::IsExistsAchievements(MissionItem::State state) const {
    return std::ranges::count(lstItem, state, &Item::state) > 0;
}

std::vector<int> Achievement::Root::GetBranchIndexsWithExistsAchievements(MissionItem::State state) const {
    std::vector<int> indices;
    for (size_t i = 0; i < lstBranch.size(); ++i)
        if (lstBranch[i].IsExistsAchievements(state)) indices.push_back(int(i));
    return indices;
}

// Starting from an empty object drops the branches and claims along with the items they point to.
// Item pointers kept elsewhere are invalid after this.
void Achievement::Init() {
    *this = {};
    for (auto& page : AchievementCategoryTBL::GetChildren(0)) {
        auto& root = lstRoot.emplace_back();
        root.title = AppString::GetString(page->titleID);
        for (auto& tab : AchievementCategoryTBL::GetChildren(page->TID)) root.lstBranch.push_back(MakeBranch(*tab));
    }
}

Achievement::Branch Achievement::MakeBranch(const AchievementCategoryTBLData& category) {
    Branch branch{std::string(AppString::GetString(category.titleID)), {}};
    // Looking only at first steps lists a group once, however many steps it has.
    for (auto& row : AchievementTBL::GetDatas())
        if (row.subCategoryTID == category.TID && row.step == 1) branch.lstItem.push_back(&MakeGroup(row.group));
    return branch;
}

Achievement::Item& Achievement::MakeGroup(int group) {
    // A deque doesn't move its elements when it grows at the end, so this reference and the parent
    // and sub item pointers outlast later additions.
    auto& item = lstItem.emplace_back();
    // SetProgress reads the group from tblData, so this must be set before it is called.
    item.tblData = AchievementTBL::GetData(group, 1);
    for (int step = 2; step <= AchievementTBL::GetMaxStep(group); ++step) {
        item.lstSubItem.push_back(&lstItem.emplace_back());
        item.lstSubItem.back()->parent = &item;
    }
    SetProgress(item, 0, 0);
    return item;
}

void Achievement::SetItems(const std::vector<ItemPacket>& list) {
    for (auto& progress : list)
        if (auto* item = FindGroup(progress.achievementGroup))
            SetProgress(*item, progress.rewardStep, progress.clearCount);
}

void Achievement::BeginClaim(Item& item) {
    item.CompleteLock();
    // Remembered so that CancelClaim can unlock just these items if the claim comes to nothing.
    claimed.push_back(&item);
}

void Achievement::CancelClaim() {
    for (auto* item : std::exchange(claimed, {})) item->isCompleteLock = false;
}

ItemUnits Achievement::CompleteAchievement(const RewardPacket& paid) {
    CancelClaim();  // the answer says what was paid
    // This follows CancelClaim, which would otherwise unlock a last step that was just paid. A
    // step that isn't the group's current one is passed over. The count is handed on by value
    // before Set clears it: a group paid for step 1 at count 12 shows step 2 at 12.
    for (auto& [group, step] : paid.lstAchievementInfo)
        if (auto* item = FindGroup(group); item && item->step == step) SetProgress(*item, step, item->currentCount);
    ItemUnits rewards;
    for (auto& reward : paid.lstRewardInfo)
        if (reward.rewardItemCount > 0) rewards.emplace_back(reward.rewardItemTID, reward.rewardItemCount);
    return rewards;
}

Achievement::Item* Achievement::FindItem(int group, int clearStep) {
    for (auto& item : lstItem)
        if (item.tblData->group == group && item.step == clearStep) return &item;
    return nullptr;
}

std::vector<Achievement::Item*> Achievement::Nearest(size_t most, const std::vector<MissionType>& kinds) {
    std::vector<Item*> nearest;
    // Items with a parent are left out, so a group appears at most once, by its current step. The
    // stable sort keeps equal percentages in the order of lstItem.
    for (auto& item : lstItem)
        if (!item.parent && item.state() != MissionItem::State::CompleteLock &&
            (kinds.empty() || std::ranges::count(kinds, item.tblData->type)) &&
            !ContentsLock::IsLock(item.moveSceneTID))
            nearest.push_back(&item);
    std::ranges::stable_sort(nearest, std::greater(), &Item::percentage);
    if (nearest.size() > most) nearest.resize(most);
    return nearest;
}

// Step 1 may lie in a sub item once it is paid, and then its parent is the group's item. An
// unknown group gives null.
Achievement::Item* Achievement::FindGroup(int group) {
    auto* first = FindItem(group, 1);
    return first && first->parent ? first->parent : first;
}

// Counts steps, not groups: a group of 3 steps adds 3 to the total.
Achievement::ItemCount Achievement::GetItemCount() const {
    auto count = [&](MissionItem::State state) { return int(std::ranges::count(lstItem, state, &Item::state)); };
    return {int(lstItem.size()), count(MissionItem::State::Clear), count(MissionItem::State::CompleteLock)};
}
