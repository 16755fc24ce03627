#include "match/presentation/players/FieldCast.h"

#include <map>
#include <set>

#include "cards/tables/PlayerDefinePitchTBL.h"
#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/ball/BallManager.h"
#include "engine/core/Geometry.h"
#include "engine/core/InfoContainer.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/ball/PitchSpinTBL.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/IngameDirectionConditionTBL.h"
#include "match/presentation/players/ResourceCaching.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/walks/PitchCommands.h"
#include "runtime/base/Clock.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "tests/match/MatchFixture.h"
#include "ui/widgets/cards/PitchColor.h"

namespace {
struct FieldCastTest : MatchTest {
    // With a frame after each step.
    void Watch(std::function<void()> look = [] {}) {
        cast = Stage::Create("Cast").Add<FieldCast>();
        game.emplace(Match::Exhibition{.seed = 3});
        game->afterStep = [look] { Stage::Frame(Clock::step), look(); };
    }
    void PlayTurns(int count) {
        while (count--) game->PlayTurn();
    }
    Vec3 PlaceOf(Engine::E_PLAYER_POSITION role, const char* bone) const {
        const DrawnBody* body = cast->Find(Engine::Instance::GetActor(role)->model->gameObject.get());
        return body->model.biped.FindBone(bone)->WorldPosition();
    }

    Ref<FieldCast> cast;
};
}  // namespace

TEST_F(FieldCastTest, EveryStateHasAClip) {
    SceneObject& body = Engine::CreateBody("Anybody");
    auto animator = body.Get<Engine::Animator>();
    for (const AnimatorStateData& state : AnimatorStateTBL::GetDatas()) {
        animator->SetController(state.controller);
        animator->Play(state.id);
        animator->Step();
        EXPECT_TRUE(AnimatorMotionTBL::Find(*animator, "")) << state.path;
    }
    for (const AnimatorMotionData& row : AnimatorMotionTBL::GetDatas()) {
        auto isMeant = [&](auto& state) { return state.path.starts_with(row.state); };
        EXPECT_TRUE(std::ranges::any_of(AnimatorStateTBL::GetDatas(), isMeant)) << row.state;
        if (!row.namesClip()) continue;
        auto clip = ResourceCaching::FindMotion(row.clip);
        ASSERT_TRUE(clip) << row.clip;
        EXPECT_LE(row.to, clip->length + 0.001f) << row.clip;
        bool hasEvent = clip->TimeOf(row.timing == MotionTiming::Throw ? "release" : "catch").has_value();
        EXPECT_TRUE(row.timing == MotionTiming::None || hasEvent) << row.clip;
    }
    Stage::Clear();
}

TEST_F(FieldCastTest, EveryPitchHasAColourAndTurnsInItsOwnWay) {
    std::set<std::tuple<float, float, float, float>> spins;
    std::set<uint32_t> colors;
    for (const PlayerDefinePitch& pitch : PlayerDefinePitchTBL::GetDatas()) {
        auto spin = PitchSpinTBL::GetData(pitch.TID);
        ASSERT_TRUE(spin) << pitch.TID;
        EXPECT_GT(glm::length(spin->axis), 0) << pitch.TID;
        EXPECT_TRUE(spins.emplace(spin->axis.x, spin->axis.y, spin->axis.z, spin->turns).second) << pitch.TID;
        EXPECT_TRUE(colors.insert(PitchColor(pitch.TID).Packed()).second) << pitch.TID;
    }
}

TEST_F(FieldCastTest, ShowingChangesNothing) {
    game.emplace(Match::Exhibition{.seed = 3});
    PlayTurns(25);
    const std::string unseen = game->Json();
    game.reset();
    Watch();
    PlayTurns(25);
    EXPECT_EQ(game->Json(), unseen);
}

