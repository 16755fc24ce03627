#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class PlayerBase;
class Text;
class Toggle;
class UnitCardUI;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;
namespace MyClub::Season {
struct TopRankerInfo;
}

// One of the leaders.
class SeasonSeriesResultPlayerRankItemUI : public UIBase {
public:
    Action<Shared<PlayerBase>> onSelectItem;
    Shared<PlayerBase> playerBase;

    void Apply(const MyClub::Season::TopRankerInfo* ranker);  // hidden for none, and for a card that has left
    void SetSelect(bool isSelected);

private:
    void OnClickItem() { onSelectItem(playerBase); }

    Ref<UnitTeamUI> unit_Team;
    Ref<UnitPlayerUI> unit_Player;
    Ref<UnitRecordUI> unit_Record;
    Ref<Text> text_Rank;
    Ref<SceneObject> go_MyPlayer, go_Select;

    FIELDS(UIBase, unit_Team, unit_Player, unit_Record, text_Rank, go_MyPlayer, go_Select)
    METHODS(OnClickItem)
};

// The leaders in each title of the pitchers, or of the batters.
class SeasonSeriesResultPlayerRankUI : public UIBase {
public:
    void Init() override;
    void Apply(bool isBatter);

private:
    void OnTabChange(int tab);
    void OnPlayerChange(Shared<PlayerBase> player);
    void OnClickPrevPage() { OnTabChange(curPageNo - 1); }
    void OnClickNextPage() { OnTabChange(curPageNo + 1); }

    std::vector<Ref<Toggle>> tabItems;
    std::vector<Ref<SeasonSeriesResultPlayerRankItemUI>> rankItems;
    Ref<UnitCardUI> cardUI;
    Ref<Button> button_Next, button_Prev;
    Ref<Text> text_Title;
    Ref<SceneObject> go_Nobody;
    int curPageNo = 0;
    bool isBatter = false;

    FIELDS(UIBase, tabItems, rankItems, cardUI, button_Next, button_Prev, text_Title, go_Nobody)
    METHODS(OnClickPrevPage, OnClickNextPage)
};
