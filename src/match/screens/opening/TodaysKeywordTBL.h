#pragma once
#include "foundation/tables/Table.h"

struct TodaysKeywordData {
    int TID = 0;
    int condition = 0, conditionValue = 0;
    int keywordListTID = 0;

    COLUMNS(TID, condition, conditionValue, keywordListTID, Skip(1))
};

// What may be said of a key player.
class TodaysKeywordTBL : public KeyedTable<TodaysKeywordTBL, TodaysKeywordData, &TodaysKeywordData::TID> {
public:
    static constexpr int bestStat = 1;  // the condition whose value is that PlayerStat, from 1

    static int GetKeywordListTID_Random(int condition, int value);  // 0 when no row fits
};
