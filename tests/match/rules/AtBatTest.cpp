#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/core/Chance.h"
#include "engine/tables/BallDataTBL.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/rules/GameUtil.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/PlayerTendency.h"
#include "match/rules/RuleValues.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/atbat/SwingFault.h"
#include "match/rules/tables/PitchingTables.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct AtBatTest : MatchTest {
    using Zone = Batting::HitZone;

    // With a batter in the box, who has just taken a ball.
    void BatterUp(const Standing& standing = {}) {
        TakeUp(standing).PlayTurn(Script{.pitch = Script::Pitch::Ball});
        Instance::gameMgr->gameForce->End();
    }
    static GameAct& act() { return *Instance::gameMgr->gameAct; }
    static Player& batter() { return *Instance::attackTeam().curBatter(); }
    static Player& pitcher() { return *Instance::defenseTeam().pitcher(); }
    static Vec3 OverThePlate(Vec2 fromCenter = {0, 0}) { return {MatchUtility::strikeZoneCenter() + fromCenter, 0}; }
};

TEST_F(AtBatTest, TheComputerAimsIntoTheAreaThatItChose) {
    BatterUp();
    for (int area = +strikezoneArea::top_left; area < +strikezoneArea::total; ++area)
        for (int i = 0; i < 200; ++i) {
            const Vec2 aim = MatchUtility::GetPitchPos(strikezoneArea(area), float(40 + i % 60));
            ASSERT_EQ(+MatchUtility::GetStrikeZoneArea(aim), area) << aim.x << " " << aim.y;
        }
}

TEST_F(AtBatTest, EveryCatcherCallsForAsManyStrikesAsHisColumnSays) {
    constexpr int calls = 1000;
    BatterUp();
    for (bool isMyTeam : {false, true}) {
        Instance::defenseTeam().teamInfo->myTeam = isMyTeam;
        Instance::defenseTeam().controlType = isMyTeam ? ControlType::Player : ControlType::AI;
        for (auto [balls, row] : {std::pair(0, PitchAI::AIPitchingInside_First), {3, PitchAI::AIPitchingInside_0S3B}}) {
            Instance::gameInfo().SetBallCount(balls), Instance::gameInfo().SetStrikeCount(0);
            int strikes = 0;
            for (int i = 0; i < calls; ++i) strikes += MatchUtility::IsAIStrikePitching();
            EXPECT_NEAR(100.0f * float(strikes) / calls, AIPitcherPlayTBL::GetValue(row, isMyTeam), 5) << balls;
        }
    }
}

TEST_F(AtBatTest, PitchesCrossThePlateWhereTheyWereAimedAndBreakByTheArm) {
    constexpr int sinker = 100002, slider = 100004;
    BatterUp();
    // How far toward first base the ball is, half way, from the straight line.
    auto bulge = [](int pitch, float movement, Vec3 hand, Vec3 aim) {
        auto& path = Engine::Instance::BALL_MANAGER().BuildSplinePoint_Sample(*BallDataTBL::GetBallData(pitch, true),
                                                                              movement, hand, aim);
        float ratio = 0.8f;
        while (ratio < 1 && path.FindPosition(ratio).z > 0) ratio += 0.001f;
        EXPECT_LT(glm::distance(path.FindPosition(ratio), aim), 0.04f) << pitch;
        EXPECT_LT(path.FindPosition(1).z, Value(Common::Distance_Push_Foul_Max)) << "or nobody could be too late";
        const Vec3 half = path.FindPosition(0.5f);
        return half.x - std::lerp(aim.x, hand.x, half.z / hand.z);
    };
    for (auto& pitch : BallDataZeroTBL::GetDatas())
        for (Vec3 hand : {Vec3(-0.45f, 1.85f, 17), Vec3(0.85f, 0.8f, 17)})
            for (Vec2 spot : {Vec2(-0.3f, -0.4f), Vec2(0.3f, 0.3f)})
                bulge(pitch.TID, spot.x > 0, hand, OverThePlate(spot));
    for (float arm : {-0.5f, 0.5f}) {
        EXPECT_LT(bulge(sinker, 1, {arm, 1.85f, 17}, OverThePlate()) * arm, -0.03f) << "it runs to the arm's side";
        EXPECT_GT(bulge(slider, 1, {arm, 1.85f, 17}, OverThePlate()) * arm, 0.01f);
    }
}

