#pragma once
#include "cards/PlayerStat.h"
#include "runtime/object/Record.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Roster;
class Slider;
class Text;
class UnitTeamUI;

// How strong a team is: its overall, and each rating as a bar.
class ChampionshipSystemTeamGraphUI : public UIBase {
public:
    class GraphItemUI : public Record {
    public:
        Ref<Slider> slider_Graph;
        Ref<Text> label_Value, label_Name;

        FIELDS(Record, slider_Graph, label_Value, label_Name)
    };
    // The means of a lineup by PlayerStat: batters, pitchers, or both where both have to be good.
    struct Ratings {
        int overall = 0;
        std::array<int, +PlayerStat::Max> stats{};
    };

    void Apply(const Shared<Roster>& roster, int teamTID);
    static Ratings Calc(const Roster& roster);

private:
    Ref<UnitTeamUI> unit_TeamUI;
    Ref<Text> label_Ovr;
    std::array<GraphItemUI, +PlayerStat::Max> bars;

    FIELDS(UIBase, unit_TeamUI, label_Ovr, bars)
};
