#pragma once
#include "runtime/base/Enum.h"

// The moments of a match that have a cut of their own. _L and _R are the hand of whom it shows.
ENUM(IngameDirectionType, None, Default, Wait_01, Wait_02, Wait_03, Start, Lineup_Att_L, Lineup_Att_R, Lineup_Def,
     PitcherAdmission_L, PitcherAdmission_R, BatterAdmission_L, BatterAdmission_R, PitcherAdmissionEquip_L,
     PitcherAdmissionEquip_R, BatterAdmissionEquip_L, BatterAdmissionEquip_R, IntentionalWalk_L, IntentionalWalk_R,
     Homerun_L, Homerun_R, HomerunTrace_L, HomerunTrace_R, HitByPitch_L, HitByPitch_R, Balls_L, Balls_R,
     ThrowEnd_Steal3B_Att, ThrowEnd_Steal3B_Def, ThrowEnd_Steal2B_Att, ThrowEnd_Steal2B_Def, Looking_StrikeOut_L,
     Looking_StrikeOut_R, StrikeOut_L, StrikeOut_R, StrikeOut_Change_L, StrikeOut_Change_R, StrikeOut_Pitcher_L,
     StrikeOut_Pitcher_R, Hold_1B, Hold_2B_Att, Hold_2B_Def, Hold_3B, ChangeInning, ChangePitcher_L, ChangePitcher_R,
     ChangeCatcher, ChangeDefender, ChangeBatter_L, ChangeBatter_R, ChangeRunner, ChangePitcherEquip_L,
     ChangePitcherEquip_R, ChangeBatterEquip_L, ChangeBatterEquip_R, GameEnd, HomeRun_base1, HomeRun_base2,
     HomeRun_base3, HomeRun_Score1, HomeRun_Score2, HomeRun_Score3, HomeRun_Score4, BehindCatch, BatterLink_L,
     BatterLink_R, Contend_base1, Contend_home, AirView, DisplayView, Draw_L_Pitcher, Draw_R_Pitcher,
     Defense_Win_P_C_Ceremony_L, Defense_Win_P_C_Ceremony_R, Defense_Win_Infield_Ceremony, Defense_Win_HighFive,
     Defense_Win_Greeting, Goodbye_Hit_Team_Run, Goodbye_Hit_Team_Ceremony, Goodbye_Homerun_Runner,
     Goodbye_Homerun_Base2, Goodbye_Homerun_Team_Runner, Goodbye_Homerun_Team_Ceremony, Goodbye_BaseRunning_Ceremony,
     Dugout_Homerun_Team_Ceremony, DerbyWon_L, DerbyWon_R, BackToTheBench_1B, BackToTheBench_3B, LateRun_1B, LateRun_3B,
     Max)
