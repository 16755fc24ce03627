/*
 * Runs an actor's animator step by step and checks what it brings about: the events sent, the
 * place and heading of the body, the state it is in and the cap it drops. Bring makes the actor
 * and has to come before Pass or Doing, since both pointers are null until then. Pass moves time
 * on, and the listeners set up in the constructor write each event to one list, in the order
 * heard. GiveHooks replaces the shared state table, which the destructor loads again for the next
 * test.
 */
#include "engine/actors/Animator.h"

#include "engine/actors/ActorGraphic.h"
#include "engine/actors/AdditionalObjectManager.h"
#include "engine/actors/AniParamFunc.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/actors/MovingPartsObject.h"
#include "engine/actors/hooks/PlayerStateMachineBase.h"
#include "engine/ball/BallManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/OffenseTypes.h"
#include "match/presentation/PlayerAnimation.h"
#include "runtime/base/Clock.h"
#include "tests/engine/OnField.h"

namespace Tavo::Mechanism {
namespace {
using Event = AnimatorEvent::Type;
using Events = std::vector<Event>;

// Ignores what it is told about the body's parts, except the cap, whose last order it keeps for
// the test to read.
struct Wardrobe : ActorGraphic {
    bool hasCap = true;
    void RepositionFootStep(bool) override {}
    void SwitchPartsRole(E_PLAYER_POSITION) override {}
    void SwitchBatter2RunnerParts() override {}
    void ActiveCacherParts_Camera(bool) override {}
    void ActiveRunnerHelmet(bool) override {}
    void ActiveCatcherHelmet(bool) override {}
    void ActiveDefenderCap(bool active) override { hasCap = active; }
    void ActiveHair(bool) override {}
    void DressLooseHeadgear(SceneObject&) override {}
};

struct AnimatorTest : OnField {
    PlayerAnimation motions{""};
    Actor* actor = nullptr;
    Animator* animator = nullptr;
    Events events;

    AnimatorTest() {
        Instance::BALL_MANAGER().CreateBall();
        // One listener for each event type; type is captured by value, so each adds its own event
        // and not the last one of the loop.
        for (int i = 0; i < +Event::Max; ++i) {
            auto type = AnimatorEvent::Type(i);
            ActorAnimation::AnimEvent().Register(type, [this, type] { events.push_back(type); });
        }
    }
    // The listeners point to this fixture, so they must go when it does, and the state table
    // outlives the test, so rows put there by GiveHooks must not reach the next one.
    ~AnimatorTest() override {
        ActorAnimation::AnimEvent().Remove();
        AnimatorStateTBL::Inst().Initialize();
    }

