#pragma once
#include <limits>

#include "engine/defense/DefenseTypes.h"
#include "engine/defense/throwing/ThrowTypes.h"
#include "runtime/base/Math.h"

struct DThrowCatchMotionInfo;

namespace Tavo::Mechanism {
class DefenseManager;
class DPlayer;
class RunnerAI;
struct DBaseDefenseTimeInfo;
struct EventDefenderThrow;

// Who receives the throw, when and how.
struct DThrowCatchInfo {
    DPlayer *Player = nullptr, *ThrowPlayer = nullptr;
    RunnerAI* BangBangPlayRunner = nullptr;
    const DThrowCatchMotionInfo* MotionInfo = nullptr;
    MBaseType TargetBase = MBaseType::None;
    BallAttachType AttachType = BallAttachType::None;
    HOME_BASE_TAG_TYPE BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE::None;
    DEFENSE_DIRECTION Dir = DEFENSE_DIRECTION::None;        // the side from which the ball comes
    DEFENSE_DIRECTION DetailDir = DEFENSE_DIRECTION::None;  // in eighths, for one who catches on the run
    float ActionTime = -1, ReachTime = -1;                  // the ball's arrival: as it flies, and as it was planned
    float CatchAnimationStartTime = 0;
    float Height = 0;                                              // in centimetres, known from the release on
    float TimeDiffWithRunner = std::numeric_limits<float>::max();  // positive when the ball is first
    bool IsOnBaseCatch = false, IsRunCatch = false, IsThrowWide = false, IsTagNeed = false, IsCatchMiss = false;
    bool IsRounding = false, IsTossCatch = false, IsHold = false;

    bool IsBangBangPlay() const { return BangBangPlayAtHomeType != HOME_BASE_TAG_TYPE::None; }
    void BookReceiver() const;  // tells him how long this catch keeps him busy
    int GetFlags(int throwFlags) const;
    void ParseFlag(int flags);
};

// Keeps the receiving end of the throw at hand. It is done when the ball is caught or missed.
class DThrowCatchManager : public DPlanState {
public:
    explicit DThrowCatchManager(DefenseManager& manager) : dManager(manager) {}

    DThrowCatchInfo Info;
    Vec3 BallDir{0};  // over the ground

    void Reset();
    // After the throw's own plan. With bToEndMotion the play ends with this catch.
    void Setup(const DBaseDefenseTimeInfo& play, bool bToEndMotion, HOME_BASE_TAG_TYPE bangbangPlayType,
               RunnerAI* bangbangPlayRunner);
    void Setup_Rounding(DPlayer& receiver, DPlayer& thrower, float throwStartTime);
    void Setup_By_Network(const EventDefenderThrow& message);
    // Chooses the receiver's motion, and tells him.
    void SetupMotion();

    DPlayer* Player() const { return Info.Player; }
    MBaseType Base() const { return Info.TargetBase; }
    float Time() const { return Info.ReachTime; }

private:
    void Begin(DPlayer& receiver, DPlayer& thrower, float release, float arrival);
    void FindSideOfBall(const RunnerAI* runner);

    DefenseManager& dManager;
};

namespace DThrowCatchFunc {
const DThrowCatchMotionInfo* SelectMotion(const DThrowCatchInfo& plan);
}
}  // namespace Tavo::Mechanism
