#pragma once
#include "facts/ladder/Ladders.h"
#include "ui/UIBase.h"

class Dropdown;
class LeaderListUI;
class Text;
class Toggle;

// The five best players of all clubs on a ladder, by one of four records of pitchers or batters.
class MyClubVersusRecordTopRankUI : public UIBase {
public:
    void Apply(MyClub::LadderType type);  // asks for the pitchers' first record
    void Refresh(const MyClub::LadderTopRank& ranks);

private:
    void OnClickPitcher(bool on);
    void OnClickBatter(bool on);
    void OnClickFilter(bool on);
    void Choose(bool wantsPitcher, int recordType);
    void AskFor(bool wantsPitcher, int recordType);

    Ref<LeaderListUI> uiSlots;
    Ref<Toggle> toggle_Pitcher, toggle_Batter;
    std::vector<Ref<Toggle>> toggle_Filters;
    MyClub::LadderType ladderType = MyClub::LadderType::Action;
    bool isPitcher = true;
    int selFilter = 0;

    FIELDS(UIBase, uiSlots, toggle_Pitcher, toggle_Batter, toggle_Filters)
    METHODS(OnClickPitcher, OnClickBatter, OnClickFilter)
};

// The club's own best five on a ladder.
class MyClubVersusRecordRankUI : public UIBase {
public:
    enum class Position { Pitcher, Batter };
    void Apply(const MyClub::LadderInfo& ladder, Position pos);

private:
    void OnDropdownChanged(int index);

    Ref<Text> text_Title;
    Ref<Dropdown> dropdown_Filter;
    Ref<LeaderListUI> uiSlots;
    const MyClub::LadderInfo* ladderInfo = nullptr;
    Position pos = Position::Pitcher;

    FIELDS(UIBase, text_Title, dropdown_Filter, uiSlots)
    METHODS(OnDropdownChanged)
};
