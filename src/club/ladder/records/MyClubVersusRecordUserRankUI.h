#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Text;
class Toggle;
class ToolTipUI;
class UnitItemUI;
class UnitScrollRectUI;

// What else clubs are ranked by each week: games won in a row, home runs, strikeouts.
class MyClubVersusRecordUserRankUI : public UIBase {
public:
    void Apply(MyClub::LadderType type);  // asks for the first of them
    void Refresh(const MyClub::LadderUserRank& ranks);

private:
    void OnClickFilter(bool on);
    void AskFor(MyClub::LadderRankType rankType);

    Ref<UnitScrollRectUI> uiScrollRect;
    std::vector<Ref<Toggle>> toggle_Filters;
    Ref<Text> text_Rank, text_RankType, text_RankValue;
    Ref<UnitItemUI> uiReward;
    Ref<ToolTipUI> toolTipRc;
    Ref<SceneObject> go_RewardEmpty, go_Empty;
    MyClub::LadderType ladderType = MyClub::LadderType::Action;
    MyClub::LadderRankType selFilter = MyClub::LadderRankType::Successive;

    FIELDS(UIBase, uiScrollRect, toggle_Filters, text_Rank, text_RankType, text_RankValue, uiReward, toolTipRc,
           go_RewardEmpty, go_Empty)
    METHODS(OnClickFilter)
};
