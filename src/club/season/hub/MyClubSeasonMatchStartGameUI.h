#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Record.h"
#include "ui/UIBase.h"

class Text;
class UnitCardUI;
class UnitTeamUI;
namespace MyClub::Season {
class Team;
struct MatchInfo;
}  // namespace MyClub::Season

// The next game, of the pennant race or of a series: both clubs, and the pitchers who begin.
class MyClubSeasonMatchStartGameUI : public UIBase {
public:
    class TeamUI : public Record {
    public:
        void Apply(const MyClub::Season::Team& team, const MyClub::Season::MatchInfo& game) const;

        Ref<UnitTeamUI> unit_Ground, unit_Team;
        Ref<UnitCardUI> uiCard;
        Ref<Text> text_WLD, text_Rank, text_Stater, text_StarterRec;
        Ref<Text> text_AVG, text_Homerun, text_ERA, text_Control, text_BallPower, text_Mental;
        Ref<SceneObject> image_MyTeam;

        FIELDS(Record, unit_Ground, unit_Team, uiCard, text_WLD, text_Rank, text_Stater, text_StarterRec, text_AVG,
               text_Homerun, text_ERA, text_Control, text_BallPower, text_Mental, image_MyTeam)

    private:
        void ApplyStarter(const MyClub::Season::Team& team) const;
    };

    void Apply();  // nothing changes in a round without a game for the player

private:
    TeamUI ui_AwayTeam, ui_HomeTeam;
    Ref<UnitTeamUI> unit_Ballpark;

    FIELDS(UIBase, ui_AwayTeam, ui_HomeTeam, unit_Ballpark)
};

// The pennant race is over, or the post-season.
class MyClubSeasonMatchStartResultUI : public UIBase {
public:
    void Apply();

    Action<> onNext;

private:
    void OnClickNext();

    Ref<UnitTeamUI> unit_Team;
    Ref<Text> text_WLD;
    Ref<SceneObject> go_GoesOn;  // to the post-season

    FIELDS(UIBase, unit_Team, text_WLD, go_GoesOn)
    METHODS(OnClickNext)
};
