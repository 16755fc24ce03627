#include <numeric>
#include <set>

#include "cards/records/TeamRecord.h"
#include "engine/actors/Actor.h"
#include "engine/actors/Animator.h"
#include "engine/actors/AnimatorTables.h"
#include "engine/ball/BallManager.h"
#include "engine/ball/SwingMoment.h"
#include "engine/core/GameGlobal.h"
#include "engine/defense/DefenseManager.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/DefaultBatterTBL.h"
#include "engine/umpires/Judge.h"
#include "engine/umpires/JudgeManager.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameJumper.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/flow/modules/PlateWatch.h"
#include "match/flow/rulings/ActState.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/rules/atbat/SwingFault.h"
#include "match/rules/tables/AILevelTables.h"
#include "match/screens/batting/SwingCallUI.h"
#include "match/screens/board/OutWords.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
using enum GameStateType;

struct FlowTest : MatchTest {
    static GameManager& match() { return *Instance::gameMgr; }
    static GameInfo& info() { return Instance::gameInfo(); }
    static GameInterface& user() { return Instance::gameInterface(); }
    static GameStateType state() { return match().GetGameState(); }
    static const GameResult& result() { return Instance::dataMgr->gameResult; }

    // The user has the home club, by hand. The computer neither steals nor picks off.
    void TakeUpByHand(const Standing& standing) {
        game.emplace(Exhibition{.module = PlayModuleType::SinglePlay, .isHomeUser = true, .stadiumTID = 200004},
                     standing);
        for (Flag flag :
             {Flag::Disable_AI_Steal, Flag::Disable_AI_Hold, Flag::Disable_ThrowError, Flag::Disable_Juggle})
            Engine::Instance::OPTION().SetFlag(flag);
        StepTo(Ready2Hit);
    }
    static void Wait(float seconds) {
        for (float time = 0; time < seconds; time += Clock::step) Instance::FixedUpdate();
    }
    template <class Test>
    static void StepUntil(Test isDone) {
        for (int i = 0; !isDone(); ++i) {
            if (i > 1'000'000) throw Error(Format("the match hangs in {0}", NameOf(state())));
            Instance::FixedUpdate();
        }
    }
    // The states on the way there.
    static std::vector<GameStateType> StepTo(GameStateType wanted) {
        std::vector<GameStateType> states;
        StepUntil([&] {
            if (states.empty() || states.back() != state()) states.push_back(state());
            return state() == wanted;
        });
        return states;
    }
    static void Dictate(BattedBall ball) {
        GameForceSystem& force = *match().gameForce;
        force.Start();
        force.pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        force.hitForce = {true, {0, 0.8f, 0}, ball.up, ball.side, ball.kmh / 3.6f / 0.1168f, true};
    }
    // The user's man sends it there.
    static void Bat(BattedBall ball) {
        Dictate(ball);
        user().OnBatterReady();
        StepUntil([] { return state() == Throw && Engine::Instance::BALL_MANAGER().pitchRatio > 0.6f; });
        user().OnSwing(false);
    }
};

constexpr BattedBall homeRun{180, 27, -20}, grounderToShort{160, -5, -14}, single{150, 9, 0}, foul{140, 5, 60};
}  // namespace

TEST_F(FlowTest, TheSameSeedPlaysTheSameGameAtAnyFrameRate) {
    auto playAt = [&](double framesASecond) {
        game.emplace(Exhibition{.seed = 5}, Standing{.inning = 8});
        while (state() != GameExit) {
            for (Clock::BeginFrame(1 / framesASecond); Clock::BeginStep();) Instance::FixedUpdate();
            Instance::Update();
            Instance::LateUpdate();
        }
        return match().gameSituation->Story();
    };
    const std::string story = playAt(50);
    EXPECT_EQ(playAt(13), story);
    EXPECT_EQ(playAt(144), story);
}