TEST_F(AtBatTest, EveryPitchHasItsMomentToSwing) {
    using namespace Engine;
    BatterUp();
    const Spline& flight = Engine::Instance::BALL_MANAGER().splineBall;
    float& flightTime = Engine::Instance::INFO_CONTAINER().pitchBallReachTime;
    const float met = (Value(Common::Distance_Pull_Hit) + Value(Common::Distance_Push_Hit)) / 2;
    for (auto& pitch : BallDataZeroTBL::GetDatas()) {
        Engine::Instance::BALL_MANAGER().BuildSplinePoint_Sample(pitch, 0.5f, {-0.45f, 1.85f, 17}, OverThePlate());
        for (float seconds : {0.4f, 0.55f}) {
            flightTime = seconds;
            const float press = SwingMoment(), contact = press + Value(Common::Swing_Time_Variable);
            EXPECT_NEAR(flight.FindPosition(contact / seconds).z, met, 0.08f) << pitch.TID;
            EXPECT_NEAR(WayToSwing(flight.FindPosition(press / seconds).z), 0, 0.01f) << "the ring has closed";
            EXPECT_NEAR(Lateness(press), 0, 0.01f);
            EXPECT_LT(Lateness(seconds), Lateness(seconds + 0.1f)) << "also when the ball has passed";
        }
    }
}

TEST_F(AtBatTest, ASpoiltReleaseHangsOrGoesIntoTheDirt) {
    BatterUp();
    const Vec2 corner = MatchUtility::strikeZoneSize().max;
    const PitchInfo& pitch = Instance::gameInfo().pitchInfo();
    auto release = [&](PitchRelease grade) {
        act().pitching.SelectPitch(0, corner, grade), act().pitching.OnPitchInfo();
    };

    release(PitchRelease::Missing);
    EXPECT_EQ(pitch.carelessPitch, CarelessPitchType::CenterPitch);
    EXPECT_EQ(pitch.pitchPos, MatchUtility::strikeZoneCenter());
    EXPECT_EQ(pitch.pitchTID, pitcher().playerAttribute->GetFirstPitchTID());
    release(PitchRelease::Bad);
    EXPECT_EQ(pitch.pitchPos, Vec2(corner.x, 0.1f));
    release(PitchRelease::Best);
    EXPECT_LE(glm::distance(pitch.pitchPos, corner), 1.5f * MatchUtility::GetPitchControlRange(corner));
    EXPECT_THAT(GameUtil::CalcPitchSpeedForUI(pitch.ballReachTime), testing::AllOf(testing::Gt(135), testing::Lt(166)));
}

TEST_F(AtBatTest, UnderTheSecondControlsOnlyABadReleaseGoesAstray) {
    using enum GameSetting::PITCHER_BATTER_CONTROL_TYPE;
    BatterUp();
    GameSetting::pitcherBatterControlType = New;
    const Vec2 corner = MatchUtility::strikeZoneSize().max;
    const PitchInfo& pitch = Instance::gameInfo().pitchInfo();
    for (PitchRelease grade : {PitchRelease::Missing, PitchRelease::Normal, PitchRelease::Best, PitchRelease::Bad}) {
        act().pitching.SelectPitch(0, corner, grade), act().pitching.OnPitchInfo();
        EXPECT_EQ(pitch.carelessPitch != CarelessPitchType::Max, grade == PitchRelease::Bad) << NameOf(grade);
        EXPECT_EQ(pitch.pitchPos, corner) << NameOf(grade);
    }
    GameSetting::pitcherBatterControlType = Classic;
}