TEST_F(FieldCastTest, TheMittGoesToThePitchAndTheBallEndsInIt) {
    constexpr float hasMoved = 0.5f;
    int catches = 0, stepsHeld = 0, stepsShown = 0;
    float missed = 0, farthestHeld = 0, besideTheCall = 0;
    Vec3 lastSeen{0};
    Watch([&] {
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        const Engine::Actor* catcher = Engine::Instance::GetActor(Engine::ePP_C);
        bool isHeld = catcher && cast->ball().holder() == catcher->model->glove() &&
                      catcher->animator()->stateId() == "DEFENDER.CATCHER.C_CATCH.HD_catch";
        if (catcher && catcher->animator()->stateId() == "DEFENDER.CATCHER.C_CATCH.HD_target" &&
            catcher->animator()->time() > hasMoved) {
            const Vec2 called = Match::Instance::gameInfo().pitchInfo().indicatorPos;
            besideTheCall += glm::distance(Vec2(PlaceOf(Engine::ePP_C, "L_Hand_catch")), called);
            ++stepsShown;
        }
        stepsHeld = isHeld ? stepsHeld + 1 : 0;
        if (ball.ballType == Engine::BallType::PitchBall) lastSeen = ball.GetBallPos();
        if (!isHeld) return;
        Vec3 mitt = PlaceOf(Engine::ePP_C, "L_Hand_catch");
        if (stepsHeld == 1) {
            ++catches;
            missed += glm::distance(Vec2(mitt), Vec2(lastSeen));
        }
        if (stepsHeld > 5) farthestHeld = std::max(farthestHeld, glm::distance(mitt, cast->ball().place()));
    });
    PlayTurns(25);
    ASSERT_GT(catches, 10);
    ASSERT_GT(stepsShown, 100);
    EXPECT_LT(besideTheCall / float(stepsShown), 0.1f);
    EXPECT_LT(missed / float(catches), 0.17f);
    EXPECT_LT(farthestHeld, 0.03f);
}

// Whatever he puts on or loses there: parts of him come and go by themselves.
TEST_F(FieldCastTest, NoCatcherHidesThePitchFromBehindThePlate) {
    Match::GameCamera& camera = Match::GameCamera::Inst();
    int seenFromThere = 0;
    Watch([&] {
        const Engine::Actor& catcher = *Engine::Instance::GetActor(Engine::ePP_C);
        if (!camera.isActiveCatcherArm()) {
            EXPECT_FALSE(cast->Find(catcher.model->gameObject.get())->model.rig->isShown());
            ++seenFromThere;
        }
        camera.ActiveCamera(CameraType::Batter_View_02);
    });
    PlayTurns(3);
    EXPECT_GT(seenFromThere, 0);
}

TEST_F(FieldCastTest, APitchBendsOnItsWayAndIsTrueWhereABatMeetsIt) {
    constexpr int fastball = 100001;
    constexpr float withinReach = 1;
    std::map<int, float> bends;
    float atThePlate = 0;
    Watch([&] {
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        if (ball.ballType != Engine::BallType::PitchBall || ball.pitchTiming <= 0) return;
        const Vec3 place = ball.GetBallPos();
        const float apart = glm::distance(Vec2(cast->ball().Sight(1).place), Vec2(place));
        float& most = bends[Match::Instance::gameInfo().pitchInfo().pitchTID];
        most = std::max(most, apart);
        if (std::abs(place.z) < withinReach) atThePlate = std::max(atThePlate, apart);
    });
    PlayTurns(12);
    EXPECT_LT(atThePlate, 0.01f);
    EXPECT_LT(bends[fastball], 0.01f);
    ASSERT_GE(bends.size(), 3);
    for (const auto& [kind, most] : bends) EXPECT_TRUE(kind == fastball || most > 0.15f) << kind;
}

TEST_F(FieldCastTest, ThePitcherHasTheBallBackBeforeHeThrowsAgain) {
    constexpr float farthestInAStep = 1, atHisGlove = 6;
    int stepsUnderWay = 0, deliveries = 0;
    Vec3 before{0};
    Watch([&] {
        const Vec3 place = cast->ball().place(), from = std::exchange(before, place);
        const Engine::Actor& pitcher = *Engine::Instance::GetActor(Engine::ePP_P);
        const std::string& state = pitcher.animator()->state()->path;
        const bool isDelivering = state.ends_with("P_throw_1") || state.ends_with("P_throw_2");
        deliveries += isDelivering;
        const BallSight sight = cast->ball().Sight(1);
        if (!sight.isReturned || !sight.isFree) return;
        ++stepsUnderWay;
        EXPECT_LT(glm::distance(from, place), farthestInAStep);
        EXPECT_TRUE(!isDelivering || glm::distance(place, pitcher.model->GetPosition()) < atHisGlove);
    });
    PlayTurns(16);
    EXPECT_GT(stepsUnderWay, 100);
    EXPECT_GT(deliveries, 0);
}

