#include "engine/actors/Actor.h"
#include "engine/defense/Plans.h"
#include "engine/defense/throwing/DTimeExpectManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/field/DefenserControlUI.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/ui/Graphic.h"
#include "runtime/ui/Selectable.h"
#include "tests/Walk.h"
#include "tests/match/MatchFixture.h"

namespace Match {
struct FieldingTest : MatchTest {
    void TakeUpByHand(std::string_view runners) {
        Exhibition exhibition{.seed = 3};
        exhibition.module = PlayModuleType::SinglePlay;
        exhibition.isHomeUser = true;
        game.emplace(exhibition, Standing{.runners = runners});
        for (Flag flag : {Flag::Disable_Juggle, Flag::Disable_ThrowError}) Engine::Instance::OPTION().SetFlag(flag);
    }

    // Pitches when it is time to. True while the ball is in play.
    static bool Step() {
        const auto state = [] { return Instance::gameMgr->GetGameState(); };
        if (state() == GameStateType::Ready2Hit)
            Instance::gameInterface().OnPitch({}, PitchType::Pitch01, PitchRelease::Normal, false);
        Instance::FixedUpdate();
        return state() == GameStateType::Control;
    }

    // As soon as a fielder has the ball: to the leading base that is lit, or else to first.
    const Turn& PlayOrdering(const BattedBall& ball, std::optional<MBaseType>& order) {
        game->step = [&] {
            const Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
            if (!Step() || order || !defense.holder()) return;
            order = MBaseType::None;
            for (MBaseType base : {MBaseType::Base1, MBaseType::Base2, MBaseType::Base3, MBaseType::BaseH})
                if (defense.TIME_EXPECT_MANAGER().IsOutAt(base)) order = base;
            Instance::gameInterface().OnThrow(*order == MBaseType::None ? MBaseType::Base1 : *order);
        };
        return game->PlayTurn(Script::Hit(ball));
    }
};

TEST_F(FieldingTest, AnOrderHoldsWhenTheFielderDivesPastTheBall) {
    constexpr float always = 100;
    Exhibition exhibition{.seed = 3};
    exhibition.module = PlayModuleType::SinglePlay;
    exhibition.isHomeUser = true;
    game.emplace(exhibition, Standing{});
    const auto buttons = Stage::Create("Throws").Add<DefenserControlUI>();
    bool isOrdered = false, hasMissed = false;
    game->step = [&] {
        for (auto role : {ePP_LF, ePP_CF, ePP_RF})
            Engine::Instance::DEFENSE_MANAGER().GetDPlayer(role)->Outfielder_Diving_Fail_Probability = always;
        if (!Step()) return;
        if (!isOrdered) {
            isOrdered = true;
            buttons->OnThrow(MBaseType::Base2);
        }
        buttons->OnUpdate(GameStateType::Control);
        hasMissed |= Engine::Plans::LooseBall().SetupDone;
    };
    const Turn& turn = game->PlayTurn(Script::Hit({135, 30, -12}));
    EXPECT_TRUE(hasMissed);
    ASSERT_EQ(turn.holders.size(), 2);
    EXPECT_EQ(turn.holders[0].role, ePP_LF);
    EXPECT_EQ(turn.holders[1].role, ePP_2B);
}

// Whoever throws to the leading base that is lit, as soon as somebody has the ball, gets the runner.
TEST_F(FieldingTest, ALitBaseBringsAnOut) {
    int lit = 0, outs = 0, unlit = 0, outsAtFirst = 0;
    for (std::string_view runners : {"", "1", "12", "3"})
        for (float side : {-38, -30, -20, -8, 8, 20, 30, 38})
            for (float speed : {70, 100, 130}) {
                TakeUpByHand(runners);
                std::optional<MBaseType> order;
                const Turn& turn = PlayOrdering({speed, -8, side}, order);
                if (!order) continue;
                const bool isLit = *order != MBaseType::None;
                ++(isLit ? lit : unlit);
                (isLit ? outs : outsAtFirst) += turn.outs > 0;
            }
    EXPECT_GT(outs, lit * 9 / 10);
    EXPECT_LT(outsAtFirst, unlit / 5);
}

// Too far for one throw: the relay man throws on to the base that was ordered last. For the runner who tags up from
// third that is too late, so home isn't lit.
TEST_F(FieldingTest, TheRelayManThrowsOnAsOrdered) {
    for (MBaseType last : {MBaseType::BaseH, MBaseType::Base2}) {
        TakeUpByHand("3");
        const Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
        std::vector<MBaseType> throws;
        bool wasLit = false;
        game->step = [&] {
            if (!Step()) return;
            wasLit |= defense.TIME_EXPECT_MANAGER().IsOutAt(MBaseType::BaseH);
            if (defense.holder() && throws.empty()) Instance::gameInterface().OnThrow(MBaseType::BaseH);
            const auto& thrown = Engine::Plans::Throw();
            if (!thrown.isRunning() || (!throws.empty() && throws.back() == thrown.Info.TargetBase)) return;
            throws.push_back(thrown.Info.TargetBase);
            if (last != MBaseType::BaseH && throws.size() == 1) Instance::gameInterface().OnThrow(last);
        };
        game->PlayTurn(Script::Hit({139, 31, 5}));
        EXPECT_THAT(throws, testing::ElementsAre(MBaseType::Relay, last));
        EXPECT_FALSE(wasLit);
    }
}

// Who sees a base turn gold and takes half a second to press it gets the runner, though he is fast.
TEST_F(FieldingTest, TheBaseIsLitForWhoRunsOnFromAPickOff) {
    constexpr float reaction = 0.5f, fast = 1.1f;  // times his usual pace
    TakeUpByHand("1");
    auto& screen = Stage::Clone(Template::Load("GamePlay/DefenderUI")->root());
    const auto panel = screen.GetBelow<DefenserControlUI>();
    const auto colourOf = [&](std::string_view button) {
        return screen.FindBelow(button)->Get<Button>()->label->GetColor();
    };
    std::optional<float> toPress;
    game->step = [&] {
        Instance::FixedUpdate();
        if (Instance::gameMgr->GetGameState() != GameStateType::Control) return;
        Engine::Instance::GetRunner(ePP_RUNNER_1B)
            ->actor->actorAttrib.SetAttrib(Engine::ActorAttributeType::R_Default_Speed, 0.5f, fast);
        panel->OnUpdate(GameStateType::Control);
        if (!toPress && colourOf("button_Second") != colourOf("button_Third")) toPress = reaction;
        if (toPress && *toPress > 0 && (*toPress -= Clock::step) <= 0) panel->OnThrow(MBaseType::Base2);
    };
    const Turn& turn = game->PlayTurn(Script{.steals = "1", .pickOff = 1});
    EXPECT_TRUE(toPress) << "no base is lit";
    EXPECT_TRUE(turn.runners[1].isOut);
}

struct FieldingWalk : Walk {};
TEST_F(FieldingWalk, ALateThrowIsNoPitch) { EXPECT_TRUE(Play("late-throw", "--scene GamePlayScene")); }
}  // namespace Match
