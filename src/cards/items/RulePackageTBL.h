#pragma once
#include "foundation/tables/Table.h"

struct RulePackageData {
    struct ItemData {
        int itemTID = 0, itemCount = 0;
        COLUMNS(itemTID, itemCount)
    };

    int TID = 0;  // the itemEffectValue of its item
    int itemCount = 0;
    std::array<ItemData, 10> items{};  // only the first so many

    COLUMNS(TID, Skip(1), itemCount, items)
};

// What is in a package, for those who are only told of it.
class RulePackageTBL : public KeyedTable<RulePackageTBL, RulePackageData, &RulePackageData::TID> {};
