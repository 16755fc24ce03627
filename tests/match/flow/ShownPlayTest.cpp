#include <set>

#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/ball/SwingMoment.h"
#include "engine/core/InfoContainer.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/Team.h"
#include "match/flow/RunnerOrders.h"
#include "match/flow/modules/PlateWatch.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/atbat/SwingFault.h"
#include "match/rules/tables/AILevelTables.h"
#include "match/screens/batting/SwingCallUI.h"
#include "match/screens/board/OutWords.h"
#include "tests/match/flow/FlowFixture.h"

namespace Match {
namespace {
using enum GameStateType;

struct ShownPlayTest : FlowFixture {};
}  // namespace

TEST_F(ShownPlayTest, WhoStealsABaseIsSeenForTwoSecondsAndThenTheBallAndHeCheersThere) {
    using enum CameraType;
    bool hasStolen = false, hasCheered = false;
    for (uint64_t seed = 1; seed <= 30 && !hasStolen; ++seed) {
        game.emplace(Exhibition::OfSeed(seed), Standing{.runners = "1"});
        Engine::Instance::OPTION().SetFlag(Flag::Disable_ThrowError);
        std::vector<CameraType> shots;
        float firstSeconds = 0;
        game->afterStep = [&] {
            const GameCamera& camera = match().gameCamera();
            if (state() == Control && (shots.empty() || shots.back() != camera.cameraType))
                shots.push_back(camera.cameraType);
            if (state() == Control && shots.size() == 1) firstSeconds = camera.curCamTime;
            const Engine::RunnerAI* runner = Engine::Instance::GetRunner(ePP_RUNNER_1B);
            if (state() != TurnEnd || !runner) return;
            hasCheered |= runner->GetActor()->animator()->state()->path.starts_with("ATTACKER.EVENT.R_STEAL");
        };
        hasStolen = std::ranges::count(game->PlayTurn(Script{.steals = "1"}).situations, GameSituationType::SB) > 0;
        EXPECT_EQ(hasCheered, hasStolen) << "seed " << seed;
        EXPECT_THAT(shots, testing::ElementsAre(testing::AnyOf(Steal_Att_02, Steal_Def_02), Steal_Defense)) << seed;
        EXPECT_NEAR(firstSeconds, 2, 0.1) << seed;
    }
    EXPECT_TRUE(hasStolen);
}

TEST_F(ShownPlayTest, AStealIsSeenAlikeWhenTheUserKeepsTheBall) {
    TakeUpByHand({.runners = "1", .half = InningType::Top});
    match().gameForce->Start();
    match().gameForce->pitchForce = {.pitchPosition = {0, 2, 0}, .isForcePitch = true};
    user().OnSteal(ePP_RUNNER_1B, true);
    user().OnPitch({0, 2}, PitchType::Pitch01, {}, false);
    StepTo(Control);
    std::set<CameraType> shots;
    while (state() == Control) {
        shots.insert(match().gameCamera().cameraType);
        for (Clock::BeginFrame(Clock::step); Clock::BeginStep();) Instance::FixedUpdate();
        Instance::Update();
    }
    EXPECT_THAT(shots, testing::ElementsAre(CameraType::Steal_Def_02, CameraType::Steal_Defense));
    EXPECT_TRUE(ActState::WhoStole());
}

// Who orders his runners himself goes on seeing the ball.
TEST_F(ShownPlayTest, TheUsersManIsSeenAsHeComesHome) {
    for (bool runsByHimself : {true, false}) {
        GameSetting::IsPlayOptionAutoRunning = runsByHimself;
        TakeUpByHand({.runners = "123", .half = InningType::Bottom});
        Bat(single);
        bool isSeen = false;
        StepUntil([&] {
            isSeen |= match().gameCamera().cameraType == CameraType::Contend_home;
            return state() == Score;
        });
        EXPECT_EQ(isSeen, runsByHimself);
    }
}

// The man from third comes home meanwhile, or is out there first.
TEST_F(ShownPlayTest, BothOutsOfADoublePlayAreSeen) {
    constexpr BattedBall toThePitcher{75, -20, 5};
    GameSetting::IsPlayOptionAutoRunning = true;
    for (auto [runners, ball] : {std::pair("13", grounderToShort), {"123", toThePitcher}}) {
        TakeUpByHand({.runners = runners, .half = InningType::Bottom});
        Bat(ball);
        std::vector<CameraType> shotsOfOuts;
        StepUntil([&] {
            if (info().outCount() > int(shotsOfOuts.size())) shotsOfOuts.push_back(match().gameCamera().cameraType);
            return state() == Score || state() == TurnEnd;
        });
        EXPECT_THAT(shotsOfOuts, testing::ElementsAre(CameraType::TraceCamera_02, CameraType::TraceCamera_02))
            << runners;
    }
    GameSetting::IsPlayOptionAutoRunning = false;
}

TEST_F(ShownPlayTest, WhoScoresOnAnOutAtFirstIsSeenAfterIt) {
    GameSetting::IsPlayOptionAutoRunning = true;
    TakeUpByHand({.runners = "3", .half = InningType::Bottom});
    Bat({120, -8, -18});
    std::vector<CameraType> shots;
    StepUntil([&] {
        if (info().outCount() > 0 && (shots.empty() || shots.back() != match().gameCamera().cameraType))
            shots.push_back(match().gameCamera().cameraType);
        return state() == Score;
    });
    GameSetting::IsPlayOptionAutoRunning = false;
    EXPECT_THAT(shots, testing::ElementsAre(CameraType::TraceCamera_02, CameraType::Batter_score_02));
}

// Then how the last man is back if he has taken the lead, late in the game with his whole bench, and else who has
// driven them in.
TEST_F(ShownPlayTest, EachOfTwoRunsIsSeenAndThenWhomTheyAreAbout) {
    GameSetting::IsPlayOptionAutoRunning = true;
    for (auto [inning, lead, lastShot] : {std::tuple(1, 0, CameraType::Batter_score_02),
                                          {8, 0, CameraType::Batter_score_02},
                                          {8, 3, CameraType::Contend_base1}}) {
        TakeUpByHand({.runners = "23", .inning = inning, .half = InningType::Bottom});
        info().AddScore(lead);
        Bat(single);
        std::vector<CameraType> shotsOfRuns;
        StepUntil([&] {
            if (AIFunc::GetRunnerCount(Engine::RunnerCountType::score) > int(shotsOfRuns.size()))
                shotsOfRuns.push_back(match().gameCamera().cameraType);
            return state() == Score;
        });
        EXPECT_THAT(shotsOfRuns, testing::ElementsAre(CameraType::Contend_home, CameraType::Contend_home));
        EXPECT_EQ(match().gameCamera().cameraType, lastShot);
        if (lastShot != CameraType::Batter_score_02) continue;
        const Engine::RunnerAI* scorer =
            Engine::Instance::GetRunner(Engine::Instance::INFO_CONTAINER().LastScoreRunner);
        const Vec3 mark = scorer->GetPosition();
        StepUntil([] { return state() != Score; });
        EXPECT_EQ(scorer->GetPosition(), mark) << "his walk from the plate takes him out of the picture";
    }
    GameSetting::IsPlayOptionAutoRunning = false;
}

// Plays by hand go faster than the clock of the match. Nor does the camera leave the ball before a fielder has that.
TEST_F(ShownPlayTest, NoShotOfARunIsTooShortToBeSeen) {
    constexpr float shortest = 1.45f;  // seconds
    constexpr BattedBall liner{130, 12, 20}, toTheGap{150, 18, -32}, deepFly{140, 38, 10};
    GameSetting::IsPlayOptionAutoRunning = true;
    for (const char* runners : {"3", "2", "23", "13", "123"})
        for (BattedBall ball : {single, liner, toTheGap, deepFly}) {
            TakeUpByHand({.runners = runners, .half = InningType::Bottom});
            Bat(ball);
            StepTo(Control);
            const GameCamera& camera = match().gameCamera();
            CameraType shot = camera.cameraType;
            float seconds = camera.curCamTime;
            StepUntil([&] {
                const bool isCut = camera.cameraType != shot;
                EXPECT_TRUE(!isCut || seconds > shortest * Clock::TimeScale())
                    << runners << ' ' << ball.side << ' ' << NameOf(shot);
                const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
                EXPECT_FALSE(isCut && isLoose) << runners << ' ' << ball.side;
                shot = camera.cameraType;
                seconds = camera.curCamTime;
                return state() == TurnEnd;
            });
        }
    GameSetting::IsPlayOptionAutoRunning = false;
}

// One man has scored, and then the hitter is out at the plate.
TEST_F(ShownPlayTest, NobodyWhoIsOutIsSeenUnderTheNameOfWhoHasScored) {
    GameSetting::IsPlayOptionAutoRunning = true;
    TakeUpByHand({.runners = "2", .half = InningType::Bottom});
    info().AddScore(3);
    Bat({150, 17, -30});
    StepUntil([] {
        if (state() == Control) RunnerOrders().AdvanceAll();
        return state() == Score || state() == TurnEnd;
    });
    GameSetting::IsPlayOptionAutoRunning = false;
    const Engine::RunnerAI* hitter = Engine::Instance::GetRunner(ePP_BATTER);
    ASSERT_TRUE(state() == Score && hitter->isOut);
    EXPECT_EQ(match().gameCamera().cameraType, CameraType::Batter_score_02);
}

// Who orders his fielders himself sees the ball as long as they can do anything about it.
TEST_F(ShownPlayTest, ARivalsManIsSeenAsHeComesHome) {
    for (bool fieldsByItself : {true, false}) {
        GameSetting::IsPlayOptionAutoDefense = fieldsByItself;
        TakeUpByHand({.runners = "123", .half = InningType::Top});
        Dictate(single);
        user().OnPitch({0, 0}, PitchType::Pitch01, {}, false);
        bool isSeen = false;
        StepUntil([&] {
            const bool isAtPlate = match().gameCamera().cameraType == CameraType::Contend_home;
            EXPECT_TRUE(!isAtPlate || isSeen || fieldsByItself || PlateWatch::IsRunCertain());
            isSeen |= isAtPlate;
            return state() == Score;
        });
        EXPECT_TRUE(isSeen);
    }
}

// His dugout is on the side of third base in the top half here, and the umpire in between.
TEST_F(ShownPlayTest, WhoHasScoredGoesRoundTheUmpireToHisDugout) {
    constexpr float shoulders = 0.9f;  // metres from one man's middle to the other's
    GameSetting::IsPlayOptionAutoRunning = true;
    for (InningType half : {InningType::Top, InningType::Bottom}) {
        TakeUpByHand({.runners = "3", .half = half});
        Dictate(single);
        half == InningType::Top ? user().OnPitch({0, 0}, PitchType::Pitch01, {}, false) : user().OnBatterReady();
        StepUntil([] { return state() == Throw && Engine::Instance::BALL_MANAGER().pitchRatio > 0.6f; });
        if (half == InningType::Bottom) user().OnSwing(false);
        const Engine::Judge* umpire = Engine::Instance::JUDGE_MANAGER().GetJudge(Engine::ePP_JUDGE_H);
        float nearest = 100;
        StepUntil([&] {
            const Engine::RunnerAI* scorer = Engine::Instance::GetRunner(Engine::ePP_RUNNER_3B);
            if (scorer && scorer->currState() == Engine::RunnerState::MoveDugOut)
                nearest = std::min(nearest, Engine::FlatDistance(scorer->GetPosition(), umpire->GetPos()));
            return state() == TurnEnd;
        });
        EXPECT_THAT(nearest, testing::AllOf(testing::Gt(shoulders), testing::Lt(10))) << NameOf(half);
    }
    GameSetting::IsPlayOptionAutoRunning = false;
}

// The first baseman throws on at once, and whoever comes back to the base would stand behind his head.
TEST_F(ShownPlayTest, WhoIsOutAtFirstRunsOnToHisDugout) {
    TakeUpByHand({.half = InningType::Bottom});
    Bat(grounderToShort);
    float nearest = 100;
    StepUntil([&] {
        const Engine::RunnerAI* batter = Engine::Instance::GetRunner(Engine::ePP_BATTER);
        if (batter && batter->currState() == Engine::RunnerState::MoveDugOut)
            nearest =
                std::min(nearest, Engine::FlatDistance(batter->GetPosition(),
                                                       Engine::Instance::GetDPlayer(Engine::ePP_1B)->FootStepPos()));
        return state() == BatterAdmission;
    });
    EXPECT_THAT(nearest, testing::AllOf(testing::Gt(3), testing::Lt(10)));
}

TEST_F(ShownPlayTest, AWalkThatForcesARunInShowsTheBatterAlone) {
    for (auto [isHit, isSteal] : {std::pair(false, false), {true, false}, {false, true}}) {
        TakeUpByHand({.runners = "123", .balls = 3, .half = InningType::Bottom});
        match().gameForce->Start();
        match().gameForce->pitchForce = {.pitchPosition = {0, 0.1f, 0}, .isForcePitch = true, .isHitByPitch = isHit};
        if (isSteal) user().OnSteal(ePP_RUNNER_3B, true);
        user().OnBatterReady();
        StepTo(ThrowEnd);
        std::set<CameraType> shots;
        while (state() != BatterAdmission) {
            shots.insert(match().gameCamera().cameraType);
            for (Clock::BeginFrame(Clock::step); Clock::BeginStep();) Instance::FixedUpdate();
            Instance::Update();
        }
        EXPECT_EQ(shots.size(), 1u) << isHit << isSteal;
        EXPECT_EQ(info().homeScore(), 1);
    }
}

// The ball is behind the plate then, and the camera for balls in play would stand right above it.
TEST_F(ShownPlayTest, AfterARunOnAWildPitchTheCameraGoesBackToNoBattedBall) {
    GameSetting::IsPlayOptionAutoRunning = true;
    TakeUpByHand({.runners = "13", .half = InningType::Bottom});
    match().gameForce->Start();
    match().gameForce->pitchForce = {.pitchPosition = {0, 0.1f, 0}, .isForcePitch = true, .isWild = true};
    user().OnBatterReady();
    StepTo(Control);
    std::set<CameraType> shots;
    StepUntil([&] { return state() == Ready2Hit || (shots.insert(match().gameCamera().cameraType), false); });
    GameSetting::IsPlayOptionAutoRunning = false;
    EXPECT_EQ(info().homeScore(), 1);
    EXPECT_THAT(shots, testing::IsSubsetOf(
                           {CameraType::Wild_Pitch_Defense, CameraType::Contend_home, CameraType::Batter_score_02}));
}

TEST_F(ShownPlayTest, TheWordsForASwingSayWhatTheNeedleShows) {
    GameSetting::batterContact = GameSetting::BATTER_CONTACT::Auto;
    std::set<std::string> told;
    for (float off = -0.12f; off < 0.12f; off += 0.01f) {
        TakeUpByHand({.half = InningType::Bottom});
        AIPitcherPlayTBL::level = GameLevel::Normal;
        match().gameForce->Start();
        match().gameForce->pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        user().OnBatterReady();
        StepUntil([&] {
            return state() == Throw && Engine::Instance::BALL_MANAGER().pitchTiming >= Engine::SwingMoment() + off;
        });
        user().OnSwing(false, Engine::SwingMoment() + off);
        StepUntil([] { return state() != Throw; });
        const std::string word = SwingCallUI::Word() + SwingCallUI::ContactWords();
        const float needle = TimingOfSwing();
        const bool isEarly = word == "Early" || word == "A bit early", isLate = word == "Late" || word == "A bit late";
        EXPECT_EQ(isEarly, needle < -inTime) << word << " at " << needle;
        EXPECT_EQ(isLate, needle > inTime) << word << " at " << needle;
        told.insert(word);
    }
    EXPECT_GE(told.size(), 4u);
}

TEST_F(ShownPlayTest, EachOutIsNamed) {
    const struct {
        std::string runners;
        BattedBall ball;
        std::vector<std::string> words;
    } plays[] = {{"", {130, 45, 0}, {"Caught by the centre fielder"}},
                 {"", grounderToShort, {"Out at first"}},
                 {"1", {150, -8, 12}, {"Out at second", "Double play"}}};
    for (auto& [runners, ball, words] : plays) {
        TakeUp({.runners = runners});
        std::vector<std::string> told;
        user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
            if (ruling.result == TurnResult::Out) told.push_back(OutWords());
        });
        game->PlayTurn(Script::Hit(ball));
        EXPECT_EQ(told, words);
    }
}

