/*
 * Keeps the team's worn uniform and patch and carries their bonuses to the cards. Each of the two
 * has its own PlayerStatus as source, so one can be cleared without touching the other. OnEquip
 * and UnEquip change only what is worn; the cards follow when ApplyBuff and ClearBuff are called.
 */
#include "club/equipment/TeamEquip.h"

#include "club/MyClubCommonDefineTBL.h"
#include "club/equipment/EquipTables.h"
#include "club/equipment/EquipUtility.h"

namespace MyClub {
namespace {
PlayerStatus SourceOf(EquipType type) {
    return type == EquipType::Uniform ? PlayerStatus::Uniform
           : type == EquipType::Patch ? PlayerStatus::Patch
                                      : PlayerStatus::Max;
}
}  // namespace

int TeamWear::effectTID() const {
    auto item = itemBase();
    // Without an item the id is 0, the same that ApplyBuff looks up for a type that has no wear.
    return item ? item->itemUnit.itemEffectTID : 0;
}

ExpireTimer TeamWear::remainTimer() const {
    auto item = itemBase();
    return item ? item->itemUnit.expireTimer : ExpireTimer();
}

// Null for a type that is neither, which the methods here test before use.
TeamWear* TeamEquip::Find(EquipType type) {
    return type == EquipType::Uniform ? &uniform : type == EquipType::Patch ? &patch : nullptr;
}

bool TeamEquip::IsDelChange(EquipType type) {
    using enum MyClubCommonDefineData;
    // Only Patch has its own setting here; a type that is neither is answered with the uniform's.
    return MyClubCommonDefineTBL::GetData(type == EquipType::Patch ? PatchEquipDeleteOnOff : UniformEquipDeleteOnOff) >
           0;
}

void TeamEquip::OnEquip(EquipType type, int itemUID) {
    if (auto wear = Find(type)) wear->SetItem(itemUID);
}

void TeamEquip::UnEquip(EquipType type) {
    if (auto wear = Find(type)) wear->Clear();
}

void TeamEquip::Reset(const PlayerList& cards) {
    ClearBuff(cards);
    uniform.Clear();
    patch.Clear();
}

void TeamEquip::ApplyBuff(EquipType type, const PlayerList& cards) {
    auto wear = Find(type);
    auto effect = MyClubUniformPatchEffectTBL::GetData(wear ? wear->effectTID() : 0);
    if (!effect) return;
    for (auto& card : cards) Utility::AdjustEquip(SourceOf(type), *card, *effect);
}

// Clears nothing itself: a type that has no effect now leaves the cards as they were.
void TeamEquip::ReSetting(const PlayerList& cards) {
    ApplyBuff(EquipType::Uniform, cards);
    ApplyBuff(EquipType::Patch, cards);
}

void TeamEquip::ClearBuff(EquipType type, const PlayerList& cards) {
    // This goes by the source and not by the worn item, so it works just as well after the item
    // has been taken off.
    for (auto& card : cards) card->MyClubClearAddStat(SourceOf(type));
}

void TeamEquip::ClearBuff(const PlayerList& cards) {
    ClearBuff(EquipType::Uniform, cards);
    ClearBuff(EquipType::Patch, cards);
}
}  // namespace MyClub
