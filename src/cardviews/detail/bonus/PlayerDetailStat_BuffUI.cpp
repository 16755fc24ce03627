/*
 * Links three slots to the card's own growth; AddedBy must keep the slot order of ApplySlots, or a
 * tap would list another slot's figures.
 */
#include "cardviews/detail/bonus/PlayerDetailStat_BuffUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"
#include "runtime/object/Reflect.h"

COMPONENT(PlayerDetailStat_BuffUI)

void PlayerDetailStat_BuffUI::ApplySlots() {
    using SlotUI = PlayerDetailStat_BuffSlotUI;
    const MyClubInfo& grown = *pBase->myClubInfo;
    Slot<SlotUI>(0).Apply(SlotUI::Type::Enhance, grown.enhance.count);
    Slot<SlotUI>(1).Apply(SlotUI::Type::Training, grown.training.count);
    Slot<SlotUI>(2).Apply(SlotUI::Type::Attribute, grown.attribute.useCount());
}

StatUnit PlayerDetailStat_BuffUI::AddedBy(size_t slot) const {
    const StatUnit* layers[] = {pBase->myClubEnhance(), pBase->myClubTrainingStatus(), pBase->myClubAttributeStatus()};
    // A layer may be null, which counts as nothing added.
    return layers[slot] ? *layers[slot] : StatUnit();
}