TEST_F(FieldCastTest, ABallThatHitsTheBatterFallsToTheGround) {
    int steps = 0;
    float lowest = 1;
    Watch([&] {
        if (Match::Instance::gameInfo().hitResult() != Match::HitResult::HitByPitch) return;
        ++steps;
        EXPECT_FALSE(cast->ball().holder());
        lowest = std::min(lowest, cast->ball().place().y);
    });
    PlayTurns(1);
    Match::Serve({-2.6f, 0});
    Match::Instance::gameMgr->gameForce->pitchForce.isHitByPitch = true;
    PlayTurns(1);
    EXPECT_GT(steps, 0);
    EXPECT_LT(lowest, 0.1f);
}

TEST_F(FieldCastTest, ABallThatIsGoneBouncesNoMore) {
    int bounces = 0;
    Watch([&] {
        if (cast->ball().bounce() == 0) return;
        ++bounces;
        SceneObject& ball = *Engine::Instance::BALL_MANAGER().ballObject;
        ball.SetActive(false);
        cast->Step();
        EXPECT_EQ(cast->ball().bounce(), 0);
        ball.SetActive(true);
    });
    constexpr int most = 25;
    for (int turns = 0; bounces == 0 && turns < most; ++turns) PlayTurns(1);
    EXPECT_GT(bounces, 0);
}

// The game has a hit leave the bat twice.
TEST_F(FieldCastTest, WhoHasHitIsOnHisWayWhenTheFieldIsSeen) {
    constexpr int asTheFieldOpens = 10;  // steps
    constexpr float firstStep = 0.35f;   // metres that his hips are out of the box
    int stepsSeen = 0;
    Watch([&] {
        const bool isField = Match::Instance::gameMgr->GetGameState() == Match::GameStateType::Control;
        if (!isField || stepsSeen == asTheFieldOpens) return;
        ++stepsSeen;
        const Vec3 box = Engine::Instance::GetActor(Engine::ePP_BATTER)->model->gameObject->WorldPosition();
        EXPECT_GT(PlaceOf(Engine::ePP_BATTER, "Bip001 Pelvis").z - box.z, firstStep) << stepsSeen;
    });
    for (const Match::BattedBall& ball : {Match::BattedBall{135, -6, -14}, {165, 28, -20}}) {
        stepsSeen = 0;
        game->PlayTurn(Match::Script::Hit(ball));
        EXPECT_EQ(stepsSeen, asTheFieldOpens);
    }
}

// The game sends the ball through the pitcher who doesn't catch it, and through whoever lunges for it.
TEST_F(FieldCastTest, AHitGoesPastWhoMissesIt) {
    constexpr float touches = 0.3f;
    std::map<int, float> nearest;  // by role
    Watch([&] {
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        const bool isLive = Match::Instance::gameMgr->GetGameState() == Match::GameStateType::Control;
        if (!isLive || ball.ballType != Engine::BallType::HitBall) return;
        const BallSight seen = cast->ball().Sight(1);
        for (auto role : {Engine::ePP_P, Engine::ePP_1B, Engine::ePP_2B, Engine::ePP_3B, Engine::ePP_SS}) {
            const Vec3 toHim = PlaceOf(role, "Bip001 Pelvis") - seen.place;
            const float share = glm::dot(toHim, seen.velocity) / glm::dot(seen.velocity, seen.velocity) / Clock::step;
            const Vec3 way = seen.velocity * Clock::step * glm::clamp(share, -1.0f, 0.0f);
            const auto [at, isFirst] = nearest.emplace(+role, 100.0f);
            at->second = std::min(at->second, glm::length(Vec2(toHim.x - way.x, toHim.z - way.z)));
        }
    });
    int misses = 0;
    for (const Match::BattedBall& ball : {Match::BattedBall{162, 3, 0}, {168, -5, 0}, {147, -8, 21}, {177, 4, -17}}) {
        nearest.clear();
        const Match::Turn& turn = game->PlayTurn(Match::Script::Hit(ball));
        ASSERT_FALSE(turn.holders.empty());
        for (const auto& [role, distance] : nearest) {
            if (role == +turn.holders[0].role) continue;
            misses += distance < 1.5f;
            EXPECT_GT(distance, touches) << ball.kmh << ' ' << role;
        }
    }
    EXPECT_GT(misses, 1);
}

