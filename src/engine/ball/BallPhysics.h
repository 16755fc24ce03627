#pragma once
#include <array>

#include "engine/ball/BallItem.h"
#include "engine/ball/BallPhysicsUtil.h"
#include "runtime/object/Action.h"
#include "runtime/object/Ref.h"

class SceneObject;

namespace Tavo::Mechanism {
ENUM(ObjectReportType, BallImpact, BallEnd, BallDead, BallInfieldFlyJudgeTiming, Max)
using BallReportCallBack = ::Action<ObjectReportType>;

// The flight of a batted or thrown ball. Its whole path is known from the launch: arcs first, then rolls. Whoever needs
// the ball's future asks here. Times are seconds since the launch.
class BallPhysics {
public:
    // What a launch starts from.
    Vec3 StartPos{0};
    float Mass = 0;
    float LRDegree = 0, LHDegree = 0;  // toward first base, and up
    Quat Rotate{1, 0, 0, 0};
    bool IsAIRResist = true;
    bool Slice = false;
    float SliceAngle = 0, SlicePoint = 0;

    float OrigForce = 0, Force = 0;                   // off the bat, and as mass times speed
    float LiveTime = 0;                               // how long the path is
    float FenceImpactForce = 0, FenceImpactTime = 0;  // at the last wall; the time is -1 for a path without one
    std::array<BallBounceItem, BallPhysicsUtil::cfBallImpactCount> BallBounce_Array;
    std::array<BallRollItem, BallPhysicsUtil::cfBallRollCount> BallRoll_Array;

    bool IsActive = false;
    float ActionTime = 0;
    float Current_Alive_Time = 0;  // goes on when the ball lies still
    bool IsImpacted = false, IsReportHomerun = false, IsInfieldFlyJudge = false;
    BallReportCallBack ReportCallback;
    Ref<SceneObject> ballObject;  // what it moves

    void Initialize();
    // Makes the path. False when the ball can't start that way.
    bool AddForce(float force, bool converted, bool throwBall);
    void UpdatePosition(float deltaTime);

    Vec3 GetPosition() const { return GetPosition(ActionTime); }
    Vec3 GetPosition(float time) const;
    Vec3 GetPosition(int index, float timeInArc) const { return GetBallBounceItem(index).CalcPosition(timeInArc); }
    const BallBounceItem& GetBallBounceItem(int index) const { return BallBounce_Array.at(index); }
    const BallRollItem& GetBallRollItem(int index) const { return BallRoll_Array.at(index); }
    Vec3 GetImpactPosition(int index) const { return GetBallBounceItem(index).ImpactPos; }
    float GetImpactTime(int index) const { return GetBallBounceItem(index).EndTime; }
    Vec3 GetFenceImpactPos() const { return GetPosition(FenceImpactTime); }
    float GetCarry() const {
        return BallBounce_Array[0].GetCarry();
    }  // metres to where its first arc would land with nothing in its way

    // These answer with the index of the first such arc.
    std::optional<int> IsBounce(float time) const;
    std::optional<int> IsOverFence() const;
    std::optional<int> IsOutSideFenceAfterFair() const;
    std::optional<int> IsCollision() const;  // with a wall, at GetImpactPosition(index)
    float GetOverFenceTime() const;          // or -1

    float Calc_Distance_Time(int index, float distance) const;  // within that arc
    float Calc_Distance_Time(float distance) const;             // along the whole path; 0 if it stops before
    float CalcAttenValue(float lhDegree, float materialValue, bool fence) const;

private:
    struct Carried;

    bool AddArcs(Carried& ball, bool throwBall);
    void Bounce(const BallBounceItem& arc, Carried& ball);
    void JudgeLeavingThePark();
    void AddRolls(Carried& ball);
    void CheckZeroImpact(float time);
    bool CheckHomeRun(float time);
    void MoveBall(float time);
};
}  // namespace Tavo::Mechanism

namespace Tavo::BallUtility {
// By the end of one arc, or with -1 by the whole path. A ball on the line is foul.
bool CheckFoulBall(const Mechanism::BallPhysics& ball, int boundIdx = -1);
}  // namespace Tavo::BallUtility
