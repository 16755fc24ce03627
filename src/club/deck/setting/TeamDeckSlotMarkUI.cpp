#include "club/deck/setting/TeamDeckSlotMarkUI.h"

#include "cards/teamdeck/TeamDeckSlot.h"
#include "cards/teamdeck/TeamDeckUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(TeamDeckSlotMarkUI)

void TeamDeckSlotMarkUI::Apply(const TeamDeckSlot* slot) {
    SetActive(slot);
    if (!slot) return;
    TeamDeckUtility::SetSlotImage(image_Inner, TeamDeck::SlotResourceType::Inner, slot->slotNum());
    TeamDeckUtility::SetSlotImage(image_Outer, TeamDeck::SlotResourceType::Outer, slot->slotNum());
    UIUtil::SetText(text_Num, std::to_string(slot->slotNum()));
}