// Behind the batter's camera he has come out once already when the field is seen.
TEST_F(FieldCastTest, NobodyRunsThroughTheCatcherWhoComesOutForABunt) {
    constexpr float shoulderToShoulder = 0.4f;
    float nearest = 10;
    const auto look = [&] {
        if (Match::Instance::gameMgr->GetGameState() != Match::GameStateType::Control) return;
        const Vec3 apart = PlaceOf(Engine::ePP_C, "Bip001 Pelvis") - PlaceOf(Engine::ePP_BATTER, "Bip001 Pelvis");
        nearest = std::min(nearest, glm::length(Vec2(apart.x, apart.z)));
    };
    for (const Match::BattedBall& ball : {Match::BattedBall{23, -22, -28}, {24, -22, -17}, {23, -41, -9}}) {
        nearest = 10;
        cast = Stage::Create("Cast").Add<FieldCast>();
        TakeUp({.runners = "2", .batter = 8}).afterStep = [look] { Stage::Frame(Clock::step), look(); };
        EXPECT_EQ(game->PlayTurn(Match::Script::Bunt(ball)).holders.at(0).role, Engine::ePP_C) << ball.side;
        EXPECT_GT(nearest, shoulderToShoulder) << ball.side;
        game.reset();
    }
}

// He passes just as the ball goes on around the infield.
TEST_F(FieldCastTest, TheFirstBasemanThrowsOnBesideWhoIsOut) {
    constexpr float clear = 0.7f;
    float nearest = 10;
    const auto look = [&] {
        if (Engine::Instance::GetActor(Engine::ePP_1B)->animator()->stateId() != "DEFENDER.DEFENSE.THROW.throw") return;
        for (const char* hand : {"Bip001 L Hand", "Bip001 R Hand"})
            nearest = std::min(nearest, Engine::FlatDistance(PlaceOf(Engine::ePP_1B, hand),
                                                             PlaceOf(Engine::ePP_BATTER, "Bip001 Pelvis")));
    };
    cast = Stage::Create("Cast").Add<FieldCast>();
    TakeUp({}).afterStep = [look] { Stage::Frame(Clock::step), look(); };
    game->PlayTurn(Match::Script::Hit({125, -10, 14}));
    game->PlayTurn();  // the throw is on its way when a turn ends
    EXPECT_THAT(nearest, testing::AllOf(testing::Gt(clear), testing::Lt(2)));
}

// The game has it begin and end in the middle of them.
TEST_F(FieldCastTest, AThrowGoesFromHandToGloveAndThroughNoCap) {
    constexpr float aHead = 0.16f;
    std::optional<Vec3> before;
    int flights = 0;
    const auto look = [&] {
        const Vec3 place = cast->ball().place();
        const auto from = std::exchange(before, std::nullopt);
        if (Engine::Instance::BALL_MANAGER().ballType != Engine::BallType::ThrowBall) return;
        before = place;
        if (!from) return void(++flights);
        for (const Engine::DPlayer* fielder :
             {Engine::Plans::Receive().Info.ThrowPlayer, Engine::Plans::Receive().Info.Player}) {
            const Vec3 way = place - *from, toHim = PlaceOf(fielder->DefenseRole(), "Bip001 Head") - *from;
            const float share = glm::dot(toHim, way) / std::max(glm::dot(way, way), 0.001f);
            EXPECT_GT(glm::distance(toHim, way * glm::clamp(share, 0.0f, 1.0f)), aHead) << +fielder->DefenseRole();
        }
    };
    for (const Match::Script& play : {Match::Script{.pickOff = 1}, Match::Script::Hit({126, -9, -34}),
                                      Match::Script::Hit({136, -27, 10}), Match::Script::Hit({123, -14, 15})}) {
        cast = Stage::Create("Cast").Add<FieldCast>();
        TakeUp({.runners = "1"}).afterStep = [look] { Stage::Frame(Clock::step), look(); };
        game->PlayTurn(play);
        game.reset();
    }
    EXPECT_GT(flights, 3);
}

