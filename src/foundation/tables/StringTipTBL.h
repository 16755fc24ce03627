#pragma once
#include "foundation/tables/Table.h"

struct StringTipData {
    int guideNum = 0;
    std::string szString;

    COLUMNS(guideNum, szString)
};

// Tips for whoever waits for something to load.
class StringTipTBL : public ListTable<StringTipTBL, StringTipData> {
public:
    static Row<StringTipData> GetRandom();
    static std::string GetRandomTip();  // empty when there is none
};
