#include "match/presentation/PlayerManager.h"

#include "engine/actors/Actor.h"
#include "engine/ball/BallManager.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/PlayerAnimation.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct PlayerManagerTest : MatchTest {
    static PlayerManager& players() { return *Instance::gameMgr->playerMgr; }
    static float OffBase(const Engine::RunnerAI& runner, MBaseType base) {
        return Engine::FlatDistance(runner.GetPosition(), Engine::Utility::GetBasePos(base));
    }
};
}  // namespace

TEST_F(PlayerManagerTest, EverybodyWhoPlaysHasHisOwnBody) {
    TakeUp({"13"}).PlayTurn(Script{.pitch = Script::Pitch::Ball});
    std::set<SceneObject*> bodies;
    for (int role = +ePP_P; role <= +ePP_RUNNER_3B; ++role) {
        auto position = E_PLAYER_POSITION(role);
        Player* player = players().GetPlayer(position);
        ASSERT_EQ(!player, position == ePP_RUNNER_2B) << role;
        if (!player) continue;
        EXPECT_EQ(player->actor, Engine::Instance::GetActor(position));
        EXPECT_EQ(player->isHomeTeam, position < ePP_BATTER);
        EXPECT_TRUE(player->actor->isActive());
        EXPECT_EQ(player->actor->model->gameObject->name, NameOf(position));
        EXPECT_TRUE(bodies.insert(player->actor->model->gameObject.get()).second);
    }
    EXPECT_FALSE(players().GetPlayer(ePP_JUDGE_H));
    EXPECT_TRUE(players().pitcher()->playerAnimation->replaceMotion().starts_with("P_")) << "his delivery";

    players().CreateRunner(ePP_RUNNER_2B, players().pitcher()->cardTID());
    EXPECT_FALSE(players().GetPlayer(ePP_RUNNER_2B)) << "he isn't in the batting order";
}

TEST_F(PlayerManagerTest, BattersStandOnTheirOwnSideAndSwitchHittersAgainstTheArm) {
    TakeUp().PlayTurn(Script{.pitch = Script::Pitch::Ball});
    Team& team = Instance::gameMgr->attackTeam();
    for (int slot = 0; slot < battingOrderCount; ++slot) {
        Engine::Actor* before = Engine::Instance::GetActor(ePP_BATTER);
        team.IncBattingOrder();
        players().CreateBatter();
        const Player& batter = *players().batter();
        EXPECT_FALSE(before->isActive());
        EXPECT_EQ(batter.actor->isLeftHand,
                  batter.IsSwitchBatter() ? !players().pitcher()->isLeftHand : batter.playerBase->isLeftHit());
    }
}

TEST_F(PlayerManagerTest, ARunnerLeadsOffHisBaseAndWalksBack) {
    PlayedGame& played = TakeUp({"2"});
    played.PlayTurn(Script{.pitch = Script::Pitch::Ball});
    const Engine::RunnerAI& runner = *Engine::Instance::GetRunner(ePP_RUNNER_2B);
    std::vector<float> way;
    played.afterStep = [&] { way.push_back(OffBase(runner, MBaseType::Base2)); };
    played.PlayTurn(Script{.pitch = Script::Pitch::Ball});
    EXPECT_GE(std::ranges::max(way), runner.leadEndPosition - 0.01f);
    EXPECT_LT(way.back(), runner.leadEndPosition / 2);
    // His lead is there at once, behind the cut to the pitch. The way back is seen.
    for (size_t step = std::ranges::max_element(way) - way.begin() + 1; step < way.size(); ++step)
        ASSERT_LT(std::abs(way[step] - way[step - 1]), 1) << step;
}

TEST_F(PlayerManagerTest, TheBatterRunsThroughFirst) {
    PlayedGame& played = TakeUp();
    played.PlayTurn(Script{.pitch = Script::Pitch::Ball});
    const Engine::RunnerAI& batter = *Engine::Instance::OFFENSE_MANAGER().batter();
    float beyond = 0;
    played.afterStep = [&] {
        if (batter.currState() == RunnerState::Reach) beyond = std::max(beyond, OffBase(batter, MBaseType::Base1));
    };
    EXPECT_EQ(played.PlayTurn(Script::Hit({140, -4, -13})).outs, 1);
    EXPECT_GT(beyond, 0.5f) << "by the time the out has ended the turn";
}

TEST_F(PlayerManagerTest, AFoulPopComesDownIntoTheGlove) {
    PlayedGame& played = TakeUp();
    const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
    float lastHeight = 0;
    played.afterStep = [&] {
        if (ball.ballType == Engine::BallType::HitBall) lastHeight = ball.GetBallPos().y;
    };
    EXPECT_EQ(played.PlayTurn(Script::Hit({80, 68, -56})).outs, 1);
    EXPECT_NEAR(lastHeight, 2.25f, 0.7f);
    EXPECT_NEAR(Engine::Instance::DEFENSE_MANAGER().HIT_CATCH_MANAGER().Info.Height, 225, 5);
}
}  // namespace Match
