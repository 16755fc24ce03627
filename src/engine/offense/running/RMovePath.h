#pragma once
#include "engine/offense/RunnerPlans.h"
#include "engine/offense/running/RunnerAIRunPath.h"

namespace Tavo::Mechanism {
// A speed that grows evenly from its first value, so that a distance takes a given time.
struct AccelData {
    float accelPower = 0, startSpeed = 0;

    AccelData() = default;
    AccelData(float reachTime, float distance, float firstSpeed)
        : accelPower(2 * (distance - reachTime * firstSpeed) / (reachTime * reachTime)), startSpeed(firstSpeed) {}
    float GetDistance(float time) const { return startSpeed * time + accelPower * time * time / 2; }
};

// A move that has begun: where the runner is at any time of the clock.
class RMovePath {
public:
    virtual ~RMovePath() = default;

    RMoveType moveType = RMoveType::None;
    Vec3 startPos{0}, endPos{0};
    float startTime = 0, reachTime = 0;  // the second is how long it takes
    bool isLookAt = false;
    bool moveEnd = false;  // he has come to its end, or was stopped

    float endTime() const { return startTime + reachTime; }
    float GetRemainTime(float time) const { return endTime() - time; }
    Vec3 GetPathPos(float time);
    Vec3 PlaceAt(float time) const;  // ends nothing
    void StopMove() { moveEnd = true; }

protected:
    void Begin(const RMoveInfo& move);

private:
    virtual Vec3 PositionAfter(float elapsed) const = 0;  // between its two ends
};

class RLinearMovePath : public RMovePath {
public:
    using RMovePath::Begin;

private:
    Vec3 PositionAfter(float elapsed) const override;
};

class RAccelMovePath : public RMovePath {
public:
    void Begin(const RMoveInfo& move, float startSpeed);

private:
    Vec3 PositionAfter(float elapsed) const override;

    float distance = 0;
    AccelData accelData;
};

// He takes the move's time for the section, which may be what the other person's runner needs for it.
class RCurveMovePath : public RMovePath {
public:
    void Begin(const RMoveInfo& move, const RunPathSection& section);

private:
    Vec3 PositionAfter(float elapsed) const override;

    RunPathSection currPath;  // a copy: the runner's own changes with his next start
};
}  // namespace Tavo::Mechanism
