/*
 * Launches hits, throws and pitches and checks where the ball goes and what is reported on the
 * way. A hit has its whole flight worked out at launch, so a test can ask for the position at any
 * time without making a step; Fly is for the tests that need the steps and their reports. The ball
 * must have been created before it is launched, which the fixture's constructor sees to.
 */
#include "engine/ball/BallManager.h"
#include "engine/field/Utility.h"
#include "engine/tables/BallDataTBL.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "tests/engine/OnField.h"

namespace Tavo::Mechanism {
namespace {
struct BallTest : OnField {
    BallManager& manager = Instance::BALL_MANAGER();
    BallPhysics& ball = manager.ballPhysics;

    BallTest() { manager.CreateBall(); }

    // Takes km/h to metres per second and multiplies by the mass, so 144 km/h becomes 40 times the
    // mass, then has RevertForce turn that into the force that MakeHitBall takes.
    static float ForceOf(float kph) { return BallPhysicsUtil::RevertForce(kph / 3.6f * BallPhysicsUtil::cfBallMass); }
    void Hit(float kph, float up, float aside, float slice = 0) {
        manager.OnHit({0, 0.8f, 0});
        manager.MakeHitBall({0, 0.8f, 0}, up, aside, ForceOf(kph), slice != 0, slice, 0.2f);
    }
    // Where the flight ends, known as soon as the ball is launched.
    Vec3 Rest() const { return ball.GetPosition(ball.LiveTime); }
    std::vector<ObjectReportType> Fly() {
        std::vector<ObjectReportType> reports;
        manager.SetReportCallBack([&](ObjectReportType report) { reports.push_back(report); });
        while (ball.IsActive) manager.FixedStep(Clock::step);
        // The callback writes into a local list, so it has to be taken away before the function
        // returns.
        manager.SetReportCallBack({});
        return reports;
    }
};
}  // namespace

TEST_F(BallTest, CarriesAsFarAsARealOne) {
    constexpr float speeds[] = {120, 135, 150, 165, 175};
    // For each launch angle, the carry in metres at the five speeds above.
    const std::pair<float, std::array<float, 5>> real[] = {
        {12, {42, 52, 62, 72, 78}}, {20, {65, 79, 93, 107, 116}}, {28, {75, 91, 107, 122, 132}}};
    float off = 0;
    for (auto& [up, metres] : real)
        for (int i = 0; i < 5; ++i) {
            Hit(speeds[i], up, 0);
            // Three angles times five speeds are 15 hits, so off ends as the average miss in
            // metres.
            off += std::abs(ball.GetCarry() - metres[i]) / 15;
        }
    EXPECT_LT(off, 3.5f);
}

TEST_F(BallTest, TheFenceAndTheLinesDecide) {
    using enum ObjectReportType;
    // A ball over the fence is reported dead between its impact and its end; the others have no
    // such report, foul or not.
    const std::vector<ObjectReportType> inPlay{BallInfieldFlyJudgeTiming, BallImpact, BallEnd},
        dead{BallInfieldFlyJudgeTiming, BallImpact, BallDead, BallEnd};
    struct {
        const char* what;
        float kph, up, aside, slice;
        // 0 is the flight before the first bounce and 1 the one after it, as in "bounces over"; -1
        // stands for a ball with no such arc, to match value_or below.
        int overFence;  // on which arc
        bool isFoul, hitsWall;
    } cases[] = {
        {"single", 140, 10, 20, 0, -1, false, false},          {"home run", 175, 28, -20, 0, 0, false, false},
        {"off the wall", 168, 19.5f, -42, 0, -1, false, true}, {"bounces over", 150, 45, 15, 0, 1, false, false},
        {"long and foul", 175, 28, 47, 0, -1, true, false},    {"curves foul", 150, 28, 42, 8, -1, true, false},
        {"straight back", 110, 50, 180, 0, -1, true, false},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.what);
        Hit(each.kph, each.up, each.aside, each.slice);
        EXPECT_EQ(ball.IsOverFence().value_or(-1), each.overFence);
        EXPECT_EQ(BallUtility::CheckFoulBall(ball), each.isFoul);
        // The answer is compared with 0 and not read as yes or no: 0 is what a ball off the wall
        // gives.
        EXPECT_EQ(ball.IsCollision() == 0, each.hitsWall);
        EXPECT_EQ(Fly(), each.overFence >= 0 ? dead : inPlay);
        EXPECT_TRUE(IsNear(manager.GetBallPos(), Rest()));
    }
}

