#pragma once
#include <vector>

#include "runtime/base/Math.h"

namespace Tavo::Mechanism {
class BallPhysics;

// A ball that stays within reach has one stretch in its arc; any other has one on its way up and one on its way down.
enum class BOUNDBALL_LINE_TYPE { NONE, FULL, UP, DOWN };

// A stretch of an arc in which the ball is at a height where it can be gloved.
struct DHitCatchParseBall {
    float Start = 0, End = 0;
    Vec3 vStart{0}, vEnd{0};  // on the ground
    int BoundIdx = 0;         // 0 is the arc off the bat
    BOUNDBALL_LINE_TYPE LineType = BOUNDBALL_LINE_TYPE::NONE;
};

// All such stretches of a batted ball, in the order of its path.
struct DHitCatchParseBallList {
    std::vector<DHitCatchParseBall> CatchableBoundBallList;  // with the feet on the ground
    std::vector<DHitCatchParseBall> Jump_CatchableBallList;  // by a jump, off the bat only

    void Parse_Ball_Catchable_Range(const BallPhysics& ball);
};
}  // namespace Tavo::Mechanism
