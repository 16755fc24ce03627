/*
 * Checks who fields a batted ball, how he does it and what comes of it, with a real match behind
 * the engine. Some tests only walk the fielders out and hand made-up plans to the code that
 * decides; others play a whole scripted hit and look at the finished turn. The fielders belong to
 * the game, so TakeUp or WalkOut has to come before anything asks for one. The last tests go
 * through the tables and the sides of the body without playing a ball.
 */
#include "engine/ball/BallManager.h"
#include "engine/core/CallBackManager.h"
#include "engine/core/InfoContainer.h"
#include "engine/defense/DefenseManager.h"
#include "engine/defense/DefenseTables.h"
#include "engine/defense/MPlaySetter.h"
#include "engine/defense/bases/DRunToBaseManager.h"
#include "engine/defense/catching/DHitCatchFunc.h"
#include "engine/defense/catching/DHitCatchManager.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"
#include "engine/fielders/DPlayerFunc.h"
#include "engine/tables/StadiumTBL.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/PlayByPlay.h"

namespace Tavo::Mechanism {
namespace {
using Match::Script, Match::Turn, Match::GameSituationType;

struct CatchingTest : MatchTest {
    static DefenseManager& Defense() { return Instance::DEFENSE_MANAGER(); }
    static DPlayer& Fielder(E_PLAYER_POSITION role) { return *Defense().GetDPlayer(role); }

    // One fielder's chance at the ball: when and where he would take it. Unless told otherwise it
    // is a grounder taken 30 m out.
    struct Offer {
        E_PLAYER_POSITION role;
        float time;
        Vec3 place{0, 0, 30};
        bool isFly = false;
    };
    // Makes a plan from each offer, lets the engine choose among them and gives the role of the
    // fielder chosen.
    static E_PLAYER_POSITION WhoTakes(std::initializer_list<Offer> offers) {
        std::vector<DHitCatchInfo> plans;
        for (auto& offer : offers)
            plans.emplace_back().Setup(Fielder(offer.role), offer.isFly, offer.place, offer.time, 0, {});
        return DHitCatchManager::Decide_Catch(plans)->Player->DefenseRole();
    }

