#pragma once
#include "runtime/base/Enum.h"

// The words of a catch. Their numbers travel in duels and replays.
namespace Tavo::Mechanism {
// Where something is for a fielder. His forehand is the side of his glove.
ENUM(DEFENSE_DIRECTION, None, Front, Back, ForeHand, BackHand, Front_ForeHand, Front_BackHand, Back_ForeHand,
     Back_BackHand)

// The animator's RunType. To Fast, PitcherFast and RunToBase the direction is added.
ENUM(DEFENSE_RUN_TYPE, None, Slow = 10, Normal = 20, Fast = 30, Step = 40, PitcherFast = 130, RunToBase = 200)
ENUM(DEFENSE_RUN_TYPE_DIR_VALUE, None, ForeHand, BackHand, Front_Ready, Back)

// A fumbled kind is its plain kind plus Catch_Fumble.
ENUM(DEFENSE_HIT_CATCH_TYPE, None, Fly_Easy, Fly_Tough, Fly_Dynamic, Fly_Linedrive, Ground_Easy, Ground_Tough,
     Ground_Dynamic, Ground_Linedrive, Catch_Fumble = 100, Fly_Easy_Fumble, Fly_Tough_Fumble, Fly_Dynamic_Fumble,
     Fly_Linedrive_Fumble, Ground_Easy_Fumble, Ground_Tough_Fumble, Ground_Dynamic_Fumble, Ground_Linedrive_Fumble)
// How hard he runs.
ENUM(HIT_CATCH_SPEED_TYPE, None, SafeSpeed, ToughSpeed, DynamicSpeed, Hustle)
// The family of motions that a catch is chosen from.
ENUM(HitCatchMotionType, None, EASY_HIGH_FLY, EASY_GROUND_HIGH, EASY_WAIST_HIGH, EASY_HEIGHT_HIGH,
     SAFE_BUT_FAST_GROUND_HIGH, SAFE_BUT_FAST_WAIST_HIGH, SAFE_BUT_FAST_HEIGHT_HIGH, TOUGH_GROUND_HIGH,
     TOUGH_WAIST_HIGH, TOUGH_HEIGHT_HIGH, DYNAMIC_GROUND_HIGH, LINE_DRIVE, FENCE_PLAY, FENCE_PLAY_LINEAR)
// How he gets to the ball.
ENUM(HIT_CATCH_MOVE_TYPE, None, AT_BALL_REACH_TIME, GROUND_ARRIVE_AND_WAIT, NO_MOVE, FLY_ARRIVE_AND_WAIT,
     FLY_ARRIVE_AND_WAIT_TYPE2, AT_BALL_REACH_TIME_2STEP, FENCE_PLAY_MOVE, LINEDRIVE_MOVE, LINEDRIVE_NO_MOVE,
     NO_MOTION_MOVE = 100, LOSE_BALL_CHASE, FENCE_PLAY_ARRIVE_AND_WAIT, CATCHER_FOUL_FLY_ARRIVE_AND_WAIT)
ENUM(HIT_CATCH_RUN_MOTION_TYPE, None, Running, Diving)
// How he turns as he catches. ZERO is home plate, TARGET the direction of his run.
ENUM(HIT_CATCH_ROTATE_TYPE, None, TO_ZERO, TO_ZERO_DURING_CATCH_MOTION, TO_TARGET_90DEGREE, TO_TARGET_MINUS90DEGREE,
     TO_ZERO_DURING_CATCH_MOTION_TO_DELAY_MOTION, TO_ZERO_90DEGREE = 10, TO_ZERO_MINUS90DEGREE)
// The animator's CatchEndType.
ENUM(DEFENSE_CATCH_END_TYPE, NORMAL_END, THROW_CANCEL_END, STANDUP_END = 3, DIR_BACK = 101, DIR_FRONT, DIR_LEFT,
     DIR_RIGHT, RUN_TO_WALK_END = 200, TURN_END_WALK, TAG_END_DEFENSE = 301)

// What the keeper of every kind of plan knows about it.
struct DPlanState {
    bool SetupDone = false, PlayDone = false;

    bool isRunning() const { return SetupDone && !PlayDone; }
};
}  // namespace Tavo::Mechanism
