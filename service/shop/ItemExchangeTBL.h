#pragma once
#include "foundation/tables/Table.h"

namespace Service {
struct ItemExchangeData {
    int seqNo = 0;
    int srcItemTID = 0, srcItemCount = 0;
    int tgtItemTID = 0;
    int monthlyLimit = 0;  // 0 is none
    int month = 0;         // an event of that month, from 1; 0 is every month

    COLUMNS(seqNo, srcItemTID, srcItemCount, tgtItemTID, monthlyLimit, month)
};

// What can be traded in, and for what.
class ItemExchangeTBL : public KeyedTable<ItemExchangeTBL, ItemExchangeData, &ItemExchangeData::seqNo> {};
}  // namespace Service
