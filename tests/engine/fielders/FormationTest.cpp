#include "engine/core/CallBackManager.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/formation/DFieldFormationFunction.h"
#include "engine/fielders/formation/DFieldFormationManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "tests/match/MatchFixture.h"

namespace Tavo::Mechanism {
namespace {
using Match::Script;
using Job = FIELD_FORMATION_BEHAVIOUR;

constexpr Vec3 first = Utility::GetBasePos(MBaseType::Base1), second = Utility::GetBasePos(MBaseType::Base2),
               third = Utility::GetBasePos(MBaseType::Base3), home{0};

struct FormationTest : MatchTest {
    static DFieldFormationManager& Formation() { return Instance::DEFENSE_MANAGER().FIELD_FORMATION_MANAGER(); }
    static DPlayer* At(E_PLAYER_POSITION role) { return Instance::DEFENSE_MANAGER().GetDPlayer(role); }
    static bool IsLive() {
        auto state = Match::Instance::gameMgr->GetGameState();
        return state == Match::GameStateType::Control || state == Match::GameStateType::Hold;
    }
};

TEST_F(FormationTest, EverybodyGoesWhereTheBallSendsHim) {
    struct Errand {
        E_PLAYER_POSITION who;
        Job job;
        Vec3 toward;
    };
    const struct {
        const char* name;
        const char* runners;
        Script script;
        std::vector<Errand> errands;
    } plays[] = {
        {"grounder to short",
         "",
         Script::Hit({140, -4, -13}),
         {{ePP_1B, Job::Cover_To_Base, first}, {ePP_C, Job::Base_BackUp_1B, {22, 0, 12}}}},
        {"to short, runner on first", "1", Script::Hit({140, -4, -13}), {{ePP_2B, Job::Cover_To_Base, second}}},
        {"to second, runner on first", "1", Script::Hit({140, -4, 14}), {{ePP_SS, Job::Cover_To_Base, second}}},
        {"to short, bases loaded",
         "123",
         Script::Hit({140, -4, -13}),
         {{ePP_C, Job::Cover_To_Base, home},
          {ePP_3B, Job::Cover_To_Base, third},
          {ePP_RF, Job::Base_BackUp_1B, {22, 0, 12}}}},
        {"down the line to first", "1", Script::Hit({130, -4, 40}), {{ePP_P, Job::Cover_To_Base, first}}},
        {"into the left gap, runner on second",
         "2",
         Script::Hit({172, 17, -14}),
         {{ePP_SS, Job::Move_To_Relay, {-17, 0, 72}},
          {ePP_2B, Job::Jog_Near_Base, second},
          {ePP_P, Job::Base_BackUp_HB, {0, 0, -7}}}},
        {"into the right gap",
         "",
         Script::Hit({172, 17, 14}),
         {{ePP_2B, Job::Move_To_Relay, {17, 0, 72}}, {ePP_SS, Job::Jog_Near_Base, second}}},
        {"steal of second", "1", {.steals = "1"}, {{ePP_2B, Job::Cover_To_Base, second}}},
        {"wild pitch, runner on third",
         "3",
         {.pitch = Script::Pitch::InTheDirt},
         {{ePP_P, Job::Cover_Near_Base, home}}},
    };
    for (auto& play : plays) {
        std::vector<float> misses(play.errands.size(), 1000);
        TakeUp({play.runners}).afterStep = [&] {
            for (size_t i = 0; i < misses.size(); ++i)
                if (auto* order = Formation().GetFormationBehaviour(At(play.errands[i].who)))
                    if (order->actionType == play.errands[i].job)
                        misses[i] = FlatDistance(order->endPos, play.errands[i].toward);
        };
        game->PlayTurn(play.script);
        for (size_t i = 0; i < misses.size(); ++i)
            EXPECT_LT(misses[i], play.errands[i].job == Job::Move_To_Relay ? 15 : 2)
                << play.name << ": " << NameOf(play.errands[i].who) << " " << NameOf(play.errands[i].job);
    }
}

TEST_F(FormationTest, WhoCoversSecondOnASingleLeavesTheRunnerHisWay) {
    constexpr float shoulderRoom = 1;
    const std::pair<E_PLAYER_POSITION, Match::BattedBall> plays[] = {{ePP_SS, {168, 9, 39}}, {ePP_2B, {143, 17, -37}}};
    for (auto& [cover, ball] : plays) {
        float nearest = 100;
        TakeUp({"1", 2}).afterStep = [&, cover = cover] {
            Job doing = Formation().Doing(At(cover));
            RunnerAI* runner = Instance::GetRunner(ePP_RUNNER_1B);
            if (runner && (doing == Job::Jog_Near_Base || doing == Job::Near_Base_Ready))
                nearest = std::min(nearest, FlatDistance(At(cover)->FootStepPos(), runner->GetFootStepPos()));
        };
        game->PlayTurn(Script::Hit(ball));
        EXPECT_GT(nearest, shoulderRoom) << NameOf(cover);
        EXPECT_LT(nearest, 10) << "he came to cover it";
    }
}

TEST_F(FormationTest, InAWholeGameNobodyJumpsOrLeavesTheParkAndThrowsFindAGlove) {
    constexpr float longestStride = 0.6f, longestReach = 2.5f;
    game.emplace(Match::Exhibition{.stadiumTID = 200004, .seed = 7});
    std::array<Vec3, +ePP_DEF_MAX + 1> before;
    Vec3 ballBefore{0};
    bool wasLive = false, wasInFlight = false;
    int catches = 0;
    game->afterStep = [&] {
        const bool isLive = IsLive();
        for (auto role : fielderRoles) {
            if (!isLive) break;
            Vec3 foot = At(role)->FootStepPos();
            float stride = wasLive ? glm::distance(foot, before[+role]) : 0;
            if (stride > longestStride || !Utility::IsFloor(foot))
                ADD_FAILURE() << NameOf(role) << " in turn " << game->turn().number << " moves " << stride;
            before[+role] = foot;
        }
        DPlayer* holder = Instance::DEFENSE_MANAGER().holder();
        if (isLive && wasInFlight && holder) {
            ++catches;
            EXPECT_LT(FlatDistance(ballBefore, holder->FootStepPos()), longestReach) << "turn " << game->turn().number;
        }
        wasInFlight = isLive && Plans::Throw().PlayDone && Plans::Receive().isRunning();
        ballBefore = Instance::BALL_MANAGER().GetBallPos();
        wasLive = isLive;
    };
    game->PlayToEnd();
    EXPECT_GT(catches, 15);
}

TEST_F(FormationTest, ReservationIsPlayedAfterItsTimeUnlessAPlanTakesHim) {
    TakeUp().PlayTurn(Script{});
    DPlayer* player = At(ePP_SS);
    Formation().Reset(true, true);
    Formation().ReserveFormationBehaviour(player, Job::Jog_Near_Base, second, 2);
    Formation().Update(2);
    EXPECT_EQ(Formation().Doing(player), Job::None);
    Formation().Update(2.02f);
    EXPECT_EQ(Formation().Doing(player), Job::Jog_Near_Base);

    ASSERT_EQ(Formation().GetReserveFormationBehaviour(player)->actionType, Job::Near_Base_Ready);
    Formation().RemoveReserveFormationBehaviour(player, 2.1f, true);
    Formation().Update(60);
    EXPECT_EQ(Formation().Doing(player), Job::Jog_Near_Base);
}

TEST_F(FormationTest, InADuelOneSideDecidesAndTheOtherPlaysWhatItHears) {
    struct Wire : CallBackManager::Sender {
        std::vector<EventFormationBehav> sent;
        void OnSend_N_MATCH_FORMATION_BEHAV(const DFieldFormationBehaviour& order) override {
            sent.push_back(order.ToEvent());
        }
    } wire;
    TakeUp().PlayTurn(Script{});
    Instance::CALLBACK_MANAGER().SetSender(wire);
    DPlayer* player = At(ePP_SS);
    Formation().Set_Behaviour_ByHost = true;
    Formation().AddFormationBehaviour(player, Job::Cover_Near_Base, third, 1);
    Formation().Update(0);
    ASSERT_EQ(wire.sent.size(), 1);

    Formation().OnEvent(FIELD_FORMATION_EVENT::PitcherThrow_Ready);
    player->Reset(true);
    Instance::INFO_CONTAINER().DefenseControlType = MControlType::None;
    Instance::INFO_CONTAINER().StealOrHoldOrWildPitch = Formation().Set_Behaviour_ByHost = true;
    Formation().AddFormationBehaviour(player, Job::Dash_To_Ball, home, 1);
    EXPECT_EQ(Formation().Doing(player), Job::None);

    Formation().ReceiveFormationBehaviour(wire.sent[0]);
    Formation().Update(0.9f);
    EXPECT_EQ(Formation().GetBaseOwner(MBaseType::Base3), At(ePP_3B));
    Formation().Update(1);
    EXPECT_EQ(Formation().GetBaseOwner(MBaseType::Base3), player);
    for (float time : {1.1f, 30.0f}) player->Update(time, nullptr);
    EXPECT_EQ(player->FootStepPos(), third);
    game.reset();
}

TEST_F(FormationTest, TheOtherSideSeesThePitcherLookUpAtAFlyToo) {
    std::optional<DFieldFormationBehaviour> reaction;
    TakeUp().afterStep = [&] {
        if (Formation().Doing(At(ePP_P)) == Job::Look_Hit_Ball_Pitcher && !reaction)
            reaction = *Formation().GetFormationBehaviour(At(ePP_P));
    };
    game->PlayTurn(Script::Hit({90, 65, 8}));
    ASSERT_TRUE(reaction);
    ASSERT_EQ(reaction->parameter, PitcherMotion::FlyGloveSide);

    Formation().Reset(true, true);
    At(ePP_P)->Reset(true);
    Instance::INFO_CONTAINER().DefenseControlType = MControlType::None;
    Instance::INFO_CONTAINER().StealOrHoldOrWildPitch = Formation().Set_Behaviour_ByHost = true;
    Formation().ReceiveFormationBehaviour(reaction->ToEvent());
    Formation().Update(reaction->startTime);
    for (float time : {10.0f, 20.0f}) At(ePP_P)->Update(time, nullptr);
    EXPECT_EQ(At(ePP_P)->GetParameter(AniParam::DefenseReadyType), reaction->parameter);
    game.reset();
}

TEST(RelayTest, TheOutfielderThrowsFortyMetresAtMostAndTheRelayManTwentyAtLeast) {
    for (auto [ball, relay] : {std::pair{30.0f, 15.0f}, {70, 20}, {110, 70}})
        EXPECT_FLOAT_EQ(DFieldFormationFunction::BestRelayPos(MBaseType::BaseH, {0, 0, ball}).z, relay);
}
}  // namespace
}  // namespace Tavo::Mechanism
