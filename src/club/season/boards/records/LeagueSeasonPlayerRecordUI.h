#pragma once
#include "club/season/boards/records/PlayerRecordList.h"
#include "ui/UIBase.h"

class Dropdown;
class Text;
class Toggle;
class ToolTipUI;
class UILabel;
class UnitPlayerUI;
class UnitScrollRectUI;
class UnitTeamUI;

class LeagueSeasonPlayerRecItemUI : public UIBase {
public:
    using List = MyClub::Season::PlayerRecordList;
    void Apply(int index, const List::Entry& entry, const List& list);

private:
    Ref<SceneObject> go_Stripe, go_MyPlayer;
    Ref<UnitPlayerUI> unit_Player;
    Ref<UnitTeamUI> unit_Team;
    std::vector<Ref<UILabel>> text_Values;

    FIELDS(UIBase, go_Stripe, go_MyPlayer, unit_Player, unit_Team, text_Values)
};

// The seasons of all batters, or all pitchers, in a table that is sorted by a tap.
class LeagueSeasonPlayerRecordUI : public UIBase {
public:
    void Apply(const MyClub::Season::ScheduleManager& league, RecordType kind);

private:
    bool isQualifiedOnly() const;
    void Refresh();
    void ShowHeads();
    void UpdateItem(LeagueSeasonPlayerRecItemUI& row, int index) { row.Apply(index, filterList[size_t(index)], list); }

    void OnClickSort(int column);
    void OnClickChangePage();
    void OnChangeDropDown(int index);
    void OnChangeRegulation(bool isOn);

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<ToolTipUI> ui_ToolTip;
    Ref<Dropdown> dropDown_Filter;
    Ref<Toggle> toggle_Regulation;
    Ref<Text> text_ChangePage;
    std::vector<Ref<UILabel>> text_RecNames;  // each on its button
    Ref<SceneObject> go_Empty;
    MyClub::Season::PlayerRecordList list;
    std::vector<MyClub::Season::PlayerRecordList::Entry> filterList;

    FIELDS(UIBase, unit_Scroll, ui_ToolTip, dropDown_Filter, toggle_Regulation, text_ChangePage, text_RecNames,
           go_Empty)
    METHODS(OnClickSort, OnClickChangePage, OnChangeDropDown, OnChangeRegulation)
};
