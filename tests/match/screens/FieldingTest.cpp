#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/field/DefenserControlUI.h"
#include "runtime/object/Stage.h"
#include "tests/Walk.h"
#include "tests/match/MatchFixture.h"

namespace Match {
struct FieldingTest : MatchTest {};

TEST_F(FieldingTest, AnOrderHoldsWhenTheFielderDivesPastTheBall) {
    constexpr float always = 100;
    Exhibition exhibition{.seed = 3};
    exhibition.module = PlayModuleType::SinglePlay, exhibition.isHomeUser = true;
    game.emplace(exhibition, Standing{});
    const auto buttons = Stage::Create("Throws").Add<DefenserControlUI>();
    bool isOrdered = false, hasMissed = false;
    game->step = [&] {
        const auto state = [] { return Instance::gameMgr->GetGameState(); };
        if (state() == GameStateType::Ready2Hit)
            Instance::gameInterface().OnPitch({}, PitchType::Pitch01, PitchRelease::Normal, false);
        for (auto role : {ePP_LF, ePP_CF, ePP_RF})
            Engine::Instance::DEFENSE_MANAGER().GetDPlayer(role)->Outfielder_Diving_Fail_Probability = always;
        Instance::FixedUpdate();
        if (state() != GameStateType::Control) return;
        if (!std::exchange(isOrdered, true)) buttons->OnThrow(MBaseType::Base2);
        buttons->OnUpdate(state());
        hasMissed |= Engine::Plans::LooseBall().SetupDone;
    };
    const Turn& turn = game->PlayTurn(Script::Hit({135, 30, -12}));
    EXPECT_TRUE(hasMissed);
    ASSERT_EQ(turn.holders.size(), 2);
    EXPECT_EQ(turn.holders[0].role, ePP_LF);
    EXPECT_EQ(turn.holders[1].role, ePP_2B);
}

struct FieldingWalk : Walk {};
TEST_F(FieldingWalk, ALateThrowIsNoPitch) { EXPECT_TRUE(Play("late-throw", "--scene GamePlayScene")); }
}  // namespace Match
