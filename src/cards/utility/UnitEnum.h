#pragma once
#include "runtime/base/Enum.h"

// What helpers and widgets are asked for.
namespace UnitEnum {
ENUM(Length, Full, Short)
ENUM(Language, English, Korean, Max)
// The ratings that lists of them show: each main rating with its two parts
ENUM(PlayerStat, None, D_Defense, D_DF_Stability, D_DF_Agility, D_Throw, D_TH_ThrowPower, D_TH_ThrowBalance,
     P_BallPower, P_BP_FastBall, P_BP_Others, P_Mental, P_MT_Balance, P_MT_PitchControl, P_Control, P_CT_Normal,
     P_CT_Crisis, P_Stamina, P_ST_PitchLimit, P_ST_Recovery, B_Contact, B_CT_ContactHit, B_CT_BatControl, B_Power,
     B_PW_Impact, B_PW_FollowSwing, B_BattingEye, B_BE_GuessHit, B_BE_Acuity, B_RunningSpeed, B_RS_RunningSense,
     B_RS_StealSense, D_Position)
ENUM(TeamMark, TeamMark_64, TeamMark_340, TeamMark_410, TeamMark_430, TeamBG_UserInfo, TeamBG_UserInfoClub, TeamBG_410)
}  // namespace UnitEnum
