#pragma once
#include "runtime/base/Enum.h"

// The main ratings of a card. Each is the mean of two detail ratings: those of twice its number and the one after.
ENUM(PlayerStat, B_Contact, B_Power, B_BattingEye, R_Sense, D_Defense, D_Throw, P_Control, P_BallPower, P_Stamina,
     P_Mental, Max)

ENUM(PlayerDetailStat, B_ContactHit, B_BatControl, B_Impact, B_FollowSwing, B_GuessHit, B_Acuity, R_RunningSense,
     R_StealSense, D_STABILITY, D_AGILITY, D_THROW_POWER, D_THROW_BALANCE, P_Command_Normal, P_Command_Crisis,
     P_BallPower_FastBall, P_BallPower_Others, P_PitchLimit, P_Recovery, P_Balance, P_PitchControl, R_Speed, Max)
