#include "cards/Equipment.h"

int PlayerBase::Equipment::ConvertTypeToIndex(EquipType equipType) {
    using enum EquipType;
    switch (equipType) {
        case BatterGoggles:
        case PitcherGoggles: return 0;
        case Bat:
        case PitcherBubblegum: return 1;
        case BatterGlove:
        case PitcherNecklace: return 2;
        case BatterDefGlove:
        case PitcherGlove: return 3;
        case ElbowGuard:
        case AnkleGuard:
        case PitcherRosinbag: return 4;
        case BatterSpikes:
        case PitcherSpikes: return 5;
        default: return -1;
    }
}

int PlayerBase::Equipment::GetEquipCount() const { return int(std::ranges::count_if(equips, &EquipUnit::isEquip)); }

std::vector<EquipUnit> PlayerBase::Equipment::GetEquipmentList() const {
    std::vector<EquipUnit> list;
    std::ranges::copy_if(equips, std::back_inserter(list), &EquipUnit::isEquip);
    return list;
}

Row<PlayerEquipData> PlayerBase::Equipment::GetPlayerEquipData(int equipID) const {
    auto found = std::ranges::find(equips, equipID, &EquipUnit::equipID);
    return found == equips.end() ? Row<PlayerEquipData>() : found->equipData;
}

bool PlayerBase::Equipment::Equip(int slotID, int equipID) {
    auto data = equipID ? EquipListTBL::GetData(equipID) : Row<PlayerEquipData>();
    if (!data || size_t(slotID) >= equips.size()) return false;
    equips[size_t(slotID)].Set(data);
    return true;
}

int PlayerBase::Equipment::UnEquip(int slotID) {
    if (size_t(slotID) >= equips.size()) return 0;
    return std::exchange(equips[size_t(slotID)], {}).equipID;
}

int PlayerBase::Equipment::GetStatValue(PlayerDetailStat stat) const {
    int sum = 0;
    for (auto& unit : equips)
        if (unit.isEquip() && unit.equipData->addStat[0].statType == stat) sum += unit.equipData->addStat[0].statValue;
    return sum;
}
