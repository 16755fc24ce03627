/*
 * Computes one arc of the ball, from StartPos to the ground or the first surface in its way, and
 * answers by time, height or distance where the ball is on it. The start, the angles, the mass and
 * the slice are set first; AddForce then finds the landing, looks for surfaces along the way and
 * works out the direction in which the next arc leaves. CalcPosition gives the place at a time
 * directly from these fields, and nearly all else is built on it, so the queries are meant for
 * after AddForce.
 */
#include <limits>

#include "engine/ball/BallItem.h"
#include "engine/ball/BallPhysicsUtil.h"

namespace Tavo::Mechanism {
void BallBounceItem::Initialize() {
    // The samples' memory is carried over the reset, so that the next arc can fill it without
    // allocating anew.
    auto storage = std::move(samples);
    *this = {};
    samples = std::move(storage);
    samples.clear();
}

void BallBounceItem::SetSlice(bool slice, float angle, float point) {
    IsSlice = slice;
    if (!slice) return;
    // Bends the ball further to the side it already flies to: with an angle of 5, -20 becomes -25
    // and 20 becomes 25. LRDegree must be set before this.
    SliceAngle = LRDegree < 0 ? LRDegree - angle : LRDegree + angle;
    SliceStartPoint = point;
}

// False means that no usable arc came out. True with IsUse off means that the ball stays where it
// is.
bool BallBounceItem::AddForce(float force, bool throwBall, int boundIdx) {
    IsUse = true;
    BoundIdx = boundIdx;
    Force = force;
    Velocity = Force / Mass;
    // Only the first arc of a throw has the throw's own gravity; after a bounce it falls like any
    // other ball.
    Gravity = throwBall && boundIdx == 0 ? BallPhysicsUtil::cfGravity_ThrowBall : BallPhysicsUtil::cfGravity;
    speedUp = Velocity * std::sin(glm::radians(LHDegree));
    speedAhead = Velocity * std::cos(glm::radians(LHDegree));
    Max_Height_Time = speedUp / Gravity;

    if (!CalcGroundImpactPos()) {
        ImpactLRDegree = LRDegree;
        IsSlice = IsUse = false;
        return true;
    }
    if (!std::isfinite(ImpactTime)) return false;
    // The order counts: the samples must span the whole way to the ground before a surface
    // shortens ImpactTime, and the wall check sets the flag that BallCollisionCheck reads.
    Parse_Distance();
    HomeRunWallCheck();
    if (auto contact = BallCollisionCheck(throwBall))
        EndAtSurface(*contact);
    else if (!EndOnGround())
        return false;
    EndTime = StartTime + ImpactTime;
    return ImpactTime > 0;
}

bool BallBounceItem::CalcGroundImpactPos() {
    float time =
        BallPhysicsUtil::CalcImpactTime(Gravity, Velocity, LHDegree, StartPos.y, BallPhysicsUtil::cfBallImpactY);
    // A start height of 0.02 gives 2, which is below 3, so from there the ball needs an upward
    // angle to fly.
    bool isOffTheGround = StartPos.y * 100 >= 3 || LHDegree > 0;
    if (!isOffTheGround || time < 0.000001f) {
        ImpactPos = StartPos;
        return false;
    }
    // GroundImpactTime keeps the full time when a surface later cuts ImpactTime short. Both are
    // set before CalcPosition, since the slice reads the first.
    ImpactTime = GroundImpactTime = time;
    ImpactPos = CalcPosition(time);
    return true;
}

void BallBounceItem::Parse_Distance() {
    if (!IsAirResist) return;
    constexpr float interval = 0.1f, longestArc = 60;  // no force, however wrong, fills the memory
    float time = 0;
    for (; time < std::min(ImpactTime, longestArc); time += interval) samples.push_back({time, DistanceAt(time)});
    samples.push_back({time, DistanceAt(ImpactTime)});
}

// Follows the arc in coarse chords, and looks closer at one that meets something.
std::optional<BallBounceItem::Contact> BallBounceItem::CollisionCheck(int layers, float detail, float duration) const {
    constexpr int chords = 20;
    // An arc of 2 seconds has chords of 0.1, so even a detail of 0.1 is looked at in steps of
    // 0.01.
    float step = duration / chords, fineStep = std::min(detail, step / 10);
    Vec3 to = CalcPosition(0);
    for (int i = 0; i < chords; ++i) {
        Vec3 from = std::exchange(to, CalcPosition(float(i + 1) * step));
        if (!Stadium::Raycast(from, to, layers)) continue;
        float start = float(i) * step;
        // A chord may cut through something that the curve clears. Then no fine piece hits, and
        // the search goes on with the next chord.
        for (int fine = 0; float(fine) * fineStep <= step; ++fine) {
            float time = start + float(fine) * fineStep;
            Vec3 here = CalcPosition(time), there = CalcPosition(time + fineStep);
            if (auto hit = Stadium::Raycast(here, there, layers)) return Contact{*hit, time, there - here};
        }
    }
    return {};
}

void BallBounceItem::HomeRunWallCheck() {
    constexpr float detail = 0.1f;
    auto first =
        CollisionCheck(MakeLayer(GameObjectLayer::VisCollision, GameObjectLayer::InvCollision), detail, ImpactTime);
    // Only the first thing met counts, so a ball that hits a wall before the checker is not over
    // it.
    if (!first || first->attribute != MeshAttribute::HR_HomerunChecker) return;
    Is_Over_HomeRunChecker = true;
    HomeRun_Pos = first->point;
    Over_HomeRunChecker_Time = first->time;
}

std::optional<BallBounceItem::Contact> BallBounceItem::BallCollisionCheck(bool throwBall) const {
    if (!throwBall) {
        auto floor = CollisionCheck(MakeLayer(GameObjectLayer::Floor), 0.1f, ImpactTime);
        // Other floor is left to EndOnGround; the mound rises above it and would be missed there.
        if (floor && floor->attribute == MeshAttribute::MD_Mound) return floor;
    }
    // A ball that just clears the fence must not be caught on it by a finer look.
    if (Is_Over_HomeRunChecker) return {};
    return CollisionCheck(MakeLayer(GameObjectLayer::VisCollision), 0.01f, ImpactTime);
}

void BallBounceItem::EndAtSurface(const Contact& contact) {
    auto reflection = BallPhysicsUtil::CalcReflectDir(BoundIdx, false, contact.direction, contact.normal);
    ImpactLHDegree = reflection.lh;
    ImpactLRDegree = reflection.lr;
    Impact_In_Vector = Unit(contact.direction);
    Impact_Out_Vector = reflection.outVector;
    ImpactMesh = contact.attribute;
    IsFenceCollision = ImpactMesh != MeshAttribute::MD_Mound;
    ImpactPos = Real_Pick_Impact_Pos = contact.point;
    ImpactTime = contact.time;

    // The next arc must begin in front of the surface.
    constexpr float backOff = 0.01f;
    if (ImpactTime < backOff) return;
    // A hit at 1.20 ends the arc at 1.19, and ImpactPos moves back with it, while
    // Real_Pick_Impact_Pos keeps the true point.
    ImpactTime -= backOff;
    ImpactPos = CalcPosition(ImpactTime);
}

bool BallBounceItem::EndOnGround() {
    // The last tenth of a second gives the direction of the landing. If the ball doesn't move in
    // it, there is nothing to reflect and the arc fails.
    Vec3 approach = ImpactPos - CalcPosition(ImpactTime - 0.1f);
    Real_Pick_Impact_Pos = ImpactPos;
    Impact_In_Vector = Unit(approach);
    if (Impact_In_Vector == Vec3(0)) return false;
    auto reflection = BallPhysicsUtil::CalcReflectDir(BoundIdx, true, approach, {0, 1, 0});
    ImpactLHDegree = reflection.lh;
    ImpactLRDegree = reflection.lr;
    Impact_Out_Vector = reflection.outVector;
    return true;
}

// The air only slows it on its way over the ground.
float BallBounceItem::CalcAdvance(float time) const {
    if (!IsAirResist) return speedAhead * time;
    // A throw loses a fixed speed each second, down to none; other balls lose a factor for each
    // 0.0001 seconds. The way is the mean of first and present speed times the time: 30 slowed by
    // 5 a second gives 27.5 after one second.
    float speedNow = AirResist_Decrease_ThrowBall > 0
                         ? std::max(0.0f, speedAhead - AirResist_Decrease_ThrowBall * time)
                         : speedAhead * std::pow(AirResist_Decrease_Per10000Sec, time / 0.0001f);
    return (speedAhead + speedNow) * time / 2;
}

std::optional<Quat> BallBounceItem::CalcSlice(float time) const {
    if (!IsSlice) return {};
    float begin = Lerp(StartTime, GroundImpactTime, SliceStartPoint);
    if (time < begin || GroundImpactTime <= begin) return {};
    float share = (time - begin) / (GroundImpactTime - begin);
    // The squared share lets the bend start softly: from 20 towards 28, halfway through gives 22.
    return Yaw(Lerp(LRDegree, SliceAngle, share * share));
}

Vec3 BallBounceItem::CalcPosition(float time) const {
    Vec3 displacement(0, speedUp * time - Gravity * time * time / 2, CalcAdvance(time));
    // The slice turns the whole way from StartPos, not just the part since it began.
    Vec3 position = StartPos + CalcSlice(time).value_or(Rotate) * displacement;
    // On the way down the ball is held at the height of the impact, so a time past the end doesn't
    // put it underground.
    if (time > Max_Height_Time) position.y = std::max(position.y, ImpactPos.y);
    return position;
}

float BallBounceItem::DistanceAt(float time) const { return FlatDistance(StartPos, CalcPosition(time)); }

// With drag, finds the first sample beyond the distance and walks the gap before it in ten steps,
// so samples 0.1 apart give the time to about 0.01. A distance past the impact gives ImpactTime.
float BallBounceItem::Calc_Distance_Time(float distance) const {
    if (!IsAirResist) return distance / speedAhead;
    if (distance > FlatDistance(StartPos, ImpactPos)) return ImpactTime;
    constexpr int steps = 10;
    for (size_t i = 1; i < samples.size(); ++i) {
        if (samples[i].distance <= distance) continue;
        for (int step = 1; step <= steps; ++step) {
            float time = Lerp(samples[i - 1].time, samples[i].time, float(step) / steps);
            if (DistanceAt(time) > distance) return time;
        }
    }
    return ImpactTime;
}

float BallBounceItem::Calc_Impact_Distance() const {
    return EndTime > StartTime ? CalcAdvance(EndTime - StartTime) : 0;
}

float BallBounceItem::CalcForceAtTime(float time) const {
    constexpr float moment = 0.01f;
    // The speed over the last hundredth of a second times Mass, the reverse of how AddForce gets
    // Velocity.
    return glm::distance(CalcPosition(time - moment), CalcPosition(time)) / moment * Mass;
}

Vec3 BallBounceItem::Apex() const { return CalcPosition(std::abs(Max_Height_Time)); }

float BallBounceItem::GetMaxY() const { return Apex().y + StartPos.y; }

BallBounceItem::Crossings BallBounceItem::GetYPosTime(float startY, float targetY) const {
    float top = CalcPosition(Max_Height_Time).y;
    if (std::isnan(startY) || std::isnan(top)) return {};
    if (targetY > top) return {true, EndTime, 0};
    // Solves the height equation for both times: with speedUp 10, Gravity 10 and a target 3.2
    // above startY, the root is 6 and the times are 0.4 and 1.6. A target below startY makes the
    // rising time negative, so it isn't found.
    float root = std::sqrt(speedUp * speedUp - 2 * Gravity * (targetY - startY));
    float rising = (speedUp - root) / Gravity, falling = (speedUp + root) / Gravity;
    return {rising >= 0 && falling >= 0, rising, falling};
}

BallBounceItem::Crossings BallBounceItem::GetYPosTime(float targetY) const {
    float top = CalcPosition(Max_Height_Time).y;
    if (std::isnan(top)) return {};
    if (targetY > top) return {true, EndTime, 0};
    // Walks the real curve in steps of 0.05, so a time may be up to one step late. The count of
    // 999 bounds the walk.
    auto firstTime = [&](float from, float to, bool above) {
        constexpr float interval = 0.05f;
        for (int i = 0; i < 999 && from + float(i) * interval <= to; ++i) {
            float time = from + float(i) * interval, height = CalcPosition(time).y;
            if (above ? height > targetY : height < targetY) return std::optional(time);
        }
        return std::optional<float>();
    };
    auto rising = firstTime(0, Max_Height_Time, true), falling = firstTime(Max_Height_Time, ImpactTime, false);
    return {rising && falling, rising.value_or(-1), falling.value_or(-1)};
}

BallBounceItem::CatchableRange BallBounceItem::GetCatchableRange(float height) const {
    if (height > GetMaxY()) return {true, 0, ImpactTime, 0, ImpactTime};
    Crossings crossings = GetYPosTime(StartPos.y, height);
    constexpr float never = std::numeric_limits<float>::max();
    if (!crossings.isFound) return {false, -1, never, -1, never};
    // The ball is low enough twice, after the start and before the landing: rising at 0.4, falling
    // at 1.6 and landing at 2 give 0 to 0.4 and 1.6 to 2.
    CatchableRange range{true, 0, crossings.rising, crossings.falling, ImpactTime};
    // The arc ends before the ball is low again, so the second range repeats the first.
    if (ImpactTime < crossings.falling) {
        range.start2 = 0;
        range.end2 = range.end1;
    }
    if (range.end1 > range.end2) {
        range.end1 = range.end2;
        range.start2 = 0;
    }
    return range;
}

BallBounceItem::Moment BallBounceItem::GetYPos(float targetY) const {
    // The same solver as for the landing, with targetY in place of the ground's height.
    float time = BallPhysicsUtil::CalcImpactTime(Gravity, Velocity, LHDegree, StartPos.y, targetY);
    return {CalcPosition(time), time};
}
}  // namespace Tavo::Mechanism
