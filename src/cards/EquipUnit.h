#pragma once
#include "cards/tables/EquipListTBL.h"

// One of a card's places for equipment, empty or with one piece.
struct EquipUnit {
    int uniqueID = 0;
    int equipID = 0;
    Row<PlayerEquipData> equipData;

    bool isEquip() const { return bool(equipData); }
    void Set(int TID) { Set(TID > 0 ? EquipListTBL::GetData(TID) : nullptr); }
    void Set(Row<PlayerEquipData> data) {
        if (!data) return Reset();
        equipData = data;
        equipID = data->TID;
    }
    void Reset() { *this = {}; }
};