    void Bring(E_PLAYER_POSITION role, bool isLeft = false, int pitchHand = 0) {
        actor = Instance::CreateActor({.goPlayer = &CreateBody("him"),
                                       .position = role,
                                       .isLeft = isLeft,
                                       .pitchHand = pitchHand,
                                       .animSetter = &motions});
        Instance::SetupAI(actor);
        animator = actor->animator();
        // Starting at the origin lets the tests read a position as the distance travelled.
        actor->model->SetPosition({});
    }
    void Pass(float seconds) {
        // Adding a half before the cut to int rounds to the nearest step: a quotient of 14.9999
        // gives 15 steps, where the bare cut would give 14.
        for (int i = 0; i < int(seconds / Clock::step + 0.5f); ++i) actor->Update();
    }
    std::string_view Doing() const { return animator->state()->path; }
    // The only state that a fielder has then lasts a second and travels two metres.
    void GiveHooks(std::string hooks) {
        // DEFENDER.it names DEFENDER.idle as the state that follows it, so idle needs a row too: a
        // table that names a state without a row is refused. The hooks go into the last column of
        // the second row.
        AnimatorStateTBL::Inst().LoadText(
            "DEFENDER.idle,1,True,,,0,0,0,0,0,0,0,0,0\n"
            "DEFENDER.it,1,False,DEFENDER.idle,,0,2,0,0,0,0,0,0,0," +
            hooks + "\n");
    }
};
}  // namespace

TEST_F(AnimatorTest, TheDeliveryLetsGoOnTimeAndAtTheSamePoint) {
    constexpr int leftSidearm = 4;
    Bring(ePP_P, true, leftSidearm);
    actor->Reset();
    actor->model->SetPosition({0, 0.23f, 18.44f});
    Utility::ResetPosition(actor);
    Pass(0.02f);
    // The point is taken before the throwing motion starts; the hand must be there again just
    // before the ball leaves and just after.
    Vec3 release = actor->model->throwHand()->WorldPosition();
    EXPECT_TRUE(IsNear(release, {0.8f, 1.45f, 17}, 0.02f));

    animator->Play("DEFENDER.PITCHER.P_THROW.P_throw_1");
    // Stops 0.02 s short of the play time, when only ThrowStart may have been heard. The next 0.02
    // s must bring the other three events, in exactly this order.
    Pass(Utility::GetPlayerAnimationPlayTime(ePP_P, "throw_1") - 0.02f);
    EXPECT_EQ(events, Events{Event::ThrowStart});
    EXPECT_TRUE(IsNear(actor->model->throwHand()->WorldPosition(), release));
    Pass(0.02f);
    EXPECT_EQ(events, (Events{Event::ThrowStart, Event::ThrowEnd, Event::Throw, Event::CatcherCatchReady}));
    EXPECT_TRUE(IsNear(actor->model->throwHand()->WorldPosition(), release));

    events.clear();
    animator->SetBool(AniParam::PRewind, true);
    animator->Play("DEFENDER.PITCHER.P_THROW.P_throw_end");
    Pass(0.5f);
    EXPECT_EQ(events, Events{}) << "a rewind throws no second ball";
    // A motion that is not known gives -1, so a caller can't take the answer for a length without
    // looking.
    EXPECT_EQ(Utility::GetPlayerAnimationPlayTime(ePP_P, "cartwheel"), -1);
}

TEST_F(AnimatorTest, TheCatcherThrowsBackOnlyABallThatHeHasAndDoesNotNeed) {
    Bring(ePP_C);
    // Plays one catch from a fresh start and counts the throws back. The ball manager is reset
    // before the ball goes into the glove, so that a ball from the case before is not left there
    // when hasBall is false. The events stay in the list until the next call, which lets the
    // caller look at them too.
    auto catchPitch = [&](int motion, bool hasBall, HitResult result, bool isSteal = false) {
        events.clear();
        actor->Reset();
        Instance::BALL_MANAGER().Reset();
        if (hasBall) Instance::BALL_MANAGER().CatchTheBall(actor->model->glove(), actor->model->gameObject);
        Instance::INFO_CONTAINER().hitResult = result;
        Instance::INFO_CONTAINER().StealOrHoldOrWildPitch = isSteal;
        animator->SetInt(AniParam::CatcherCatchDetailType, motion);
        animator->SetTrigger(AniParam::CatcherCatchTrigger);
        animator->SetBool(AniParam::bCatcherCatchEnd, true);
        Pass(3);
        return std::ranges::count(events, Event::CatcherReturn);
    };
    for (int motion : {5, 19}) {  // clean, and blocked
        EXPECT_EQ(catchPitch(motion, true, HitResult::Ball), 1);
        // Looks at the events of the call above: the ball has to be in the hand before anything
        // else happens.
        EXPECT_EQ(events.front(), Event::AttachBall2Hand);
        EXPECT_EQ(catchPitch(motion, false, HitResult::Ball), 0);
        // He has the ball and the same result as in the first case; the flag alone makes him keep
        // it.
        EXPECT_EQ(catchPitch(motion, true, HitResult::Ball, true), 0);
    }
    // HitResult::Balls is another value than the HitResult::Ball used above, and with it he keeps
    // the ball though he has it.
    EXPECT_EQ(catchPitch(19, true, HitResult::Balls), 0);
}

TEST_F(AnimatorTest, TheLastWordHoldsAndAHiddenBodyHearsNone) {
    Bring(ePP_SS);
    // Both triggers are set before a step is made, so the second replaces the first. No trigger
    // may be left waiting either, or Run would still come after the throw.
    animator->SetTrigger(AniParam::Run);
    animator->SetTrigger(AniParam::Throw);
    Pass(0.1f);
    EXPECT_EQ(Doing(), "DEFENDER.DEFENSE.THROW.throw");
    EXPECT_EQ(actor->actorAnim->GetNoPlayedTrigger(), AniParam::none);

    actor->Pause();
    // Nine seconds go by while he is paused, yet the animator's time must still be the 0.1 s from
    // before.
    Pass(9);
    EXPECT_NEAR(animator->time(), 0.1f, 0.001f);
    actor->UnPause();

    animator->SetTrigger(AniParam::Idle);
    // Play is called after the trigger, so it wins over Idle just as Throw won over Run.
    animator->Play("DEFENDER.DEFENSE.ERROR.JUGGLE", 0.5f);
    Pass(0.02f);
    EXPECT_EQ(Doing(), "DEFENDER.DEFENSE.ERROR.JUGGLE");

    // Hiding him puts the animator back to idle, and a number set while he is hidden is dropped: 7
    // is sent and 0 is read. That differs from having no actor at all, which reads as -1.
    actor->SetActive(false);
    AniParamFunc::SetInt(actor, AniParam::ThrowType, 7);
    EXPECT_EQ(AniParamFunc::GetInt(actor, AniParam::ThrowType), 0);
    EXPECT_EQ(Doing(), "DEFENDER.DEFENSE.IDLE.idle");
    EXPECT_EQ(AniParamFunc::GetInt(nullptr, AniParam::ThrowType), -1);
}

TEST_F(AnimatorTest, EveryMotionOfARunnerHasAState) {
    Bring(ePP_RUNNER_1B);
    // Says whether a state takes up the trigger. The number is set first, because the trigger is
    // answered according to it, and Rest keeps the motion before from having a say. A trigger that
    // is still pending after the step found no state to go to.
    auto isFollowed = [&](AniParam trigger, AniParam which, int number) {
        animator->Rest();
        animator->SetInt(which, number);
        animator->SetTrigger(trigger);
        Pass(0.02f);
        return animator->pendingTrigger() == AniParam::none;
    };
    // The plus turns the enum value into an int. Motions are counted from 1 up to and including
    // the last one, so a new value in between is tested too.
    for (int motion = 1; motion <= +REventMotion::Out; ++motion)
        EXPECT_TRUE(isFollowed(AniParam::EventMotion, AniParam::EventMotionParam, motion)) << motion;
    for (int motion = 1; motion <= +RReachMotion::OverLeadEnd; ++motion)
        EXPECT_TRUE(isFollowed(AniParam::ReachMotion, AniParam::ReachMotionDetail, motion)) << motion;
}

TEST_F(AnimatorTest, AStateWithHooksMovesTheBodyOnlyThroughThem) {
    // Each row has the hooks, then the place and heading expected at the end. Without hooks he
    // travels the table's two metres, to z = 2. A turn of 90 on entry comes before the travel, so
    // the same two metres lead along x, to (2, 0, 0); the turn on exit comes after it, so he ends
    // at (0, 0, 2) and only his heading changes. PlayerDefenderBodyCalibrate brings no travel, and
    // he stays at the origin.
    struct {
        const char* hooks;
        Vec3 end;
        float yaw;
    } cases[] = {
        {"", {0, 0, 2}, 0},
        {"MoveByAnimation move=0", {0, 0, 0}, 0},
        {"RepositionFootStepStateMachine", {0, 0, 2}, 0},
        {"PlayerDefenderStateMoveZ vectorZ=-3", {0, 0, -3}, 0},
        {"PlayerDefenderStateRotate Angle=90", {2, 0, 0}, 90},  // he is a left-hander
        {"PlayerDefenderStateRotate Angle=90 checkShouldRotate=1", {0, 0, 2}, 0},
        {"PlayerDefenderStateRotateOnExit Angle=90 forceTurn=1", {0, 0, 2}, 90},
        {"PlayerDefenderStateRotateOnExit Angle=90 ifLockMove=1", {0, 0, 0}, 0},
        {"PlayerDefenderSetIdle PosChange=1", {0, 0, 2}, 0},
        {"PlayerDefenderBodyCalibrate CalibrationAngle=40", {0, 0, 0}, 0},
        {"PlayerObjectSetBodyTransform rotateYAngle=30 isForce=1", {0, 0, 0}, 30},
        {"PlayerSetBodyPositionOnEnter rotateYAngle=30", {0, 0, 0}, 0},
    };
    Bring(ePP_2B, true);
    for (auto& each : cases) {
        SCOPED_TRACE(each.hooks);
        GiveHooks(each.hooks);
        // The animator and the body are both put back, since the end of one row would otherwise be
        // the start of the next.
        animator->Rest();
        Instance::SetActorPosAndResetRotate(actor, {}, false);
        animator->Play("DEFENDER.it");
        // The state lasts one second, so after 1.5 s he has left it and the hooks that act on exit
        // have run.
        Pass(1.5f);
        EXPECT_TRUE(IsNear(actor->model->GetPosition(), each.end));
        EXPECT_NEAR(Heading(actor->model->forward()), each.yaw, 0.01f);
    }
}

// In turn: a hook that does not exist, an argument that the hook does not have, a value that is no
// number and an event that does not exist.
TEST_F(AnimatorTest, AMistakeInTheTableIsNamed) {
    for (const char* hooks :
         {"MoveByMagic", "MoveByAnimation mov=1", "MoveByAnimation move=yes", "PlayerCatcherStateReturn event=Dinner"})
        EXPECT_THROW(GiveHooks(hooks), Error) << hooks;
    // The row has the right number of columns; what is wrong is that DEFENDER.b, the state to
    // follow, has no row.
    EXPECT_THROW(AnimatorStateTBL::Inst().LoadText("DEFENDER.a,1,False,DEFENDER.b,,0,0,0,0,0,0,0,0,0\n"), Error);
}

TEST_F(AnimatorTest, ACapComesOffOnceHopsAndIsClearedAway) {
    Wardrobe wardrobe;
    GiveHooks("DropDefenderCap DropPos=0/1.2/0 MomentumZ=2 Delay=0.3");
    Bring(ePP_CF);
    actor->actorGraphic = &wardrobe;
    animator->Play("DEFENDER.it");
    // The delay is 0.3 s, so the cap is still on after 0.2 s and off by 1.2 s.
    Pass(0.2f);
    EXPECT_TRUE(wardrobe.hasCap);
    Pass(1);
    EXPECT_FALSE(wardrobe.hasCap);
    // The same state is played again with the cap already gone, and there must still be only one
    // cap on the stage.
    animator->Play("DEFENDER.it");
    Pass(1);
    auto caps = Stage::All<MovingPartsObject>();
    ASSERT_EQ(caps.size(), 1u);

    int hops = 0;
    for (int frame = 0; frame < 300; ++frame) {
        // The state is read before the step, so that a hop is counted once, on the step where
        // falling turns into bouncing, and not on each step of the bounce. The 300 steps of 0.01 s
        // make three seconds.
        bool wasFalling = caps[0]->state() == MovingPartsState::Fall;
        caps[0]->Advance(0.01f);
        hops += wasFalling && caps[0]->state() == MovingPartsState::Bounce;
    }
    EXPECT_EQ(hops, 3);
    EXPECT_TRUE(IsNear(caps[0]->object().Position(), {0, 0.1f, 3}));
    Instance::ADDITIONAL_OBJECT_MANAGER().Flush();
    actor->Reset();
    // The list still has its entry, but it must read as empty now that the cap's object is gone,
    // and he wears his cap again.
    EXPECT_FALSE(caps[0]);
    EXPECT_TRUE(wardrobe.hasCap);
}

TEST_F(AnimatorTest, RatingsAndKnowingThePositionMakeAFielder) {
    using enum ActorAttributeType;
    // Gives the value that a rating turns into for a fielder who knows the position that well. The
    // position is set first, because the value depends on it.
    auto rated = [](ActorAttributeType type, float rating, float position) {
        ActorAttribute abilities;
        abilities.SetPositionStat(D_Position, position);
        abilities.SetAttrib(type, rating);
        return abilities.GetAttrib(type);
    };
    for (auto good : {Tough_Zone_Speed, Base_Throw_Speed_KPH, Catcher_Block_Probability, R_Default_Speed})
        EXPECT_GT(rated(good, 1, 1), rated(good, 0, 1)) << NameOf(good);
    for (auto bad : {EasyCatch_Fumble_Probability, Throw_Juggle_Probability, Throw_Wide_Probability})
        EXPECT_LT(rated(bad, 1, 1), rated(bad, 0, 1)) << NameOf(bad);
    EXPECT_EQ(rated(Tough_Zone_Chance, 1, 0), 0);
    // With no knowledge of the position, the higher rating gives the lower speed.
    EXPECT_LT(rated(Safe_Zone_Speed, 1, 0), rated(Safe_Zone_Speed, 0, 1));

    ActorAttribute arm;
    arm.SetAttrib(Base_Throw_Speed_KPH, 0.5f, 1.1f);
    // One call fills both speeds: Base_Throw_Speed is in metres per second, so it takes a factor
    // of 3.6 to compare it with the one in km/h. The third argument scales the result, and arm was
    // given no position, which is why it is compared with position 0.
    EXPECT_FLOAT_EQ(arm.GetAttrib(Base_Throw_Speed) * 3.6f, 1.1f * rated(Base_Throw_Speed_KPH, 0.5f, 0));
}
}  // namespace Tavo::Mechanism
