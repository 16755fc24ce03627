#pragma once
#include "cards/ConditionState.h"
#include "foundation/tables/Table.h"

// When the computer's manager wants a change. What speaks for it is summed up as points, and three thresholds
// (ChangePoint) turn the sum into a chance in percent (ChangePercentage).
ENUM(PitcherChangePointDataType, P_ChangePoint_SP, P_ChangePoint_RP, P_ChangePoint_CP, P_ChangePoint_Fatigue,
     P_ChangePoint_Inn, P_ChangePoint_Ball, P_ChangePoint_Out, P_ChangePoint_ER, P_ChangePoint_HIT, P_ChangePoint_HR,
     P_ChangePoint_Inn1, P_ChangePoint_Inn1Score, P_ChangePoint_Inn1Point, P_ChangePoint_Inn2, P_ChangePoint_Inn2Score,
     P_ChangePoint_Inn2Point, P_ChangePoint_Inn3, P_ChangePoint_Inn3Score, P_ChangePoint_Inn3Point,
     P_ChangePoint_1BaseRunner, P_ChangePoint_2BaseRunner, P_ChangePoint_3BaseRunner, P_ChangePoint_ChangePoint1,
     P_ChangePoint_ChangePoint2, P_ChangePoint_ChangePoint3, P_ChangePoint_ChangeProtage1, P_ChangePoint_ChangeProtage2,
     P_ChangePoint_ChangeProtage3, Max)
class PitcherChangePointTBL : public DefineTable<PitcherChangePointTBL, PitcherChangePointDataType, float> {};

ENUM(BatterChangePointDataType, B_ChangePoint_Inn1, B_ChangePoint_Inn1Point, B_ChangePoint_Inn2,
     B_ChangePoint_Inn2Point, B_ChangePoint_Inn3, B_ChangePoint_Inn3Point, B_ChangePoint_AB1, B_ChangePoint_AB1Point,
     B_ChangePoint_AB2, B_ChangePoint_AB2Point, B_ChangePoint_AB3, B_ChangePoint_AB3Point, B_ChangePoint_SO,
     B_ChangePoint_Cond0, B_ChangePoint_Cond1, B_ChangePoint_Cond2, B_ChangePoint_Cond3, B_ChangePoint_Cond4,
     B_ChangePoint_ChangePoint1, B_ChangePoint_ChangePoint2, B_ChangePoint_ChangePoint3, B_ChangePoint_ChangeProtage1,
     B_ChangePoint_ChangeProtage2, B_ChangePoint_ChangeProtage3, Max)
class BatterChangePointTBL : public DefineTable<BatterChangePointTBL, BatterChangePointDataType, float> {};

// Six cases of an inning and an exact lead. Their points are the chance itself.
ENUM(DefenderChangePointDataType, D_ChangePoint_Inn1, D_ChangePoint_Inn1Score, D_ChangePoint_Inn1Point,
     D_ChangePoint_Inn1PlayerCount, D_ChangePoint_Inn2, D_ChangePoint_Inn2Score, D_ChangePoint_Inn2Point,
     D_ChangePoint_Inn2PlayerCount, D_ChangePoint_Inn3, D_ChangePoint_Inn3Score, D_ChangePoint_Inn3Point,
     D_ChangePoint_Inn3PlayerCount, D_ChangePoint_Inn4, D_ChangePoint_Inn4Score, D_ChangePoint_Inn4Point,
     D_ChangePoint_Inn4PlayerCount, D_ChangePoint_Inn5, D_ChangePoint_Inn5Score, D_ChangePoint_Inn5Point,
     D_ChangePoint_Inn5PlayerCount, D_ChangePoint_Inn6, D_ChangePoint_Inn6Score, D_ChangePoint_Inn6Point,
     D_ChangePoint_Inn6PlayerCount, Max)
class DefenderChangePointTBL : public DefineTable<DefenderChangePointTBL, DefenderChangePointDataType, float> {};

ENUM(RunnerChangePointDataType, R_ChangePoint_Inn1, R_ChangePoint_Inn1Score, R_ChangePoint_Inn1Point,
     R_ChangePoint_Inn2, R_ChangePoint_Inn2Score, R_ChangePoint_Inn2Point, R_ChangePoint_Inn3, R_ChangePoint_Inn3Score,
     R_ChangePoint_Inn3Point, R_ChangePoint_Inn4, R_ChangePoint_Inn4Score, R_ChangePoint_Inn4Point,
     R_ChangePoint_1BRunner, R_ChangePoint_2BRunner, R_ChangePoint_3BRunner, R_ChangePoint_ChangePoint1,
     R_ChangePoint_ChangePoint2, R_ChangePoint_ChangePoint3, R_ChangePoint_ChangeProtage1, R_ChangePoint_ChangeProtage2,
     R_ChangePoint_ChangeProtage3, Max)
class RunnerChangePointTBL : public DefineTable<RunnerChangePointTBL, RunnerChangePointDataType, float> {};

// Whom he brings in: the first who fits the first row that finds anybody. Each gap is how much worse (min) or better
// (max) than the man who leaves the substitute may be.
struct ChangeConditionData {
    static constexpr int any = -1;  // a column that tests nothing

    ConditionState leastCondition() const {
        return condition >= 1 && condition <= 5 ? ConditionState(5 - condition) : ConditionState::Worst;
    }

    int mode = any, mode_sub = any;
    int condition = 0;  // from 1, the best, to 5
};

struct PitcherChangeConditionData : ChangeConditionData {
    enum Lead { Tied, Ahead, Behind };

    int inning = any, lead = any;
    int scoreGap_below = any, scoreGap_above = any;
    float stamina = any;               // that he must have left
    std::array<int, 6> pitcherType{};  // 1 to 5 the relievers, 6 the closer

    COLUMNS(mode, mode_sub, inning, lead, scoreGap_below, scoreGap_above, condition, stamina, pitcherType)
};
class PitcherChangeConditionTBL : public ListTable<PitcherChangeConditionTBL, PitcherChangeConditionData> {};

struct BatterChangeConditionData : ChangeConditionData {
    int same_position = 0, diff_hand = 0;
    int contact_gap_min = any, contact_gap_max = any, power_gap_min = any, power_gap_max = any;

    COLUMNS(mode, mode_sub, same_position, diff_hand, condition, contact_gap_min, contact_gap_max, power_gap_min,
            power_gap_max)
};
class BatterChangeConditionTBL : public ListTable<BatterChangeConditionTBL, BatterChangeConditionData> {};

struct DefenderChangeConditionData : ChangeConditionData {
    int same_position = 0;
    int defense_gap_min = any, defense_gap_max = any;
    std::array<int, 8> defenderType{};  // the positions to look at, in order

    COLUMNS(mode, mode_sub, same_position, condition, defense_gap_min, defense_gap_max, defenderType)
};
class DefenderChangeConditionTBL : public ListTable<DefenderChangeConditionTBL, DefenderChangeConditionData> {};

struct RunnerChangeConditionData : ChangeConditionData {
    int same_position = 0;
    int runner_base = 0;  // anything but 1 to 3 is the base of the row before
    int running_sense_gap_max = any, steal_sense_gap_max = any;

    COLUMNS(mode, mode_sub, same_position, runner_base, condition, running_sense_gap_max, steal_sense_gap_max)
};
class RunnerChangeConditionTBL : public ListTable<RunnerChangeConditionTBL, RunnerChangeConditionData> {};
