#include <numeric>

#include "cards/records/TeamRecord.h"
#include "engine/actors/Actor.h"
#include "engine/core/GameGlobal.h"
#include "engine/defense/Plans.h"
#include "engine/fielders/DPlayer.h"
#include "engine/offense/AIFunc.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/tables/DefaultBatterTBL.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/Team.h"
#include "match/flow/GameJumper.h"
#include "match/flow/GameModule.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/records/GameRecorder.h"
#include "match/rules/GameAct.h"
#include "match/rules/MatchUtility.h"
#include "tests/match/flow/FlowFixture.h"

namespace Match {
namespace {
using enum GameStateType;

struct FlowTest : FlowFixture {};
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

// From any moment after the last out, also from behind the pause.
TEST_F(FlowTest, WhoLeavesADecidedMatchHasThatResultAndItIsBookedOnce) {
    constexpr BattedBall popUp{110, 60, 0};
    const struct {
        const char* what;
        Standing standing;
        BattedBall ball;
    } cases[] = {
        {"the last out", {.outs = 2, .inning = 9, .homeRuns = 1}, popUp},
        {"a walk-off hit", {.runners = "3", .inning = 9, .half = InningType::Bottom}, single},
        {"a walk-off home run", {.runners = "12", .inning = 9, .half = InningType::Bottom, .awayRuns = 1}, homeRun},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.what);
        std::string watched;
        for (float leavesAfter : {100.f, 0.f, 0.5f, 2.f, 6.f}) {
            SCOPED_TRACE(leavesAfter);
            TakeUpByHand(each.standing);
            int reports = 0;
            Instance::dataMgr->reportEnd = [&] { ++reports; };
            EXPECT_FALSE(match().BookIfDecided());
            if (each.standing.half == InningType::Bottom) {
                Bat(each.ball);
            } else {
                Dictate(each.ball);
                user().OnPitch({0, 0.8f}, PitchType::Pitch01, PitchRelease::Good, false);
            }
            StepUntil([] { return match().gameModule->isDecided(); });
            for (float time = 0; time < leavesAfter && state() != GameEnd; time += Clock::step) Instance::FixedUpdate();
            Instance::isPaused = true;
            EXPECT_TRUE(match().BookIfDecided());
            EXPECT_EQ(state(), GameEnd);
            EXPECT_EQ(reports, 1);
            const std::string booked = match().gameSituation->Story() +
                                       Format("{0}-{1}, {2} beat {3}", result().awayScore(), result().homeScore(),
                                              result().winPitcherTID, result().losePitcherTID);
            if (watched.empty()) watched = booked;
            EXPECT_EQ(booked, watched);
        }
    }
}

// Not even when the next runner is the third out.
TEST_F(FlowTest, ARunThatTiesTheGameDecidesNothing) {
    for (auto goesOnWith : {Ready2Hit, ChangeInning}) {
        TakeUpByHand({.runners = "3", .inning = 9, .half = InningType::Bottom, .awayRuns = 1});
        Bat(single);
        StepUntil([=] {
            const bool isHome = Engine::AIFunc::GetRunnerCount(Engine::RunnerCountType::score) > 0;
            if (goesOnWith == ChangeInning && isHome) info().SetOutCount(3);
            EXPECT_FALSE(match().gameModule->isDecided()) << NameOf(state());
            return state() == goesOnWith;
        });
        EXPECT_EQ(info().homeScore(), 1);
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
        if (state() != Score || isGreeted) return;
        isGreeted = true;
        match().gameDirection->PlayDirection(IngameDirectionType::HomeRun_Score1);
        EXPECT_GE(active(), 2);  // somebody waits for him
    };
    game->PlayTurn(Script::Hit(homeRun));
    StepTo(Ready2Hit);
    EXPECT_TRUE(isGreeted);
    EXPECT_EQ(active(), 1);
}

TEST_F(FlowTest, AClickEndsTheCheeringOfAHomeRun) {
    TakeUpByHand({.half = InningType::Bottom});
    Bat(homeRun);
    StepTo(HomeRun);
    match().gameJumper->OnSkip();
    Wait(0.1f);
    EXPECT_EQ(state(), Score) << "the runs are told in any case";
    match().gameJumper->OnSkip();
    Wait(0.1f);
    EXPECT_EQ(state(), Score);
    StepTo(TurnEnd);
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

TEST_F(FlowTest, AThrowThatGetsAwayAfterThePlayMovesNobodyUp) {
    TakeUpByHand({});
    Engine::Instance::OPTION().SetFlag(Flag::Disable_ThrowError, false);
    for (E_PLAYER_POSITION role : {ePP_2B, ePP_SS}) Engine::Instance::GetDPlayer(role)->Throw_Wide_Probability = 100;
    Dictate(single);
    user().OnPitch({0, 0.8f}, PitchType::Pitch01, PitchRelease::Good, false);
    StepTo(Control);
    user().OnThrow(MBaseType::Base2);
    const Engine::DefenseManager& defense = Engine::Instance::DEFENSE_MANAGER();
    StepUntil([&] { return defense.BallHavePlayer == ePP_2B || defense.BallHavePlayer == ePP_SS; });
    Wait(0.5f);
    user().OnThrow(MBaseType::Base1);
    StepUntil([&] { return Engine::Plans::LooseBall().SetupDone || state() == Ready2Hit; });
    EXPECT_EQ(state(), TurnEnd) << "the ball gets away after the play";
    StepTo(Ready2Hit);
    EXPECT_TRUE(Instance::GetPlayer(ePP_RUNNER_1B));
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
    for (auto next : {DefenseLineupInfo, PitcherAdmission, AttackLineupInfo, BatterAdmission, Ready2Hit}) {
        match().gameJumper->OnSkip();
        Instance::FixedUpdate();
        EXPECT_EQ(state(), next);
    }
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
    }
}

TEST_F(FlowTest, WhoLeavesHisHalfToAutoPlayStaysThereUntilHeSaysPlay) {
    auto reachHalf = [](int inning) {
        StepUntil([inning] {
            return state() == Ready2Hit && info().inning() == inning && info().inningType() == InningType::Bottom;
        });
    };
    TakeUpByHand({.half = InningType::Bottom});
    info().playStyle = PlayStyle::Attack;
    user().OnSimulationMode();
    reachHalf(2);
    EXPECT_TRUE(match().isSimulationGame());

    user().OnManualMode();
    StepUntil([] { return match().isManualGame(); });
    match().SetGameState(ChangeInning, true);
    reachHalf(3);
    EXPECT_TRUE(match().isManualGame());
}

TEST_F(FlowTest, TheFastestAutoPlaySoonHasTheSameResult) {
    const auto usual = GameSetting::simulSpeedType;
    auto finish = [&](GameSetting::SIMUL_SPEED speed) {
        GameSetting::simulSpeedType = speed;
        TakeUpByHand({.inning = 7});
        user().OnSimulationMode();
        int frames = 0;
        for (; state() != GameEnd; ++frames)
            for (Clock::BeginFrame(1 / 60.0); Clock::BeginStep();) Instance::FixedUpdate();
        return std::pair(frames / 60, match().gameSituation->Story());
    };
    const auto [watched, story] = finish(GameSetting::SIMUL_SPEED::Speed_2X);
    const auto [skipped, sameStory] = finish(GameSetting::SIMUL_SPEED::Speed_4X);
    GameSetting::simulSpeedType = usual;
    EXPECT_EQ(sameStory, story);
    EXPECT_GT(watched, 30);
    constexpr int perInning = 7;
    EXPECT_LT(skipped, perInning * (info().inning() - 6)) << "seconds: a whole game takes about a minute";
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