TEST_F(AtBatTest, WhereAndWhenTheBatMeetsTheBall) {
    BatterUp();
    Instance::attackTeam().controlType = ControlType::Player;  // who never misses by chance alone
    const float early = Value(Common::Distance_Pull_Foul_Max), late = Value(Common::Distance_Push_Foul_Max);
    const std::pair<Batting::Contact, Zone> swings[] = {
        {{OverThePlate(), {0, 0}, -1}, Zone::Fixed},
        {{OverThePlate(), {Value(Bat::RandZoneWidth) * 0.51f, 0}, 0}, Zone::None},
        {{{0, 0.8f, early - 0.1f}, {0, 0}, -1.5f}, Zone::Foul},
        {{{0, 0.8f, early + 0.1f}, {0, 0}, -1.7f}, Zone::None},
        {{{0, 0.8f, late + 0.1f}, {0, 0}, 1.2f}, Zone::Foul},
        {{{0, 0.8f, late - 0.05f}, {0, 0}, 1.4f}, Zone::None},
    };
    for (auto& [contact, zone] : swings) EXPECT_EQ(act().batting.CheckHitZone(contact), zone) << contact.timing;

    act().batting.isPredictionHit = true;
    for (int i = 0; i < 50; ++i)
        ASSERT_THAT(act().batting.CheckHitZone({OverThePlate({0.4f, 0})}), testing::AnyOf(Zone::Rand, Zone::Foul))
            << "a ball that he expected is met, but outside the zone never well";
}

TEST_F(AtBatTest, TheUserLearnsWhyHeMissedOrFouled) {
    BatterUp();
    Instance::attackTeam().teamInfo->myTeam = true;
    Instance::attackTeam().controlType = ControlType::Player;
    GameInfo& game = Instance::gameInfo();
    const struct {
        float timing;
        Vec2 offset;  // of the ball from the bat
        bool isFoul;
        SwingFault fault;
    } swings[] = {{-1.1f, {0, 0.4f}, false, SwingFault::Early},  {1.1f, {0, 0}, false, SwingFault::Late},
                  {-0.8f, {0, 0.4f}, false, SwingFault::Under},  {-0.8f, {0, 0}, true, SwingFault::Early},
                  {0.8f, {0, -0.4f}, false, SwingFault::Over},   {0.8f, {0, 0}, true, SwingFault::Late},
                  {-0.4f, {0, 0.2f}, true, SwingFault::Under},   {0.4f, {0, -0.2f}, true, SwingFault::Over},
                  {0, {0.5f, 0.1f}, false, SwingFault::Reach}};
    for (auto& [timing, offset, isFoul, fault] : swings) {
        game.isSwing = true;
        act().batting.lastContact = {OverThePlate(), offset, timing};
        Engine::Instance::INFO_CONTAINER().isHit = isFoul;
        game.SetFoul(isFoul);
        EXPECT_EQ(FaultOfSwing(), fault) << timing << " " << offset.y;
    }
    game.SetFoul(false);
    Engine::Instance::INFO_CONTAINER().isHit = true;
    EXPECT_EQ(FaultOfSwing(), SwingFault::None);

    game.isSwing = Engine::Instance::INFO_CONTAINER().isHit = false;
    act().batting.lastPress.reset();
    EXPECT_EQ(FaultOfSwing(), SwingFault::None) << "he let it pass";
    act().batting.lastPress = 1.0f;
    EXPECT_EQ(FaultOfSwing(), SwingFault::Late) << "he pressed when it had passed";
    act().batting.lastPress = Batting::beforeRelease;
    EXPECT_EQ(FaultOfSwing(), SwingFault::Early) << "he pressed during the wind-up";
    Engine::Instance::INFO_CONTAINER().isHitByPitch = true;
    EXPECT_EQ(FaultOfSwing(), SwingFault::None) << "the ball was never his to hit";
}

TEST_F(AtBatTest, EarlyIsPulledAndUnderTheBallIsLifted) {
    BatterUp();
    auto hit = [](Vec2 offset, float timing, Zone zone = Zone::Fixed, Vec2 place = {0, 0}) {
        return act().batting.CalcHitInfo({OverThePlate(place), offset, timing, zone});
    };
    for (bool isLeft : {false, true}) {
        batter().isLeftHand = isLeft;
        const float pulledSide = isLeft ? 1 : -1;
        EXPECT_GT(hit({0, 0}, -0.5f).LRValue * pulledSide, 15);
        EXPECT_LT(hit({0, 0}, 0.5f).LRValue * pulledSide, -15);
    }
    const HitInfo square = hit({0, 0}, 0);
    EXPECT_GT(hit({0, 0.08f}, 0).LHValue, square.LHValue + 15);
    EXPECT_LT(hit({0, -0.08f}, 0).LHValue, square.LHValue - 15);
    EXPECT_LT(hit({0.22f, 0}, 0, Zone::Rand).hitForce, 0.7f * square.hitForce);
    EXPECT_LT(hit({0, 0}, 0, Zone::Rand, {0.5f, 0}).hitForce, 0.8f * square.hitForce);
    for (int i = 0; i < 50; ++i) {
        const HitInfo tipped = hit({0, 0}, 0, Zone::Foul);
        ASSERT_TRUE(tipped.LHValue > 90 || std::abs(tipped.LRValue) > 45);
    }
}

