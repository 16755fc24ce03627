/*
 * Declares the announcement panel for a pitching change, with a team, a player, his card and a
 * captioned record.
 */
#pragma once
#include "match/data/Player.h"
#include "match/screens/GameStateUI.h"

class Text;
class UnitCardUI;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

// Announces a new pitcher, of either side.
class GamePitcherChangeUI : public StatePanel {
protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    // Hides the record or picks its source and caption by game mode.
    void ApplyRecord(const Match::Player& pitcher) const;

    Ref<UnitTeamUI> unitTeam;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<UnitCardUI> uiCard;
    Ref<UnitRecordUI> unitSRecord;
    Ref<Text> txtSeason;

    FIELDS(StatePanel, unitTeam, unitPlayer, uiCard, unitSRecord, txtSeason)
};