TEST_F(ShownPlayTest, AFieldersChoiceIsNamed) {
    int choices = 0;
    for (uint64_t seed = 1; seed <= 12; ++seed) {
        game.emplace(Exhibition::OfSeed(seed), Standing{.runners = "1"});
        bool isTold = false;
        user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
            const bool isBatter = ruling.player == Instance::GetPlayer(ePP_BATTER);
            isTold |= ruling.result == TurnResult::Safe && isBatter && ActState::IsFieldersChoice();
        });
        const Turn& turn = game->PlayTurn(Script::Hit({75, -20, 5}));
        const bool isChoice = turn.runners[1].isOut && !turn.runners[0].isOut;
        EXPECT_EQ(isTold, isChoice) << seed;
        choices += isChoice;
    }
    EXPECT_GT(choices, 0);
}

TEST_F(ShownPlayTest, WhoIsOutInSpiteOfAnErrorIsNotCalledSafe) {
    TakeUp();
    std::vector<TurnResult> calls;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        ++Engine::Instance::GetDPlayer(ePP_SS)->ErrorCount;
        calls.push_back(ruling.result);
    });
    game->PlayTurn(Script::Hit(grounderToShort));
    EXPECT_THAT(calls, testing::ElementsAre(TurnResult::Out));
}

TEST_F(ShownPlayTest, AnErrorIsAnnouncedWithItsPlay) {
    TakeUp();
    std::string told;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        if (ruling.hitBases == 0) return;
        EXPECT_EQ(ErrorWords(), "");
        ++Engine::Instance::GetDPlayer(ePP_SS)->ErrorCount;
        told = ErrorWords();
    });
    game->PlayTurn(Script::Hit(single));
    EXPECT_EQ(told, "Error by " + Instance::GetPlayer(ePP_SS)->name());
}

