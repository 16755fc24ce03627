#pragma once
#include "foundation/tables/Table.h"

struct CommonSlangData {
    int TID = 0;
    std::string value;

    COLUMNS(TID, value)
};

// Words that no name may hold.
class CommonSlangTBL : public ListTable<CommonSlangTBL, CommonSlangData> {
public:
    // In any letter case, and inside of other words too.
    static bool IsContain(std::string_view text);
};
