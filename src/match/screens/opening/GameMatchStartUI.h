#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Image;
class Text;
class UnitTeamUI;

namespace Match {
class Player;
class Team;
}  // namespace Match

// The opening card: who plays whom, and in what.
class GameMatchStartUI : public StatePanel {
public:
    struct Team : Record {
        Ref<UnitTeamUI> unitTeam;
        Ref<Text> txtUserName;
        Ref<Image> imgUserEmblem;

        void Apply(const Match::Team& team) const;
        FIELDS(Record, unitTeam, txtUserName, imgUserEmblem)
    };

protected:
    bool IsShownIn(State state) const override { return state == State::MatchInfo; }
    void Apply(State state) override;

private:
    Team uiAwayTeam, uiHomeTeam;
    Ref<Text> txtRoundNo;

    FIELDS(StatePanel, uiAwayTeam, uiHomeTeam, txtRoundNo)
};