    // Whatever their ratings say, for all nine.
    void Keep(std::function<void(DPlayer&)> ability) {
        // The ability is set again after each step, for all the fielders, so it holds for the rest
        // of the play. It needs the game that TakeUp makes.
        game->afterStep = [ability] {
            for (E_PLAYER_POSITION role : fielderRoles) ability(Fielder(role));
        };
    }
    void WalkOut(const Match::Standing& standing = {}) {
        // One pitch that is not hit is enough to have the fielders on the field.
        TakeUp(standing).PlayTurn(Script{.pitch = Script::Pitch::Ball});
    }
};

TEST_F(CatchingTest, AFlyBelongsToTheShortestRunUnlessHeIsCalledOff) {
    WalkOut();
    // Both men get the same time and place, so only their roles and the depth can decide: at 45 m
    // the shortstop takes it, at 55 m the centre fielder.
    auto fly = [](E_PLAYER_POSITION role, float depth) { return Offer{role, 4, {-5, 0, depth}, true}; };
    EXPECT_EQ(WhoTakes({fly(ePP_SS, 45), fly(ePP_CF, 45)}), ePP_SS);
    EXPECT_EQ(WhoTakes({fly(ePP_SS, 55), fly(ePP_CF, 55)}), ePP_CF);
    EXPECT_EQ(WhoTakes({fly(ePP_P, 19), fly(ePP_SS, 19)}), ePP_SS);
    // The shortstop's offer is for a grounder, and being earlier with it does not take the fly
    // from the pitcher.
    EXPECT_EQ(WhoTakes({fly(ePP_P, 19), {ePP_SS, 1}}), ePP_P);
}

TEST_F(CatchingTest, AGrounderBelongsToTheEarliestUnlessHeIsNeededAtHisBase) {
    WalkOut();
    Instance::INFO_CONTAINER().LRValue = 33;
    // This far out the earlier time does not decide: the shortstop would be there after 2 s, the
    // centre fielder after 3 s, and the centre fielder takes it.
    EXPECT_EQ(WhoTakes({{ePP_SS, 2, {0, 0, 60}}, {ePP_CF, 3, {0, 0, 70}}}), ePP_CF);
    // The first baseman would be first at 1.5 s, but he is wanted at his base. He takes the ball
    // when the others need 2.6 s or more, and leaves it when they need 2.4 s; then NoHustleFlag is
    // set on him, and of two equal times the second baseman's wins over the pitcher's.
    EXPECT_EQ(WhoTakes({{ePP_P, 2.6f}, {ePP_1B, 1.5f}, {ePP_2B, 3.1f}}), ePP_1B);
    EXPECT_FALSE(Fielder(ePP_1B).NoHustleFlag);
    EXPECT_EQ(WhoTakes({{ePP_P, 2.4f}, {ePP_1B, 1.5f}, {ePP_2B, 2.4f}}), ePP_2B);
    EXPECT_TRUE(Fielder(ePP_1B).NoHustleFlag);
    EXPECT_EQ(WhoTakes({{ePP_3B, 1.5f}, {ePP_SS, 1.9f}}), ePP_3B);

    // The other standing turns it round: the first baseman now keeps the ball that he left before,
    // and the third baseman leaves his to a shortstop who needs 1.9 s, but not to one who needs
    // 2.1 s.
    WalkOut({"2"});
    Instance::INFO_CONTAINER().LRValue = 33;
    EXPECT_EQ(WhoTakes({{ePP_1B, 1.5f}, {ePP_2B, 2.4f}}), ePP_1B);
    EXPECT_EQ(WhoTakes({{ePP_3B, 1.5f}, {ePP_SS, 1.9f}}), ePP_SS);
    EXPECT_EQ(WhoTakes({{ePP_3B, 1.5f}, {ePP_SS, 2.1f}}), ePP_3B);
}

// The ball jumps into the glove at the planned time, so a wrong run would show nowhere in the figures.
TEST_F(CatchingTest, WhoeverFieldsABallIsThereWhenItComes) {
    const Match::BattedBall balls[] = {{60, -20, 5},   {120, -8, -20}, {150, -3, 25},  {160, 4, -30},
                                       {110, 20, 10},  {150, 15, -20}, {140, 30, -15}, {170, 19, 15},
                                       {165, 14, -37}, {100, 60, 20},  {125, 45, 40}};
    for (auto ball : balls) {
        float gap = -1;
        Vec3 lastSeen{0};
        TakeUp().afterStep = [&] {
            // Measures once, on the first step after the rewind on which somebody holds the ball.
            // lastSeen is written after this check, so it still has the ball's place from the step
            // before, when it had not yet jumped into the glove.
            if (gap < 0 && Defense().isAfterRewind && Defense().holder())
                gap = FlatDistance(Defense().holder()->FootStepPos(), lastSeen);
            lastSeen = Instance::BALL_MANAGER().GetBallPos();
        };
        const Turn& turn = game->PlayTurn(Script::Hit(ball));
        // A gap of -1 means that nobody ever held the ball, so the lower limit catches that as
        // well.
        EXPECT_THAT(gap, testing::AllOf(testing::Ge(0), testing::Lt(2.3f))) << Match::PlayByPlay::Tell(turn);
    }
}

// Though a hit is played twice.
TEST_F(CatchingTest, WhoSlidesForABallIsHeardOnce) {
    struct Ear : CallBackManager::SoundPlayAction {
        void PlayEffectSound(Mechanism_Effect_Sound type) override {
            slides += type == Mechanism_Effect_Sound::DefenderSliding;
        }
        int slides = 0;
    } ear;
    TakeUp();
    // The ear is given to the game that TakeUp has just made, so it must come after that call.
    Instance::CALLBACK_MANAGER().SetSoundPlayAction(ear);
    game->PlayTurn(Script::Hit({150, -3, 18}));
    EXPECT_EQ(ear.slides, 1);
    game.reset();  // it still listens with that ear
}

TEST_F(CatchingTest, AFumbledGrounderIsPickedUpAndCharged) {
    TakeUp();
    Instance::OPTION().SetFlag(Flag::Always_Safe_Catch);
    // At 100 the fumble is certain and does not hang on chance.
    Keep([](DPlayer& player) { player.EasyCatch_Fumble_Probability = 100; });
    const Turn& turn = game->PlayTurn(Script::Hit({105, -12, -21}));
    SCOPED_TRACE(Match::PlayByPlay::Tell(turn));
    ASSERT_FALSE(turn.holders.empty());
    // The first to hold the ball is the one who fumbled it. The turn must carry both marks, E and
    // ROE, and no out.
    EXPECT_TRUE(Fielder(turn.holders[0].role).Fumbled);
    EXPECT_EQ(turn.outs, 0);
    EXPECT_TRUE(turn.Has(GameSituationType::E));
    EXPECT_TRUE(turn.Has(GameSituationType::ROE));
}

TEST_F(CatchingTest, AMissedDiveIsNoOutAndTheBallIsRunDown) {
    TakeUp();
    Instance::OPTION().SetFlag(Flag::Always_Dynamic_Catch);
    Keep([](DPlayer& player) { player.Outfielder_Diving_Fail_Probability = 100; });
    const Turn& turn = game->PlayTurn(Script::Hit({145, 30, 8}));
    SCOPED_TRACE(Match::PlayByPlay::Tell(turn));
    EXPECT_EQ(turn.outs, 0);
    // The miss counts against the centre fielder, but any outfielder may be the one who runs the
    // ball down.
    EXPECT_EQ(Fielder(ePP_CF).ErrorCount, 1);
    ASSERT_FALSE(turn.holders.empty());
    EXPECT_TRUE(Utility::IsOutFielder(turn.holders[0].role));
}

TEST_F(CatchingTest, TheOtherSideRebuildsTheSamePlan) {
    TakeUp().PlayTurn(Script::Hit({150, 8.5f, -13}));
    DHitCatchManager& catching = Defense().HIT_CATCH_MANAGER();
    // This has to be a copy, because Setup_By_Network writes a new plan into the same Info.
    const DHitCatchInfo sent = catching.Info;
    EventHitCatch message = catching.ToEvent();
    catching.Setup_By_Network(message);
    // Only these fields are compared: they are the ones that must survive the way through the
    // message.
    auto essence = [](const DHitCatchInfo& plan) {
        return std::tuple(plan.Player, plan.Type, plan.Position.x, plan.Position.z, plan.Time, plan.MotionInfo,
                          plan.MoveType, plan.IsFly, plan.IsLinedrive);
    };
    EXPECT_TRUE(sent.IsLinedrive);
    EXPECT_EQ(essence(catching.Info), essence(sent));

    message.catchType = DEFENSE_HIT_CATCH_TYPE::Ground_Easy_Fumble;
    // No motion goes by this number, so the plan falls back on the standing one instead of having
    // none.
    message.MotionParameter = 77;
    catching.Setup_By_Network(message);
    EXPECT_TRUE(catching.IsCatchFail());
    EXPECT_EQ(catching.MotionData()->ParameterValue, HitCatchMotion::standing);
    // A batter is no fielder, so the message is turned down and the plan does not count as set up.
    message.defenseRole = ePP_BATTER;
    catching.Setup_By_Network(message);
    EXPECT_FALSE(catching.SetupDone);
}

TEST_F(CatchingTest, AReceivedPlayWaitsUntilItsFielderHasTheBall) {
    WalkOut();
    const DRunToBaseManager& run = Defense().RUN_TO_BASE_MANAGER();
    // Both runs are for the shortstop and are kept back. While the second baseman has the ball
    // PlayReserve starts nothing; once the shortstop has it, each call starts one run, in the
    // order received.
    for (MBaseType base : {MBaseType::Base2, MBaseType::Base3}) MPlaySetter::OnDefenderRunToBase({ePP_SS, base, 1, 3});
    Defense().SetBallHavePlayer(ePP_2B);
    Defense().PlayReserve();
    EXPECT_FALSE(run.SetupDone);
    Defense().SetBallHavePlayer(ePP_SS);
    for (MBaseType base : {MBaseType::Base2, MBaseType::Base3}) {
        Defense().PlayReserve();
        EXPECT_EQ(run.Base(), base);
    }
}

TEST_F(CatchingTest, TheFirstRowThatFitsAndHasAMotionIsChosen) {
    using Is = HIT_CATCH_CONDITION_TYPE;
    WalkOut();
    DHitCatchInfo plan;
    plan.Setup(Fielder(ePP_SS), true, {0, 0, 40}, 2, 150, HIT_CATCH_SPEED_TYPE::SafeSpeed);
    // The plan is a fly to the shortstop, at height 150 after 2 s. Row 1 fails since the height
    // must be below its maximum, row 2 since he is an infielder, and row 3 asks for nothing but
    // names a motion that does not exist. Row 4 fits, as a height equal to the minimum and 2 s
    // against 2000 ms are still allowed. Row 5 would fit too but comes later.
    const DHitCatchCondition rows[] = {
        {1, 1001, {{Is::IsFly, 1}, {Is::BallHeightMax, 150}}},
        {2, 1002, {{Is::InFielder, 0}}},
        {3, 77, {}},
        {4, 1003, {{Is::BallHeightMin, 150}, {Is::MaxCatchTime, 2000}, {Is::Random, 99}}},
        {5, 1004, {}}};
    EXPECT_EQ(DHitCatchFunc::CheckCondition(rows, plan)->ParameterValue, 1003);
    // Without row 4 there is nothing to choose, and the answer is null, which a caller has to
    // expect.
    EXPECT_FALSE(DHitCatchFunc::CheckCondition(std::span(rows).first(3), plan));
}

TEST_F(CatchingTest, TheTablesHaveWhatTheCodeAsksForByNumber) {
    using enum AIDefenseConstantsType;
    // The code looks these motions up by number, so a row taken out of the table would be missed
    // only during play.
    for (int key : {1, 101, 4001, 10110, 20000, 20010, 20011, 20012, 20013, 90011, 90012, 90013})
        EXPECT_TRUE(DHitCatchMotionInfoTBL::GetData(key)) << key;
    for (auto& stadium : StadiumTBL::GetDatas()) {
        for (auto group : {Default_Formation_ID, HomeRun_Formation_ID})
            EXPECT_TRUE(
                DefenseFormationTBL::GetFormationData_ByGroupTID(stadium.TID, int(AIDefenseConstTBL::GetData(group))));
        // Each fielder's spot must be more than 10 m inside the wall, measured in the direction in
        // which he stands from home.
        for (const FormationData& formation : DefenseFormationTBL::GetDataList_ByStadium(stadium.TID))
            for (Vec3 spot : formation.position)
                EXPECT_LT(glm::length(spot) + 10, FieldShape::Of(stadium.TID).ToWall(Heading(spot))) << formation.TID;
    }
}

TEST(FielderSidesTest, TheForehandIsTheSideOfTheGlove) {
    using enum DEFENSE_DIRECTION;
    using namespace DPlayerFunc;
    using Classify = Side (*)(Vec3, bool, Vec3);
    // Each row has a way of sorting, an angle and the side expected for either hand. With
    // CalcDirection 44 degrees is still in front for both, while 60 degrees to the left is the
    // forehand of a right-hander, who wears the glove there, and the backhand of a left-hander.
    const struct {
        Classify classify;
        float toHisLeft;
        DEFENSE_DIRECTION rightHander, leftHander;
    } cases[] = {
        {CalcDirection, 44, Front, Front},
        {CalcDirection, 60, ForeHand, BackHand},
        {CalcDirection, -136, Back, Back},
        {CalcDirection_WideForeHand, 40, ForeHand, Front},
        {CalcDirection_WideForeHand, -140, Back, ForeHand},
        {CalcDirection_WideSide, -31, BackHand, ForeHand},
        {CalcDirection_Narrow_Side, 121, Back, Back},
        {CalcDirection_Tag, 179, ForeHand, BackHand},
        {CalcDirection2, -30, Front_BackHand, Front_ForeHand},
        {CalcDirection2, 160, Back, Back},
        {CalcDirection_ThrowCatchWide, 160, Back_ForeHand, Back_BackHand},
    };
    constexpr Vec3 ahead{0, 0, 1};
    for (auto& each : cases) {
        // Yaw grows to the right, so an angle to his left is passed with a minus.
        Vec3 direction = Forward(Yaw(-each.toHisLeft));
        EXPECT_EQ(each.classify(ahead, false, direction).dir, each.rightHander) << each.toHisLeft;
        EXPECT_EQ(each.classify(ahead, true, direction).dir, each.leftHander) << each.toHisLeft;
    }
    // Here the point comes before the way he looks. He is turned 60 degrees to the left, so what
    // lies straight ahead of the field is on his right, the backhand of a right-hander.
    EXPECT_EQ(CalcDirection(Vec3(0), ahead, Forward(Yaw(-60)), false).dir, BackHand);
}
}  // namespace
}  // namespace Tavo::Mechanism
