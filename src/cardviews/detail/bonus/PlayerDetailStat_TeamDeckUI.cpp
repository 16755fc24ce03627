/*
 * Shows, slot by slot, the team deck a card gains from, or that the slot is locked or gives
 * nothing. ApplySlots pairs the card's deck with the lock state of the same slot, and AddedBy
 * finds the deck again when its slot is chosen.
 */
#include "cardviews/detail/bonus/PlayerDetailStat_TeamDeckUI.h"

#include "cards/PlayerBase.h"
#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "facts/club/BuffManager.h"
#include "facts/decks/TeamDeckUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/CardBonuses.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UILabel.h"

COMPONENT(PlayerDetailStat_TeamDeckSlotUI)
COMPONENT(PlayerDetailStat_TeamDeckUI)

void PlayerDetailStat_TeamDeckSlotUI::Apply(Row<TeamDeckListTBLData> deck, int slotNum, bool isLock) {
    // A locked slot is unusable even if the card has a deck for it.
    SetUsable(deck && !isLock);
    UIUtil::SetText(text_Name, Texts::deckSlot, slotNum);
    UIUtil::SetActive(obj_Lock, isLock);
    UIUtil::SetActive(obj_Equip, isUsable());
    // deck may be null in an unusable slot, so grade 0 is used there and the return below comes
    // before the deck is read.
    TeamDeckUtility::SetGradeImage(img_Grade, isUsable() ? deck->grade : 0);
    if (!isUsable()) return UIUtil::SetText(text_Desc, Texts::noDeckBonus);
    auto grade = TeamDeckGradeTBL::GetData(deck->grade);
    UIUtil::SetText(text_Desc, Texts::deckAndGrade, deck->name, grade ? grade->gradeName : "");
}

void PlayerDetailStat_TeamDeckUI::ApplySlots() {
    auto& slots = BuffManager::Decks().slotGroup.slots;
    for (size_t i = 0; i < uiSlots.size(); ++i) {
        const int slotNum = int(i) + 1;
        // Slots on the screen beyond those in the group count as locked; the size test has to come
        // first.
        const bool isLock = i >= slots.size() || slots[i].isContentsLock();
        Slot<PlayerDetailStat_TeamDeckSlotUI>(i).Apply(pBase->GetTeamDeck(slotNum), slotNum, isLock);
    }
}

StatUnit PlayerDetailStat_TeamDeckUI::AddedBy(size_t slot) const {
    // Decks are numbered from 1, the row from 0: index 2 asks for deck slot 3.
    auto deck = pBase->GetTeamDeck(int(slot) + 1);
    return deck && deck->statUnit() ? *deck->statUnit() : StatUnit();
}