TEST_F(AtBatTest, AThirdStrikeInTheDirtLetsHimRunIfHeSwungAndFirstIsOpen) {
    const struct {
        Standing standing;
        bool isSwing;
        HitResult result;
    } pitches[] = {{{"2", 0, 0, 2}, true, HitResult::NotOut},
                   {{"1", 1, 0, 2}, true, HitResult::StrikeOut},
                   {{"1", 2, 0, 2}, true, HitResult::NotOut},
                   {{"", 0, 0, 1}, true, HitResult::Strike},
                   {{"", 0, 0, 2}, false, HitResult::StrikeOut}};
    for (auto& [standing, isSwing, result] : pitches) {
        game.reset();
        BatterUp(standing);
        GameInfo& info = Instance::gameInfo();
        info.SetPitchInfo({.carelessPitch = CarelessPitchType::WildPitch});
        info.isSwing = isSwing;
        EXPECT_EQ(GameAct::CalcNonHitResult(info, MatchUtility::strikeZoneCenter()), result) << standing.runners;
    }
}

TEST_F(AtBatTest, WithTwoOutAndAFullCountForcedRunnersGo) {
    for (auto [runners, go] : {std::pair("1", true), {"12", true}, {"123", true}, {"3", false}}) {
        game.reset();
        BatterUp({runners, 2, 2, 2});
        for (char base : std::string_view(runners))
            EXPECT_EQ(act().steal.IsEnableStealAI(offenseRoles[base - '0']), go) << runners;
    }
}

TEST_F(AtBatTest, SomeRunnersStrayAndSomeOfThemAreNoticed) {
    constexpr int pitches = 1000;
    for (auto [runners, held] :
         {std::pair("1", BaseType::Base_1), {"13", BaseType::Base_1}, {"2", BaseType::Base_2}, {"23", BaseType::Max}}) {
        game.reset();
        BatterUp({runners});
        int strayed = 0, noticed = 0;
        for (int i = 0; i < pitches; ++i) {
            act().overLead.OnResetRunner();
            act().overLead.CheckOverLeadByAI();
            const bool isFar = std::ranges::count(act().overLead.isOverLead, true) > 0;
            act().hold.holdBase = BaseType::Max;
            act().hold.OnHoldBase();
            const BaseType thrownTo = act().hold.holdBase;
            ASSERT_TRUE(thrownTo == BaseType::Max || (isFar && thrownTo == held)) << runners;
            strayed += isFar;
            noticed += thrownTo != BaseType::Max;
        }
        EXPECT_EQ(strayed > 0, held != BaseType::Max) << runners;
        EXPECT_EQ(noticed > 0, held != BaseType::Max) << runners;
        EXPECT_LE(noticed, strayed);
        EXPECT_LT(strayed, pitches / 5) << "now and then";
    }
}

TEST_F(AtBatTest, NobodyStealsIntoAManWhoStays) {
    BatterUp({"123"});
    for (bool isHomeStolen : {false, true}) {
        for (auto role : runnerRoles) act().steal.SetStealRunner(role, role != ePP_RUNNER_3B || isHomeStolen);
        act().steal.OnVerifyStealState();
        for (auto& runner : act().steal.runners) EXPECT_EQ(runner.isSteal, isHomeStolen);
    }
}

TEST_F(AtBatTest, AStealSucceedsAsOftenAsItsOddsSay) {
    constexpr int tries = 240;
    for (const char* base : {"1", "2"}) {
        struct {
            int tries = 0, made = 0;
            float expected = 0;
        } likely, unlikely;
        for (int i = 0; i < tries; ++i) {
            TakeUp({.runners = base, .batter = i % battingOrderCount}, uint64_t(i));
            float odds = 0;
            game->afterStep = [&] {
                if (Instance::gameMgr->GetGameState() == GameStateType::ThrowStart)
                    odds = act().steal.runners[size_t(*base - '1')].safeShare;
            };
            const bool isSafe = game->PlayTurn({{.steals = base}}).Has(GameSituationType::SB);
            auto& kind = odds > 0.5f ? likely : unlikely;
            ++kind.tries;
            kind.made += isSafe;
            kind.expected += odds;
        }
        for (auto& kind : {likely, unlikely}) {
            ASSERT_GT(kind.tries, tries / 5);
            EXPECT_NEAR(float(kind.made) / float(kind.tries), kind.expected / float(kind.tries), 0.1f) << base;
        }
    }
}

