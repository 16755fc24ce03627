#pragma once
#include "cards/MoneyType.h"
#include "foundation/tables/Table.h"

struct MyClubInventoryData {
    static constexpr int storage = 1, inventory = 2;  // its invenType

    int TID = 0;
    int invenType = 0;
    int initCount = 0;
    int extensionChance = 0;  // how many extensions there are
    int extensionCount = 0;   // the places that one adds
    int maxCount = 0;
    MoneyType moneyType{};
    int64_t moneyValue = 0;

    bool IsAbleExtension(int size) const { return size + extensionCount <= maxCount; }

    COLUMNS(TID, invenType, initCount, extensionChance, extensionCount, maxCount, moneyType, moneyValue)
};

// How many cards the farm and the inventory hold, and what more room costs.
class MyClubInventoryTBL : public KeyedTable<MyClubInventoryTBL, MyClubInventoryData, &MyClubInventoryData::invenType> {
};
