#pragma once
#include "runtime/base/Enum.h"

// The words that the ball game and the match above it share.
namespace Tavo::Mechanism {
// The role of a body on the field.
ENUM(E_PLAYER_POSITION, ePP_NONE, ePP_P, ePP_C, ePP_1B, ePP_2B, ePP_3B, ePP_SS, ePP_LF, ePP_CF, ePP_RF, ePP_DEF_MAX = 9,
     ePP_BATTER, ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B, ePP_JUDGE_H, ePP_JUDGE_1B, ePP_JUDGE_2B, ePP_JUDGE_3B,
     ePP_COACH_1B, ePP_COACH_3B, ePP_RUNNER_TOTAL, TOTAL)
using enum E_PLAYER_POSITION;

inline constexpr E_PLAYER_POSITION fielderRoles[] = {ePP_P,  ePP_C,  ePP_1B, ePP_2B, ePP_3B,
                                                     ePP_SS, ePP_LF, ePP_CF, ePP_RF};
inline constexpr E_PLAYER_POSITION runnerRoles[] = {ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B};
inline constexpr E_PLAYER_POSITION offenseRoles[] = {ePP_BATTER, ePP_RUNNER_1B, ePP_RUNNER_2B, ePP_RUNNER_3B};

// Where a ball or a runner may go.
ENUM(MBaseType, None, Base1, Base2, Base3, BaseH, Relay, Max, Juggle, DugOut)
ENUM(StealType, Base1ToBase2, Base2ToBase3, Base3ToBaseH, Max)
ENUM(InningType, Top, Bottom, Max)

// The ruling on a pitch or a batted ball.
ENUM(HitResult, None, Strike, Ball, HitByPitch, Balls, StrikeOut, FlyOut, BuntOut, SacrificeFly, SacrificeBunt,
     GroundBall, GroundDouble, Homerun, Foul, NotOut)
ENUM(TurnResult, Strike, StrikeOut, Out, Safe, Foul, Ball, BaseOnBalls, HitByPitch, GroundRuleDouble, IntentionalWalk,
     SoloHomerun, TwoRunHomerun, ThreeRunHomerun, Grandslam, NicePlay, Max)

// Who decides for a side. None is the other person of a duel.
ENUM(MControlType, None, Player, AI, Server, Replay_Recording, Replay_Playing, Max)

// What the defense makes of a batted ball. Up to BatterFlyOut it is caught in the air.
ENUM(HITBALL_CATCH_TYPE, None, EasyInfieldFly, HardInfieldFly, InfieldLineDrive, EasyOutfieldFly_Short,
     EasyOutfieldFly_Long, HardOutfieldFly, BatterFlyOut = 6, EasyInfieldGround, HardInfieldGround, InfieldGroundHit,
     OutfieldHit_Short, OutfieldHit_Long, HomeRun, WildPitch)

ENUM(BallAttachType, None, Glove, Hand)
}  // namespace Tavo::Mechanism

ENUM(batter_swing, none = -1, hit_normal, hit_power, hit_homerun_1, hit_homerun_2, miss, miss_out, foul,
     bunt_swing = 100, bunt_foul, bunt_miss, bunt_out, total)
ENUM(strikezoneArea, none, top_left, top_center, top_right, Middle = 3, mid_left, mid_center, mid_right, Bottom = 6,
     bottom_left, bottom_center, bottom_right, out_top_left, out_top_right, out_bottom_left, out_bottom_right, total)

namespace Engine = Tavo::Mechanism;

namespace Match {
using Engine::E_PLAYER_POSITION, Engine::MBaseType, Engine::StealType, Engine::InningType, Engine::HitResult,
    Engine::TurnResult, Engine::MControlType, Engine::HITBALL_CATCH_TYPE;
using Engine::fielderRoles, Engine::runnerRoles, Engine::offenseRoles;
using enum Engine::E_PLAYER_POSITION;
}  // namespace Match
