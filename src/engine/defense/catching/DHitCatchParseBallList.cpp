/*
 * Cuts the flight of a batted ball into the stretches in which a fielder can glove it. The arcs
 * are taken in order; each gives a range of times, which AddStretches turns into one or two
 * entries with times on the ball's clock and points on the ground.
 */
#include "engine/defense/catching/DHitCatchParseBallList.h"

#include "engine/ball/BallPhysics.h"
#include "engine/defense/DDefine.h"

namespace Tavo::Mechanism {
namespace {
using CatchableRange = BallBounceItem::CatchableRange;

// When the ball is between two heights, on its way up and on its way down.
CatchableRange GetCatchableRange(const BallBounceItem& arc, float startHeight, float maxHeight) {
    constexpr float step = 0.05f;
    if (arc.GetMaxY() < startHeight) return {};
    auto [isFound, rising, falling] = arc.GetYPosTime(arc.StartPos.y, startHeight);
    if (!isFound) return {};

    // The upper crossing is found in steps, so it can be up to 0.05 s late: rising at 0.20 and
    // above maxHeight from 0.42 on, the ball leaves at 0.45.
    float time = rising;
    while (time < falling && arc.CalcPosition(time).y <= maxHeight) time += step;
    if (time >= falling) return {true, rising, falling, rising, falling};
    float leaves = time;
    while (time < falling && arc.CalcPosition(time).y >= maxHeight) time += step;
    if (time >= falling) return {};  // it drops through in an instant: nobody jumps for that
    return {true, rising, leaves, time, falling};
}

void AddStretches(std::vector<DHitCatchParseBall>& list, const BallBounceItem& arc, int index, CatchableRange range) {
    if (!range.isFound) return;
    auto add = [&](float start, float end, BOUNDBALL_LINE_TYPE type) {
        list.push_back({arc.StartTime + start, arc.StartTime + end, Flat(arc.CalcPosition(start)),
                        Flat(arc.CalcPosition(end)), index, type});
    };
    // Equal starts mean that the ball stays within reach; only one stretch is added then, or it
    // would be listed twice.
    bool leavesReach = range.start1 < range.start2;
    if (leavesReach) add(range.start1, range.end1, BOUNDBALL_LINE_TYPE::UP);
    add(range.start2, range.end2, leavesReach ? BOUNDBALL_LINE_TYPE::DOWN : BOUNDBALL_LINE_TYPE::FULL);
}
}  // namespace

void DHitCatchParseBallList::Parse_Ball_Catchable_Range(const BallPhysics& ball) {
    constexpr float standing = DDefine::CatchableBoundBall_Height;
    CatchableBoundBallList.clear();
    Jump_CatchableBallList.clear();
    for (int i = 0; i < BallPhysicsUtil::cfBallImpactCount; ++i) {
        const BallBounceItem& arc = ball.GetBallBounceItem(i);
        // A skipped arc still uses up its number, so BoundIdx remains the index into the ball's
        // arcs.
        if (!arc.IsUse || std::isnan(arc.StartPos.y)) continue;
        if (i == 0)
            AddStretches(Jump_CatchableBallList, arc, i, GetCatchableRange(arc, standing, DDefine::Jump_Catch_Height));
        AddStretches(CatchableBoundBallList, arc, i, arc.GetCatchableRange(standing));
    }
}
}  // namespace Tavo::Mechanism
