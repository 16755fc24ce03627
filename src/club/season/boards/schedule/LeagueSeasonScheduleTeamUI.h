#pragma once
#include "ui/UIBase.h"

class Text;
class UnitCardUI;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

namespace MyClub::Season {
class ScheduleManager;
}

// A club of the league: how it stands, who starts for it, and the way to its lineup.
class LeagueSeasonScheduleTeamUI : public UIBase {
public:
    void Apply(const MyClub::Season::ScheduleManager& league, int teamTID);

private:
    void OnClickLineup();

    Ref<UnitTeamUI> unit_Team;
    Ref<SceneObject> go_UserTeam, button_Scout, button_Lineup;
    Ref<Text> text_WLD, text_Rank, text_Starter;
    Ref<UnitCardUI> unit_Card;
    Ref<UnitPlayerUI> unit_Pitcher;
    Ref<UnitRecordUI> unit_Record;
    const MyClub::Season::ScheduleManager* scheduleMgr = nullptr;
    int shownTeamTID = 0;

    FIELDS(UIBase, unit_Team, go_UserTeam, button_Scout, button_Lineup, text_WLD, text_Rank, text_Starter, unit_Card,
           unit_Pitcher, unit_Record)
    METHODS(OnClickLineup)
};
