#include "engine/offense/runner/RunnerAI.h"
#include "match/screens/field/RunnerControlUI.h"
#include "runtime/object/Stage.h"
#include "tests/match/flow/FlowFixture.h"

namespace Match {
struct RunnerOrdersTest : FlowFixture {
    static constexpr BattedBall toTheWall{155, 18, 38}, deepFly{140, 38, 10};

    // The base that each man has at the end, from the hitter on. The order comes as soon as there are buttons.
    template <class Order>
    std::array<int, 4> Play(std::string_view runners, BattedBall ball, Order order) {
        TakeUpByHand({.runners = runners, .half = InningType::Bottom});
        buttons = Stage::Create("Runs").Add<RunnerControlUI>();
        return PlayOn(ball, order);
    }
    template <class Order>
    std::array<int, 4> PlayOn(BattedBall ball, Order order) {
        Bat(ball);
        StepTo(GameStateType::Control);
        buttons->OnEnter(state());
        order();
        std::array<int, 4> bases{};
        StepUntil([&] {
            if (state() != GameStateType::Control) return true;
            buttons->OnUpdate(state());
            std::ranges::transform(Engine::offenseRoles, bases.begin(), BaseOf);
            return false;
        });
        return bases;
    }

    static int BaseOf(E_PLAYER_POSITION role) {
        const Engine::RunnerAI* runner = Engine::Instance::GetRunner(role);
        return !runner ? 0 : runner->isOut ? -1 : +runner->currentBase;
    }

    Ref<RunnerControlUI> buttons;
};

TEST_F(RunnerOrdersTest, AnOrderRightOffTheBatStandsUntilHeCanTakeIt) {
    using testing::ElementsAre;
    EXPECT_THAT(Play("", toTheWall, [] {}), ElementsAre(1, 0, 0, 0));
    EXPECT_THAT(Play("", toTheWall, [&] { buttons->OnAdvance(BaseType::Base_2); }), ElementsAre(2, 0, 0, 0));
    EXPECT_THAT(Play("", toTheWall, [&] { buttons->OnAdvanceAll(); }), ElementsAre(2, 0, 0, 0));
    EXPECT_THAT(Play("1", toTheWall, [&] { buttons->OnAdvanceAll(); }), ElementsAre(2, 3, 0, 0));
}

TEST_F(RunnerOrdersTest, AnOrderEndsWhenHeIsCalledBackAndWithThePlay) {
    using testing::ElementsAre;
    const auto goAndStay = [&] { buttons->OnAdvance(BaseType::Base_2), buttons->OnReturn(BaseType::Base_1); };
    EXPECT_THAT(Play("", toTheWall, goAndStay), ElementsAre(1, 0, 0, 0));
    EXPECT_THAT(Play("", toTheWall, [&] { buttons->OnAdvanceAll(), buttons->OnReturnAll(); }), ElementsAre(1, 0, 0, 0));

    // He runs on with the ball, and stays once he is told to.
    EXPECT_THAT(Play("2", single, [] {}), ElementsAre(1, 0, 3, 0));
    EXPECT_THAT(Play("2", single, [&] { buttons->OnReturn(BaseType::Base_2); }), ElementsAre(1, 0, 2, 0));

    // The hitter is out, and the man who had to go back to first stays there.
    EXPECT_THAT(Play("1", deepFly, [&] { buttons->OnAdvanceAll(); }), ElementsAre(-1, 1, 0, 0));
    StepTo(GameStateType::Ready2Hit);
    EXPECT_THAT(PlayOn(toTheWall, [] {}), ElementsAre(1, 2, 0, 0));
}

TEST_F(RunnerOrdersTest, WhoIsCalledBackUnderABallThatDropsMakesRoomForTheBatter) {
    const BattedBall liner{152, 21, -12};
    EXPECT_THAT(Play("1", liner, [&] { buttons->OnReturn(BaseType::Base_1); }), testing::ElementsAre(1, 2, 0, 0));
}

TEST_F(RunnerOrdersTest, WhoIsWalkedDuringAStealHasNoFurtherToGo) {
    TakeUpByHand({.runners = "2", .balls = 3, .half = InningType::Bottom});
    match().gameForce->Start();
    match().gameForce->pitchForce = {.pitchPosition = {0, 2, 0}, .isForcePitch = true};
    user().OnSteal(ePP_RUNNER_2B, true);
    user().OnBatterReady();
    StepTo(GameStateType::Control);
    EXPECT_EQ(info().hitResult(), HitResult::Balls);
    EXPECT_FALSE(user().WhoIsNextTo(BaseType::Base_2));
}

TEST_F(RunnerOrdersTest, NobodyCanBeSentOnAFoulThatMayBeCaught) {
    TakeUpByHand({.runners = "13", .half = InningType::Bottom});
    Bat({100, 62, 55});
    StepTo(GameStateType::Control);
    ASSERT_TRUE(info().isFoul());
    for (BaseType base : {BaseType::Base_2, BaseType::Base_3, BaseType::Base_H})
        EXPECT_FALSE(user().WhoIsNextTo(base)) << NameOf(base);
}
}  // namespace Match
