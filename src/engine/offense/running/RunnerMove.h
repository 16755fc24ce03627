#pragma once
#include "engine/offense/runner/RunnerList.h"
#include "engine/offense/running/RMovePath.h"

namespace Tavo::Mechanism {
class RunnerAI;

// Carries a runner's body over the field. It plans the moves of each state, and starts each one when its time has come.
class RunnerMove {
public:
    explicit RunnerMove(RunnerAI& runner);
    RunnerMove(const RunnerMove&) = delete;

    RunnerAIRunPath runPath;
    bool OverRun = false;  // he is rounding the base that he has just touched

    void Reset();
    void Update(float curTime);

    // Plans the moves of a state in place of all that were to come, and answers how long they take.
    float SetMove(RunnerState state, int param, bool isForce);
    void AddMoveItem(const RMoveInfo& item);
    void AddStopMove(MBaseType target);
    void RemoveLastMoveStop(float changeActTime);
    void SetMoveByNetwork(const RMoveInfo& item);
    MBaseType RewindMove(float time);  // where he was going then

    // While he gathers speed, these two answer for the run that follows.
    RMoveType GetCurrentMoveType() const;
    float GetEndTime() const;
    float GetRemainTime(float curTime) const { return currentPath ? currentPath->GetRemainTime(curTime) : -1; }
    bool isAccelerating() const { return currentPath == &accelPath; }
    bool MoveEnd() const { return !currentPath || currentPath->moveEnd; }
    bool isSidestepping() const { return !MoveEnd() && !currentPath->isLookAt; }
    Vec3 GetEndPos() const;
    Vec3 PlaceIn(float seconds) const;  // as it looks now: who rounds a base goes on to the next

private:
    void CreateMove();
    void StartPath(RMoveInfo& item);
    void StopMove();
    void SetRunnerSpeed();
    void ApplyRunnerMove(Vec3 position);
    bool RemoveLastStop(float notBefore);
    const RMoveInfo* LastTravel() const;

    float Start(const RMoveInfo& item);
    float MoveTo(Vec3 end, float speed);
    float WalkOff(Vec3 dugout);
    float LeadTo(float beyondFirstLead, float duration, bool isForce);
    float SetRunMove();
    RMoveInfo RunFrom(Vec3 start, float startTime, bool isCurved) const;
    bool IsCurvedRun() const;
    Vec3 EndOfStart(bool isCurved) const;

    RunnerAI& runner;
    RunnerList<RMoveInfo> runnerList;  // its current item is the next to be started
    RAccelMovePath accelPath;
    RLinearMovePath linearPath;
    RCurveMovePath curvePath;
    RMovePath* currentPath = nullptr;  // one of the three
};
}  // namespace Tavo::Mechanism
