#pragma once
#include "engine/offense/RunnerPlans.h"
#include "engine/offense/runner/RunnerList.h"

struct AnimatorStateData;
struct REventMotionData;
struct RReachMotionData;

namespace Tavo::Mechanism {
class RunnerAI;
struct RReachMotionCondition;

// Tells a runner's animator what to play and when: an event motion as a state begins, a reach motion as he arrives.
class RunnerMotion {
public:
    explicit RunnerMotion(RunnerAI& runner) : runner(runner) {}

    void Reset();
    void Update(float curTime);
    float GetRemainTime(float time) const;  // until the next motion, or -1
    void ClearReserveMotion(bool noPacket = false);

    float SetEventMotion(RunnerState state, int param, bool noPacket);  // how long the state takes for it
    void SetBatterRunnerOut();

    // The last part of a run that the motion covers in place of the path. It has no duration without such a part.
    struct Arrival {
        float duration = 0, actEndTime = 0;
    };
    Arrival SetReachMotion(const RReachMotionCondition& condition, float reachTime, bool isForce);
    // Both answer when the motion that was replaced would have begun, or -1.
    float ChangeReachMotion(RReachMotion motion, float reachTime);
    float SetMotionAtThrow();

    // For those who show him: the state of his animator that ends his run, and the seconds until then.
    struct RunEnd {
        const AnimatorStateData* state = nullptr;
        float due = 0;
    };
    RunEnd NextRunEnd(float now) const;

    // On the base
    void CheckPlayedReachMotion();
    bool ReachMotionCheckAtReach() const;  // he has come without a reach motion
    void PlayForceReachMotion(MBaseType base);
    bool RunnerSlidingReach() const;

    void SetMotionByNetwork(const RunnerMotionEvent& packet);
    void RecordMotion();
    void RewindMotion(float time);

private:
    void PlayMotion();
    void AddMotion(const RMotionInfo& motion);
    void ClearMotionParam();
    void RemoveMotionByTime(float time);
    bool EndsWithReachMotion(bool isPlayed) const;
    RReachMotion CheckBatterReachAtThrow() const;
    RReachMotion GetRunnerReachAtThrow() const;

    RunnerAI& runner;
    RunnerList<RMotionInfo> runnerList;  // its current item is the next to be played
};
}  // namespace Tavo::Mechanism
