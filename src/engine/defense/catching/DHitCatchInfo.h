#pragma once
#include <limits>

#include "engine/defense/DefenseTypes.h"
#include "runtime/base/Math.h"

struct DHitCatchMotionInfo;

namespace Tavo::Mechanism {
class BallPhysics;
class DPlayer;

// Who gloves a batted or loose ball, where, when and how.
struct DHitCatchInfo {
    DPlayer* Player = nullptr;
    DEFENSE_HIT_CATCH_TYPE Type = DEFENSE_HIT_CATCH_TYPE::None;
    HIT_CATCH_SPEED_TYPE CatchSpeedType = HIT_CATCH_SPEED_TYPE::None;
    Vec3 StartPos{0};  // where he stood when this was planned
    Vec3 Position{0};
    float Height = 0;  // of the ball, in centimetres
    float Time = std::numeric_limits<float>::max();
    bool IsFly = false;  // before the ball has touched the ground
    bool IsLinedrive = false;
    bool IsFencePlay = false;          // he plays the rebound off the wall
    bool IsAfterFence = false;         // the ball has been at the wall by then
    bool IsToEndMotion = false;        // the catch ends the play
    bool IsOneBoundStopCatch = false;  // he waits for the top of the first hop
    bool IsFumble = false, IsOutFielderDivingFail = false;
    bool IsJumpCatch = false;
    DEFENSE_DIRECTION Dir = DEFENSE_DIRECTION::None;  // of his run, as he faces home plate
    float CatchAngle = 0;
    float BallSpeed = 0;  // km/h over the ground
    float AverageSpeedOfPlayer = 0;
    float RemainTimeWithBestSpeed = 0;  // what he would have to spare at his safe speed
    const DHitCatchMotionInfo* MotionInfo = nullptr;
    HitCatchMotionType MotionType = HitCatchMotionType::None;
    HIT_CATCH_MOVE_TYPE MoveType = HIT_CATCH_MOVE_TYPE::None;

    void Setup(DPlayer& player, bool isFly, Vec3 catchPos, float time, float height, HIT_CATCH_SPEED_TYPE speedType);
    // Completes the plan that was chosen: its kind, whether it goes wrong, and its motion.
    void SetupDetail(const BallPhysics& ball);
    void CalcBallSpeed(Vec3 from, Vec3 to, float time);
    void CheckEndMotion();

private:
    void DecideType();
    void RollErrors();
    void MeasureRun();
    void ChooseMotion();
};
}  // namespace Tavo::Mechanism
