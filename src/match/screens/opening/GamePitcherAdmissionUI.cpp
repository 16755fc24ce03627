#include "match/screens/opening/GamePitcherAdmissionUI.h"

#include "cardviews/card/CardPlace.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/opening/Introductions.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GamePitcherAdmissionUI)

bool GamePitcherAdmissionUI::IsShownIn(State state) const {
    return IsAnyOf(state, State::PitcherAdmission, State::HighlightAwayPitcher, State::HighlightHomePitcher);
}

void GamePitcherAdmissionUI::Apply(State state) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::Team& team = state == State::PitcherAdmission       ? match.defenseTeam()
                              : state == State::HighlightAwayPitcher ? *match.awayTeam
                                                                     : *match.homeTeam;
    const Match::Player& pitcher = *team.pitcher();
    uiCard->SetPlayer(pitcher.playerBase);
    unitPlayer->Apply(pitcher.playerBase);
    unitTeam->Apply(team.teamInfo->teamTID);
    unitRecord->Apply(Match::Introductions::RecordOf(pitcher, true));
}
