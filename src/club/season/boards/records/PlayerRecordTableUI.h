#pragma once
#include "club/season/boards/records/PlayerRecordList.h"
#include "ui/UIBase.h"

class Text;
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
    Ref<UnitTeamUI> unit_Team;  // none where all are of one
    std::vector<Ref<UILabel>> text_Values;

    FIELDS(UIBase, go_Stripe, go_MyPlayer, unit_Player, unit_Team, text_Values)
};

// What batters or pitchers did, in a table that is sorted by a tap. Its columns stand on two pages.
class PlayerRecordTableUI : public UIBase {
protected:
    virtual void Refresh() { Show(false); }
    void Show(bool isQualifiedOnly);

    MyClub::Season::PlayerRecordList list;

private:
    void ShowHeads();
    void UpdateItem(LeagueSeasonPlayerRecItemUI& row, int index) { row.Apply(index, filterList[size_t(index)], list); }

    void OnClickSort(int column);
    void OnClickChangePage();

    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<Text> text_ChangePage;
    std::vector<Ref<UILabel>> text_RecNames;  // each on its button
    Ref<SceneObject> go_Empty;
    std::vector<MyClub::Season::PlayerRecordList::Entry> filterList;

    FIELDS(UIBase, unit_Scroll, text_ChangePage, text_RecNames, go_Empty)
    METHODS(OnClickSort, OnClickChangePage)
};
