#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Dropdown;
class LeaderListUI;
class Toggle;

// The club's own best five on a ladder, by a record that is chosen from many.
class MyClubVersusRecordRankUI : public UIBase {
public:
    enum class Position { Pitcher, Batter };
    void Apply(const MyClub::LadderInfo& ladder, Position pos);

private:
    void OnDropdownChanged(int index);

    Ref<Dropdown> dropdown_Filter;
    Ref<LeaderListUI> uiSlots;
    const MyClub::LadderInfo* ladderInfo = nullptr;
    Position pos = Position::Pitcher;

    FIELDS(UIBase, dropdown_Filter, uiSlots)
    METHODS(OnDropdownChanged)
};

// The five best players of all clubs on a ladder, by one of four records of pitchers or batters; or those of the club.
class MyClubVersusRecordTopRankUI : public UIBase {
public:
    void Apply(const MyClub::LadderInfo& ladder);  // asks for the pitchers' first record of all clubs

private:
    void OnClickPitcher(bool on);
    void OnClickBatter(bool on);
    void OnClickFilter(bool on);
    void OnClickOwnClub(bool on);
    void Choose(bool wantsPitcher, int recordType);
    void AskFor(bool wantsPitcher, int recordType);
    void Refresh(bool ofPitchers, const MyClub::LadderTopRank& ranks);
    void ShowOwnClub();

    Ref<LeaderListUI> uiSlots;
    Ref<Toggle> toggle_Pitcher, toggle_Batter, toggle_AllClubs;
    std::vector<Ref<Toggle>> toggle_Filters;
    Ref<SceneObject> go_AllClubs;
    Ref<MyClubVersusRecordRankUI> uiOwnClub;
    const MyClub::LadderInfo* ladderInfo = nullptr;
    bool isPitcher = true;
    int selFilter = 0;

    FIELDS(UIBase, uiSlots, toggle_Pitcher, toggle_Batter, toggle_AllClubs, toggle_Filters, go_AllClubs, uiOwnClub)
    METHODS(OnClickPitcher, OnClickBatter, OnClickFilter, OnClickOwnClub)
};
