#include "match/screens/opening/GameTeamDeckUI.h"

#include "cards/teamdeck/TeamDeckData.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/utility/TextUtility.h"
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

using Manage::Utility::GetString;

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
        const TeamDeckData* played = info.FindTeamDeck(slotNum);
        slot.Apply(played ? *played : TeamDeckData{.slotNum = slotNum});
        ++slotNum;
    }
}

void GameTeamDeckUI::TeamDeckSlotUI::Apply(const TeamDeckData& slot) const {
    const auto deck = slot.tblData();
    const bool isClosed = !deck && slot.isContentsLock;
    unitTeamDeck->Apply(slot.slotNum, deck, slot.isRequirementLock, slot.isContentsLock);
    for (auto& text : {txtSlotName, txtSlotDesc}) UIUtil::SetActive(text, !isClosed);
    UIUtil::SetActive(txtContentLock, isClosed);
    UIUtil::SetText(txtSlotName, deck ? deck->name : GetString(Texts::emptySlot));
    UIUtil::SetText(txtSlotDesc, deck ? TeamDeckUtility::GetConditionStringWithForm(deck->conditions)
                                      : GetString(Texts::noBonusInForce));
}
