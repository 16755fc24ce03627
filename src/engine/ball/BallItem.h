#pragma once
#include <optional>
#include <vector>

#include "engine/field/Stadium.h"

namespace Tavo::Mechanism {
// One piece of a ball's path. StartTime and EndTime are on the flight's clock; all other times count from its start.
struct BallItemBase {
    bool IsUse = false;
    float StartTime = 0, EndTime = 0;
    Vec3 StartPos{0};
    float Mass = 0, Force = 0, Velocity = 0;
    Quat Rotate{1, 0, 0, 0};
    float LRDegree = 0, LHDegree = 0;
    bool IsAfterFence = false;  // the ball has been at the fence before

    // Its end, and how the ball leaves it.
    Vec3 ImpactPos{0};
    float ImpactTime = 0;
    float ImpactLRDegree = 0, ImpactLHDegree = 0;
    MeshAttribute ImpactMesh = MeshAttribute::NN_Normal;

    bool Calc_IsMyTimeRange(float flightTime) const {
        return IsUse && (StartTime == EndTime || (StartTime <= flightTime && flightTime <= EndTime));
    }
};

// An arc through the air, to the ground, the mound or a wall.
class BallBounceItem : public BallItemBase {
public:
    int BoundIdx = 0;
    bool IsAirResist = false;
    float AirResist_Decrease_ThrowBall = -1;    // m/s that a throw's first arc loses in a second
    float AirResist_Decrease_Per10000Sec = -1;  // the share of speed that other arcs keep
    float Gravity = 0;
    float Max_Height_Time = 0;   // before its start for a ball that is hit down
    float GroundImpactTime = 0;  // if no wall were in the way
    Vec3 Impact_In_Vector{0}, Impact_Out_Vector{0};
    Vec3 Real_Pick_Impact_Pos{0};   // the arc itself ends just before a wall
    bool IsFenceCollision = false;  // it ends at any wall
    bool IsOutFence = false;        // it leaves the park after a fair landing
    bool Is_Over_HomeRunChecker = false;
    Vec3 HomeRun_Pos{0};
    float Over_HomeRunChecker_Time = 0;

    bool IsSlice = false;
    float SliceAngle = 0;       // the direction that it curves to
    float SliceStartPoint = 0;  // the share of its time that is straight

    void Initialize();
    void SetSlice(bool slice, float angle, float point);  // a positive angle bends away from centre field
    // False when there is no such arc. True without IsUse when the ball doesn't leave the ground.
    bool AddForce(float force, bool throwBall, int boundIdx);

    Vec3 CalcPosition(float time) const;
    float Calc_Distance_Time(float distance) const;
    float Calc_Impact_Distance() const;
    float GetCarry() const { return CalcAdvance(GroundImpactTime); }  // with nothing in its way
    float CalcForceAtTime(float time) const;
    float GetMaxY() const;  // the start's height counts twice, and the fielders' limits are made for that
    float GetOverFenceTime() const { return StartTime + Over_HomeRunChecker_Time; }  // on the flight's clock

    // When it passes a height. Above its top: EndTime and 0.
    struct Crossings {
        bool isFound = false;  // both
        float rising = -1, falling = -1;
    };
    Crossings GetYPosTime(float startY, float targetY) const;
    Crossings GetYPosTime(float targetY) const;  // to 0.05 s
    // When it is below a height: on its way up, and on its way down.
    struct CatchableRange {
        bool isFound = false;
        float start1 = 0, end1 = 0, start2 = 0, end2 = 0;
    };
    CatchableRange GetCatchableRange(float height) const;
    struct Moment {
        Vec3 position{0};
        float time = 0;
    };
    Moment GetYPos(float targetY) const;  // on its way down

private:
    struct Contact : RayHit {
        float time = 0;
        Vec3 direction{0};
    };
    struct Sample {
        float time, distance;
    };

    float CalcAdvance(float time) const;
    std::optional<Quat> CalcSlice(float time) const;
    float DistanceAt(float time) const;
    Vec3 Apex() const;
    bool CalcGroundImpactPos();
    void Parse_Distance();
    std::optional<Contact> CollisionCheck(int layers, float detail, float duration) const;
    void HomeRunWallCheck();
    std::optional<Contact> BallCollisionCheck(bool throwBall) const;
    void EndAtSurface(const Contact& contact);
    bool EndOnGround();

    float speedUp = 0, speedAhead = 0;
    std::vector<Sample> samples;
};

// A straight roll that slows evenly, until the ball stops or meets a wall.
class BallRollItem : public BallItemBase {
public:
    float Accel = 0;
    bool IsImpact = false;  // it ends at a wall
    float ImpactForce = 0;

    void Initialize();
    bool AddForce(float force);

    Vec3 CalcPosition(float time) const;
    float Calc_Distance_Time(float distance) const;  // on the flight's clock
    float Calc_Impact_Distance() const;
    float CalcSpeedAtDistance(float distance) const;
    float CalcTimeFromDistance(float distance) const { return (CalcSpeedAtDistance(distance) - Velocity) / Accel; }
};
}  // namespace Tavo::Mechanism
