#pragma once
#include "facts/season/SeriesType.h"
#include "runtime/object/Action.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Button;
class Text;
class UnitTeamUI;

namespace MyClub::Season {
class ScheduleManager;
}

// A series in the bracket. On its left stands who has climbed up to it, on its right who has waited there.
class LeagueSeasonTournamentItemUI : public UIBase {
public:
    using SeriesType = MyClub::Season::SeriesType;
    struct Side {
        int wins = 0;
        bool isOn = false;  // its line is lit
    };

    void Apply(SeriesType series, SeriesType playSeries, Side left, Side right);
    void SetSelect(bool isSelect) { go_Selected->SetActive(isSelect); }

    SeriesType seriesType{};
    Action<SeriesType> onItemClick;

private:
    void OnClickItems();

    Ref<Text> text_Name, text_Desc;
    Ref<Button> button;
    Ref<SceneObject> go_Current, go_Selected, go_LeftOn, go_RightOn;

    FIELDS(UIBase, text_Name, text_Desc, button, go_Current, go_Selected, go_LeftOn, go_RightOn)
    METHODS(OnClickItems)
};

// The ladder of the post-season: five clubs, four series. Templates write <Bracket>.
class LeagueSeasonTournamentUI : public UIBase {
public:
    class TeamUI : public Record {
    public:
        Ref<UnitTeamUI> unit_Team;
        Ref<SceneObject> go_MyTeam, go_Out;

        FIELDS(Record, unit_Team, go_MyTeam, go_Out)
    };

    void Apply(MyClub::Season::ScheduleManager& league);
    void SetSelectItem(MyClub::Season::SeriesType series);  // None for none

    Action<MyClub::Season::SeriesType> onItemSelect;

private:
    std::vector<TeamUI> uiTeams;                             // the last seed first
    std::vector<Ref<LeagueSeasonTournamentItemUI>> uiItems;  // from the wild card to the final

    FIELDS(UIBase, uiTeams, uiItems)
};