// Between two pitches he is put at his lead at once, and is seen to walk there. That mustn't keep him on his feet.
TEST_F(FieldCastTest, WhoIsTaggedLiesBeforeTheGloveAndIsCalledThen) {
    constexpr float atHisBase = 0.3f, touches = 0.3f, hipsWidth = 0.2f, shoulderWidth = 0.15f, getsUp = 0.9f;
    float highest = 0, nearest = 10;  // his hips, and the ball in the glove
    const auto look = [&] {
        const Engine::DTagInfo& tag = Engine::Plans::Tag().Info;
        if (!tag.Player || !tag.TargetRunner) return;
        const auto runner = tag.TargetRunner->playerRole();
        const float way = Engine::FlatDistance(tag.TargetRunner->GetPosition(), Engine::Utility::GetBasePos(tag.Base));
        const Engine::Animator& animator = *Engine::Instance::GetActor(runner)->animator();
        const bool isSliding =
            animator.state()->path.starts_with("ATTACKER.RUNNER.RUN_ACTION.RUN_END") && animator.time() < getsUp;
        if (way < atHisBase && isSliding) highest = std::max(highest, PlaceOf(runner, "Bip001 Pelvis").y);
        const auto meet = [&](const char* part, float thickness) {
            nearest = std::min(nearest, glm::distance(PlaceOf(runner, part), cast->ball().place()) - thickness);
        };
        for (const char* limb : {"Bip001 L Hand", "Bip001 R Hand", "Bip001 L Foot", "Bip001 R Foot"}) meet(limb, 0);
        for (const char* shoulder : {"Bip001 L Clavicle", "Bip001 R Clavicle"}) meet(shoulder, shoulderWidth);
        meet("Bip001 Pelvis", hipsWidth);
    };
    struct Case {
        const char *name, *runners;
        Match::Script script;
    };
    int calls = 0;
    const Case cases[] = {{"a pick-off of who has strayed", "1", {.pickOff = 1}},
                          {"a steal of second", "1", {.steals = "1"}},
                          {"of third", "2", {.steals = "2"}}};
    for (const Case& play : cases) {
        SCOPED_TRACE(play.name);
        highest = 0;
        nearest = 10;
        cast = Stage::Create("Cast").Add<FieldCast>();
        TakeUp({.runners = play.runners}).afterStep = [look, isFar = play.script.pickOff > 0] {
            if (isFar) Engine::Instance::INFO_CONTAINER().SetRunnerOverLead(Engine::ePP_RUNNER_1B, true);
            Stage::Frame(Clock::step), look();
        };
        PlayTurns(2);
        Match::Instance::gameInterface().OnTurnResult.Add([&](Match::GameInterface::Ruling ruling) {
            const bool isAtBase = ruling.result == Match::TurnResult::Out || ruling.result == Match::TurnResult::Safe;
            if (!isAtBase || !Engine::Plans::Tag().PlayDone) return;
            ++calls;
            EXPECT_LT(nearest, touches);
        });
        game->PlayTurn(play.script);
        EXPECT_GT(highest, 0);
        EXPECT_LT(highest, 0.5f);
        EXPECT_LT(nearest, touches);
        game.reset();
    }
    EXPECT_GT(calls, 1);
}

