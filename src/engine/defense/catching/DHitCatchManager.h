#pragma once
#include <span>

#include "engine/core/EngineTypes.h"
#include "engine/defense/catching/DHitCatchInfo.h"
#include "engine/defense/catching/DHitCatchParseBallList.h"

namespace Tavo::Mechanism {
class DefenseManager;

// A catch as the other person of a duel hears of it, and as a replay keeps it.
struct EventHitCatch {
    HITBALL_CATCH_TYPE hitBallCatchType{};
    E_PLAYER_POSITION defenseRole{};
    DEFENSE_HIT_CATCH_TYPE catchType{};
    HIT_CATCH_SPEED_TYPE catchSpeedType{};
    DEFENSE_DIRECTION Dir{};
    HIT_CATCH_MOVE_TYPE MoveType{};
    bool IsFly = false;
    float posX = 0, posZ = 0, Height = 0, Time = 0;
    float CatchAngle = 0, BallSpeed = 0, AverageSpeedOfPlayer = 0, RemainTimeWithBestSpeed = 0;
    bool IsFencePlay = false;
    int MotionParameter = 0;
};

// Decides, as the ball leaves the bat, who will field it. Without a plan, Info is an empty one with no Player.
class DHitCatchManager : public DPlanState {
public:
    explicit DHitCatchManager(DefenseManager& manager) : dManager(manager) {}

    DHitCatchInfo Info;
    float MoveEndTime = -1;  // when he is there

    void Reset();
    void OnHit(const BallPhysics& ball);
    void OnHit_Foul(const BallPhysics& ball);
    // Whose ball it is, of those who can get there. They come in the order of their roles.
    static const DHitCatchInfo* Decide_Catch(std::span<const DHitCatchInfo> candidates);

    void Setup_By_Network(const EventHitCatch& plan);
    EventHitCatch ToEvent() const;

    DPlayer* CatchPlayer() const { return Info.Player; }
    E_PLAYER_POSITION CatchPlayerRole() const;
    Vec3 CatchPos() const { return Info.Position; }
    Vec3 StartPos() const { return Info.StartPos; }
    Vec3 GetMoveVector() const;  // the direction of his run
    float Time() const { return Info.Time; }
    DEFENSE_HIT_CATCH_TYPE CatchType() const { return Info.Type; }
    HIT_CATCH_SPEED_TYPE CatchSpeedType() const { return Info.CatchSpeedType; }
    HIT_CATCH_MOVE_TYPE MoveType() const { return SetupDone ? Info.MoveType : HIT_CATCH_MOVE_TYPE::AT_BALL_REACH_TIME; }
    const DHitCatchMotionInfo* MotionData() const { return Info.MotionInfo; }
    bool IsFly() const { return Info.IsFly; }
    bool IsLinedrive() const { return Info.IsLinedrive; }
    bool IsToEndMotion() const { return Info.IsToEndMotion; }
    bool IsFumble() const { return Info.IsFumble; }
    bool IsOutFielderDivingFail() const { return Info.IsOutFielderDivingFail; }
    bool IsCatchFail() const;
    bool IsDivingCatchMotion() const;
    bool IsOnRunningCatch() const;  // he is still carried by it
    bool IsOnDivingCatch() const;

private:
    void Adopt(const DHitCatchInfo& plan, const BallPhysics& ball);
    bool IsCarriedBy(HIT_CATCH_RUN_MOTION_TYPE motion, float delay) const;

    DefenseManager& dManager;
    DHitCatchParseBallList ParseBallList;
    std::vector<DHitCatchInfo> candidates;
};
}  // namespace Tavo::Mechanism
