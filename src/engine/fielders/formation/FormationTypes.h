#pragma once
#include <cstdint>

#include "runtime/base/Enum.h"

namespace Tavo::Mechanism {
// What has just happened, as far as those without the ball care.
ENUM(FIELD_FORMATION_EVENT, None, PitcherThrow_Ready, Pitcher_Hold, Pitcher_ThrowMotion_Start, Runner_Steal,
     Steal_Defense, Wild_Pitch, Batter_Hit, Batter_Hit_Rewind, Hit_Foul, Hit_Ball_Expect_Done, Hit_Ball_Catch,
     Hit_Ball_Catcher_Arrive_Position, Throw_Decision, Throw_Ball_Start, Throw_Ball_After, Throw_Ball_Catch,
     Throw_Ball_Catch_Miss, Catch_Miss_CatchPlayer, Defender_Run_To_Base, Runner_Reach_Base, Runner_Start_To_Base,
     Runner_Back_To_Base, Base_Empty, Game_Start, Inning_End, Hit_Catch_End_Act, Throw_Catch_End_Act, Tag_End_Act,
     LoseBall_Catch_End_Act, Batter_Hit_Pitcher_Reaction, BackupStop, Outfielder_DivingMiss, Second_Relay_Setup, NotOut,
     BaseDefenseFunction)

// What one of them is told to do. The numbers travel in a duel.
ENUM(FIELD_FORMATION_BEHAVIOUR, None, Look_Hit_Ball, Look_Hit_Ball_Pitcher, Dash_To_Ball, Stop_Dash_To_Ball,
     Cover_To_Base, Cover_To_Base_Full_Speed, Approaching_Base, Cover_Near_Base, Jog_Near_Base, Walk_Near_Base,
     Base_Ready, Near_Base_Ready, Base_Ready_Throw, Base_Hold_Ready, Move_To_Relay, Relay_Ready,
     Move_To_Defense_Position, To_Defense_Position_1B, Hustle_To_Ball, Hustle_To_Ball_Action, Hustle_LineDrive_Pitcher,
     Ready_Defense_Position, Idle_Stand, Warm_Up, Go_Dugout, Hit_Catch_End_Act, Throw_Catch_End_Act, Tag_End_Act,
     LoseBall_Catch_End_Act, Base_BackUp_1B, Base_BackUp_1B_Ready, Base_BackUp_HB, Base_BackUp_HB_Ready,
     LoseBall_CatchAct, Pitcher_1B_Cover_Try, Hustle_To_Texas_Fly_Ball, Backup_OutField_Catch_Fail_Ball,
     Avoid_Throw_Ball_Ready, Avoid_Throw_Ball, Second_Base_Cover_1B, Second_Base_Cover_2B, Second_Base_Cover_3B,
     Second_Base_Cover_HB, Second_Base_Cover_RELAY)

// How far the owner of a base has got in covering it.
ENUM(DEFENSE_BASE_COVER_LEVEL, None, Slow, Fast, On, Near)

// A behaviour as the other person of a duel hears of it.
struct EventFormationBehav {
    uint8_t defenseRole = 0, actionType = 0;
    float startTime = 0, endTime = 0, posX = 0, posZ = 0;
};
}  // namespace Tavo::Mechanism
