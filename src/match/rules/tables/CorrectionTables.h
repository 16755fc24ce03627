#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Percent of CorrectionStatValueTBL's limits, for each gap between two ratings from the lowest on.
class CorrectionStatVSTBL : public ListTable<CorrectionStatVSTBL, DefineData<float>> {
public:
    CorrectionStatVSTBL() : ListTable("CorrectionStatVs") {}
    static float GetData(int index) { return size_t(index) < GetDatas().size() ? GetDatas()[index].value : 0; }
};

struct CorrectionScoreBallanceData {
    int scoreDiff = 0;  // from this lead on
    int target = 0;
    int b_contact = 0, b_power = 0, b_eye = 0, r_run = 0, p_control = 0, p_stuff = 0, p_mental = 0, d_defense = 0,
        d_throw = 0;

    COLUMNS(scoreDiff, target, b_contact, b_power, b_eye, r_run, p_control, p_stuff, p_mental, d_defense, d_throw)
};

// What the computer's players gain or lose in an inning that runs away.
class CorrectionScoreBallanceTBL : public ListTable<CorrectionScoreBallanceTBL, CorrectionScoreBallanceData> {
public:
    NESTED_ENUM(Type, Batter = 1, Pitcher, Defender)

    static Row<Data> GetData(int gap, Type target);  // the first that fits
};
