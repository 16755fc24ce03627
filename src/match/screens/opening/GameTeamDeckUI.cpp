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
    bool hasDeck = false;
    for (int slotNum = 1; auto& slot : slotItem) {
        const TeamDeckData* played = info.FindTeamDeck(slotNum);
        const auto deck = TeamDeckListTBL::GetData(played ? played->teamDeckTID : 0);
        UIUtil::SetActive(slot.go_Row, bool(deck));
        if (deck) slot.Apply(slotNum, deck);
        hasDeck |= bool(deck);
        ++slotNum;
    }
    if (!hasDeck) slotItem.front().TellWhatDecksAre();
}

void GameTeamDeckUI::TeamDeckSlotUI::Apply(int slotNum, const Row<TeamDeckListTBLData>& deck) const {
    unitTeamDeck->Apply(slotNum, deck, false, false);
    UIUtil::SetText(txtSlotName, deck->name);
    UIUtil::SetText(txtSlotDesc, TeamDeckUtility::GetConditionStringWithForm(deck->conditions));
}

void GameTeamDeckUI::TeamDeckSlotUI::TellWhatDecksAre() const {
    UIUtil::SetActive(go_Row, true);
    unitTeamDeck->Apply(1, {}, false, false);
    UIUtil::SetText(txtSlotName, Texts::noTeamDeckYet);
    UIUtil::SetText(txtSlotDesc, Texts::whatTeamDecksAre);
}
