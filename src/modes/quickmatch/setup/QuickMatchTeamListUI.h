#pragma once
#include "facts/quickmatch/QuickMatchTeamTBL.h"
#include "runtime/ui/Image.h"
#include "ui/widgets/InfinityScrollTrigger.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/UnitPoolUI.h"
#include "ui/widgets/scroll/UnitLoopScrollItem.h"

class QuickMatchTeamListItemUI : public UnitLoopScrollItem {
public:
    void SetTeam(Row<QuickMatchTeamData> team, const Action<int>& onClickItem);
    bool Select(int quickTeamTID);  // true when that is its team

private:
    Ref<UnitChoiceUI> choice;
    Ref<Image> sprite_Emblem;
    Ref<Text> text_Season;
    Row<QuickMatchTeamData> teamData;

    FIELDS(UnitLoopScrollItem, choice, sprite_Emblem, text_Season)
};

// The teams in a ring, with the chosen one in the middle, and beside them the player's own club.
class QuickMatchTeamListUI : public UIBase {
public:
    void Apply(int selQuickTeamTID);

    Action<int> onSelectTeam;

protected:
    void OnLateFrame() override;

private:
    void Fill();

    Ref<InfinityScrollTrigger> infinityScrollTrigger;
    Ref<UnitPoolUI> unit_Pools;
    Ref<LayoutRect> ring;  // where the pool's items stand
    Ref<QuickMatchTeamListItemUI> ui_MyClubItem;
    int viewCount = 5;  // of the ring
    int selected = -1, centred = -1;

    FIELDS(UIBase, infinityScrollTrigger, unit_Pools, ring, ui_MyClubItem, viewCount)
};
