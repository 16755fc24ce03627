#pragma once
#include "engine/defense/DefenseTypes.h"
#include "engine/defense/throwing/ThrowTypes.h"
#include "runtime/base/Math.h"

struct DThrowMotionInfo;

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;
struct DBaseDefenseTimeInfo;
struct EventDefenderThrow;

// Who throws to whom, when and how.
struct DThrowInfo {
    DPlayer *Player = nullptr, *TargetPlayer = nullptr;
    const DThrowMotionInfo* MotionInfo = nullptr;
    MBaseType TargetBase = MBaseType::None;  // None around the horn
    DEFENSE_DIRECTION Dir = DEFENSE_DIRECTION::None;
    Vec3 TargetPos{0};
    float Time = -1, BallStartTime = -1;  // the motion starts, the ball leaves
    float RealReachTime = 0;              // how long it flies
    float WaitTime = 0;                   // he stands ready that long before
    float DelayEndTime = 0;               // he is busy until then
    float LHAngle = 0, LRAngle = 0, Speed = 0;
    bool IsThrowWide = false, IsThrowBound = false, IsOnBaseCatch = false, IsToss = false;
    bool IsCancelDelay = false, IsAfterRunningCatch = false, IsAfterDivingCatch = false;
    bool IsHold = false, IsRounding = false, IsCatcherStealThrow = false;
    bool IsCatcherNotoutBlockThrow_L = false, IsCatcherNotoutBlockThrow_R = false;
    bool IsEasyTo1B_SS_3B = false, IsEasyTo1B_P = false, IsEasyTo1B_Common = false;

    float ArrivalTime() const { return BallStartTime + RealReachTime; }
    bool IsNotOutThrow() const { return IsCatcherNotoutBlockThrow_L || IsCatcherNotoutBlockThrow_R; }
    int GetFlags() const;
    void ParseFlag(int flags);
};

// Keeps the plan of the one throw at hand. It is done when the ball has left the hand.
class DThrowManager : public DPlanState {
public:
    explicit DThrowManager(DefenseManager& manager) : dManager(manager) {}

    DThrowInfo Info;

    void Reset();
    void Setup(const DBaseDefenseTimeInfo& play, bool bOnBaseCatch);
    void Setup_Juggle(DPlayer& thrower, DPlayer& receiver, float startTime);
    // Around the horn. These are done at once, so that the turn needn't wait for them.
    void Setup_Rounding(DPlayer& thrower, DPlayer& receiver, float startTime, bool alreadyRounding);
    void Setup_Rounding_Network(DPlayer& thrower, DPlayer& receiver, int roundingMotion, float startTime);
    void Setup_By_Network(const EventDefenderThrow& message);

    // The launch of a hard throw, which the air slows. It aims anew at the relay man or the base.
    void CalcDetail(float ballFlyTime, Vec3 start);
    // The launch of a soft one, which arrives at that height.
    void CalcDetailEvenSpeed(float reachTime, Vec3 start, Vec3 end, float height);

    DPlayer* Player() const { return Info.Player; }
    bool IsAttachBall() const;
    bool IsGloveThrow() const;

private:
    void Begin(DPlayer& thrower, DPlayer& receiver);
    void CopyKind(const DBaseDefenseTimeInfo& play);
    void StartMotionAt(float time);
    void SetLaunch(float speedAhead, float speedUp);

    DefenseManager& dManager;
};
}  // namespace Tavo::Mechanism
