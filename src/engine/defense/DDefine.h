#pragma once

// The fixed numbers of fielding. Seconds, metres, metres a second and degrees, where nothing else is said.
namespace Tavo::Mechanism::DDefine {
// The ball and the field
inline constexpr float Too_Fast_Timescale_Standard = 2;
inline constexpr float Mound_Dist = 18.8f;
inline constexpr float Mound_Radius = 3;
inline constexpr float Long_Hit_Dist_From_Base2 = 55;
inline constexpr float Ball_Bounce_Correction_Max = 0.95f;
inline constexpr float Out_Side_Check_Range = 0.5f;

// Going for a batted ball
inline constexpr float Pitcher_Delay = 0.15f;
inline constexpr float Pitcher_CatchTime_Min = 0.8f;
inline constexpr float CatchReactionTime = 0.4f;
inline constexpr int BoundCatchCalcCount = 9;
inline constexpr int RollCatchCalcCount = 9;
inline constexpr float Minimum_Catch_Delay = 0.1f;
inline constexpr float Ground_Arrive_Stop_Time = 0.1f;
inline constexpr float Catch_LookAt_Weight = 1;
inline constexpr float Infielder_Catch_Max_Dist = 50;
inline constexpr float Easy_High_Fly_Remain_Time = 0.7f;
inline constexpr float Dynamic_Catch_Motion_Dist_Standard = 2;
inline constexpr float Dynamic_Catch_Motion_Time_Standard = 0.75f;
inline constexpr float Full_Speed_Reach_Dist = 10;
inline constexpr float Yield1BToPTime = 2.5f;
inline constexpr float Yield1BTo2BTime = 3;
inline constexpr float Running_Catch_Delay = 0.4f;
inline constexpr float Diving_Catch_Delay = 0.4f;
inline constexpr float Pitcher_Defense_Max_Dist = 18;
inline constexpr float Pitcher_Defense_Min_Dist = 3;
inline constexpr float Max_JumpCatch_Angle = 35;
inline constexpr float Catcher_FoulFly_StandUp_Time = 1.3f;
inline constexpr float Catcher_FoulFly_StandUp_Dist = 5;
inline constexpr float Catcher_FoulFly_StandUp_Delay = 0.25f;

// Heights of a catch
inline constexpr float Easy_High_Fly_Height = 1.5f;      // cm
inline constexpr float Hustle_Low_Height = 100;          // cm
inline constexpr float Hustle_High_Height = 200;         // cm
inline constexpr float Low_Catch_Height = 75;            // cm
inline constexpr float Waist_Height_Catch_Height = 150;  // cm
inline constexpr float Head_Height_Catch_Height = 165;   // cm
inline constexpr float Height_High_Catch_Height = 225;   // cm
inline constexpr float Pitcher_Fly_Look_Reaction_Min_Height = 20;
inline constexpr float CatchableBoundBall_Height = 2.25f;
inline constexpr float Jump_Catch_Height = 2.85f;

// Line drives
inline constexpr float LineDrive_Hustle_Distance_Max = 1.5f;
inline constexpr float LineDriveDist = 2.5f;
inline constexpr float PitcherLineDriveDist = 1;
inline constexpr float LineDriveZRange = 1;
inline constexpr float LineDriveMinTime = 0.3f;
inline constexpr float LineDriveMaxTime = 1;
inline constexpr float EasyLineDriveMaxTime = 2.5f;

// Trading a hard catch for a safe one
inline constexpr float Safe_Catch_Distance_Diff = 5;
inline constexpr float Safe_Catch_Time_Diff = 1;
inline constexpr float Ground_Ball_Safe_Catch_Infielder_Random = 0;  // 0 to 1
inline constexpr float Safe_Catch_Time_Max = 2.5f;
inline constexpr float Safe_Catch_Time_Max_RunnerExist = 2;
inline constexpr float Safe_Catch_Max_Infield_Dist = 50;

// Balls off the wall
inline constexpr float FencePlayMinDistForce = 1;
inline constexpr float FencePlayMaxDistForce = 4;
inline constexpr float FencePlayMinDist = 3;
inline constexpr float FencePlayMaxDist = 10;

// Lunges at a ball that will get through
inline constexpr float Infielder_Texas_Hustle_Max_Dist = 20;
inline constexpr float Hustle_Ball_Height_Max = 4.25f;
inline constexpr float Hustle_Ball_Distance_Giveup = 7;
inline constexpr float Hustle_Motion_Time = 0.55f;
inline constexpr float Hustle_Catcher_Dist = 10;
inline constexpr float Hustle_Diving_Dist = 2;
inline constexpr float Hustle_Start_Speed = 2;
inline constexpr float Hustle_Full_Speed = 7.5f;
inline constexpr float Hustle_FullSpeed_Dist = 5;
inline constexpr float Infielder_Hustle_Ball_Min_Speed = 15;  // km/h
inline constexpr float Infielder_Hustle_Ball_Default_Dist = 20;
inline constexpr float Infielder_Hustle_Ball_Max_Dist = 50;

// Balls that get away
inline constexpr float JuggleDelay = 0.25f;
inline constexpr float LoseBallDelay = 0.6f;
inline constexpr float ThrowLoseBallDelay = 1;
inline constexpr float DivingMissDelay = 2.2f;

// Turns
inline constexpr float Stand_Turn_Recheck_Time = 0.1f;
inline constexpr float Stand_Turn_Restart_Time = 3;
inline constexpr float Stand_Turn_Rotate_StartTime = 0.1f;
inline constexpr float Stand_Turn_Rotate_Duration = 0.5f;
inline constexpr float Default_Rotation_Time = 0.5f;
inline constexpr float Fast_Rotation_Time = 0.2f;
inline constexpr float Run_Rotate_Delay = 0.2f;
inline constexpr float Pitcher_Run_Rotate_Delay = 0.1f;
inline constexpr float Run_Rotate_Duration = 0.4f;
inline constexpr float Fast_Run_Rotate_Duration = 0.1f;
inline constexpr float Pitcher_Run_Rotate_Duration = 0.3f;
inline constexpr float Run_Rotate_End_Time = 1.1f;
inline constexpr float Stand_Turn_Minimum_Angle = 45;
inline constexpr float InningEnd_Rotation_Time = 0.5f;
inline constexpr float InningEnd_Rotation_Time_P = 1.5f;

// Those without the ball
inline constexpr float Default_Base_Cover_Delay = 0.1f;
inline constexpr float Base_Cover_Speed_Best = 5;
inline constexpr float Base_Cover_Speed_Walk = 2.5f;
inline constexpr float Base_Cover_Speed_Slow = 4;
inline constexpr float WalkSpeed = 1.2f;
inline constexpr float Infielder_Backup_Max_Dist = 40;
inline constexpr float Approaching_Base_Time = 0.5f;
inline constexpr float Pitcher_Fly_Look_Reaction_Min_Dist = 30;
inline constexpr float Pitcher_Fly_Look_Reaction_Max_Dist = 55;
inline constexpr float Avoid_Throw_Ball_Time = 5;

// The race to a base
inline constexpr float Base_Reach_Stop_Time = 0.3f;
inline constexpr float Defense_Tight_Margin = 0.25f;
inline constexpr float Defense_Tight_Margin_Home = 0.3f;
inline constexpr float Idle_Check_Time = 0.1f;
inline constexpr float Idle_Check_Time_NotOut = 0.5f;
inline constexpr float Base_Step_Delay_Time = 1;
inline constexpr float Easy_To_1B_3B_SS_MotionTime = 1.87f;
inline constexpr float Easy_To_1B_P_MotionTime = 1.367f;
inline constexpr float Easy_To_1B_Common_MotionTime = 1;
inline constexpr float Easy_To_1B_Min_Time_Margin = 0.4f;
inline constexpr float Easy_To_1B_Min_Dist_Margin = 8;
inline constexpr float FakeRunnerCheckTimeMargin = 0.9f;

// Throws
inline constexpr float ArmStretchLength = 0.9f;
inline constexpr float Throw_Catch_Delay = 0.15f;
inline constexpr float Throw_Catch_Motion_Time = 0.2f;
inline constexpr float General_Throw_Time_Infield = 0.4f;
inline constexpr float General_Throw_Time = 0.7f;
inline constexpr float Toss_Motion_Time = 0.5f;
inline constexpr float General_Throw_Delay_Time = 1;
inline constexpr float Toss_Distance = 10;
inline constexpr float Toss_Distance_Max_BasePlayerLate = 15;
inline constexpr float Toss_ThrowTime_Min = 0.3f;
inline constexpr float Toss_ThrowTime_Max = 0.8f;
inline constexpr float Min_Throw_Dist = 5;
inline constexpr float Throw_Tough_Max_Dist = 80;
inline constexpr float Outfielder_Throw_NotPerfect_Dist = 30;
inline constexpr float Throw_OneBound_BoundPos = 0.05f;   // of the way
inline constexpr float Throw_OneBound_BoundPos2 = 0.15f;  // of the way
inline constexpr float OneBound_Probability = 20;         // percent
inline constexpr float NotOutThrowLeft_Percent = 100;     // percent

// Tags
inline constexpr float Default_Tag_Ready_Time = 0.45f;
inline constexpr float Tag_Front_Catch_Angle = 15;
inline constexpr float Tag_Hand_Reach_Time = 0.35f;
inline constexpr float Idle_Check_Time_After_Tag = 0.8f;
inline constexpr float Default_Tag_Dist = 1;

// Close plays at home plate
inline constexpr float Bang_Bang_Play_Short_Tag_MotionTime = 0.333f;
inline constexpr float Bang_Bang_Play_Long_Tag_MotionTime = 0.667f;
inline constexpr float Bang_Bang_Play_Minus_Margin = 0.5f;
inline constexpr float Bang_Bang_Play_Plus_Margin = 1;

// Around the horn
inline constexpr float Default_Rounding_Start_Delay = 1;
inline constexpr float Rounding_Speed_Min_Time = 1;
inline constexpr float Rounding_Speed_Divider = 20;

// Caps and helmets that fly off
inline constexpr float Motion_Catcher_Helmet_Drop_Percent = 30;  // percent
inline constexpr float Motion_Defender_Cap_Drop_Percent = 100;   // percent
inline constexpr float Motion_Runner_Helmet_Drop_Percent = 50;   // percent

// Umpires
inline constexpr float Judgement_Action_Start_Time = 0.3f;
inline constexpr float Judgement_Move_Speed = 4.5f;
inline constexpr float Judgement_Walk_Speed = 2;
inline constexpr float Judgement_Additional_Rotate_Margin = 2;
inline constexpr float Judgement_1B_MoveMotionTime = 1;
inline constexpr float Judgement_2B_MoveMotionTime = 1;
inline constexpr float Judgement_3B_MoveMotionTime = 1;
inline constexpr float Judgement_HB_MoveMotionTime = 2.1f;
inline constexpr float Judgement_Fair_Angle = 43;
inline constexpr float Judgement_Foul_Angle = 44;
}  // namespace Tavo::Mechanism::DDefine
