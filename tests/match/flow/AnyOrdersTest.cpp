#include "engine/fielders/DPlayer.h"
#include "match/data/Team.h"
#include "match/flow/RunnerOrders.h"
#include "match/presentation/PlayerManager.h"
#include "runtime/base/Random.h"
#include "tests/match/flow/FlowFixture.h"

namespace Match {
// A user who presses anything at any moment, for his runners and for his fielders.
struct AnyOrdersTest : FlowFixture {
    static int MenOnBase() {
        return int(std::ranges::count_if(Engine::runnerRoles,
                                         [](auto role) { return match().playerMgr->GetRunner(role) != nullptr; }));
    }
    // Whoever has batted is on base, out or home.
    static int MenAccountedFor() { return MenOnBase() + info().outCount() + info().awayScore() + info().homeScore(); }

    void Begin() {
        constexpr float wild = 30;  // percent of the throws
        for (E_PLAYER_POSITION role : fielderRoles) Engine::Instance::GetDPlayer(role)->Throw_Wide_Probability = wild;
        const BaseType base = BaseType(chance.Int(+BaseType::Base_1, +BaseType::Base_H));
        if (match().attackTeam().isMyTeam()) {
            for (E_PLAYER_POSITION role : Engine::runnerRoles)
                if (chance.Chance(0.3f)) user().OnSteal(role, true);
            return user().OnBatterReady();
        }
        if (match().playerMgr->GetRunner(E_PLAYER_POSITION(+ePP_BATTER + +base)) && chance.Chance(0.3f))
            user().OnHold(base);
        else
            user().OnPitch({chance.Float(-0.4f, 0.4f), chance.Float(0.5f, 1.1f)}, PitchType::Pitch01,
                           PitchRelease::Good, false);
    }

    void Press(RunnerOrders& orders) {
        const int base = chance.Int(+BaseType::Base_1, +BaseType::Base_H);
        if (!match().attackTeam().isMyTeam())
            user().OnThrow(MBaseType(chance.Int(+MBaseType::Base1, +MBaseType::Relay + 1)));
        else if (chance.Chance(0.6f))
            orders.Advance(BaseType(base + 1));
        else
            orders.Return(BaseType(base));
    }

    void PlayTurn() {
        constexpr float longestPause = 2;
        Begin();
        RunnerOrders orders;
        float untilPress = 0;
        const float swingAt = chance.Float(0.45f, 1);
        StepUntil([&] {
            const bool isInFlight = state() == GameStateType::Throw && match().attackTeam().isMyTeam();
            if (isInFlight && Engine::Instance::BALL_MANAGER().pitchRatio > swingAt) user().OnSwing(false);
            if (state() == GameStateType::Control) {
                if ((untilPress -= Clock::step) < 0) {
                    Press(orders);
                    untilPress = chance.Float(0, longestPause);
                }
                orders.Give();
            }
            return state() == GameStateType::TurnEnd;
        });
        StepUntil([] { return state() == GameStateType::Ready2Hit || state() == GameStateType::GameEnd; });
    }

    Random chance{2, "orders"};
};

TEST_F(AnyOrdersTest, NobodyIsLostOnTheBases) {
    constexpr int games = 25, turns = 120;
    for (int number = 1; number <= games; ++number) {
        game.emplace(Exhibition{.module = PlayModuleType::SinglePlay, .isHomeUser = true, .seed = uint64_t(number)},
                     Standing{.inning = 1 + number % 9});
        StepTo(GameStateType::Ready2Hit);
        for (int turn = 0; turn < turns && state() == GameStateType::Ready2Hit; ++turn) {
            const int before = MenAccountedFor();
            const Player* batter = match().attackTeam().curBatter();
            const InningType half = info().inningType();
            PlayTurn();
            if (state() != GameStateType::Ready2Hit || info().inningType() != half) continue;
            const bool isDone = match().attackTeam().curBatter() != batter;
            ASSERT_EQ(MenAccountedFor(), before + isDone) << "game " << number << ", turn " << turn;
        }
    }
}
}  // namespace Match
