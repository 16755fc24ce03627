/*
 * Computes a ball's whole path at launch and then plays it back. AddForce fills BallBounce_Array
 * with arcs and BallRoll_Array with the rolls after them, while a Carried takes position,
 * direction and force from the end of one piece to the next. LiveTime grows with each piece, so it
 * is the start of the next one and finally the length of the path. UpdatePosition then only looks
 * up positions by time and sends reports, and the queries read the same arrays. The foul check at
 * the end works on the finished arcs too.
 */
#include "engine/ball/BallPhysics.h"

#include "engine/ball/BallTables.h"
#include "engine/defense/DefenseTables.h"
#include "engine/field/Utility.h"
#include "runtime/object/SceneObject.h"

namespace Tavo::Mechanism {
// What the ball takes from the end of one piece of its path into the next.
struct BallPhysics::Carried {
    Vec3 position;
    Quat rotation;
    float lr, lh, force;
    bool isAfterFence = false;

    // The new heading comes from the sideways angle alone. The upward angle travels separately in
    // lh, which only arcs use.
    void Leave(const BallItemBase& piece) {
        position = piece.ImpactPos;
        lr = piece.ImpactLRDegree;
        lh = piece.ImpactLHDegree;
        rotation = Yaw(lr);
    }
    void Begin(BallItemBase& piece, float mass, float time) const {
        piece.Mass = mass;
        piece.StartTime = time;
        piece.StartPos = position;
        piece.Rotate = rotation;
        piece.LRDegree = lr;
        piece.IsAfterFence = isAfterFence;
    }
    // Once set, it stays set for the rest of the path. A wall met at x 60, z 80 counts, one at x
    // 80, z 60 doesn't, and the sign of z plays no part.
    void MeetWall() { isAfterFence |= std::abs(position.x) < std::abs(position.z); }
};

namespace {
float BallConstant(BallPhysicsConstantsType type) { return BallPhysicsConstantsTBL::GetData(type); }

// A grazing bounce keeps the most, one straight down and up the least.
float ShareKeptOnGround(const BallBounceItem& arc) {
    using enum BallPhysicsConstantsType;
    // Maps the cosine between the way in and the way out to 0 to 1, given vectors of unit length.
    // Coming in and leaving at 45 degrees makes a right angle, hence 0.5.
    float grazing = (glm::dot(arc.Impact_In_Vector, arc.Impact_Out_Vector) + 1) / 2;
    float steepness = BallConstant(Bound_Curve_Steepness);
    // The tangent holds the middle of the range down: with a steepness of 1, a grazing of 0.5
    // gives a share of about 0.36 instead of 0.5. The steepness must not be zero, as it would
    // divide by zero.
    float share = std::tan(grazing * steepness) / std::tan(steepness) * 1.03f;
    return Lerp(BallConstant(BallBounce_Min_Power), BallConstant(BallBounce_Max_Power), share);
}

// Gives the index of the first arc that passes the test, which may be a function or a member flag.
// It stops at the first unused arc, so the arcs must be filled from the front without gaps.
template <class Arcs, class Test>
std::optional<int> FirstArc(const Arcs& arcs, Test test) {
    for (int i = 0; i < int(arcs.size()) && arcs[i].IsUse; ++i)
        if (std::invoke(test, arcs[i])) return i;
    return {};
}
}  // namespace

// Clears the inputs as well as the path, so mass, start, angles and slice must be set between this
// and AddForce. The scene object and the callback are kept.
void BallPhysics::Initialize() {
    StartPos = {};
    Rotate = {1, 0, 0, 0};
    IsAIRResist = true;
    Mass = LRDegree = LHDegree = OrigForce = Force = SliceAngle = SlicePoint = 0;
    LiveTime = ActionTime = Current_Alive_Time = 0;
    IsActive = Slice = IsImpacted = IsReportHomerun = IsInfieldFlyJudge = false;
    for (auto& arc : BallBounce_Array) arc.Initialize();
    for (auto& roll : BallRoll_Array) roll.Initialize();
}

// Builds the complete path before the ball moves. It returns false when the first arc isn't in
// use, which includes a ball that doesn't leave the ground, and the caller may then try again with
// another angle.
bool BallPhysics::AddForce(float force, bool converted, bool throwBall) {
    if (!converted) OrigForce = force;
    Force = converted ? force : BallPhysicsUtil::ConvertForce(force);
    LiveTime = 0;
    FenceImpactTime = -1;
    for (auto& arc : BallBounce_Array) arc.Initialize();
    for (auto& roll : BallRoll_Array) roll.Initialize();

    Carried ball{StartPos, Rotate, LRDegree, LHDegree, Force};
    bool rollsOn = AddArcs(ball, throwBall);
    if (!BallBounce_Array[0].IsUse) return false;
    // Runs before the rolls are added, so its foul checks see the arcs alone and LiveTime is still
    // the end of the last arc.
    JudgeLeavingThePark();
    if (rollsOn) AddRolls(ball);

    IsActive = true;
    ActionTime = Current_Alive_Time = 0;
    return true;
}

// False when the path breaks off at an arc that can't be made.
bool BallPhysics::AddArcs(Carried& ball, bool throwBall) {
    using enum BallPhysicsConstantsType;
    for (int i = 0; i < int(BallBounce_Array.size()); ++i) {
        BallBounceItem& arc = BallBounce_Array[i];
        ball.Begin(arc, Mass, LiveTime);
        arc.LHDegree = ball.lh;
        arc.IsAirResist = IsAIRResist;
        // Only the first arc of a throw loses speed at the throw's own rate. Its later hops slow
        // down like those of a hit.
        if (throwBall && i == 0)
            arc.AirResist_Decrease_ThrowBall = BallConstant(ThrowBallSpeedDecrease);
        else
            arc.AirResist_Decrease_Per10000Sec = BallConstant(BallSpeedDecreasePer10ThousandSec);
        if (i == 0) arc.SetSlice(Slice, SliceAngle, SlicePoint);

        bool isMade = arc.AddForce(ball.force, throwBall, i);
        // There are two ways to stop. An arc that can't be made ends the path here, while one that
        // is made but not in use means that the ball stays down and goes on rolling, with a little
        // force taken off. The arc is wiped in both cases, so that searches stop in front of it.
        if (!isMade || !arc.IsUse) {
            arc.Initialize();
            ball.force *= BallConstant(BallBounce_Max_Power);
            return isMade;
        }
        Bounce(arc, ball);
    }
    return true;
}

void BallPhysics::Bounce(const BallBounceItem& arc, Carried& ball) {
    constexpr float shareKeptAtWall = 0.65f;
    // Advanced first, because it is both the time of this impact and the start of the next piece.
    LiveTime += arc.ImpactTime;
    ball.Leave(arc);
    // The force at the moment of impact counts, not the one at the start of the arc. A ball that
    // meets a wall with 10 leaves it with 6.5.
    ball.force =
        arc.CalcForceAtTime(arc.ImpactTime) * (arc.IsFenceCollision ? shareKeptAtWall : ShareKeptOnGround(arc));
    if (!arc.IsFenceCollision) return;
    // Needs the position that Leave has just stored. The fence values below are overwritten at
    // each wall, so the last one remains.
    ball.MeetWall();
    FenceImpactTime = LiveTime;
    FenceImpactForce = arc.Force;
}

void BallPhysics::JudgeLeavingThePark() {
    BallBounceItem &first = BallBounce_Array[0], &second = BallBounce_Array[1];
    if (BallUtility::CheckFoulBall(*this)) {
        // A foul ball can't be a home run, so the marks that the arcs got while they were made are
        // taken back.
        for (auto& arc : BallBounce_Array) arc.Is_Over_HomeRunChecker = false;
        return;
    }
    // A fair ball that bounces into the stands beside the line.
    if (std::abs(first.ImpactLRDegree) > FieldShape::foulPole) {
        bool wasFoul = false, isOutside = false;
        BallBounceItem* leaving = nullptr;
        // The first arc that ends outside is remembered, but it counts only if the last arc ends
        // outside too. If arcs 2 and 3 both end in the stands, arc 2 is marked; if arc 3 comes
        // back to the floor, none is.
        for (int i = 1; i < int(BallBounce_Array.size()) && BallBounce_Array[i].IsUse; ++i) {
            wasFoul |= BallUtility::CheckFoulBall(*this, i);
            isOutside = wasFoul && !Utility::IsFloor(GetImpactPosition(i));
            if (isOutside && !leaving) leaving = &BallBounce_Array[i];
        }
        if (isOutside) leaving->IsOutFence = true;
    }
    // Off the wall and over it is a home run.
    bool endsAtWall = first.ImpactMesh == MeshAttribute::HD_Cement || first.ImpactMesh == MeshAttribute::FS_Fence ||
                      first.ImpactMesh == MeshAttribute::WB_Web;
    if (endsAtWall && second.Is_Over_HomeRunChecker) {
        first.Is_Over_HomeRunChecker = true;
        // The second arc's time is already on the flight's clock. It can be stored as the first
        // arc's own because that one starts at 0.
        first.Over_HomeRunChecker_Time = second.GetOverFenceTime();
    }
}

// Each roll that ends at a wall starts another one, until the ball stops, a roll can't be made or
// the array is full.
void BallPhysics::AddRolls(Carried& ball) {
    for (BallRollItem& roll : BallRoll_Array) {
        ball.Begin(roll, Mass, LiveTime);
        roll.Accel = -ball.force;  // so every roll takes the same time, nearly seven seconds
        if (!roll.AddForce(ball.force)) return;
        LiveTime += roll.ImpactTime;
        if (!roll.IsImpact) return;

        ball.Leave(roll);
        ball.MeetWall();
        FenceImpactForce = roll.ImpactForce;
        FenceImpactTime = LiveTime;
        bool isSoft = roll.ImpactMesh == MeshAttribute::FS_Fence || roll.ImpactMesh == MeshAttribute::WB_Web;
        // Fence and web share one factor, and every other surface uses the normal one.
        ball.force = roll.ImpactForce * (isSoft ? BallPhysicsUtil::cfRollingFence : BallPhysicsUtil::cfRollingNormal);
    }
}

void BallPhysics::UpdatePosition(float deltaTime) {
    // Runs on after the flight has ended, unlike ActionTime.
    Current_Alive_Time += deltaTime;
    if (!IsActive) return;
    ActionTime += deltaTime;
    if (ActionTime <= LiveTime) {
        // The ball is moved before the reports go out, so whoever receives them finds it at its
        // present place.
        MoveBall(ActionTime);
        CheckZeroImpact(ActionTime);
        CheckHomeRun(ActionTime);
        return;
    }
    // When the dead ball is reported in this step, the end waits for the next one. CheckHomeRun
    // reports only once, so it lets that step through.
    if (CheckHomeRun(ActionTime)) return;
    CheckZeroImpact(ActionTime);
    // Switched off before the last report, so that a new flight launched from within the callback
    // stays active.
    IsActive = false;
    MoveBall(LiveTime);
    ReportCallback(ObjectReportType::BallEnd);
}

void BallPhysics::MoveBall(float time) {
    if (ballObject) ballObject->SetWorldPosition(GetPosition(time));
}

void BallPhysics::CheckZeroImpact(float time) {
    const BallBounceItem& first = BallBounce_Array[0];
    // Both reports here go out once in a flight, and each flag is set before its callback runs.
    if (!IsImpacted && time >= first.EndTime) {
        IsImpacted = true;
        ReportCallback(ObjectReportType::BallImpact);
    }
    if (IsInfieldFlyJudge) return;
    // The earlier of the two moments decides: with a call time of 2 s and a top at 1.5 s, the
    // report comes at 1.5 s. A ball hit down has its top before the start, so its report comes
    // with the first step.
    if (time >=
        std::min(AIDefenseConstTBL::GetData(AIDefenseConstantsType::INFIELDFLY_CALL_TIME), first.Max_Height_Time)) {
        IsInfieldFlyJudge = true;
        ReportCallback(ObjectReportType::BallInfieldFlyJudgeTiming);
    }
}

bool BallPhysics::CheckHomeRun(float time) {
    if (IsReportHomerun || !ReportCallback) return false;
    auto hasLeft = [&](const BallBounceItem& arc) {
        return (arc.Is_Over_HomeRunChecker && arc.GetOverFenceTime() < time) || (arc.IsOutFence && arc.EndTime < time);
    };
    const BallBounceItem& first = BallBounce_Array[0];
    // A first arc that clears the fence is played until it lands. Otherwise a later arc is enough
    // as soon as it has passed over the fence, or has ended outside the park.
    bool isDead =
        first.Is_Over_HomeRunChecker ? time >= first.EndTime : FirstArc(BallBounce_Array, hasLeft).has_value();
    if (!isDead) return false;
    IsReportHomerun = true;
    ReportCallback(ObjectReportType::BallDead);
    return true;
}

Vec3 BallPhysics::GetPosition(float time) const {
    // Times after the end give the resting place. Where two pieces meet, both include the moment,
    // and the earlier one answers.
    time = std::min(time, LiveTime);
    for (auto& arc : BallBounce_Array)
        if (arc.Calc_IsMyTimeRange(time)) return arc.CalcPosition(time - arc.StartTime);
    for (auto& roll : BallRoll_Array)
        if (roll.Calc_IsMyTimeRange(time)) return roll.CalcPosition(time - roll.StartTime);
    return {};
}

std::optional<int> BallPhysics::IsBounce(float time) const {
    return FirstArc(BallBounce_Array, [&](auto& arc) { return arc.Calc_IsMyTimeRange(time); });
}

std::optional<int> BallPhysics::IsOverFence() const {
    return FirstArc(BallBounce_Array, &BallBounceItem::Is_Over_HomeRunChecker);
}

std::optional<int> BallPhysics::IsOutSideFenceAfterFair() const {
    return FirstArc(BallBounce_Array, &BallBounceItem::IsOutFence);
}

std::optional<int> BallPhysics::IsCollision() const {
    return FirstArc(BallBounce_Array, &BallBounceItem::IsFenceCollision);
}

float BallPhysics::GetOverFenceTime() const {
    auto index = IsOverFence();
    return index ? BallBounce_Array[*index].GetOverFenceTime() : -1;
}

// Counts from the start of that arc, whereas the version without an index answers on the flight's
// clock.
float BallPhysics::Calc_Distance_Time(int index, float distance) const {
    return GetBallBounceItem(index).Calc_Distance_Time(distance);
}

// Walks along the path and takes off the length of each piece passed. With arcs of 30 and 10, a
// distance of 35 lies 5 into the second. A distance beyond the path gives 0, which callers must
// read as not reached.
float BallPhysics::Calc_Distance_Time(float distance) const {
    if (distance < 0) return 0;
    for (auto& arc : BallBounce_Array) {
        if (!arc.IsUse) break;
        float length = arc.Calc_Impact_Distance();
        // An arc answers from its own start and needs StartTime added, while a roll already
        // answers on the flight's clock.
        if (distance <= length) return arc.StartTime + arc.Calc_Distance_Time(distance);
        distance -= length;
    }
    for (auto& roll : BallRoll_Array) {
        if (!roll.IsUse) break;
        float length = roll.Calc_Impact_Distance();
        if (distance <= length) return roll.Calc_Distance_Time(distance);
        distance -= length;
    }
    return 0;
}

float BallPhysics::CalcAttenValue(float lhDegree, float materialValue, bool fence) const {
    using namespace BallPhysicsUtil;
    // The angle between the path and the surface: at 30 degrees it is 30 to the ground and 60 to
    // an upright fence.
    float toSurface = fence ? 90 - std::abs(lhDegree) : std::abs(lhDegree);
    // With air resistance on, the material's value is returned unchanged, and the steps below
    // apply only without it. On the ground, 7.5 degrees gives a factor halfway between
    // cfBoundAtten1 and cfBoundAtten2.
    if (IsAIRResist || toSurface >= 90) return materialValue;
    if (toSurface >= 0 && toSurface < 15) return materialValue * Lerp(cfBoundAtten1, cfBoundAtten2, lhDegree / 15);
    if (toSurface >= 15 && toSurface < 30)
        return materialValue * Lerp(cfBoundAtten2, cfBoundAtten3, (lhDegree - 15) / 15);
    return materialValue * Lerp(cfBoundAtten3, cfBoundAtten4, (lhDegree - 30) / 60);
}
}  // namespace Tavo::Mechanism

