#pragma once
#include "foundation/tables/Table.h"

struct ShopKindData {
    int kindTID = 0;
    std::string name;
    std::string rescName;
    bool isNotification = false;
    int orderNo = 0;
    bool isHotKind = false;  // shows the best of all kinds

    COLUMNS(kindTID, name, rescName, IfOne(isNotification), orderNo, IfOne(isHotKind))
};

// The departments of the shop.
class ShopKindTBL : public KeyedTable<ShopKindTBL, ShopKindData, &ShopKindData::kindTID, Repeats::Allowed> {};