TEST_F(FlowTest, EachEndHasItsCeremonyAndItsPitchersOfRecord) {
    constexpr auto bottom = InningType::Bottom;
    const Script strikeOut{.batter = Script::Batter::Misses};
    const struct {
        Standing standing;
        Script script;
        GameStateType ceremony;
        int away, home;
    } cases[] = {
        {{.outs = 2, .strikes = 2, .inning = 9, .homeRuns = 1}, strikeOut, WinningDefense, 0, 1},
        {{.outs = 2, .strikes = 2, .inning = 12, .half = bottom}, strikeOut, Draw, 0, 0},
        {{.runners = "23", .outs = 2, .inning = 9, .half = bottom}, Script::Hit(single), GoodBye_Hit, 0, 1},
        {{.runners = "123", .balls = 3, .inning = 10, .half = bottom}, {Script::Pitch::Ball}, GoodBye_Hit, 0, 1},
        {{.runners = "3", .inning = 9, .half = bottom}, {Script::Pitch::InTheDirt}, GoodBye_BaseRunning, 0, 1},
        {{.runners = "12", .inning = 9, .half = bottom, .awayRuns = 1}, Script::Hit(homeRun), GoodBye_HomeRun, 1, 3},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(NameOf(each.ceremony));
        std::vector<GameStateType> states;
        TakeUp(each.standing).afterStep = [&] { states.push_back(state()); };
        int exits = 0;
        user().OnGameEnd.Add([&](auto) { ++exits; });
        game->PlayTurn(each.script);
        ASSERT_TRUE(game->isOver());
        game->PlayToEnd();
        StepTo(GameExit);

        EXPECT_THAT(states, testing::Contains(each.ceremony));
        EXPECT_EQ(std::pair(result().awayScore(), result().homeScore()), std::pair(each.away, each.home));
        EXPECT_EQ(result().homeTeamRecord->GetTeamBatterRecord().GetRecord(BatterRecordType::Runs),
                  each.home - each.standing.homeRuns);
        EXPECT_EQ(result().winPitcherTID, each.ceremony == Draw ? 0 : result().homeStarterTID);
        EXPECT_EQ(result().losePitcherTID, each.ceremony == Draw ? 0 : result().awayStarterTID);
        EXPECT_EQ(exits, 1);
    }
}

// So far behind, the bench has no celebration after which everybody is sent off.
TEST_F(FlowTest, WhoGreetsAHomeRunIsGoneBeforeTheNextBatter) {
    auto active = [] {
        return std::ranges::count_if(Instance::attackTeam().batters, [](const Player* player) {
            return player && player->actor && player->actor->isActive();
        });
    };
    TakeUp({.inning = 6, .homeRuns = 9});
    bool isGreeted = false;
    game->afterStep = [&] {
        if (state() != Score || std::exchange(isGreeted, true)) return;
        match().gameDirection->PlayDirection(IngameDirectionType::HomeRun_Score1);
        EXPECT_GE(active(), 2);  // somebody waits for him
    };
    game->PlayTurn(Script::Hit(homeRun));
    StepTo(Ready2Hit);
    EXPECT_TRUE(isGreeted);
    EXPECT_EQ(active(), 1);
}

TEST_F(FlowTest, TwoClicksEndTheCheeringOfAHomeRun) {
    TakeUpByHand({.half = InningType::Bottom});
    Bat(homeRun);
    StepTo(HomeRun);
    match().gameJumper->OnSkip();
    Wait(0.1f);
    EXPECT_EQ(state(), Score) << "the runs are told in any case";
    match().gameJumper->OnSkip();
    Wait(0.1f);
    EXPECT_EQ(state(), TurnEnd);
}

TEST_F(FlowTest, CaughtStealingForTheThirdOutLeavesTheBatterToLeadOff) {
    const Player* batter = TakeUp({.runners = "3", .outs = 2, .balls = 2}).PlayTurn(Script{.steals = "3"}).batter;
    ASSERT_EQ(game->turn().outs, 3);
    StepTo(Ready2Hit);
    EXPECT_EQ(match().awayTeam->curBatter(), batter);
    EXPECT_EQ(batter->batterRec()->GetRecord(BatterRecordType::Bat), 0);
    EXPECT_EQ(info().ballCount(), 0);
}

// Against another person the call may come when his own game has long seen him there.
TEST_F(FlowTest, WhoIsOutAtTheBaseThatHeStoleHasStolenNothing) {
    TakeUp({.runners = "3"}).afterStep = [] {
        Engine::RunnerAI* runner = Engine::Instance::GetRunner(ePP_RUNNER_3B);
        if (runner && runner->isOut) runner->currentBase = runner->targetBase;
    };
    EXPECT_THAT(game->PlayTurn(Script{.steals = "3"}).situations, testing::ElementsAre(GameSituationType::CS));
}

