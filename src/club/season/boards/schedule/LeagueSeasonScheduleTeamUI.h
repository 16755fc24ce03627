#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class Text;
class UnitCardUI;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

namespace MyClub::Season {
class Team;
}

// A club before a game: how it stands, and who starts for it.
class LeagueSeasonScheduleTeamUI : public UIBase {
public:
    void Apply(const MyClub::Season::Team& team, const Shared<PlayerBase>& pitcher);

private:
    Ref<UnitTeamUI> unit_Team;
    Ref<SceneObject> go_UserTeam;
    Ref<Text> text_WLD, text_Rank;
    Ref<UnitCardUI> unit_Card;
    Ref<UnitPlayerUI> unit_Pitcher;
    Ref<UnitRecordUI> unit_Record;

    FIELDS(UIBase, unit_Team, go_UserTeam, text_WLD, text_Rank, unit_Card, unit_Pitcher, unit_Record)
};