// The game has him run up a little short of it, and a runner slides in.
TEST_F(FieldCastTest, WhoTakesAThrowForAnOutHasAFootOnTheBase) {
    constexpr float touches = 0.5f;  // metres from the middle of the base to his ankle
    Engine::DThrowCatchInfo plan;
    int catches = 0;
    const auto look = [&] {
        const auto ball = Engine::Instance::BALL_MANAGER().ballType;
        if (ball == Engine::BallType::ThrowBall) return void(plan = Engine::Plans::Receive().Info);
        const Engine::DThrowCatchInfo caught = std::exchange(plan, {});
        if (ball != Engine::BallType::CatchBall || !caught.IsOnBaseCatch) return;
        const Vec3 base = Engine::Utility::GetBasePos(caught.TargetBase);
        const auto role = caught.Player->DefenseRole();
        const auto away = [&](const char* foot) { return Engine::FlatDistance(PlaceOf(role, foot), base); };
        ++catches;
        EXPECT_LT(std::min(away("Bip001 L Foot"), away("Bip001 R Foot")), touches) << +caught.TargetBase;
    };
    for (const Match::BattedBall& ball : {Match::BattedBall{126, -9, -34}, {155, -6, 10}, {125, -6, -20}}) {
        SCOPED_TRACE(ball.side);
        cast = Stage::Create("Cast").Add<FieldCast>();
        TakeUp({.runners = "1"}).afterStep = [look] { Stage::Frame(Clock::step), look(); };
        game->PlayTurn(Match::Script::Hit(ball));
        game.reset();
    }
    EXPECT_GT(catches, 3);
}

TEST_F(FieldCastTest, FeetHoldTheGround) {
    struct Feet {
        Vec3 hips{0};
        std::array<Vec3, 2> soles;
    };
    std::map<const Engine::Actor*, Feet> before;
    int stepsDown = 0, slides = 0;
    Watch([&] {
        constexpr float runs = 1, onGround = 0.03f, slidesAt = 1.2f, farthest = 0.4f;
        for (Engine::E_PLAYER_POSITION role : Engine::fielderRoles) {
            const Engine::Actor* fielder = Engine::Instance::GetActor(role);
            if (!fielder) continue;
            Feet now{PlaceOf(role, "Bip001 Pelvis"), {PlaceOf(role, "Bip001 L Toe0"), PlaceOf(role, "Bip001 R Toe0")}};
            Feet last = std::exchange(before.try_emplace(fielder, now).first->second, now);
            float way = glm::distance(Vec2(now.hips.x, now.hips.z), Vec2(last.hips.x, last.hips.z));
            size_t lower = now.soles[0].y < now.soles[1].y ? 0 : 1;
            if (way < runs * Clock::step || way > farthest || now.soles[lower].y > onGround) continue;
            ++stepsDown;
            slides += glm::distance(now.soles[lower], last.soles[lower]) > slidesAt * Clock::step;
        }
    });
    PlayTurns(12);
    ASSERT_GT(stepsDown, 1000);
    EXPECT_LT(slides, stepsDown / 8);
}

TEST_F(FieldCastTest, WhoHasWaitedLongStillHoldsUpAHandForTheHero) {
    constexpr int waits = 300, untilTheSlap = 110;  // steps
    auto animator = Engine::CreateBody("A team-mate").Get<Engine::Animator>();
    auto rig = ResourceCaching::CreateDefaultModel(nullptr).Get<Rig>();
    BodyPoser poser(rig->skeleton());
    auto show = [&](Engine::AniState state, const char* clip, int steps) {
        animator->Play(state);
        for (int i = 0; i < steps; ++i) {
            animator->Step();
            const BodyPoser::Moment moment{.animator = *animator, .style = clip, .seconds = Clock::step};
            if (i == 0) poser.Enter(moment);
            poser.Advance(moment);
        }
    };
    animator->SetController(Engine::AnimatorController::ATTACKER);
    show("ATTACKER.RUNNER.IDLE.idle", "", waits);
    EXPECT_FALSE(poser.offersHand());
    show("ATTACKER.DIRECTING.Directing_Motion", "welcome", untilTheSlap);
    EXPECT_TRUE(poser.offersHand());
    Stage::Clear();
}

