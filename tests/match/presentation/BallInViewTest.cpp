#include <functional>

#include "engine/ball/BallManager.h"
#include "engine/defense/Plans.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/HomeRunEnd.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/camera/OffTheBat.h"
#include "presentation/park/ParkPlan.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/world/Camera.h"
#include "tests/match/flow/FlowFixture.h"

namespace {
using namespace Match;

// A match with its camera: how long a ball in play flies, and how much of that out of the picture.
struct BallInViewTest : FlowFixture {
    void Look() {
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        const bool isFree = ball.ballType == Engine::BallType::HitBall || ball.ballType == Engine::BallType::ThrowBall;
        const GameStateType state = Instance::gameMgr->GetGameState();
        if ((state != GameStateType::Hit && state != GameStateType::Control) || !isFree) return;
        if (match().gameCamera().isBeyondTheMound()) return;  // there it comes, and the picture is about to change
        const bool isHomeRun = Instance::gameInfo().hitResult() == HitResult::Homerun;
        if (isHomeRun && ball.ballPhysics.ActionTime >= HomeRunEnd::Now().time) return;  // it only seems to fall on
        flown += Clock::step;
        if (!IsInPicture(match().gameCamera().film.flight.Place())) unseen += Clock::step;
    }

    bool IsInPicture(Vec3 point) const {
        const Camera::Pose pose = camera->pose();
        const Vec3 way = glm::conjugate(pose.turn) * (point - pose.at);
        const Vec2 place = Vec2(way) / way.z / std::tan(glm::radians(pose.fieldOfView / 2));
        return way.z > 0 && std::abs(place.x) < 16 / 9.0f && std::abs(place.y) < 1;
    }

    // Of the picture's height, for a man who stands there.
    float SizeAt(Vec3 point) const {
        constexpr float man = 1.85f;
        const Camera::Pose pose = camera->pose();
        return man / (2 * glm::distance(pose.at, point) * std::tan(glm::radians(pose.fieldOfView / 2)));
    }

    // One hit, with somebody who looks after each step.
    auto Film(const Standing& standing, const BattedBall& hit, const std::function<void()>& look) {
        game.reset();
        camera = Stage::Create("BatterCamera").Add<Camera>();
        game.emplace(Exhibition{.seed = 3}, standing);
        game->afterStep = [look] { Stage::Frame(Clock::step), look(); };
        return game->PlayTurn(Script::Hit(hit));
    }

    Ref<Camera> camera;
    float flown = 0, unseen = 0;
};
}  // namespace

TEST_F(BallInViewTest, StaysInThePictureFromTheBatToTheLastGlove) {
    struct Case {
        const char* name;
        BattedBall ball;
        float leastFlown;
    };
    constexpr Case cases[] = {
        {"a high fly", {150, 38, -10}, 4},
        {"a pop-up", {110, 70, -20}, 3},
        {"a grounder", {130, -4, -20}, 1},
        {"a single, and the throw", {140, 12, -12}, 2},
        {"a ball into the corner", {155, 18, 38}, 2},
        {"a home run", {165, 32, 30}, 3},
        {"a long home run", {185, 30, 5}, 3},
    };
    for (const Case& hit : cases) {
        SCOPED_TRACE(hit.name);
        flown = unseen = 0;
        Film({.runners = "1"}, hit.ball, [this] { Look(); });
        EXPECT_GT(flown, hit.leastFlown);
        EXPECT_LT(unseen, 0.1f);
    }
}

// Far over the last row, and just into the corner.
TEST_F(BallInViewTest, AHomeRunEndsWithThePeopleInTheStands) {
    struct Case {
        BattedBall ball;
        int stadiumTID;
    };
    for (const Case& hit : {Case{{186, 36, 31}, 200003}, {{168, 22, -35}, 200002}}) {
        SCOPED_TRACE(hit.ball.kmh);
        camera = Stage::Create("BatterCamera").Add<Camera>();
        game.emplace(Exhibition{.stadiumTID = hit.stadiumTID, .seed = 3}, Standing{});
        const ParkPlan park(hit.stadiumTID);
        int steps = 0, seen = 0;
        game->afterStep = [&] {
            Stage::Frame(Clock::step);
            const HomeRunEnd& end = HomeRunEnd::Now();
            const bool isHomeRun = info().hitResult() == HitResult::Homerun && state() == GameStateType::Control;
            if (!isHomeRun || Engine::Plans::Ball().ActionTime < end.time) return;
            const float behind = glm::length(Engine::XZ(end.watched)) - park.shape.ToWall(Engine::Heading(end.watched));
            const bool isInStands = behind > 0 && behind < park.upper.behind + park.upper.depth;
            ++steps;
            seen += isInStands && IsInPicture(end.watched);
        };
        game->PlayTurn(Script::Hit(hit.ball));
        EXPECT_GT(steps, 0);
        EXPECT_EQ(seen, steps);
        game.reset();
    }
}

