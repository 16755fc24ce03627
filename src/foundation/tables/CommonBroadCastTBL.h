#pragma once
#include "foundation/tables/Table.h"

struct CommonBroadCastData {
    int TID = 0;
    int broadCastType = 0;
    int stringNo = 0;

    COLUMNS(TID, broadCastType, Skip(4), stringNo)
};

// The texts of what the server tells everybody, by its type.
class CommonBroadCastTBL : public KeyedTable<CommonBroadCastTBL, CommonBroadCastData,
                                             &CommonBroadCastData::broadCastType, Repeats::Allowed> {};