TEST_F(ShownPlayTest, NoRunIsBattedInByAnErrorInPlaceOfTheThirdOut) {
    TakeUp({.runners = "3", .outs = 2});
    Engine::Instance::OPTION().SetFlag(Flag::Disable_ThrowError, false);
    game->afterStep = [] {
        if (auto* shortstop = Engine::Instance::GetDPlayer(ePP_SS)) shortstop->Throw_Wide_Probability = 100;
    };
    const Turn& turn = game->PlayTurn(Script::Hit(grounderToShort));
    EXPECT_EQ(turn.runs, 1);
    EXPECT_EQ(game->Line(turn.half).RBI, 0);
}

TEST_F(ShownPlayTest, WhoReachesOnAnErrorHasNoHitAnywhere) {
    TakeUp();
    Engine::Instance::OPTION().SetFlag(Flag::Disable_ThrowError, false);
    game->afterStep = [] {
        if (auto* shortstop = Engine::Instance::GetDPlayer(ePP_SS)) shortstop->Throw_Wide_Probability = 100;
    };
    std::string told;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        EXPECT_EQ(ruling.result, TurnResult::Safe);
        EXPECT_EQ(ruling.hitBases, 0);
        EXPECT_FALSE(ActState::IsFieldersChoice());
        told = ErrorWords();
    });
    const Player& batter = *Instance::attackTeam().curBatter();
    game->PlayTurn(Script::Hit(grounderToShort));
    EXPECT_EQ(told, "Error by " + Instance::GetPlayer(ePP_SS)->name());
    EXPECT_EQ(batter.batterRec()->AB(), 1);
    EXPECT_EQ(batter.batterRec()->HIT(), 0);
}

