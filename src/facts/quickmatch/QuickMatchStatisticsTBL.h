#pragma once
#include "foundation/tables/Table.h"

struct QuickMatchStatisticsData {
    int index = 0;  // a QuickMatch::StatisticType
    int title = 0;
    int order = 0;  // from 1
    int valueUnit = 0;

    COLUMNS(index, title, order, valueUnit)
};

// What teams are compared by.
class QuickMatchStatisticsTBL
    : public KeyedTable<QuickMatchStatisticsTBL, QuickMatchStatisticsData, &QuickMatchStatisticsData::index> {
public:
    static int GetMaxIndex();  // the last order
    bool Load(TableReader& reader) override;
};
