#pragma once
#include "match/screens/GameStateUI.h"

class CardPlace;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

// The man who takes the mound, and his season.
class GamePitcherAdmissionUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    Ref<CardPlace> uiCard;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<UnitTeamUI> unitTeam;
    Ref<UnitRecordUI> unitRecord;

    FIELDS(StatePanel, uiCard, unitPlayer, unitTeam, unitRecord)
};
