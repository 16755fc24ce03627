#pragma once
#include "engine/offense/RunnerPlans.h"

namespace Tavo::Mechanism {
// A runner's state, move or motion in the one form in which it travels and is recorded. `runState` tells which of the
// three it is, and what the other fields mean.
struct OChangeToBaseInfo {
    // Below `move` it is the direction of a state.
    static constexpr int move = +RunnerInfoType::Move, motion = +RunnerInfoType::Motion;

    E_PLAYER_POSITION runnerRole = ePP_NONE;
    Vec3 runnerPos{0};
    int runState = 0;
    int targetBase = 0;
    float eventTime = 0, endTime = 0;

    static OChangeToBaseInfo Of(const ORunnerStateInfo& info);
    static OChangeToBaseInfo Of(const ORunnerMoveInfo& info);
    static OChangeToBaseInfo Of(const ORunnerMotionInfo& info);
    RunnerStateEvent ToState() const;
    RunnerMoveEvent ToMove() const;
    RunnerMotionEvent ToMotion() const;
};
}  // namespace Tavo::Mechanism
