#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class PlayerCardSlot;
class Text;
class UnitTeamUI;

namespace Match {
class Player;
class Team;
}  // namespace Match

// Between two halves: the lines of both teams, and who is due up.
class GameInningChangeUI : public StatePanel {
public:
    class TeamInfo : public Record {
    public:
        void Apply(const Match::Team& team);

    private:
        Ref<UnitTeamUI> unitTeam;
        Ref<Text> txtR, txtH, txtE, txtB;

        FIELDS(Record, unitTeam, txtR, txtH, txtE, txtB)
    };

    class NextBatter : public Record {
    public:
        void Apply(const Match::Player& batter);

    private:
        Ref<PlayerCardSlot> uiCard;
        Ref<Text> txtPlayerName, txtBatterRecord;

        FIELDS(Record, uiCard, txtPlayerName, txtBatterRecord)
    };

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    TeamInfo uiAway, uiHome;
    Ref<Text> txtInnning;
    Ref<UnitTeamUI> unitNextOffTeam;
    std::vector<NextBatter> nextBatters;

    FIELDS(StatePanel, uiAway, uiHome, txtInnning, unitNextOffTeam, nextBatters)
};