TEST_F(FieldCastTest, NobodyDropsIntoASlideOrSnapsUpFromAPitch) {
    auto animator = Engine::CreateBody("Anybody").Get<Engine::Animator>();
    auto rig = ResourceCaching::CreateDefaultModel(nullptr).Get<Rig>();
    BodyPoser poser(rig->skeleton());
    const auto head = rig->object().FindBelow("Bip001 Head");
    float height = 0, fastestRise = 0;  // metres, and metres a second
    auto show = [&](Engine::AniState state, int steps, Vec3 velocity = Vec3(0), Engine::AniState next = {}) {
        animator->Play(state);
        for (int i = 0; i < steps; ++i) {
            animator->Step();
            const BodyPoser::Moment moment{.animator = *animator,
                                           .seconds = Clock::step,
                                           .velocity = velocity,
                                           .next = {AnimatorStateTBL::Find(next), float(steps - i) * Clock::step}};
            if (i > 0)
                poser.LeadUp(moment);
            else if (!poser.FinishesFirst(moment))
                poser.Enter(moment);
            rig->Apply(poser.Advance(moment));
            const float last = std::exchange(height, head->WorldPosition().y);
            fastestRise = std::max(fastestRise, (height - last) / Clock::step);
        }
    };
    constexpr Vec3 sprint{0, 0, 7};
    constexpr const char* slide = "ATTACKER.RUNNER.RUN_ACTION.RUN_END.BASE_2_3.LEG.sliding";
    animator->SetController(Engine::AnimatorController::ATTACKER);
    show("ATTACKER.RUNNER.RUN_ACTION.run", 50, sprint, slide);
    EXPECT_LT(height, 1);

    animator->SetController(Engine::AnimatorController::DEFENDER);
    animator->SetFloat(Engine::AniParam::PitchMotionSpeed, 1);
    show("DEFENDER.PITCHER.P_THROW.P_throw_1", 50);
    show("DEFENDER.PITCHER.P_THROW.P_throw_end", 18);
    fastestRise = 0;
    show("DEFENDER.PITCHER.P_DEFENCE.P_dodge", 50);
    EXPECT_LT(fastestRise, 1.5f);
    Stage::Clear();
}

TEST(GaitTest, AFootOnTheGroundStaysWhereItIsAtAnySpeed) {
    auto rig = ResourceCaching::CreateDefaultModel(nullptr).Get<Rig>();
    auto toe = rig->object().FindBelow("Bip001 R Toe0");
    constexpr float frame = 1 / 144.0f;
    for (Vec3 velocity :
         {Vec3(0, 0, 1.4f), {0, 0, 3}, {0, 0, 4.6f}, {0, 0, 8.5f}, {0, 0, -2}, {1.5f, 0, 0}, {-1.5f, 0, 0}}) {
        Gait gait;
        Pose pose;
        std::vector<float> speeds;
        for (int i = 0; i < 600; ++i) {
            Vec3 before = toe->WorldPosition();
            gait.Advance(velocity, frame, false);
            gait.Sample(rig->skeleton(), pose);
            rig->Apply(pose);
            rig->object().SetPosition(velocity * frame * float(i));
            if (i > 100 && toe->WorldPosition().y < 0.02f)
                speeds.push_back(glm::distance(before, toe->WorldPosition()) / frame);
        }
        ASSERT_GT(speeds.size(), 20u) << velocity.x << ", " << velocity.z;
        std::ranges::sort(speeds);
        EXPECT_LT(speeds[speeds.size() / 2], 0.15f * glm::length(velocity)) << velocity.x << ", " << velocity.z;
    }
    Stage::Clear();
}

TEST_F(FieldCastTest, TheParkHasEveryMarkOfTheCuts) {
    const SceneObject& park = Template::Load("widgets/HomePark")->root();
    for (const IngameDirectionConditionData& row : IngameDirectionConditionTBL::GetDatas()) {
        if (row.setPosition.posType != DirectionSetPositionType::Dummy) continue;
        EXPECT_TRUE(park.Find("CutMarks/" + row.setPosition.posName)) << row.setPosition.posName;
    }
}