TEST_F(FlowTest, WhoStealsABaseCheersThereAndTheCameraStaysWithHim) {
    using enum GameSituationType;
    bool hasStolen = false, hasCheered = false;
    CameraType lastShot{};
    for (uint64_t seed = 1; seed <= 30 && !hasStolen; ++seed) {
        game.emplace(Exhibition::OfSeed(seed), Standing{.runners = "1"});
        Engine::Instance::OPTION().SetFlag(Flag::Disable_ThrowError);
        game->afterStep = [&] {
            const Engine::RunnerAI* runner = Engine::Instance::GetRunner(ePP_RUNNER_1B);
            if (state() != TurnEnd || !runner) return;
            hasCheered |= runner->GetActor()->animator()->state()->path.starts_with("ATTACKER.EVENT.R_STEAL");
            lastShot = match().gameCamera().cameraType;
        };
        hasStolen = std::ranges::count(game->PlayTurn(Script{.steals = "1"}).situations, SB) > 0;
        EXPECT_EQ(hasCheered, hasStolen) << "seed " << seed;
        EXPECT_TRUE(lastShot == CameraType::Steal_Att_02 || lastShot == CameraType::Steal_Def_02) << NameOf(lastShot);
    }
    EXPECT_TRUE(hasStolen);
}

TEST_F(FlowTest, TheUserPitchesAndHisFielderWaitsForHisThrow) {
    TakeUpByHand({});
    Wait(70);
    ASSERT_EQ(state(), Ready2Hit) << "nothing happens until he pitches";
    Dictate(grounderToShort);
    user().OnPitch({0, 0.8f}, PitchType::Pitch01, PitchRelease::Good, false);
    StepUntil([] { return state() == Control && Engine::Instance::DEFENSE_MANAGER().BallHavePlayer == ePP_SS; });
    user().OnThrow(MBaseType::Base1);
    StepTo(TurnEnd);
    EXPECT_EQ(info().outCount(), 1);
    EXPECT_EQ(match().homeTeam->pitcher()->pitchCount, 1);
}

TEST_F(FlowTest, AnIntentionalWalkTakesNoPitch) {
    TakeUpByHand({.runners = "2", .balls = 1});
    user().OnIBBThrow();
    EXPECT_THAT(StepTo(BatterAdmission), testing::Not(testing::Contains(Throw)));
    EXPECT_TRUE(Instance::GetPlayer(ePP_RUNNER_1B) && Instance::GetPlayer(ePP_RUNNER_2B));
    EXPECT_EQ(info().gameScore.awayRecord.balls, 1);
}

TEST_F(FlowTest, TheUserSwingsOnceAtAPitch) {
    TakeUpByHand({.half = InningType::Bottom});
    user().OnSwing(false);
    EXPECT_FALSE(info().isSwing) << "there is no ball yet";
    user().OnBatterReady();
    StepTo(Throw);
    user().OnSwing(false);  // far too early
    Dictate(homeRun);
    user().OnSwing(false);
    StepTo(Ready2Hit);
    EXPECT_EQ(info().strikeCount(), 1);

    Dictate(homeRun);
    user().OnBatterReady();
    StepUntil([] { return state() == Throw && Engine::Instance::BALL_MANAGER().pitchRatio > 0.6f; });
    user().OnSwing(false);
    StepTo(BatterAdmission);
    EXPECT_EQ(info().homeScore(), 1);
}

TEST_F(FlowTest, OnlyBallsInPlayCountAsTheUsersHabits) {
    TakeUpByHand({.half = InningType::Bottom});
    const Player& batter = *match().homeTeam->curBatter();
    match().gameSituation->Happened(
        {.inningType = InningType::Bottom, .cardTID = batter.cardTID(), .situation = GameSituationType::HR});
    auto ballsSeen = [&](BattedBall ball) {
        Bat(ball);
        StepTo(TurnEnd);
        const auto& directions = match().userPlayPattern->directionHitBall[0].direction;
        StepTo(Ready2Hit);
        return std::accumulate(directions.begin(), directions.end(), 0);
    };
    EXPECT_EQ(ballsSeen(foul), 0) << "his last turn was a home run, and this is none";
    EXPECT_EQ(info().strikeCount(), 1);
    EXPECT_EQ(ballsSeen(single), 1);
}

