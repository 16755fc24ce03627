#pragma once
#include "cards/items/ItemUnit.h"
#include "facts/ladder/LadderType.h"
#include "foundation/tables/Table.h"

// What a ladder's week pays. The service pays by these tables, and the screens read from them what was won.

struct MyClubVersusWeeklyResultGradeData {
    int type = 0;   // MyClub::LadderType
    int grade = 0;  // a row of MyClubVersusGroupTBL
    ItemUnit item;

    COLUMNS(type, grade, item.itemTID, item.itemCount)
};

class MyClubVersusWeeklyResultGradeTBL
    : public GroupTable<MyClubVersusWeeklyResultGradeTBL, MyClubVersusWeeklyResultGradeData,
                        &MyClubVersusWeeklyResultGradeData::type> {
public:
    static Row<Data> GetData(int type, int grade) {
        for (auto& row : GetDatas(type))
            if (row.grade == grade) return &row;
        return {};
    }
};

struct MyClubVersusWeeklyResultRankData {
    int type = 0;  // MyClub::LadderType
    MyClub::LadderRankType rankType{};
    int minRank = 0, maxRank = 0;
    ItemUnit item;

    COLUMNS(type, rankType, minRank, maxRank, item.itemTID, item.itemCount)
};

class MyClubVersusWeeklyResultRankTBL
    : public GroupTable<MyClubVersusWeeklyResultRankTBL, MyClubVersusWeeklyResultRankData,
                        &MyClubVersusWeeklyResultRankData::type> {
public:
    static Row<Data> GetData(int type, MyClub::LadderRankType rankType, int rank) {
        for (auto& row : GetDatas(type))
            if (row.rankType == rankType && row.minRank <= rank && rank <= row.maxRank) return &row;
        return {};
    }
    // The last rank that is paid. Without such rows every rank counts as one.
    static int GetMaxRank(int type, MyClub::LadderRankType rankType) {
        int last = 0;
        for (auto& row : GetDatas(type))
            if (row.rankType == rankType) last = std::max(last, row.maxRank);
        return last ? last : INT32_MAX;
    }
};
