/*
 * Computes a roll as motion in a straight line under a constant Accel, cut short at the first
 * wall. AddForce settles the end of the roll; the other methods answer from the same start, speed
 * and Accel, which must be set before it and after Initialize.
 */
#include "engine/ball/BallItem.h"
#include "engine/ball/BallPhysicsUtil.h"

namespace Tavo::Mechanism {
namespace {
// The padded fence gives the ball back nearly straight; other walls are mirrors.
float Calc_Reflect_Angle(const RayHit& wall, Vec3 direction) {
    // At 45 degrees to the fence, the added normals bring the way back to about 15 degrees off the
    // normal.
    Vec3 reflected = glm::reflect(Unit(direction), wall.normal);
    return Heading(wall.attribute == MeshAttribute::FS_Fence ? 2.0f * wall.normal + reflected : reflected);
}
}  // namespace

void BallRollItem::Initialize() {
    *this = {};
    ImpactMesh = MeshAttribute::Max;
}

bool BallRollItem::AddForce(float force) {
    Force = force;
    Velocity = force / Mass;
    // The moment the speed reaches zero, so Accel has to be negative.
    ImpactTime = -Velocity / Accel;
    ImpactPos = CalcPosition(ImpactTime);
    if (auto wall = Stadium::Raycast(StartPos, ImpactPos, MakeLayer(GameObjectLayer::VisCollision))) {
        float distance = glm::distance(StartPos, wall->point);
        IsImpact = true;
        ImpactTime = CalcTimeFromDistance(distance);
        ImpactForce = CalcSpeedAtDistance(distance) * Mass;
        // Uses the way to the stopping point, which still has a direction when the wall is right
        // at the start.
        ImpactLRDegree = Calc_Reflect_Angle(*wall, ImpactPos - StartPos);
        ImpactPos = wall->point;
        ImpactMesh = wall->attribute;
    }
    IsUse = !std::isnan(ImpactTime);
    if (IsUse) EndTime = StartTime + ImpactTime;
    return IsUse;
}

// Time counts from the start of this roll and isn't capped. With Velocity 10 and Accel -2 the ball
// stops after 5 s at 25 m, but 6 s would give 24 m.
Vec3 BallRollItem::CalcPosition(float time) const {
    return StartPos + Rotate * Vec3(0, BallPhysicsUtil::cfBallImpactY, Velocity * time + Accel * time * time / 2);
}

float BallRollItem::CalcSpeedAtDistance(float distance) const {
    return std::sqrt(std::max(0.0f, Velocity * Velocity + 2 * Accel * distance));
}

float BallRollItem::Calc_Distance_Time(float distance) const { return StartTime + CalcTimeFromDistance(distance); }

float BallRollItem::Calc_Impact_Distance() const { return glm::distance(StartPos, CalcPosition(EndTime - StartTime)); }
}  // namespace Tavo::Mechanism
