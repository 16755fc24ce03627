#pragma once
#include "foundation/tables/Table.h"

struct NewAccountCreateGiftData {
    int itemTID = 0;
    int64_t itemCount = 0;

    COLUMNS(itemTID, itemCount)
};

// What a new player finds in his bag.
class NewAccountCreateGiftTBL : public ListTable<NewAccountCreateGiftTBL, NewAccountCreateGiftData> {};
