#pragma once
#include "runtime/base/Enum.h"

namespace Tavo::Mechanism {
// What a fielder is doing with the ball. Those without it stay at None.
ENUM(DEFENSE_STATE_TYPE, None, PitcherHold, CatcherCatch, HitCatch, LoseBallCatch, HustleTry, Throw, ThrowToRelay,
     BaseCover, ThrowCatch, RunToBase, Tag, HitBallWatchDelay, JustWatch, Backup, Pitcher1BCoverGiveup, HaveBall,
     Juggle, NotOutBlock)
ENUM(DEFENSE_GO_DUGOUT_TYPE, Unset = -1, GoDugout_Walk, GoDugout_Walk_To_Run, GoDugout_Run, GoDugout_Run_Clap,
     GoDugout_Turn, GoDugout_Pitcher)
ENUM(D_ACT_TYPE, None, Animation, Move, Rotation, RotationToBall, StandTurn, HeadLook = 7, CatchWalk, Parameter)

// From where a turn measures its direction, and which way round it goes.
enum class TurnKind {
    Plain,         // from where he stands when it begins, the short way
    FixedOrigin,   // from the given origin
    Throw,         // from where he stands, over his throwing side
    ReverseThrow,  // over the other side
};

// The values of the animator's DefenseReadyType that the fielders name themselves.
namespace Stance {
inline constexpr int Own = -1, Catcher = 11, Infielder = 21, ThirdBase = 22, Outfielder = 23, HoldRunner = 100,
                     LeaveRunner = 101, Duck = 3000, FoulFlyCatcher = 9999;
}

// Its values for a pitcher who looks after a batted ball, by where it goes, or lunges at it.
namespace PitcherMotion {
inline constexpr int ShortArmSide = 2000, DeepArmSide = 2001, DeepArmSide2 = 2002, FlyArmSide = 2005;
inline constexpr int ShortGloveSide = 2010, DeepGloveSide = 2011, DeepGloveSide2 = 2012, FlyGloveSide = 2015;
inline constexpr int BehindPlate = 2020;
inline constexpr int LungeHigh = 1001, LungeHigh2 = 1002, LungeGloveSide = 1011, LungeArmSide = 1012,
                     LungeMiddle = 1013;
inline constexpr int LungeLowGloveSide = 1021, LungeLowMiddle = 1022, LungeLowArmSide = 1023;
}  // namespace PitcherMotion
}  // namespace Tavo::Mechanism
