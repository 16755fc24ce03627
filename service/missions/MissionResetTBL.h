#pragma once
#include "cards/MoneyType.h"
#include "facts/missions/MissionType.h"
#include "foundation/tables/Table.h"

namespace Service {
struct MissionResetData {
    MissionTermType termType{};
    MoneyType moneyType{};
    int price = 0;

    COLUMNS(termType, moneyType, price)
};

// What it costs to begin a term's missions anew.
class MissionResetTBL : public KeyedTable<MissionResetTBL, MissionResetData, &MissionResetData::termType> {};
}  // namespace Service