TEST_F(FlowTest, APressCountsAtItsOwnMoment) {
    for (float stepsAgo : {0.0f, 0.3f, 0.7f, 1.5f}) {
        TakeUpByHand({.half = InningType::Bottom});
        match().gameForce->Start();
        match().gameForce->pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        user().OnBatterReady();
        const Engine::BallManager& ball = Engine::Instance::BALL_MANAGER();
        auto meets = [&](float time) {
            return ball.splineBall.FindPosition((time + GameGlobal::swingHitTiming()) /
                                                info().pitchInfo().ballReachTime);
        };
        StepUntil([&] { return state() == Throw && meets(ball.pitchTiming).z < 0; });
        const float pressed = ball.pitchTiming - stepsAgo * Clock::step;
        match().gameAct->batting.hitIndicatorPos = Vec2(meets(pressed));
        user().OnSwing(false, pressed);
        EXPECT_EQ(info().hitInfo().hitPos, meets(pressed)) << stepsAgo;
    }
}

// Who orders his runners himself goes on seeing the ball.
TEST_F(FlowTest, TheUsersManIsSeenAsHeComesHome) {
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

// The man from third comes home meanwhile.
TEST_F(FlowTest, BothOutsOfADoublePlayAreSeen) {
    GameSetting::IsPlayOptionAutoRunning = true;
    TakeUpByHand({.runners = "13", .half = InningType::Bottom});
    Bat(grounderToShort);
    std::vector<CameraType> shotsOfOuts;
    StepUntil([&] {
        if (info().outCount() > int(shotsOfOuts.size())) shotsOfOuts.push_back(match().gameCamera().cameraType);
        return state() == Score || state() == TurnEnd;
    });
    GameSetting::IsPlayOptionAutoRunning = false;
    EXPECT_THAT(shotsOfOuts, testing::ElementsAre(CameraType::TraceCamera_02, CameraType::TraceCamera_02));
}

// Then how the last man is back if he has taken the lead, and else who has driven them in.
TEST_F(FlowTest, EachOfTwoRunsIsSeenAndThenWhomTheyAreAbout) {
    GameSetting::IsPlayOptionAutoRunning = true;
    for (auto [lead, lastShot] : {std::pair(0, CameraType::Batter_score_01), {3, CameraType::Contend_base1}}) {
        TakeUpByHand({.runners = "23", .half = InningType::Bottom});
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
    }
    GameSetting::IsPlayOptionAutoRunning = false;
}

// Plays by hand go faster than the clock of the match. Nor does the camera leave the ball before a fielder has that.
TEST_F(FlowTest, NoShotOfARunIsTooShortToBeSeen) {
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
                EXPECT_TRUE(!isCut || seconds > shortest * Clock::TimeScale()) << runners << ' ' << ball.side << ' ' << NameOf(shot);
                const bool isLoose = Engine::Instance::BALL_MANAGER().ballType == Engine::BallType::HitBall;
                EXPECT_FALSE(isCut && isLoose) << runners << ' ' << ball.side;
                shot = camera.cameraType, seconds = camera.curCamTime;
                return state() == TurnEnd;
            });
        }
    GameSetting::IsPlayOptionAutoRunning = false;
}

// Who orders his fielders himself sees the ball as long as they can do anything about it.
TEST_F(FlowTest, ARivalsManIsSeenAsHeComesHome) {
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
TEST_F(FlowTest, WhoHasScoredGoesRoundTheUmpireToHisDugout) {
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

TEST_F(FlowTest, ARunThatIsForcedInIsSeen) {
    for (auto [isHit, isSteal] : {std::pair(false, false), {true, false}, {false, true}}) {
        TakeUpByHand({.runners = "123", .balls = 3, .half = InningType::Bottom});
        const Player* scorer = Instance::GetPlayer(ePP_RUNNER_3B);
        match().gameForce->Start();
        match().gameForce->pitchForce = {.pitchPosition = {0, 0.1f, 0}, .isForcePitch = true, .isHitByPitch = isHit};
        if (isSteal) user().OnSteal(ePP_RUNNER_3B, true);
        user().OnBatterReady();
        StepTo(ThrowEnd);
        bool isSeen = false;
        while (state() != BatterAdmission) {
            for (Clock::BeginFrame(Clock::step); Clock::BeginStep();) Instance::FixedUpdate();
            Instance::Update();
            isSeen |= match().gameCamera().cameraType == CameraType::HomeRun_Score1 &&
                      match().gameCamera().goTarget == scorer->actor->model->body;
        }
        EXPECT_TRUE(isSeen) << isHit << isSteal;
        EXPECT_EQ(info().homeScore(), 1);
    }
}

// The ball is behind the plate then, and the camera for balls in play would stand right above it.
TEST_F(FlowTest, AfterARunOnAWildPitchTheCameraGoesBackToNoBattedBall) {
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
                           {CameraType::Wild_Pitch_Defense, CameraType::Contend_home, CameraType::Batter_score_01}));
}

