#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Pairs: a rate in percent where the gap between two ratings is at APM_DEFAULT_VALUE_MIN, and at APM_DEFAULT_VALUE_MAX.
ENUM(AISimulationDataType, APM_DEFAULT_VALUE_MIN, APM_DEFAULT_VALUE_MAX, APM_OUT_PER_MIN, APM_OUT_PER_MAX,
     APM_OUT_K_PER_MIN, APM_OUT_K_PER_MAX, APM_OUT_I_PER_MIN, APM_OUT_I_PER_MAX, APM_OUT_InD_PER_MIN,
     APM_OUT_InD_PER_MAX, APM_OUT_I_RUN_TRY_PER_MIN, APM_OUT_I_RUN_TRY_PER_MAX, APM_OUT_I_RUN_SUC_PER_MIN,
     APM_OUT_I_RUN_SUC_PER_MAX, APM_OUT_O_RUN_TRY_PER_MIN, APM_OUT_O_RUN_TRY_PER_MAX, APM_OUT_O_RUN_SUC_PER_MIN,
     APM_OUT_O_RUN_SUC_PER_MAX, APM_OUT_O_HOME_TRY_PER_MIN, APM_OUT_O_HOME_TRY_PER_MAX, APM_OUT_O_HOME_SUC_PER_MIN,
     APM_OUT_O_HOME_SUC_PER_MAX, APM_BB_PER_MIN, APM_BB_PER_MAX, APM_HB_PER_MIN, APM_HB_PER_MAX, APM_HIT_HR_PER_MIN,
     APM_HIT_HR_PER_MAX, APM_HIT_2B_PER_MIN, APM_HIT_2B_PER_MAX, APM_HIT_3B_PER_MIN, APM_HIT_3B_PER_MAX,
     APM_HIT_PLUSBASE_TRY_PER_MIN, APM_HIT_PLUSBASE_TRY_PER_MAX, APM_HIT_PLUSBASE_SUC_PER_MIN,
     APM_HIT_PLUSBASE_SUC_PER_MAX, APM_STEAL_1BR_TRY_PER_MIN, APM_STEAL_1BR_TRY_PER_MAX, APM_STEAL_1BR_SUC_PER_MIN,
     APM_STEAL_1BR_SUC_PER_MAX, APM_STEAL_2BR_TRY_PER_MIN, APM_STEAL_2BR_TRY_PER_MAX, APM_STEAL_2BR_SUC_PER_MIN,
     APM_STEAL_2BR_SUC_PER_MAX, APM_STEAL_3BR_TRY_PER_MIN, APM_STEAL_3BR_TRY_PER_MAX, APM_STEAL_3BR_SUC_PER_MIN,
     APM_STEAL_3BR_SUC_PER_MAX, APM_ERROR_COUNT_MIN, APM_ERROR_COUNT_MAX, APM_PITCHING_STAMINA_MINUS_MIN,
     APM_PITCHING_STAMINA_MINUS_MAX, APM_PITCHING_COUNT_MIN, APM_PITCHING_COUNT_MAX, _MAX)

struct AISimulationData {
    std::vector<float> rates;

    COLUMNS(rates)
};

// The rates of statistical games, all in its first line.
class AISimulationDataTBL : public ListTable<AISimulationDataTBL, AISimulationData> {
public:
    AISimulationDataTBL() : ListTable("AutoPlayManager") {}

    static std::span<const float> rates() {
        const auto rows = GetDatas();
        return rows.empty() ? std::span<const float>() : rows[0].rates;
    }
    static float GetData(AISimulationDataType type) {
        const auto all = rates();
        return size_t(type) < all.size() ? all[size_t(type)] : 0;
    }
};

ENUM(HighlightDefineType, Scoring, ScoringPosition, MatchEndInning, ConsecutiveSO, DoublePlayWinningScore,
     DoublePlayLosingScore, DefaultHighlightPer, DefaultValue, PitchingConstant, ConversionConstant, Max)

// What makes a half inning a highlight, and how many pitches a simulated turn takes.
class HighlightDefineTBL : public DefineTable<HighlightDefineTBL, HighlightDefineType, float> {};

struct HighlightDefenseData {
    int type = 0;
    float LHValueMin = 0, LHValueMax = 0, LRValueMin = 0, LRValueMax = 0, HitForceMin = 0, HitForceMax = 0;

    COLUMNS(type, LHValueMin, LHValueMax, LRValueMin, LRValueMax, HitForceMin, HitForceMax)
};

// Batted balls that the infield turns two on, as ranges of angle and force.
class HighlightDefenseTBL : public ListTable<HighlightDefenseTBL, HighlightDefenseData> {
public:
    static Row<HighlightDefenseData> GetRandomData();
};

ENUM(HighlightHomerunDefineType, HighlightHomerunLHvalueMin, HighlightHomerunLHvalueMax, HighlightHomerunLRvalueMin,
     HighlightHomerunLRvalueMax, HighlightHomerunLRForce, HighlightHomerunCenterForce, Max)

// A home run that is acted out: its angles, and its force straightaway and down the lines.
class HighlightHomerunDefineTBL : public DefineTable<HighlightHomerunDefineTBL, HighlightHomerunDefineType, float> {
public:
    HighlightHomerunDefineTBL() : DefineTable("HighlightHomeRunDefine") {}
};