// Tests in a fixed order: a first landing behind the plate is foul, then a first arc over the
// fence is fair, and only then does the place of a landing or of the ball at the bases decide.
bool Tavo::BallUtility::CheckFoulBall(const Mechanism::BallPhysics& ball, int boundIdx) {
    using namespace Mechanism;
    // The lines run where z equals the size of x, and a point exactly on one counts as foul: x 20,
    // z 20 is foul, x 20, z 21 is fair.
    auto isFoul = [](Vec3 point) { return point.z <= std::abs(point.x); };
    if (ball.GetImpactPosition(0).z < 0) return true;
    // Only the first arc counts here. An empty result doesn't equal 0, so a ball that never clears
    // the fence goes on to the tests below.
    if (ball.IsOverFence() == 0) return false;
    // With an index, only the landing of that arc is judged, wherever the ball passed the bases.
    if (boundIdx >= 0) return isFoul(ball.GetImpactPosition(boundIdx));

    // It is decided where the ball passes the bases: by the landing of that hop, if it is in the air there.
    float atBases = ball.Calc_Distance_Time(glm::length(Utility::GetBasePos(MBaseType::Base1)));
    // The path is shorter than the way to first base, so the place where it ends decides.
    if (atBases <= 0) return isFoul(ball.GetPosition(ball.LiveTime));
    auto hop = ball.IsBounce(atBases);
    return isFoul(hop ? ball.GetImpactPosition(*hop) : ball.GetPosition(atBases));
}
