#pragma once
#include "foundation/tables/Table.h"

struct CommonMailTypeData {
    int mailTypeTID = 0;
    int nameNo = 0;

    COLUMNS(mailTypeTID, nameNo)
};

// The titles of letters.
class CommonMailTypeTBL : public KeyedTable<CommonMailTypeTBL, CommonMailTypeData, &CommonMailTypeData::mailTypeTID> {
public:
    static std::string GetName(int mailTypeTID);  // empty for a type that the game doesn't know
};
