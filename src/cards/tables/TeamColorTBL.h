/*
 * Gives the colours of teams by number.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Color.h"

struct TeamColorData {
    int nColorTID = 0;
    std::string szColorName;
    Color color;

    /* Only red, green and blue have columns. */
    COLUMNS(nColorTID, szColorName, color.r, color.g, color.b)
};

class TeamColorTBL : public KeyedTable<TeamColorTBL, TeamColorData, &TeamColorData::nColorTID> {
public:
    /* 0 stands for no colour and gives null without a lookup. */
    static Row<Data> GetData(int tid) { return tid == 0 ? nullptr : KeyedTable::GetData(tid); }
};