TEST_F(AtBatTest, FormAndTheComputersHelpChangeRatings) {
    BatterUp();
    using enum PlayerDetailStat;
    PlayerAttribute& hitter = *batter().playerAttribute;
    const float contact = hitter.GetStat(B_ContactHit, false), impact = hitter.GetStat(B_Impact, false);
    batter().playerBase->SetCondition(ConditionState::Best);
    EXPECT_GT(hitter.GetStat(B_ContactHit, false), contact);
    EXPECT_EQ(hitter.GetStat(B_Impact, false), impact);

    const CorrectionScoreBallanceData help{.b_power = 500};
    hitter.RefreshAttributes(&help);
    EXPECT_EQ(hitter.GetStat(B_Impact, false), impact);
    EXPECT_EQ(hitter.GetStat(B_Impact, true), Value(Common::Stat_Over));
    EXPECT_FALSE(hitter.IsOverStat(B_Impact)) << "only the card buys a bonus";
    hitter.RefreshAttributes({});
}

TEST_F(AtBatTest, ATendencyShowsOnlyInItsSituation) {
    constexpr int clutchBat = 1;
    for (auto [runners, shows] : {std::pair("1", false), {"2", true}}) {
        game.reset();
        BatterUp({runners, 2});
        batter().tendency->data = {PlayerDefineTendencyTBL::GetData(clutchBat)};
        batter().ExecuteTendency();
        HitInfo swing{.hitForce = 300}, bunt = swing;
        batter().tendency->effect.Accept_HitPos(false, swing);
        batter().tendency->effect.Accept_HitPos(true, bunt);
        EXPECT_EQ(swing.hitForce > 300, shows);
        EXPECT_EQ(bunt.hitForce, 300);
    }
}

TEST_F(AtBatTest, AHabitThatShowsRaisesHisRatings) {
    constexpr int iceWater = 9, buntArtist = 6;
    for (auto [runners, shows] : {std::pair("1", false), {"2", true}}) {
        game.reset();
        BatterUp({runners});
        const PlayerAttribute& arm = *pitcher().playerAttribute;
        pitcher().tendency->Reset();
        const float calm = arm.GetStat(PlayerDetailStat::P_Command_Crisis, false);
        pitcher().tendency->data = {PlayerDefineTendencyTBL::GetData(buntArtist),
                                    PlayerDefineTendencyTBL::GetData(iceWater)};
        pitcher().ExecuteTendency();
        EXPECT_EQ(arm.GetStat(PlayerDetailStat::P_Command_Crisis, false) > calm, shows);
        EXPECT_THAT(pitcher().tendency->isShowing, testing::ElementsAre(true, shows, false));
    }
}

TEST_F(AtBatTest, ACalmPitcherLetsGoOfItBetter) {
    using enum PitchRelease;
    constexpr int iceWater = 9;
    BatterUp({"2"});
    pitcher().tendency->data = {PlayerDefineTendencyTBL::GetData(iceWater)};
    pitcher().ExecuteTendency();
    for (auto [own, thrown] : {std::pair(Missing, Normal), {Normal, Good}, {Good, Best}, {Best, Best}, {Bad, Bad}}) {
        act().pitching.SelectPitch(0, {}, own);
        EXPECT_EQ(act().pitching.pitchRelease, thrown) << NameOf(own);
    }
}

TEST_F(AtBatTest, AForcedBallIsDrawnFromThePatternsOfItsKind) {
    for (ForcedType type : {ForcedType::Hit, ForcedType::Out})
        for (int i = 0; i < 50; ++i) EXPECT_EQ(PatternHitTBL::GetRandomData(type).type, +type);
    EXPECT_EQ(PatternHitTBL::GetRandomData(ForcedType(2)).hitForce, 200) << "there is always a ball";
}
}  // namespace
}  // namespace Match
