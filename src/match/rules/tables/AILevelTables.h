#pragma once
#include "facts/match/SetInfo.h"
#include "foundation/tables/Table.h"

ENUM(AIBatterPlayType, Prediction_Success_Per_Max, Prediction_Success_Per_Min, Swing_Timing_Max_Elaborate_Max,
     Swing_Timing_Max_Elaborate_Min, Swing_Timing_Min_Elaborate_Max, Swing_Timing_Min_Elaborate_Min, Swing_CASE1,
     Swing_CASE2, Swing_CASE3, Swing_CASE4, Swing_0B0S, Swing_0B2S, Swing_3B1S, Swing_3B2S, Swing_2B0S, Swing_3B0S,
     Swing_PITCHING_BEST, Swing_PITCHING_GOOD, Swing_PITCHING_NORMAL, Swing_PITCHING_BAD, Swing_PITCHING_BEST_BALL,
     Swing_PITCHING_GOOD_BALL, Swing_PITCHING_NORMAL_BALL, Swing_PITCHING_BAD_BALL, Swing_LOCATION_CENTER_C,
     Swing_LOCATION_CENTER_H, Swing_LOCATION_CENTER_L, Swing_LOCATION_IN_C, Swing_LOCATION_IN_H, Swing_LOCATION_IN_L,
     Swing_LOCATION_OUT_C, Swing_LOCATION_OUT_H, Swing_LOCATION_OUT_L, Swing_STRIKE_SWING_EYE_MAX,
     Swing_STRIKE_SWING_EYE_MIN, Swing_BALL_SWING_EYE_MAX, Swing_BALL_SWING_EYE_MIN, SWING_STRIKE_DISTANCE_AREA1_MAX,
     SWING_STRIKE_DISTANCE_AREA1_MIN, SWING_BALL_DISTANCE_AREA1_MAX, SWING_BALL_DISTANCE_AREA1_MIN,
     Swing_BALL_DISTANCE_AREA1, Swing_BALL_DISTANCE_AREA2, Swing_BALL_DISTANCE_AREA3, Swing_BALL_DISTANCE_AREA4,
     Swing_BALL_DISTANCE_AREA5, Hit_Fucus_Acuity_Concentrat_Max, Hit_Fucus_Acuity_Concentrat_Min,
     SWING_RELEASE_BEST_MAX, SWING_RELEASE_BEST_MIN, SWING_RELEASE_GOOD_MAX, SWING_RELEASE_GOOD_MIN,
     SWING_RELEASE_NORMAL_MAX, SWING_RELEASE_NORMAL_MIN, SWING_RELEASE_BAD_MAX, SWING_RELEASE_BAD_MIN,
     SWING_RELEASE_MISS_MAX, SWING_RELEASE_MISS_MIN, Max)
ENUM(AIPitcherPlayType, Pitcher_Release_Best_Max, Pitcher_Release_Best_Min, Pitcher_Release_Good_Max,
     Pitcher_Release_Good_Min, Pitcher_Release_Normal_Max, Pitcher_Release_Normal_Min, Pitcher_Release_Bad_Max,
     Pitcher_Release_Bad_Min, Pitcher_Release_Best_Fatigue_Max, Pitcher_Release_Best_Fatigue_Min,
     Pitcher_Release_Good_Fatigue_Max, Pitcher_Release_Good_Fatigue_Min, Pitcher_Release_Normal_Fatigue_Max,
     Pitcher_Release_Normal_Fatigue_Min, Pitcher_Release_Bad_Fatigue_Max, Pitcher_Release_Bad_Fatigue_Min,
     AIPitchingInside_0S2B, AIPitchingInside_0S3B, AIPitchingInside_1S3B, AIPitchingInside_2S3B, AIPitchingInside_2S0B,
     AIPitchingInside_def, AIPitchingInside_First, Pitcher_Pickoff_1B_Max, Pitcher_Pickoff_1B_Min,
     Pitcher_Pickoff_2B_Max, Pitcher_Pickoff_2B_Min, Pitcher_Stuff_Protage, PITCHER_CENTERPITCH,
     PITCHER_LINEPITCH1_CONTROL_MAX, PITCHER_LINEPITCH1_CONTROL_MIN, PITCHER_LINEPITCH2_CONTROL_MAX,
     PITCHER_LINEPITCH2_CONTROL_MIN, PITCHER_LINEPITCH3_CONTROL_MAX, PITCHER_LINEPITCH3_CONTROL_MIN,
     PITCHER_LINEPITCH1_BEST_STUFF, PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MAX,
     PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN, Max)
ENUM(AIRunnerType, Steel_Success, Steel_Maybee, Steel_Impossible, Max)

struct AILevelData {
    std::array<float, 8> byLevel{};

    COLUMNS(byLevel)
};

// A line for each type, a column for each level. The user's own side is always played by the column User.
template <class Self, class Type>
class AILevelTable : public ListTable<Self, AILevelData> {
public:
    static float GetValue(Type type, bool isMyTeam) {
        auto rows = Self::GetDatas();
        return size_t(type) < rows.size() ? rows[+type].byLevel.at(+(isMyTeam ? Match::GameLevel::User : level)) : 0;
    }

    static inline Match::GameLevel level = Match::GameLevel::Normal;
};

class AIBatterPlayTBL : public AILevelTable<AIBatterPlayTBL, AIBatterPlayType> {};
class AIPitcherPlayTBL : public AILevelTable<AIPitcherPlayTBL, AIPitcherPlayType> {};
class AIRunnerTBL : public AILevelTable<AIRunnerTBL, AIRunnerType> {};
