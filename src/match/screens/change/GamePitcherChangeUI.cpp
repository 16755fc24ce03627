/*
 * Fills the panel that announces a new pitcher while the match is in the ChangePlayer state. The
 * display test reads the role of the defence's pending change; the contents come from the
 * defending team itself, so the card shows whoever that team holds as pitcher at that moment. The
 * record under the card is chosen by game mode.
 */
#include "match/screens/change/GamePitcherChangeUI.h"

#include "cards/records/RealRecord.h"
#include "cardviews/card/UnitCardUI.h"
#include "facts/match/DataManager.h"
#include "facts/match/TeamInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(GamePitcherChangeUI)

bool GamePitcherChangeUI::IsShownIn(State state) const {
    // The state is compared first, so the change data is not read in other states. Nothing here
    // asks whose team is defending.
    return state == State::ChangePlayer &&
           Match::Instance::gameMgr->gameAct->change.defenseTeamChangeRole == Match::ePP_P;
}

void GamePitcherChangeUI::Apply(State) {
    const Match::Team& team = Match::Instance::defenseTeam();
    const Match::Player& pitcher = *team.pitcher();
    unitTeam->Apply(team.teamInfo->teamTID);
    unitPlayer->Apply(pitcher.playerBase);
    uiCard->Apply(pitcher.playerBase);
    uiCard->SetRaycastTarget(false);
    ApplyRecord(pitcher);
}

void GamePitcherChangeUI::ApplyRecord(const Match::Player& pitcher) const {
    using enum Match::GameMode;
    const Match::DataManager& match = *Match::Instance::dataMgr;
    const Match::GameMode mode = match.gameMode;
    const bool isVersus = mode == MyClub && match.gameSubMode == Match::GameSubMode::MyClub_Ladder;
    const bool isSeason = mode == League || (mode == MyClub && match.gameSubMode == Match::GameSubMode::MyClub_Season);
    // A ladder pre-match counts as both real and versus; the real branch below is tested first and
    // wins.
    const bool isReal = mode == QuickMatch || mode == Championship || mode == Today ||
                        (isVersus && match.gameContents.isMyClubPreMatch);
    UIUtil::SetActive(unitSRecord, isReal || isVersus || isSeason);
    // Cleared first, because the season mode sets no caption and would otherwise keep an earlier
    // one.
    UIUtil::SetText(txtSeason, "");
    if (isReal) {
        UIUtil::SetText(txtSeason, Texts::yearOfRecord, pitcher.playerBase->year());
        return unitSRecord->Apply(pitcher.playerBase->realRecord().get());
    }
    if (isVersus) UIUtil::SetText(txtSeason, Texts::seasonOfRecord, match.setInfo.seasonNo);
    // Also reached in modes where the record was hidden above.
    unitSRecord->Apply(pitcher.sPitcherRec().get());
}
