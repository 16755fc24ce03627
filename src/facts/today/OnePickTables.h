#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

struct TodayModePickPointData {
    NESTED_ENUM(PointType, Common, Batter, Pitcher)

    int TID = 0;  // a deed, as the service knows it
    PointType type{};
    std::string record;  // what players read
    int point = 0;

    COLUMNS(TID, type, record, point)
};

// What a picked player's deeds are worth. They stand in the order in which the rules list them.
class TodayModePickPointTBL
    : public KeyedTable<TodayModePickPointTBL, TodayModePickPointData, &TodayModePickPointData::TID> {
public:
    static RowList<Data> GetDataByType(bool isBatter) { return Inst().byRole.Find(isBatter); }

    TodayModePickPointTBL() : KeyedTable("TodayModeOnePickExchangePoint") {}
    void Destroy() override;

protected:
    void AddData(const Data& row) override;

private:
    RowLists<Data> byRole;
};

struct TodayModePickRewardData {
    int TID = 0;
    int sectionMin = 0, sectionMax = 0;  // ranks; the last row is for all who come after
    int rewardItemTID = 0, rewardItemCount = 0;

    COLUMNS(TID, sectionMin, sectionMax, rewardItemTID, rewardItemCount)
};

// What the week's ranking pays.
class TodayModePickRewardTBL
    : public KeyedTable<TodayModePickRewardTBL, TodayModePickRewardData, &TodayModePickRewardData::TID> {
public:
    static Row<Data> GetDataSection(int rank);  // none for who isn't ranked

    TodayModePickRewardTBL() : KeyedTable("TodayModeOnePickRankReward") {}
};

struct TodayModeWeeklyScheduleData {
    int TID = 0;  // the week of the season, from 1
    int month = 0, week = 0;

    COLUMNS(TID, month, week)
};

// What the weeks of the season are called.
class TodayModeWeeklyScheduleTBL
    : public KeyedTable<TodayModeWeeklyScheduleTBL, TodayModeWeeklyScheduleData, &TodayModeWeeklyScheduleData::TID> {};
