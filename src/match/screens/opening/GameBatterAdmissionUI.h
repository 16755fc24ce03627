#pragma once
#include "match/screens/GameStateUI.h"

class CardPlace;
class Text;
class UnitPlayerUI;
class UnitRecordUI;
class UnitTeamUI;

namespace Match {
class Player;
}

// The man who steps in: his season the first time, and from then on his day.
class GameBatterAdmissionUI : public StatePanel {
public:
    static std::string GetTodaySituation(const Match::Player& batter);  // "Fly out - Double (1 RBI)"

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void ApplySeasonRecord(const Match::Player& batter) const;

    Ref<CardPlace> uiCard;
    Ref<UnitTeamUI> unitTeam;
    Ref<UnitPlayerUI> unitPlayer;
    Ref<UnitRecordUI> unitSRecord;
    Ref<Text> txtSeason, txtGRecord, txtSituation;
    Ref<SceneObject> seasonRecordGroup, currMatchRecordGroup, goPinchHitter;

    FIELDS(StatePanel, uiCard, unitTeam, unitPlayer, unitSRecord, txtSeason, txtGRecord, txtSituation,
           seasonRecordGroup, currMatchRecordGroup, goPinchHitter)
};
