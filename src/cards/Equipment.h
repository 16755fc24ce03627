#pragma once
#include "cards/EquipUnit.h"
#include "cards/PlayerBase.h"

// The places of a batter and those of a pitcher
ENUM(BatterEquipType, goggle, bat, battingglove, glove, guard, spike)
ENUM(PitcherEquipType, goggle, bubbleGum, necklace, glove, rosinbag, spike)

// What a player can wear. No card of this game wears any.
struct PlayerBase::Equipment {
    static int ConvertTypeToIndex(EquipType equipType);  // its place; -1 for none

    int count() const { return int(equips.size()); }
    int GetEquipCount() const;
    std::vector<EquipUnit> GetEquipmentList() const;
    Row<PlayerEquipData> GetPlayerEquipData(int equipID) const;
    bool Equip(int slotID, int equipID);
    int UnEquip(int slotID);                        // gives what was there; 0 for nothing
    int GetStatValue(PlayerDetailStat stat) const;  // by the first rating of each piece

    std::array<EquipUnit, 6> equips;
};
