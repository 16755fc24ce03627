#include "facts/club/equipment/TeamEquip.h"

#include "facts/club/equipment/EquipRules.h"

namespace MyClub {
int TeamWear::effectTID() const {
    auto item = itemBase();
    return item ? item->itemUnit.itemEffectTID : 0;
}

ExpireTimer TeamWear::remainTimer() const {
    auto item = itemBase();
    return item ? item->itemUnit.expireTimer : ExpireTimer();
}

TeamWear* TeamEquip::Find(EquipType type) {
    return type == EquipType::Uniform ? &uniform : type == EquipType::Patch ? &patch : nullptr;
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
    if (auto wear = Find(type)) EquipRules::ApplyBuff(type, wear->effectTID(), cards);
}

void TeamEquip::ReSetting(const PlayerList& cards) {
    ApplyBuff(EquipType::Uniform, cards);
    ApplyBuff(EquipType::Patch, cards);
}

void TeamEquip::ClearBuff(EquipType type, const PlayerList& cards) {
    for (auto& card : cards) card->MyClubClearAddStat(EquipRules::SourceOf(type));
}

void TeamEquip::ClearBuff(const PlayerList& cards) {
    ClearBuff(EquipType::Uniform, cards);
    ClearBuff(EquipType::Patch, cards);
}
}  // namespace MyClub
