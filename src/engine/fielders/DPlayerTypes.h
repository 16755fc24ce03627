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
}  // namespace Tavo::Mechanism
