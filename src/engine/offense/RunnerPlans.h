#pragma once
#include "engine/offense/OffenseTypes.h"
#include "runtime/base/Math.h"

// A runner's plan is three queues of timed items, all on the offense's clock.
namespace Tavo::Mechanism {
struct RStateInfo {
    RunnerState state = RunnerState::none;
    float enterTime = 0, exitTime = enterTime;
};

struct RMoveInfo {
    RMoveType moveType = RMoveType::None;
    MBaseType targetBase = MBaseType::None;
    Vec3 startPos{0};
    Vec3 endPos{0};  // of a curve: the kind of path, his start base and the base that he leaves
    float startTime = 0;
    float endTime = 0;  // how long it lasts; of a stop, its time once more
    bool isLookAt = false;

    float ArriveTime() const { return startTime + endTime; }
    static RMoveInfo StopMove(Vec3 pos, float stopTime, MBaseType targetBase);  // now, for a time of 0 or less
};

struct RMotionInfo {
    RMotionType motionType = RMotionType::None;
    float playTime = 0;
    int motionParam = 0, detailParam = 0;  // of a recorded pose: the state, and how far in it in percent
    float motionValue = 0;
    bool isPlay = false;
};

// The items as they leave for the other person of a duel.
struct ORunnerStateInfo {
    E_PLAYER_POSITION runnerRole = ePP_NONE;
    RunnerState runnerState = RunnerState::none;
    RunDirection runDirection = RunDirection::None;
    float enterTime = 0, exitTime = 0;
};

struct ORunnerMoveInfo {
    E_PLAYER_POSITION runnerRole = ePP_NONE;
    RMoveType moveType = RMoveType::None;
    MBaseType targetBase = MBaseType::None;
    float startTime = 0, endTime = 0;  // the second is a duration
    Vec3 endPos{0};
    bool isLookAt = true;
};

struct ORunnerMotionInfo {
    E_PLAYER_POSITION runnerRole = ePP_NONE;
    RMotionType motionType = RMotionType::None;
    float playTime = 0;
    int param1 = 0, param2 = 0;
};

// And as they arrive there.
struct RunnerStateEvent {
    static constexpr int overLeadHold = 17;  // a Hold that catches him too far from his base

    E_PLAYER_POSITION playerRole = ePP_NONE;
    int state = 0;  // a RunnerState, or overLeadHold
    float enterTime = 0, exitTime = 0;
};

struct RunnerMoveEvent {
    E_PLAYER_POSITION playerRole = ePP_NONE;
    RMoveType moveType = RMoveType::None;
    MBaseType targetBase = MBaseType::None;
    float startTime = 0, endTime = 0;  // both on the clock
    Vec3 endPos{0};
    bool isLookAt = true;
};

struct RunnerMotionEvent {
    E_PLAYER_POSITION playerRole = ePP_NONE;
    RMotionType motionType = RMotionType::None;
    float playTime = 0;
    int param = 0, detail = 0;
};
}  // namespace Tavo::Mechanism
