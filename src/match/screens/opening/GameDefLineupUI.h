#pragma once
#include "match/screens/GameStateUI.h"
#include "runtime/object/Record.h"

class KeyPlayerUI;
class CardPlace;
class UnitTeamUI;

// The nine in the field, each where he plays, and the best of them.
class GameDefLineupUI : public StatePanel {
public:
    struct GameDefLineupItem : Record {
        Ref<CardPlace> uiCard;
        Ref<SceneObject> goKeyGroup;

        FIELDS(Record, uiCard, goKeyGroup)
    };

protected:
    bool IsShownIn(State state) const override { return state == State::DefenseLineupInfo; }
    void Apply(State state) override;

private:
    std::vector<GameDefLineupItem> defLineupCards;
    Ref<KeyPlayerUI> uiKeyPlayer;
    Ref<UnitTeamUI> unitTeam;

    FIELDS(StatePanel, defLineupCards, uiKeyPlayer, unitTeam)
};
