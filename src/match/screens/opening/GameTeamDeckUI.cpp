#include "match/screens/opening/GameTeamDeckUI.h"

#include "cards/teamdeck/TeamDeckListTBL.h"
#include "facts/decks/TeamDeckUtility.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchOpening.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamDeckUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(GameTeamDeckUI::TeamDeckSlotUI)
RECORD(GameTeamDeckUI::TeamDeckGroup)
COMPONENT(GameTeamDeckUI)

void GameTeamDeckUI::Apply(State) {
    uiAwayTeam.Apply(*Match::Instance::gameMgr->awayTeam);
    uiHomeTeam.Apply(*Match::Instance::gameMgr->homeTeam);
}

void GameTeamDeckUI::TeamDeckGroup::Apply(const Match::Team& team) const {
    const Match::TeamInfo& info = *team.teamInfo;
    UIUtil::SetActive(txtUserName, Match::Instance::gameMgr->isNetworkGame());
    UIUtil::SetText(txtUserName, info.teamName);
    UIUtil::SetText(txtTeamType, info.fieldType == FieldType::Away ? Texts::awayDecks : Texts::homeDecks);
    unitTeam->Apply(info.teamTID);
    for (int slotNum = 1; auto& slot : slotItem) {
        const TeamDeckData* deck = info.FindTeamDeck(slotNum);
        slot.Apply(slotNum++, deck ? deck->teamDeckTID : 0);
    }
}

void GameTeamDeckUI::TeamDeckSlotUI::Apply(int slotNum, int teamDeckTID) const {
    auto deck = TeamDeckListTBL::GetData(teamDeckTID);
    unitTeamDeck->Apply(slotNum, deck, false, false);
    deck ? UIUtil::SetText(txtSlotName, deck->name) : UIUtil::SetText(txtSlotName, Texts::emptySlot);
    deck ? UIUtil::SetText(txtSlotDesc, TeamDeckUtility::GetAppliedStringWithForm(deck->conditions))
         : UIUtil::SetText(txtSlotDesc, Texts::noBonusInForce);
}
