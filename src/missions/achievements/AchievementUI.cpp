#include "missions/achievements/AchievementUI.h"

#include "facts/missions/MissionManager.h"
#include "missions/achievements/AchievementCategoryUI.h"
#include "missions/achievements/AchievementItemUI.h"
#include "missions/box/MissionBoxUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/missions/Achievements.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Layout.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(AchievementUI)

namespace {
const bool achievementAdded =
    MissionBoxUI::AddTab(MissionBoxUI::MissionTab::Achievement,
                         {"AchievementUI", &Achievement::changed, Net::GProtocol::OnSend_R_MISSION_ACHIEVEMENT_INFO});

const std::vector<Achievement::Root>& Roots() { return MissionManager::Inst().achievement.lstRoot; }
}  // namespace

void AchievementUI::Init() {
    branchScrollRectUI->MakeInstancePool(4, 1);
    itemScrollRectUI->MakeInstancePool(3, 1);
}

void AchievementUI::Apply(int) { rootIndex = branchIndex = 0; }

void AchievementUI::Refresh() {
    auto [total, clear, complete] = MissionManager::Inst().achievement.GetItemCount();
    UIUtil::SetText(text_TotalCompleteCount, Texts::achievementsEarned, complete, total);
    UIUtil::SetText(text_clearCount, Texts::achievementRewardsWaiting, clear);
    UIUtil::SetSlider(slider_Total, float(complete) / float(std::max(total, 1)));
    UpdateRoot();
}

void AchievementUI::UpdateRoot() {
    int roots = int(Roots().size()), index = rootPage() * rootDisplayCount();
    UIUtil::SetButtonEnabled(button_RootPagePrev, index > 0);
    UIUtil::SetButtonEnabled(button_RootPageNext, index + rootDisplayCount() < roots);
    for (auto& button : {button_RootPagePrev, button_RootPageNext})
        UIUtil::SetActive(button, roots > rootDisplayCount());
    for (auto& rootUI : rootUIs) {
        rootUI->SetActive(index < roots);
        if (index >= roots) continue;
        auto& root = Roots()[size_t(index)];
        bool hasReward = !root.GetBranchIndexsWithExistsAchievements(MissionItem::State::Clear).empty();
        rootUI->Apply({index, root.title, index == rootIndex, hasReward, Bind(this, &AchievementUI::OnClickRoot)});
        ++index;
    }
    if (rootIndex < roots) UpdateBranch(Roots()[size_t(rootIndex)]);
}

void AchievementUI::UpdateBranch(const Achievement::Root& root) {
    branchScrollRectUI->RemoveAll();
    for (int index = 0; auto& branch : root.lstBranch) {
        auto branchUI = branchScrollRectUI->AddItem<AchievementCategoryUI>();
        branchUI->object().name = Format("Branch{0}", index);
        branchUI->Apply({index, branch.title, index == branchIndex,
                         branch.IsExistsAchievements(MissionItem::State::Clear),
                         Bind(this, &AchievementUI::OnClickBranch)});
        ++index;
    }
    bool hasBranch = size_t(branchIndex) < root.lstBranch.size();
    UpdateItem(hasBranch ? root.lstBranch[size_t(branchIndex)].lstItem : std::vector<Achievement::Item*>());
}

// Rewards first, finished groups last.
void AchievementUI::UpdateItem(std::vector<Achievement::Item*> items) {
    std::ranges::stable_sort(items, {}, &Achievement::Item::state);
    itemScrollRectUI->RemoveAll();
    for (int index = 0; auto* item : items) {
        auto itemUI = itemScrollRectUI->AddItem<AchievementItemUI>();
        itemUI->object().name = Format("Group{0}", index++);
        itemUI->Apply(*item, Bind(this, &AchievementUI::OnUpdateScroll));
    }
    itemScrollRectUI->ResetPosition();
}

void AchievementUI::SelectRoot(int index) {
    if (size_t(index) >= Roots().size()) return;
    rootIndex = index;
    branchIndex = 0;
    UpdateRoot();
    branchScrollRectUI->ResetPosition();
}

void AchievementUI::OnClickRoot(int index) {
    if (index != rootIndex) SelectRoot(index);
}

void AchievementUI::OnClickBranch(int index) {
    if (index == branchIndex) return;
    branchIndex = index;
    UpdateBranch(Roots()[size_t(rootIndex)]);
}

// A row that has unfolded past the end of the view comes up until all of it shows.
void AchievementUI::OnUpdateScroll(const LayoutRect& row) {
    auto scroll = itemScrollRectUI->scrollRect();
    Layout::UpdateNow(row);
    float hidden = scroll->viewport->LocalBox().min.y - scroll->viewport->ToLocal(row.WorldBox().min).y;
    if (hidden > 0) scroll->SetContentPosition(scroll->content->Position() + Vec2(0, hidden));
}