TEST_F(ShownPlayTest, TheHitThatWinsTheGameIsNamed) {
    TakeUp({.runners = "3", .inning = 9, .half = InningType::Bottom});
    std::vector<int> hits;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) { hits.push_back(ruling.hitBases); });
    game->PlayTurn(Script::Hit(single));
    EXPECT_THAT(hits, testing::ElementsAre(1));
}

TEST_F(ShownPlayTest, WhoIsSentTooFarOnAHitIsNoFaultOfTheSwing) {
    TakeUpByHand({.half = InningType::Bottom});
    std::string told;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        if (ruling.result == TurnResult::Out) told = OutWords();
    });
    Bat(single);
    StepUntil([] {
        if (state() == Control) RunnerOrders().AdvanceAll();
        return state() == TurnEnd;
    });
    EXPECT_EQ(told, "A hit, but out at second");
}

TEST_F(ShownPlayTest, AnOutThatWasHitInTimeHasItsReason) {
    const std::pair<BattedBall, std::string> plays[] = {{{115, 62, 0}, "too high"},
                                                        {{130, 45, 0}, "within his reach"},
                                                        {{128, 43, 14}, "ran"},
                                                        {grounderToShort, "right at a fielder"},
                                                        {{110, -5, -8}, "on the ground"}};
    for (auto& [ball, words] : plays) {
        TakeUp({});
        std::string told;
        user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
            if (ruling.result == TurnResult::Out) told = OutReason();
        });
        game->PlayTurn(Script::Hit(ball));
        EXPECT_THAT(told, testing::HasSubstr(words));
    }
}
}  // namespace Match
