#pragma once
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class UnitChoiceUI;
class UnitTeamUI;
class UnitScrollRectUI;

// A team that the room offers.
class ChampionshipSystemTeamItemUI : public UIBase {
public:
    void Apply(const ChampionshipSetUpTeamData& team);
    void SetSelect(int teamTID);

    Action<Row<ChampionshipSetUpTeamData>> onAction;

private:
    Ref<UnitChoiceUI> choice;
    Ref<UnitTeamUI> unit_Team;
    Row<ChampionshipSetUpTeamData> teamData;

    FIELDS(UIBase, choice, unit_Team)
};

// All of them side by side.
class ChampionshipSystemTeamListUI : public UIBase {
public:
    void Apply(int rosterGroupTID);  // and chooses the first one
    void Select(Row<ChampionshipSetUpTeamData> team);

    Action<Row<ChampionshipSetUpTeamData>> onSelect;

private:
    Ref<UnitScrollRectUI> unit_Scroll;

    FIELDS(UIBase, unit_Scroll)
};
