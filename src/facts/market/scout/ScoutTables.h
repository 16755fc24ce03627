#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

struct MyClubFarmPlayerSlotData {
    int TID = 0;
    int slotNo = 0;  // from 1, without gaps
    MoneyType moneyType = MoneyType::Max;
    int64_t moneyValue = 0;  // to open it
    bool isActive = false;   // it is open from the start

    COLUMNS(TID, slotNo, moneyType, moneyValue, IfOne(isActive))
};

// The places for free agents.
class MyClubFarmPlayerSlotTBL
    : public KeyedTable<MyClubFarmPlayerSlotTBL, MyClubFarmPlayerSlotData, &MyClubFarmPlayerSlotData::slotNo> {};

struct MyClubFarmPlayerProbData {
    int TID = 0;
    int slotNo = 0;
    int cardGroupTID = 0, cardKindTID = 0;
    int probValue = 0;  // in millionths of a percent

    COLUMNS(TID, slotNo, cardGroupTID, cardKindTID, probValue)
};

// Which cards the free agents have.
class MyClubFarmPlayerProbTBL
    : public GroupTable<MyClubFarmPlayerProbTBL, MyClubFarmPlayerProbData, &MyClubFarmPlayerProbData::slotNo> {
public:
    static float GetProbByGroupID(int slotNo, int cardGroupTID);
};
