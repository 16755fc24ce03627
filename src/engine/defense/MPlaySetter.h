#pragma once
#include "engine/core/CallBackManager.h"
#include "engine/core/EngineTypes.h"
#include "engine/offense/OffenseTypes.h"
#include "runtime/base/Math.h"

// Plays that were planned elsewhere: by the other person of a duel, or in the game that a replay shows.
namespace Tavo::Mechanism {
struct EventFormationBehav;
struct OChangeToBaseInfo;
struct RunnerMotionEvent;
struct RunnerMoveEvent;
struct RunnerStateEvent;

struct EventRunnerBaseReach {
    E_PLAYER_POSITION position = ePP_NONE;
    MBaseType reachBase = MBaseType::None;
    RunDirection runState = RunDirection::None;
};

struct EventDefenderThrow {
    E_PLAYER_POSITION throwPlayerRole = ePP_NONE, throwTargetRole = ePP_NONE;
    MBaseType targetBase = MBaseType::None;
    Vec3 targetPosition{0};
    float fThrowStartTime = 0, fBallStartTime = 0, fBallReachTime = 0, WaitTime = 0;
    float fThrowAngle = 0, fThrowSpeed = 0;
    bool bThrowWide = false, bThrowBound = false, bOnBaseCatch = false, bTargetRunCatch = false;
    int motionParameter = 0;
    int catchMotionParameter = 0;  // the flags of the throw and of its catch
    bool isRounding = false;

    static EventDefenderThrow Of(const DThrowInfo& thrown, const DThrowCatchInfo& caught);
    static EventDefenderThrow Of(const DThrowRoundingInfo& rounding);
};

struct EventDefenderRunToBase {
    E_PLAYER_POSITION playerRole = ePP_NONE;
    MBaseType TargetBase = MBaseType::None;
    float fStartTime = 0, fEndTime = 0;
    float fStartPosX = 0, fStartPosZ = 0, fEndPosX = 0, fEndPosZ = 0;
    int MoveType = 0;

    static EventDefenderRunToBase Of(const DRunToBaseInfo& plan);
};

struct EventDefenderTag {
    E_PLAYER_POSITION tagPlayer = ePP_NONE;
    MBaseType tagBase = MBaseType::None;
    BASE_TAG_TYPE tagType = BASE_TAG_TYPE::None;
    E_PLAYER_POSITION tagTargetPlayer = ePP_NONE;  // the runner
    float startTime = 0, endTime = 0;
    int motionParameter = 0;

    static EventDefenderTag Of(const DTagInfo& plan, BASE_TAG_TYPE type);
};

// Each does nothing for somebody who isn't on the field.
namespace MPlaySetter {
void OnRunnerBaseReach(const EventRunnerBaseReach& packet);
void OnRunnerChangeToBase(const OChangeToBaseInfo& packet);  // whichever of the next three it is
void OnRunnerChangeState(const RunnerStateEvent& packet, RunDirection direction);
void OnRunnerMoveEvent(const RunnerMoveEvent& packet);
void OnRunnerMotionEvent(const RunnerMotionEvent& packet);

// Each of these two is played at once if its fielder has the ball, and else as soon as he gets it.
void OnDefenderThrow(const EventDefenderThrow& packet);
void OnDefenderRunToBase(const EventDefenderRunToBase& packet);
void OnDefenderTag(const EventDefenderTag& packet);
void OnDefenderFormationBehaviour(const EventFormationBehav& packet);
}  // namespace MPlaySetter
}  // namespace Tavo::Mechanism
