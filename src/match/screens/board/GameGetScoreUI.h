#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
class UnitTeamUI;

namespace Match {
class Team;
}

// The new score, after a run.
class GameGetScoreUI : public StatePanel {
public:
    class Side : public Record {
    public:
        void Apply(const Match::Team& team, int score);

    private:
        Ref<UnitTeamUI> unitTeam;
        Ref<Text> txtUserName, txtScore;
        Ref<Image> img_UserEmblem;

        FIELDS(Record, unitTeam, txtUserName, txtScore, img_UserEmblem)
    };

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Side away, home;
    Ref<Text> txtInning, txtHow;

    FIELDS(StatePanel, away, home, txtInning, txtHow)
};