// The relay man has the ball meanwhile, and puts nobody out with it.
TEST_F(BallInViewTest, WhoSlidesIsSeenWithHisBase) {
    struct Case {
        const char *name, *runners;
        BattedBall ball;
        Engine::MBaseType base;
    };
    constexpr Case cases[] = {
        {"a double", "", {150, 16, -38}, Engine::MBaseType::Base2},
        {"a triple", "", {150, 20, 20}, Engine::MBaseType::Base3},
        {"from first to third", "1", {150, 20, 38}, Engine::MBaseType::Base3},
    };
    constexpr float sliding = 2.5f;  // metres
    for (const Case& hit : cases) {
        SCOPED_TRACE(hit.name);
        const Vec3 base = Engine::Utility::GetBasePos(hit.base);
        int slides = 0, seen = 0;
        float size = 0;
        const auto look = [&] {
            const Engine::RunnerAI* leader = Engine::Instance::OFFENSE_MANAGER().leadRunner();
            if (!leader || Engine::FlatDistance(leader->GetPosition(), base) > sliding) return;
            ++slides;
            seen += IsInPicture(leader->GetPosition()) && IsInPicture(base);
            size = SizeAt(base);
        };
        Film({.runners = hit.runners}, hit.ball, look);
        EXPECT_GT(slides, 0);
        EXPECT_EQ(seen, slides);
        EXPECT_GT(size, 0.2f);
    }
}

// With two outs everybody runs while the ball comes down, and one of them is close to the plate.
TEST_F(BallInViewTest, AFallingFlyIsNotLeftForWhoRuns) {
    float narrowest = 180, opened = 0;  // degrees
    const auto look = [&] {
        const auto& ball = Engine::Instance::BALL_MANAGER();
        const Engine::BallPhysics& hit = ball.ballPhysics;
        const bool isFalling = hit.ActionTime > hit.GetBallBounceItem(0).Max_Height_Time;
        if (ball.ballType != Engine::BallType::HitBall || !isFalling || hit.IsImpacted) return;
        const float view = camera->pose().fieldOfView;
        narrowest = std::min(narrowest, view);
        opened = std::max(opened, view - narrowest);
    };
    Film({.runners = "23", .outs = 2}, {145, 48, -15}, look);
    EXPECT_LT(narrowest, 20);
    EXPECT_LT(opened, 1);
}

// A runner tags up meanwhile.
TEST_F(BallInViewTest, ACaughtFlyIsSeenInTheGlove) {
    constexpr float moment = 0.6f;  // seconds
    float held = 0, smallest = 1;
    const auto look = [&] {
        const auto& ball = Engine::Instance::BALL_MANAGER();
        const bool isInPlay = Instance::gameMgr->GetGameState() == GameStateType::Control;
        if (!isInPlay || ball.ballType != Engine::BallType::CatchBall) return;
        held += Clock::step;
        if (held < moment) smallest = std::min(smallest, SizeAt(ball.GetBallPos()));
    };
    EXPECT_EQ(Film({.runners = "3", .outs = 1}, {145, 42, 5}, look).runs, 1);
    EXPECT_GT(held, moment);
    EXPECT_GT(smallest, 0.2f);
}

// A low fly, for which he has to dive.
TEST_F(BallInViewTest, WhoGetsToAFlyIsSeenLargeBeforeHeHasIt) {
    constexpr float lastSteps = 0.4f;  // seconds
    int steps = 0, seen = 0;
    float smallest = 1;
    const auto look = [&] {
        const auto& plan = Engine::Plans::Catch();
        const bool isInPlay = Instance::gameMgr->GetGameState() == GameStateType::Control;
        const float left = plan.Time() - Engine::Instance::DEFENSE_MANAGER().CurTime;
        if (!isInPlay || !plan.isRunning() || left > lastSteps) return;
        const Vec3 fielder = plan.CatchPlayer()->FootStepPos();
        ++steps;
        seen += IsInPicture(fielder) && IsInPicture(Engine::Instance::BALL_MANAGER().GetBallPos());
        smallest = std::min(smallest, SizeAt(fielder));
    };
    Film({.runners = "2", .outs = 1}, {145, 20, -4.4f}, look);
    EXPECT_TRUE(Engine::Plans::Catch().IsDivingCatchMotion());
    EXPECT_GT(steps, 0);
    EXPECT_EQ(seen, steps);
    EXPECT_GT(smallest, 1 / 6.0f);
}

// A runner comes to third meanwhile.
TEST_F(BallInViewTest, ASingleIsSeenWithoutClosingInTwice) {
    float narrowest = 180, opened = 0, closedAgain = 0;  // degrees
    const auto look = [&] {
        const auto type = Engine::Instance::BALL_MANAGER().ballType;
        const bool isInPlay = Instance::gameMgr->GetGameState() == GameStateType::Control;
        if (!isInPlay || (type != Engine::BallType::HitBall && type != Engine::BallType::CatchBall)) return;
        const float view = camera->pose().fieldOfView;
        narrowest = std::min(narrowest, view);
        opened = std::max(opened, view - narrowest);
        closedAgain = std::max(closedAgain, narrowest + opened - view);
    };
    Film({.runners = "2"}, {140, 12, -8}, look);
    EXPECT_LT(narrowest, 15);
    EXPECT_LT(closedAgain, 2);
}

