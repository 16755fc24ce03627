/*
 * Shows the club's head coach, uniform and patch with their remaining time, and works out what one
 * of them adds to this card. ApplySlots reads the club's options and passes the end of a timer on
 * through the panel's onExpire. AddedBy looks up the uniform or patch again at the tap, so it
 * follows what is worn then.
 */
#include "cardviews/detail/bonus/PlayerDetailStat_EquipUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/Bonus.h"
#include "cards/items/ItemTBL.h"
#include "cardviews/detail/bonus/PlayerDetailStat_BuffSlotUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/EquipRules.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(PlayerDetailStat_EquipUI)

namespace {
// The values are indexes into uiSlots, so the slots must stand in this order.
enum EquipSlot : size_t { coachSlot, uniformSlot, patchSlot };

const MyClub::TeamOption& ClubOptions() { return *DataCenter::Inst::myClubMgr->teamOption; }
}  // namespace

void PlayerDetailStat_EquipUI::ApplySlots() {
    using SlotUI = PlayerDetailStat_BuffSlotUI;
    auto& coach = ClubOptions().headCoach;
    auto& equip = ClubOptions().equip;
    Slot<SlotUI>(coachSlot).Apply(SlotUI::Type::HeadCoach, coach.TID(), coach.remainTime);
    Slot<SlotUI>(uniformSlot).Apply(SlotUI::Type::Uniform, equip.uniform.itemTID(), equip.uniform.remainTimer());
    Slot<SlotUI>(patchSlot).Apply(SlotUI::Type::Patch, equip.patch.itemTID(), equip.patch.remainTimer());
    // The panel's own onExpire is looked up when a timer ends, so an owner may set it after Apply.
    for (size_t i = 0; i < uiSlots.size(); ++i)
        Slot<SlotUI>(i).onExpire = Bind(this, [this](int type) { onExpire(type); });
}

StatUnit PlayerDetailStat_EquipUI::AddedBy(size_t slot) const {
    // The coach's part is read from the card, while uniform and patch are worked out from their
    // effect below.
    if (slot == coachSlot) return pBase->myClubCoachStatus() ? *pBase->myClubCoachStatus() : StatUnit();
    auto& wear = slot == uniformSlot ? ClubOptions().equip.uniform : ClubOptions().equip.patch;
    auto effect = MyClubUniformPatchEffectTBL::GetData(wear.effectTID());
    if (!effect) return {};
    auto bonus = MyClub::EquipRules::GetBonus(*effect, *pBase);
    return bonus ? MyClub::ToStatUnit(bonus->addStat) : StatUnit();
}