TEST_F(BallTest, NoBallJumpsGainsSpeedOrSlipsThroughAWall) {
    Random chance(1, "balls");
    for (int i = 0; i < 1500; ++i) {
        float kph = chance.Float(20, 185), up = chance.Float(-45, 75), aside = chance.Float(-70, 70);
        SCOPED_TRACE(testing::Message() << kph << " km/h, " << up << " up, " << aside << " aside");
        Hit(kph, up, aside);
        Vec3 before = ball.GetPosition(0.0f);
        for (float time = 0.05f; time < ball.LiveTime + 0.1f; time += 0.05f) {
            Vec3 now = ball.GetPosition(time);
            // A step of 0.05 s may cover the launch speed plus 4 m/s at most: at 144 km/h that is
            // 44 m/s, or 2.2 m.
            ASSERT_LT(glm::distance(before, now), (kph / 3.6f + 4) * 0.05f) << time;
            ASSERT_GE(now.y, 0) << time;
            // Between two samples the ball may leave the field only if the higher of them is above
            // the wall.
            bool leaves = Utility::IsFloor(before) && !Utility::IsFloor(now);
            ASSERT_TRUE(!leaves || std::max(before.y, now.y) > FieldShape::wallHeight) << time;
            before = now;
        }
    }
}

TEST_F(BallTest, KnowsWhenItPassesADistanceOrAHeight) {
    Hit(130, 3, 20);
    for (float distance : {5.0f, 27.0f, 45.0f, glm::length(XZ(Rest())) - 1})
        EXPECT_NEAR(glm::length(XZ(ball.GetPosition(ball.Calc_Distance_Time(distance)))), distance, 0.4f);
    // No ball gets 400 m away, and a distance that is not reached gives the time 0.
    EXPECT_EQ(ball.Calc_Distance_Time(400), 0);

    Hit(130, 35, 20);
    const BallBounceItem& arc = ball.GetBallBounceItem(0);
    // The ball is within reach until end1, on its way up through 2 m, and again from start2, when
    // it has come down to 2 m.
    auto range = arc.GetCatchableRange(2);
    EXPECT_NEAR(arc.CalcPosition(range.end1).y, 2, 0.01f);
    EXPECT_NEAR(arc.CalcPosition(range.start2).y, 2, 0.01f);
    EXPECT_GT(range.start2, range.end1 + 3);
    EXPECT_NEAR(arc.GetYPosTime(2).falling, range.start2, 0.05f);
    EXPECT_FALSE(arc.GetCatchableRange(0.5f).isFound) << "it starts above that";
    // The arc stays below 50 m, so the first stretch lasts until the impact.
    EXPECT_EQ(arc.GetCatchableRange(50).end1, arc.ImpactTime);
}

TEST_F(BallTest, AThrowFliesFlatAndIsCarriedByItsCatcher) {
    // Speed times mass is passed as it is, 35 m/s here, without the RevertForce that a hit goes
    // through.
    manager.MakeThrowBall({0, 1.8f, 0}, {1, 0, 0}, 4, 35 * BallPhysicsUtil::cfBallMass, false);
    float time = ball.Calc_Distance_Time(20);
    EXPECT_TRUE(IsNear(ball.GetPosition(time), {20, 2.39f, 0}, 0.02f));

    SceneObject& glove = Stage::Create("glove");
    manager.CatchTheBall(&glove, {});
    // The glove moves after the catch, and one step is enough to bring the ball along.
    glove.SetPosition({5, 1, 5});
    manager.FixedStep(Clock::step);
    EXPECT_TRUE(IsNear(manager.GetBallPos(), {5, 1, 5}));
}

TEST_F(BallTest, ALaunchThatCannotFlyEnds) {
    manager.MakeHitBall({0, 0.02f, 5}, -3, 0, ForceOf(100));
    EXPECT_EQ(ball.LHDegree, 1) << "raised until it leaves the ground";

    int errors = Log::errorCount();
    // A force that is not a number must cost one logged error and no endless flight: the ball
    // still reports its end and lies on the ground near where it was launched.
    manager.MakeHitBall({1, 0.8f, 2}, 10, 0, NAN);
    EXPECT_EQ(Log::errorCount(), errors + 1);
    EXPECT_EQ(Fly().back(), ObjectReportType::BallEnd);
    EXPECT_TRUE(IsNear(manager.GetBallPos(), {1, 0, 2}, 0.5f));
}

TEST_F(BallTest, APitchGoesFromTheHandToWhereItIsAimed) {
    const Vec3 hand(-0.45f, 1.85f, 17), aim(0.2f, 0.6f, 0);
    for (auto& pitch : BallDataZeroTBL::GetDatas()) {
        SCOPED_TRACE(pitch.dataName);
        const Spline& way = manager.BuildSplinePoint(pitch, 0.7f, hand, aim);
        EXPECT_TRUE(IsNear(way.FindPosition(0), hand, 0.1f));
        Vec3 atPlate = hand;
        // Follows the pitch in small steps until it crosses z = 0, where the aim is. It must come
        // closer on each step, so a path that stops or turns back fails.
        for (float time = 0.001f; time < 1 && atPlate.z > 0; time += 0.001f) {
            manager.UpdateBallLocation(time, 1);
            ASSERT_LT(manager.GetBallPos().z, atPlate.z);
            atPlate = manager.GetBallPos();
        }
        EXPECT_TRUE(IsNear(atPlate, aim, 0.08f));
    }
}
}  // namespace Tavo::Mechanism