TEST_F(BallInViewTest, NobodyHasToLookForTheBallAsThePictureChangesToTheField) {
    constexpr float near = 0.15f, atLeast = 0.2f;  // half heights of the picture; seconds of its flight
    for (BattedBall hit : {grounderToShort, single, {140, 40, 10}}) {
        SCOPED_TRACE(hit.up);
        camera = Stage::Create("BatterCamera").Add<Camera>();
        TakeUpByHand({.half = InningType::Bottom});
        Bat(hit);
        StepTo(GameStateType::Hit);
        const GameCamera& shown = match().gameCamera();
        Vec2 before{0}, now{0};
        StepUntil([&] {
            before = std::exchange(now, OffTheBat::PlaceInPicture(shown.film.flight.Place(), camera->pose()));
            return state() == GameStateType::Control;
        });
        EXPECT_LT(glm::distance(before, now), near);
        EXPECT_GT(shown.film.flight.Time(), atLeast);
        game.reset();
    }
}

// The last throw was to another base.
TEST_F(BallInViewTest, WhoIsSafeOnAChoiceIsSeen) {
    int choices = 0;
    for (uint64_t seed = 1; seed <= 6; ++seed) {
        camera = Stage::Create("BatterCamera").Add<Camera>();
        game.emplace(Exhibition::OfSeed(seed), Standing{.runners = "12"});
        bool isSeen = false;
        game->afterStep = [&] {
            Stage::Frame(Clock::step);
            const Engine::RunnerAI* batter = Engine::Instance::GetRunner(Engine::ePP_BATTER);
            if (state() == GameStateType::Control && batter) isSeen = IsInPicture(batter->GetPosition());
        };
        const Turn& turn = game->PlayTurn(Script::Hit({110, -4, 15}));
        const bool isChoice = !turn.runners[0].isOut && (turn.runners[1].isOut || turn.runners[2].isOut);
        EXPECT_TRUE(!isChoice || isSeen) << seed;
        choices += isChoice;
        game.reset();
    }
    EXPECT_GT(choices, 0);
}

// The ball is in the sky for most of that time, and so nowhere in the picture.
TEST_F(BallInViewTest, APopToTheCatcherIsAboutHim) {
    constexpr float cut = 0.4f;  // seconds after which we have left the batter
    for (float side : {60, 150}) {
        SCOPED_TRACE(side);
        camera = Stage::Create("BatterCamera").Add<Camera>();
        game.emplace(Exhibition{.seed = 3});
        const auto& plan = Engine::Plans::Catch();
        int steps = 0, seen = 0;
        float smallest = 1, atCatch = 0;
        game->afterStep = [&] {
            Stage::Frame(Clock::step);
            const Engine::DPlayer* catcher = plan.CatchPlayer();
            if (!plan.isRunning() || Engine::Instance::DEFENSE_MANAGER().CurTime < cut) return;
            const Vec3 place = catcher->FootStepPos();
            ++steps;
            seen += IsInPicture(place);
            smallest = std::min(smallest, SizeAt(place));
            atCatch = SizeAt(place);
        };
        game->PlayTurn(Script::Hit({85, 80, side}));
        EXPECT_EQ(plan.CatchPlayerRole(), ePP_C);
        EXPECT_GT(steps, 100);
        EXPECT_EQ(seen, steps);
        EXPECT_GT(smallest, 0.15f);
        EXPECT_GT(atCatch, 0.3f);
        game.reset();
    }
}

TEST_F(BallInViewTest, WhoFetchesAHitIsSeenUntilHeHasThrown) {
    camera = Stage::Create("BatterCamera").Add<Camera>();
    game.emplace(Exhibition{.seed = 3}, Standing{.runners = "1"});
    int steps = 0, seen = 0;
    float atThrow = 0;
    game->afterStep = [&] {
        Stage::Frame(Clock::step);
        const Engine::DPlayer* holder = Engine::Instance::DEFENSE_MANAGER().holder();
        const bool isInPlay = Instance::gameMgr->GetGameState() == GameStateType::Control;
        if (!isInPlay || !holder || holder->isInfielder()) return;
        ++steps;
        seen += IsInPicture(holder->FootStepPos());
        atThrow = SizeAt(holder->FootStepPos());
    };
    game->PlayTurn(Script::Hit({140, 12, -12}));
    EXPECT_GT(steps, 0);
    EXPECT_EQ(seen, steps);
    EXPECT_GT(atThrow, 0.2f);
}
