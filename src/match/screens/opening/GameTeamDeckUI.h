#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class Text;
class UnitTeamDeckUI;
class UnitTeamUI;
struct TeamDeckData;

namespace Match {
class Player;
class Team;
}  // namespace Match

// The set bonuses that both teams bring along.
class GameTeamDeckUI : public StatePanel {
public:
    struct TeamDeckSlotUI : Record {
        Ref<UnitTeamDeckUI> unitTeamDeck;
        Ref<Text> txtSlotName, txtSlotDesc, txtContentLock;

        void Apply(const TeamDeckData& slot) const;
        FIELDS(Record, unitTeamDeck, txtSlotName, txtSlotDesc, txtContentLock)
    };
    struct TeamDeckGroup : Record {
        Ref<Text> txtUserName, txtTeamType;
        Ref<UnitTeamUI> unitTeam;
        std::vector<TeamDeckSlotUI> slotItem;

        void Apply(const Match::Team& team) const;
        FIELDS(Record, txtUserName, txtTeamType, unitTeam, slotItem)
    };

protected:
    bool IsShownIn(State state) const override { return state == State::TeamDeck; }
    void Apply(State state) override;

private:
    TeamDeckGroup uiAwayTeam, uiHomeTeam;

    FIELDS(StatePanel, uiAwayTeam, uiHomeTeam)
};
