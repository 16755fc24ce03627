/*
 * Lists the values that are shared by all players, as a table of floats.
 */
#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// Ball and Strike each have four Distance_Area entries but five Decrease entries, so the fifth
// decrease has no distance of its own. A loop over both must not run to five for the distances.
ENUM(DefaultCommonData, Stat_Over, Stat_Max, Stat_Min, Pitching_Distance, Szone_Width, Szone_Height, Szone_YPos,
     Swing_Time_Correction, Swing_Time_Variable, Distance_Pull_Foul_Max, Distance_Pull_Foul_Min, Distance_Pull_Hit,
     Distance_Push_Hit, Distance_Push_Foul_Min, Distance_Push_Foul_Max, Ball_Distance_Area1, Ball_Distance_Area2,
     Ball_Distance_Area3, Ball_Distance_Area4, Ball_Area1_Decrease, Ball_Area2_Decrease, Ball_Area3_Decrease,
     Ball_Area4_Decrease, Ball_Area5_Decrease, Throw_Deceleration, Batting_Deceleration, DefaultShowRatio,
     Pitching_Gage_Speed, Strike_Distance_Area1, Strike_Distance_Area2, Strike_Distance_Area3, Strike_Distance_Area4,
     Strike_Area1_Decrease, Strike_Area2_Decrease, Strike_Area3_Decrease, Strike_Area4_Decrease, Strike_Area5_Decrease,
     Vs_User_Difficulty, Max)

// What holds for everybody: the limits of ratings, the strike zone, distances.
class DefaultCommonTBL : public DefineTable<DefaultCommonTBL, DefaultCommonData, float> {};