TEST_F(FlowTest, AtTheLowestLevelsABatOnAutoMeetsABallThatIsSwungAtInTime) {
    GameSetting::batterContact = GameSetting::BATTER_CONTACT::Auto;
    for (GameLevel level : {GameLevel::VeryEasy, GameLevel::Easy, GameLevel::Normal}) {
        TakeUpByHand({.half = InningType::Bottom});
        AIPitcherPlayTBL::level = level;
        match().gameForce->Start();
        match().gameForce->pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        user().OnBatterReady();
        StepUntil(
            [] { return state() == Throw && Engine::Instance::BALL_MANAGER().pitchTiming >= Engine::SwingMoment(); });
        Batting& batting = match().gameAct->batting;
        batting.hitIndicatorPos = MatchUtility::strikeZoneCenter() + Vec2(0.3f, 0.3f);
        user().OnSwing(false, Engine::SwingMoment());
        EXPECT_EQ(batting.lastContact.zone == Batting::HitZone::Fixed, level != GameLevel::Normal) << NameOf(level);
    }
}

TEST_F(FlowTest, TheWordsForASwingSayWhatTheNeedleShows) {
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

TEST_F(FlowTest, EachOutIsNamed) {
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

TEST_F(FlowTest, AFieldersChoiceIsNamed) {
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

TEST_F(FlowTest, WhoIsOutInSpiteOfAnErrorIsNotCalledSafe) {
    TakeUp();
    std::vector<TurnResult> calls;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        ++Engine::Instance::GetDPlayer(ePP_SS)->ErrorCount;
        calls.push_back(ruling.result);
    });
    game->PlayTurn(Script::Hit(grounderToShort));
    EXPECT_THAT(calls, testing::ElementsAre(TurnResult::Out));
}

TEST_F(FlowTest, AnErrorIsAnnouncedWithItsPlay) {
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

TEST_F(FlowTest, WhoIsSentTooFarOnAHitIsNoFaultOfTheSwing) {
    TakeUpByHand({.half = InningType::Bottom});
    std::string told;
    user().OnTurnResult.Add([&](GameInterface::Ruling ruling) {
        if (ruling.result == TurnResult::Out) told = OutWords();
    });
    Bat(single);
    StepUntil([] {
        if (state() == Control) user().OnRunAll(true);
        return state() == TurnEnd;
    });
    EXPECT_EQ(told, "A hit, but out at second");
}

TEST_F(FlowTest, AnOutThatWasHitInTimeHasItsReason) {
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

TEST_F(FlowTest, TheScoreStandsUntilTheUserGoesOn) {
    for (bool isAway : {false, true}) {
        TakeUpByHand({.inning = 9, .homeRuns = 1});
        match().SetGameState(GameEnd, true, true);
        Wait(30);
        EXPECT_EQ(state(), GameEnd);
        isAway ? Wait(60) : match().gameJumper->OnSkip();
        Wait(1);
        EXPECT_EQ(state(), GameExit);
    }
}

TEST_F(FlowTest, TheUsersPinchRunnerScoresTheRun) {
    TakeUpByHand({.runners = "2", .half = InningType::Bottom});
    Player *slow = Instance::GetPlayer(ePP_RUNNER_2B), *fast = match().homeTeam->batters[12];
    ChangeManager& sheet = match().gameAct->change.manager;
    user().OnChangePlayer();
    ASSERT_TRUE(sheet.Change(fast->cardTID(), slow->cardTID()));
    user().OnChangePlayerCancel();
    StepTo(Ready2Hit);
    EXPECT_FALSE(sheet.IsChanged());

    user().OnChangePlayer();
    Wait(5);
    ASSERT_TRUE(sheet.Change(fast->cardTID(), slow->cardTID()));
    user().OnChangePlayerComplete(sheet.ChangeComplete());
    EXPECT_THAT(StepTo(Ready2Hit), testing::ElementsAre(ChangePlayer, Ready2Hit));
    EXPECT_EQ(Instance::GetPlayer(ePP_RUNNER_2B), fast);

    user().OnViewMode();
    Dictate(homeRun);
    StepTo(TurnEnd);
    EXPECT_EQ(fast->batterRec()->GetRecord(BatterRecordType::Runs), 1);
    EXPECT_EQ(match().awayTeam->pitcher()->pitcherRec()->GetRecord(PitcherRecordType::ER), 2);
}

TEST_F(FlowTest, TheWayOfPlayingChangesBetweenPitches) {
    TakeUpByHand({});
    user().OnSimulationMode();
    EXPECT_TRUE(match().isSimulationGame()) << "at once, while the pitch is awaited";
    StepTo(Throw);
    user().OnManualMode();
    StepTo(TurnEnd);
    EXPECT_TRUE(match().isSimulationGame());
    StepTo(Ready2Hit);
    EXPECT_TRUE(match().isManualGame() && match().homeTeam->isControl());

    user().OnViewMode();
    StepTo(Throw);
    user().OnManualMode();
    user().OnViewMode();  // he thinks better of it
    StepTo(GameExit);
    EXPECT_TRUE(match().isViewGame() && result().isValid());
}

TEST_F(FlowTest, TieBreakersAreThereAlsoForWhoSkipsTheOpening) {
    auto data = Exhibition{.module = PlayModuleType::SinglePlay}.Describe();
    data->setInfo.isTieBreaking = true;
    game.emplace(Exhibition());  // it clears up afterwards
    Instance::Initialize(data, {}, false);
    Instance::Loading();
    Instance::LoadMatch01();
    StepTo(StadiumInfo);
    match().gameJumper->OnSkip();
    StepTo(Ready2Hit);
    EXPECT_TRUE(Instance::GetPlayer(ePP_RUNNER_1B) && Instance::GetPlayer(ePP_RUNNER_2B));
}

TEST_F(FlowTest, WhoOnlyBatsHasTheOtherHalvesPlayedForHim) {
    auto data = Exhibition{.module = PlayModuleType::SinglePlay, .isHomeUser = true}.Describe();
    data->setInfo.playStyle = PlayStyle::Attack;
    data->setInfo.startInning = 7;
    data->setInfo.isTieBreaking = true;
    game.emplace(Exhibition());  // it clears up afterwards
    Instance::Initialize(data, {}, false);
    Instance::Loading();
    Instance::LoadMatch01();
    for (auto half : {InningType::Top, InningType::Bottom}) {
        StepUntil([&] { return state() == Ready2Hit && info().inningType() == half; });
        EXPECT_EQ(info().inning(), 7);
        EXPECT_EQ(match().isSimulationGame(), half == InningType::Top);
        EXPECT_TRUE(Instance::GetPlayer(ePP_RUNNER_1B) && Instance::GetPlayer(ePP_RUNNER_2B)) << "the tie-breakers";
        if (half == InningType::Bottom) break;
        Dictate(homeRun);
        StepTo(Score);
        Wait(2);
        EXPECT_EQ(state(), Score) << "he can read who brought the runs in, at any speed";
        match().gameForce->End();
    }

    user().OnSimulationMode();
    match().SetGameState(GameEnd, true, true);
    Wait(30);
    EXPECT_EQ(state(), GameEnd) << "he sees the score of a match that ends in one of them too";
    match().gameJumper->OnSkip();
    EXPECT_NE(StepTo(GameExit).size(), 0);
}

TEST_F(FlowTest, WhoLeavesAHalfToAutoPlayBatsAgainInTheNext) {
    TakeUpByHand({.half = InningType::Bottom});
    info().playStyle = PlayStyle::Attack;
    user().OnSimulationMode();
    StepUntil([] { return state() == Ready2Hit && info().inning() == 2 && info().inningType() == InningType::Bottom; });
    EXPECT_TRUE(match().isManualGame());
}

TEST_F(FlowTest, AutoPlayPlaysAWholeGameWithoutCeremony) {
    game.emplace(Exhibition{.module = PlayModuleType::SingleSimulation});
    const auto states = StepTo(GameExit);
    EXPECT_THAT(std::vector(states.end() - 4, states.end()),
                testing::ElementsAre(TurnEnd, GameEnd, SimulatingEnd, GameExit));
    EXPECT_EQ(result().awayTeamRecord->GetTeamBatterRecord().GetRecord(BatterRecordType::Runs), result().awayScore());
    EXPECT_EQ(Clock::TimeScale(), 1);
}

TEST_F(FlowTest, NoMatchBeginsWithoutItsTables) {
    DefaultBatterTBL::Inst().Destroy();
    EXPECT_THAT([&] { TakeUp(); }, testing::ThrowsMessage<Error>(testing::HasSubstr("DefaultBatter")));
    EXPECT_FALSE(Instance::isValid());
    DefaultBatterTBL::Inst().Initialize();
}
}  // namespace Match
