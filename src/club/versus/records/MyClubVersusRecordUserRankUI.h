#pragma once
#include "facts/versus/Versus.h"
#include "ui/UIBase.h"

class Text;
class Toggle;
class ToolTipUI;
class UnitItemUI;
class UnitScrollRectUI;

// What else clubs are ranked by each week: games won in a row, home runs, strikeouts.
class MyClubVersusRecordUserRankUI : public UIBase {
public:
    void Apply(MyClub::VersusType type);  // asks for the first of them
    void Refresh(const MyClub::VersusUserRank& ranks);

private:
    void OnClickFilter(bool on);
    void AskFor(MyClub::VersusRankType rankType);

    Ref<UnitScrollRectUI> uiScrollRect;
    std::vector<Ref<Toggle>> toggle_Filters;
    Ref<Text> text_Rank, text_RankType, text_RankValue;
    Ref<UnitItemUI> uiReward;
    Ref<ToolTipUI> toolTipRc;
    Ref<SceneObject> go_RewardEmpty, go_Empty;
    MyClub::VersusType versusType = MyClub::VersusType::Action;
    MyClub::VersusRankType selFilter = MyClub::VersusRankType::Succesive;

    FIELDS(UIBase, uiScrollRect, toggle_Filters, text_Rank, text_RankType, text_RankValue, uiReward, toolTipRc,
           go_RewardEmpty, go_Empty)
    METHODS(OnClickFilter)
};
