#pragma once
#include "foundation/tables/Table.h"

struct KeywordListData {
    int TID = 0;
    std::string keyword;

    COLUMNS(TID, keyword)
};

// What a key player of the day is known for.
class KeywordListTBL : public KeyedTable<KeywordListTBL, KeywordListData, &KeywordListData::TID> {
public:
    static std::string GetKeyword(int TID);  // empty when there is none
};
