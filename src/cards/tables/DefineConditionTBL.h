#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(DefineCondition, None, Inning, Score, RunnerState, BallCount, OutCount, BatterRecordMatch, BatterRecordTotal,
     PitcherRecordMatch, PitcherRecordTotal, total)

ENUM(DefineConditionDetail, None = -1, TieScore = 201, Lead, Chase, Ball = 401, Strike, Out = 501, B_Hit = 601, B_Hit1,
     B_Hit2, B_Hit3, B_Homerun, B_RBI, B_Runs, B_SO, B_BB, B_HBP, B_StealTry, B_StealSuccess, B_Error, B_TotalAVG = 701,
     P_Out = 801, P_Hit, P_Homerun, P_ERA, P_SO, P_BB, P_HBP, P_TotalERA = 901, total)

struct DefineConditionData {
    int TID = 0;
    DefineCondition type{};
    DefineConditionDetail subType{};
    std::array<float, 5> values{};  // of a range, the first two are its ends
    std::string desc;

    COLUMNS(TID, type, subType, values, desc)
};

// When a tendency shows.
class DefineConditionTBL : public KeyedTable<DefineConditionTBL, DefineConditionData, &DefineConditionData::TID> {};
