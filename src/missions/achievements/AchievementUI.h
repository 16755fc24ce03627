#pragma once
#include "facts/missions/Achievement.h"
#include "missions/box/MissionUI.h"

class AchievementCategoryUI;
class Button;
class Slider;
class Text;
class UnitScrollRectUI;

// The achievements in the mission box: their roots above, the branches of one at the left, its groups beside them.
class AchievementUI : public MissionUI {
public:
    void Init() override;
    void Apply(int subTab) override;
    void Refresh() override;

private:
    void UpdateRoot();
    void UpdateBranch(const Achievement::Root& root);
    void UpdateItem(std::vector<Achievement::Item*> items);
    void SelectRoot(int index);
    void OnClickRoot(int index);
    void OnClickBranch(int index);
    void OnClickPrevPage() { SelectRoot((rootPage() - 1) * rootDisplayCount()); }
    void OnClickNextPage() { SelectRoot((rootPage() + 1) * rootDisplayCount()); }
    void OnUpdateScroll(const LayoutRect& row);
    int rootDisplayCount() const { return int(rootUIs.size()); }
    int rootPage() const { return rootIndex / rootDisplayCount(); }

    std::vector<Ref<AchievementCategoryUI>> rootUIs;  // a page of them
    Ref<Button> button_RootPagePrev, button_RootPageNext;
    Ref<Text> text_TotalCompleteCount, text_clearCount;
    Ref<Slider> slider_Total;
    Ref<UnitScrollRectUI> branchScrollRectUI, itemScrollRectUI;
    int rootIndex = 0, branchIndex = 0;

    FIELDS(MissionUI, rootUIs, button_RootPagePrev, button_RootPageNext, text_TotalCompleteCount, text_clearCount,
           slider_Total, branchScrollRectUI, itemScrollRectUI)
    METHODS(OnClickPrevPage, OnClickNextPage)
};
