#pragma once
#include "foundation/tables/Table.h"

struct MyClubVersusGradePointData {
    int Grade(int rank) const { return rank >= std::max(minRank, 1) && rank <= maxRank ? kind2 : kind; }

    int tid = 0;
    int type = 0;  // MyClub::LadderType
    int kind = 0;  // a row of MyClubVersusGroupTBL
    int minPoint = 0, maxPoint = 0;
    int minRank = 0, maxRank = 0;
    int kind2 = 0;  // for those ranks

    COLUMNS(tid, type, kind, Skip(1), minPoint, maxPoint, Skip(1), minRank, maxRank, kind2)
};

// Which grade the points on a ladder are worth.
class MyClubVersusGradePointTBL
    : public KeyedTable<MyClubVersusGradePointTBL, MyClubVersusGradePointData, &MyClubVersusGradePointData::tid> {
public:
    using KeyedTable::GetData;

    static Row<Data> GetData(int type, int kind) {
        return FirstThat([&](auto& row) { return row.type == type && row.kind == kind; });
    }
    // From how many on that grade can be reached.
    static int PointsFor(int type, int grade) {
        auto row = FirstThat([&](auto& row) { return row.type == type && (row.kind == grade || row.kind2 == grade); });
        return row ? row->minPoint : 0;
    }
    static Row<Data> GetDataByPoint(int type, int point) {
        return FirstThat([&](auto& row) { return row.type == type && row.minPoint <= point && point <= row.maxPoint; });
    }
};
