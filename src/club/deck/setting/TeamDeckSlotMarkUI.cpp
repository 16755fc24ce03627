/*
 * Draws a slot's number with an inner and an outer picture chosen by that number. Both ways in
 * meet in Show, where a missing slot counts as 0 and hides the mark.
 */
#include "club/deck/setting/TeamDeckSlotMarkUI.h"

#include "facts/decks/TeamDeckSlot.h"
#include "facts/decks/TeamDeckUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(TeamDeckSlotMarkUI)

void TeamDeckSlotMarkUI::Apply(const TeamDeckSlot* slot) { Show(slot ? slot->slotNum() : 0); }

void TeamDeckSlotMarkUI::Show(int slotNum) {
    SetActive(slotNum > 0);
    // A hidden mark keeps its old pictures, as there is no slot to pick new ones by.
    if (slotNum <= 0) return;
    TeamDeckUtility::SetSlotImage(image_Inner, TeamDeck::SlotResourceType::Inner, slotNum);
    TeamDeckUtility::SetSlotImage(image_Outer, TeamDeck::SlotResourceType::Outer, slotNum);
    UIUtil::SetText(text_Num, std::to_string(slotNum));
}
