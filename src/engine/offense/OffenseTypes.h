#pragma once
#include "engine/core/EngineTypes.h"

// The words of the side at bat. Their numbers travel in duels and replays.
namespace Tavo::Mechanism {
// Up to Steal both sides of a duel know a runner's state by themselves.
ENUM(RunnerState, none, Wait, Lead, OverLead, Steal, Returnbase, OverLeadReturn, Hold, stealcancel_return, Run, HalfWay,
     HalfWayReturn, Reach, Turn, MoveStop, TagUp, MoveDugOut, total)
ENUM(RunDirection, None, RunTo1B, RunTo2B, RunTo3B, RunToH, Return1B, Return2B, Return3B, OnBatterBox, OnBase1B,
     OnBase2B, OnBase3B, OnBaseH, TOTAL)
ENUM(RunnerLead, None, First, Normal, Fake, Slow)
ENUM(runnerIndex, Destroy = -2, IndexError, Batter, Runner1B, Runner2B, Runner3B, Total)
ENUM(RunnerDecisionType, none, HitTime, BallDistTime, CatchTime)

ENUM(RunnerInfoType, None, State, Move = 50, Motion = 75)
// RemoveMotionMove and Remove only tell the other side to drop what it was told before.
ENUM(RMoveType, None, Accel, Linear, Curve, Stop, RemoveMotionMove, total)
ENUM(RMotionType, None, EventMotion, ReachMotion, Record, Remove, BatterEvent, total)

// Only alive_include_batter, dead and score count the batter.
ENUM(RunnerCountType, normal, alive, alive_include_batter, dead, score, running)
ENUM(BaseRunnerState, Any = -1, None, Base1B, Base2B, Base3B, Base1B2B, Base1B3B, Base2B3B, BaseFull, Total)

ENUM(batter_hitstep, wait, ready, hit, swing, cancel, total)
ENUM(CATCHER_SIGN_TYPE, None, Sign_Normal, Sign_Normal_2, Sign_Normal_3, Sign_Runner_2B_1 = 11, Sign_Runner_2B_2,
     Sign_Runner_2B_3, Sign_Runner_2B_4, Sign_Low = 21, Sign_Wide)

constexpr MBaseType NextBase(MBaseType base) { return MBaseType(int(base) + 1); }
constexpr MBaseType PrevBase(MBaseType base) { return MBaseType(int(base) - 1); }
constexpr MBaseType StartBaseOf(E_PLAYER_POSITION runner) { return MBaseType(int(runner) - int(ePP_BATTER)); }
constexpr E_PLAYER_POSITION RoleOnBase(MBaseType base) { return E_PLAYER_POSITION(int(base) + int(ePP_BATTER)); }

constexpr RunDirection RunningTo(MBaseType base) { return RunDirection(base); }
constexpr RunDirection ReturningTo(MBaseType base) { return RunDirection(int(base) + int(RunDirection::RunToH)); }
constexpr RunDirection StandingOn(MBaseType base) { return RunDirection(int(base) + int(RunDirection::OnBatterBox)); }

constexpr bool IsCaughtInTheAir(HITBALL_CATCH_TYPE kind) {
    return kind != HITBALL_CATCH_TYPE::None && kind <= HITBALL_CATCH_TYPE::BatterFlyOut;
}
constexpr bool IsOutfieldFly(HITBALL_CATCH_TYPE kind) {
    return kind >= HITBALL_CATCH_TYPE::EasyOutfieldFly_Short && kind <= HITBALL_CATCH_TYPE::HardOutfieldFly;
}
constexpr bool IsOutfieldHit(HITBALL_CATCH_TYPE kind) {
    return kind == HITBALL_CATCH_TYPE::OutfieldHit_Short || kind == HITBALL_CATCH_TYPE::OutfieldHit_Long;
}
}  // namespace Tavo::Mechanism

// What a runner's body does as a state begins, and how it arrives. The animator knows its states by these numbers.
ENUM(REventMotion, None, Wait, Lead, OverLead, Returnbase, OverLeadReturn, Hold, Run, HalfWay, HalfWayReturn, Turn,
     MoveStop, TagUp, MoveDugout, Out)
ENUM(RReachMotion, None, Base1Normal, Base1Compete1, Base1Compete2, Base1OverRun1, Base1OverRun2, Base1Break,
     Base23Normal, Base23Break, Base23HeadFirst, Base23LegFirst, Base23OverRun, Base23LegPopUp, Base23DynamicHeadFirst,
     ReturnHeadFirst, HomeBaseTouch, HomeBaseLegFirst, HomeBaseHeadFirst, HomeBaseStand, HomeBaseHammering,
     HomeBaseClap, HomeBasePointing, HomeBaseUppercut, Base1Ceremony1, Base1Ceremony2, Base2CeremonyStand,
     Base2CeremonySliding, HoldStandReturn, HoldTurningReturn, HoldSlidingReturn, TagUpBase12, TagUpBase3, HalfWayLook,
     LeadEnd_Normal, LeadEnd_Fake, OverLeadEnd)

namespace Match {
using Engine::RunnerState, Engine::RunDirection, Engine::RunnerCountType, Engine::BaseRunnerState,
    Engine::batter_hitstep;
}
