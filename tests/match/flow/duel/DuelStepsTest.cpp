#include <deque>

#include "facts/match/GameSituation.h"
#include "facts/missions/play/PlayMissionItem.h"
#include "foundation/resources/UIResc.h"
#include "foundation/settings/GameSetting.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameInterface.h"
#include "match/flow/rulings/ActState.h"
#include "match/missions/GameMission.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/results/GameMatchResultUI.h"
#include "match/results/MatchOutcome.h"
#include "match/rules/GameAct.h"
#include "match/rules/PlayerAttribute.h"
#include "match/rules/atbat/GameForceSystem.h"
#include "match/screens/board/NetMatchTimerUI.h"
#include "match/screens/opening/GameBottomUI.h"
#include "runtime/ui/Touches.h"
#include "tests/match/MatchFixture.h"
#include "tests/match/flow/duel/Referee.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"

namespace Match {
namespace {
using enum GameStateType;
using Person = Referee::Person;
using Status = Referee::Status;

struct DuelStepsTest : MatchTest {
    static GameManager& match() { return *Instance::gameMgr; }
    static GameInfo& info() { return Instance::gameInfo(); }
    static GameInterface& user() { return Instance::gameInterface(); }
    static GameStateType state() { return match().GetGameState(); }
    static Player& pitcher() { return *match().defenseTeam().pitcher(); }

    void Load(PlayModuleType module, uint64_t seed = 1, bool isHomeUser = true) {
        Exhibition exhibition = Exhibition::OfSeed(seed);
        exhibition.module = module;
        exhibition.isHomeUser = isHomeUser;
        game.reset();
        referee.emplace();
        game.emplace(exhibition);
        if (!isHomeUser) match().awayTeam->teamInfo->myTeam = true;
    }
    // The other person has left: this game plays for both.
    PlayedGame& PlayAlone(uint64_t seed) {
        Load(PlayModuleType::NetView, seed);
        game->step = [this, before = None]() mutable {
            Instance::FixedUpdate();
            referee->Serve();
            if (std::exchange(before, state()) != TurnEnd && state() == TurnEnd) referee->NoteField();
        };
        return *game;
    }
    // The user has the home club and is in the field, against somebody whose part the test plays; or he bats for the
    // guests.
    void MeetRival(bool isHomeUser = true) {
        Load(PlayModuleType::NetPlay, 1, isHomeUser);
        referee->home = referee->away = Person::Play;
        StepUntil([this] {
            referee->Serve();
            return state() == Ready2Hit;
        });
        referee->Hear();
    }
    // After MeetRival: a double with a man on second.
    void LetARunIn() {
        Referee::TellPlayers(Person::Play, Person::View);  // the computer bats for him
        ActState::SetTieBreakingRunner();
        GameForceSystem& force = *match().gameForce;
        force.Start();
        force.pitchForce = {.pitchPosition = {0, 0.8f, 0}, .isForcePitch = true};
        force.hitForce = {true, {0, 0.8f, 0}, 17, 12, 155 / 3.6f / 0.1168f, true};
        user().OnPitch({0, 0.8f}, PitchType::Pitch01, PitchRelease::Good, false);
    }
    void AimForHits(Mission::Play::MissionType whose, const Player& batter, int sofar = 0) {
        auto& goal = goals.emplace_back(MissionPlayTBLData{.missionType = whose, .goalCount = 9});
        goal.goalMissionType = int(Mission::Play::MissionDefineType::GAMEPLAY_ATTACK_HIT);
        match().gameMission->missions.emplace_back(PlayMissionItem(goal, sofar, batter.playerBase->cardUID));
    }
    template <class Test>
    static void StepUntil(Test isDone) {
        for (int i = 0; !isDone(); ++i) {
            if (i > 100'000) throw Error("the match hangs in " + NameOf(state()));
            Instance::FixedUpdate();
        }
    }
    static void Wait(float seconds) {
        for (float time = 0; time < seconds; time += Clock::step) Instance::FixedUpdate();
    }
    static Net::E_MATCH_THROW FastballDownTheMiddle() {
        return {{.pitchTID = pitcher().playerAttribute->GetFirstPitchTID(),
                 .reachTime = 0.5f,
                 .movement = 0.5f,
                 .y = 0.7f,
                 .carelessPitch = uint8_t(CarelessPitchType::Max),
                 .release = uint8_t(PitchRelease::Good)}};
    }
    size_t TimesReported(Status status) {
        size_t times = 0;
        for (uint16_t id : referee->Hear()) times += id == Net::N_MATCH_STATUS::id && referee->LatestStatus() == status;
        return times;
    }

    static bool IsShown(const char* text) { return Shown().find(text) != std::string::npos; }

    std::optional<Referee> referee;
    std::deque<MissionPlayTBLData> goals;
};
}  // namespace

TEST_F(DuelStepsTest, OneGameCanPlayForBothSides) {
    for (uint64_t seed : {1, 2, 3}) {
        SCOPED_TRACE(seed);
        PlayAlone(seed).PlayToEnd();
        while (state() != GameExit) game->step();
        EXPECT_TRUE(Instance::dataMgr->gameResult.isValid());
    }
}

TEST_F(DuelStepsTest, WhoPlaysDecidesForWhoDoesnt) {
    using enum ControlType;
    const struct {
        Person home, away;
        bool isHomeUser;
        ControlType homeControl, awayControl;
        bool isMain, saysHePlays;
    } cases[] = {
        {Person::Play, Person::Play, true, Player, Player, false, false},
        {Person::Play, Person::Disconnect, true, Player, AI, true, false},
        {Person::Play, Person::Disconnect, false, Player, AI, false, true},
        {Person::Disconnect, Person::Play, true, AI, Player, false, true},
        {Person::Play, Person::Loading, true, Player, AI, true, false},
        {Person::View, Person::Play, true, AI, Player, false, false},
        {Person::View, Person::Play, false, AI, Player, true, false},
        {Person::View, Person::View, true, AI, AI, true, false},
        {Person::View, Person::View, false, AI, AI, false, false},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(NameOf(each.home) + " against " + NameOf(each.away) + (each.isHomeUser ? ", home" : ", away"));
        Load(PlayModuleType::NetPlay, 1, each.isHomeUser);
        referee->Hear();
        Referee::TellPlayers(each.home, each.away);
        EXPECT_EQ(match().homeTeam->controlType, each.homeControl);
        EXPECT_EQ(match().awayTeam->controlType, each.awayControl);
        EXPECT_EQ(info().mainClient, each.isMain);
        EXPECT_EQ(std::ranges::count(referee->Hear(), Net::N_PLAYER_STATUS::id), each.saysHePlays);
    }
}

TEST_F(DuelStepsTest, APitchTravelsAndComesBackAsTheRivalsStrike) {
    MeetRival();
    user().OnPitch({0, 0.7f}, PitchType::Pitch01, PitchRelease::Good, false);
    Wait(0.1f);
    EXPECT_THAT(referee->Hear(), testing::ElementsAre(Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id))
        << "only his half";
    const auto half = referee->Latest<Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE>();
    EXPECT_EQ(half.pitchTID, pitcher().playerAttribute->GetPitchTID(PitchType::Pitch01));

    Referee::Tell(Net::E_MATCH_THROW{half});
    StepUntil([] { return state() == Throw; });
    Wait(3);
    EXPECT_EQ(state(), Throw) << "the batter's game says what has come of it";
    Referee::Tell(Net::E_MATCH_SWING{{.swingType = +batter_swing::miss}});
    Referee::Tell(Net::E_MATCH_THROWEND{{uint8_t(HitResult::Strike)}});
    EXPECT_EQ(state(), ThrowEnd);
    EXPECT_EQ(info().strikeCount(), 1);
    Wait(10);
    EXPECT_EQ(TimesReported(Status::InPlayEnd), 1u);
}

TEST_F(DuelStepsTest, ABallThatGetsAwayAfterTheThirdOutHoldsNobodyUp) {
    MeetRival();
    info().SetOutCount(2);
    info().SetStrikeCount(2);
    Referee::Tell(FastballDownTheMiddle());
    StepUntil([] { return state() == Throw; });
    Referee::Tell(Net::E_MATCH_THROWEND{{uint8_t(HitResult::StrikeOut), true, 0, 0.1f, 5, 20, 2}});
    EXPECT_EQ(state(), ThrowWildPitch);
    Wait(10);
    EXPECT_EQ(TimesReported(Status::InPlayEnd), 1u);
}

TEST_F(DuelStepsTest, WhatNobodyCanThrowOrHitIsDropped) {
    MeetRival();
    const auto fastball = FastballDownTheMiddle();
    auto isThrown = [&](auto change) {
        auto pitch = fastball;
        change(pitch.pitch);
        Referee::Tell(pitch);
        return state() != Ready2Hit;
    };
    EXPECT_FALSE(isThrown([](auto& pitch) { pitch.reachTime = 0; }));
    EXPECT_FALSE(isThrown([](auto& pitch) { pitch.x = NAN; }));
    EXPECT_FALSE(isThrown([](auto& pitch) { pitch.holdBase = 4; }));
    ASSERT_TRUE(isThrown([](auto& pitch) { pitch.pitchTID = 99; })) << "his first pitch comes in its place";
    StepUntil([] { return state() == Throw; });

    Net::E_MATCH_SWING swing{{.LHValue = 20, .hitForce = INFINITY, .hitResult = uint8_t(HitResult::GroundBall)}};
    Referee::Tell(swing);
    swing.hitForce = 3;
    swing.hasCatch = 1;
    swing.plan.fielder = 10;
    Referee::Tell(swing);
    EXPECT_FALSE(info().isSwing);
}

TEST_F(DuelStepsTest, ASideThatIsDecidedHereTakesNoOrders) {
    MeetRival();
    const int shift = match().gameAct->shift.shiftFormTID;
    Referee::Tell(Net::E_MATCH_SWITCH_DEFFORM{{shift + 1}});
    EXPECT_EQ(match().gameAct->shift.shiftFormTID, shift);
    Referee::TellPlayers(Person::Play, Person::Disconnect);
    Referee::Tell(Net::E_MATCH_SWING{{.swingType = +batter_swing::miss}});
    EXPECT_FALSE(info().isSwing) << "his batter has become the computer's";
}

TEST_F(DuelStepsTest, TheCatcherCallsThePitchOfWhoDoesntThrow) {
    MeetRival();
    Wait(9);
    EXPECT_THAT(referee->Hear(), testing::IsEmpty());
    EXPECT_LT(info().pitchAndStealTime, 2);
    Wait(2);
    EXPECT_THAT(referee->Hear(), testing::ElementsAre(Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id));
    EXPECT_GT(referee->Latest<Net::N_MATCH_PREPARE2THROW_PITCHER_COMPLETE>().pitchTID, 0);
}

TEST_F(DuelStepsTest, WhoStaysHearsThatHisOpponentHasLeft) {
    MeetRival();
    for (Person rival : {Person::Play, Person::Disconnect}) {
        Referee::TellPlayers(Person::Play, rival);
        EXPECT_EQ(IsShown("Your opponent is away"), rival == Person::Disconnect);
    }
    Referee::Tell(Net::E_PLAYER_STATUS{0, uint8_t(Person::Play), 1, uint8_t(Person::Disconnect)});
    EXPECT_FALSE(IsShown("Play to the end"));
    EXPECT_TRUE(IsShown("Your opponent has given up"));
}

// Whatever is on the field just then.
TEST_F(DuelStepsTest, WhoStaysHasWonWhateverTheScore) {
    for (auto moment : {AirView, BatterAdmission, Ready2Hit, ThrowWait, Throw, Control, TurnEnd}) {
        SCOPED_TRACE(NameOf(moment));
        Load(PlayModuleType::NetPlay);
        referee->home = referee->away = Person::Play;
        StepUntil([&, thrown = false, before = None]() mutable {
            referee->Serve();
            if (std::exchange(before, state()) != TurnEnd && state() == TurnEnd) referee->NoteField();
            if (state() == Ready2Hit && moment > Ready2Hit && !std::exchange(thrown, true)) {
                Referee::TellPlayers(Person::Play, Person::Disconnect);
                user().OnPitch({0, 0.7f}, PitchType::Pitch01, PitchRelease::Good, false);
            }
            if (state() == Ready2Hit) thrown = false;
            return state() == moment;
        });
        info().gameScore.SetInningScore(1, InningType::Top, 5);
        Referee::Tell(Net::E_PLAYER_STATUS{0, uint8_t(Person::Play), 1, uint8_t(Person::Disconnect)});
        Referee::Tell(Status::End);
        EXPECT_EQ(state(), GameEnd);
        EXPECT_EQ(Winner(Instance::dataMgr->gameResult), FieldType::Home);
        StepUntil([] { return state() == GameExit; });
    }
}

TEST_F(DuelStepsTest, WhenBothHaveLeftEachReadsThatHeHasLost) {
    for (bool isHomeUser : {true, false}) {
        MeetRival(isHomeUser);
        info().gameScore.SetInningScore(1, isHomeUser ? InningType::Bottom : InningType::Top, 5);
        Referee::Tell(Net::E_PLAYER_STATUS{0, uint8_t(Person::Disconnect), 0, uint8_t(Person::Disconnect)});
        Referee::Tell(Net::E_PLAYER_STATUS{1, uint8_t(Person::Disconnect), 1, uint8_t(Person::Disconnect)});
        EXPECT_FALSE(IsShown("the match is yours"));
        Referee::Tell(Status::End);
        EXPECT_EQ(Winner(Instance::dataMgr->gameResult), isHomeUser ? FieldType::Away : FieldType::Home);
        auto score = UIBase::MakeUI<GameMatchResultUI>(&Stage::Create("Canvas"), UIResc("GamePlay", "GameResultUI"));
        ASSERT_TRUE(score);
        score->OnEnter(state());
        EXPECT_TRUE(IsShown("You lose"));
        EXPECT_FALSE(IsShown("Win\n")) << "nor has the other";
        StepUntil([] { return state() == GameExit; });
    }
}

TEST_F(DuelStepsTest, WhoHasGivenUpDoesNotCelebrate) {
    for (int lead : {0, 3}) {  // of the side in the field
        MeetRival();
        info().gameScore.SetInningScore(1, InningType::Bottom, lead);
        Referee::Tell(Net::E_PLAYER_STATUS{1, uint8_t(Person::Disconnect), 0, uint8_t(Person::Play)});
        Referee::Tell(Status::End);
        EXPECT_EQ(state(), GameEnd) << lead;
    }
}

TEST_F(DuelStepsTest, ThePlayerWhoHasGoneAwayIsMadeToWatch) {
    auto playTurn = [] {
        Referee::Tell(Status::TurnEnd);
        Referee::Tell(Net::E_MATCH_PREPARE2THROW());
    };
    MainUI::SettingMessageBoxUI();
    MeetRival();
    Wait(50);
    Touches::Move(Touches::pointer().position + Vec2(3, 0));
    Wait(55);
    EXPECT_TRUE(match().isManualGame());
    Referee::Tell(Net::E_MATCH_PREPARE2THROW());
    Wait(6);
    EXPECT_TRUE(match().isViewGame()) << "at once, while the pitch is awaited";
    EXPECT_TRUE(IsShown("You were away"));
    referee->Hear();
    EXPECT_EQ(referee->Latest<Net::N_PLAYER_STATUS>().status, +Person::View);

    user().isPenalty = true;
    user().OnManualMode();
    playTurn();
    EXPECT_TRUE(match().isViewGame()) << "he has walked too many";
    user().isPenalty = false;
    MessageBoxUI::Close();  // he plays on
    playTurn();
    EXPECT_TRUE(match().isManualGame() && match().homeTeam->isControl());
    EXPECT_FALSE(IsShown("You were away"));

    Wait(70);
    EXPECT_TRUE(match().isManualGame()) << "the pitch is on its way";
    playTurn();
    EXPECT_TRUE(match().isViewGame());
}

TEST_F(DuelStepsTest, BothHearWhyTheComputerPitchesForWhoWalksOneAfterTheOther) {
    constexpr int tooMany = 4;
    for (bool isPitcher : {true, false}) {
        SCOPED_TRACE(isPitcher ? "who pitches" : "who bats");
        MeetRival(isPitcher);
        MainUI::SettingMessageBoxUI();
        info().SetHitResult(HitResult::Balls);
        Referee::Tell(Net::E_BM_USER_OUT{false, tooMany - 1});
        EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));
        Referee::Tell(Net::E_BM_USER_OUT{true, tooMany});
        EXPECT_EQ(IsShown("Too many walks in a row"), isPitcher);
        EXPECT_EQ(MainUI::IsActiveUI(UI::MessageBox), !isPitcher);
        EXPECT_EQ(IsShown("Your opponent has walked one batter after the other"), !isPitcher);
        EXPECT_EQ(user().isPenalty, isPitcher);
    }
    MessageBoxUI::Close(true);
}

TEST_F(DuelStepsTest, WhoWalksThemByIntentHearsOfHisLastOne) {
    MeetRival();
    for (auto [walks, isLast] : {std::pair(1, false), {2, true}}) {
        Referee::Tell(Net::E_MATCH_BALL_COUNT{.intentionalWalks = uint8_t(walks)});
        EXPECT_EQ(IsShown("One more intentional walk"), isLast) << walks;
    }
}

TEST_F(DuelStepsTest, WhoComesHomeHasScoredOnceItIsCalled) {
    for (bool isCalled : {false, true}) {
        MeetRival(false);
        ActState::SetTieBreakingRunner();
        const Player& runner = *Instance::GetPlayer(ePP_RUNNER_2B);
        Engine::RunnerAI& his = *Engine::Instance::GetRunner(ePP_RUNNER_2B);
        his.currentBase = his.targetBase = MBaseType::BaseH;
        his.isScore = true;
        if (isCalled) Referee::Tell(Net::E_MATCH_ATTACKER_BASE_REACH{{2, 4, 4}});
        Referee::Tell(Status::TurnEnd);
        EXPECT_EQ(runner.recorder->GetRecord(BatterRecordType::Runs), isCalled);
    }
}

// Where the batter's own game has seen a single. His goals go by that until he is told.
TEST_F(DuelStepsTest, AHitIsWhatTheSideInTheFieldMakesOfIt) {
    using enum GameSituationType;
    for (auto [seen, hits] : {std::pair(HIT_2B, 1), std::pair(ROE, 0)}) {
        MeetRival(false);
        const Player& batter = *Instance::GetPlayer(ePP_BATTER);
        for (auto whose : {Mission::Play::MissionType::Team, Mission::Play::MissionType::Player})
            AimForHits(whose, batter);
        match().gameMission->Update(match(), false);
        Engine::RunnerAI& his = *Engine::Instance::GetRunner(ePP_BATTER);
        his.currentBase = his.targetBase = MBaseType::Base1;
        info().SetHitResult(HitResult::GroundBall);
        Referee::Tell(Status::TurnEnd);
        for (auto& goal : match().gameMission->missions) EXPECT_EQ(goal.count, 1) << "the match may be over with it";
        Referee::Tell(Net::E_MATCH_SITUATION{{{1, {.cardTID = batter.cardTID(), .situation = uint8_t(+seen)}}}});
        match().gameMission->Update(match(), false);
        EXPECT_EQ(batter.batterRec()->AB(), 1);
        EXPECT_EQ(batter.batterRec()->GetRecord(BatterRecordType::Hit2), hits);
        EXPECT_EQ(batter.batterRec()->HIT(), hits);
        for (auto& goal : match().gameMission->missions) EXPECT_EQ(goal.count, hits);
    }
}

// Both order their men themselves, so they see him come home only when no throw can be in time.
TEST_F(DuelStepsTest, ACertainRunIsSeenAtThePlate) {
    MeetRival();
    LetARunIn();
    bool isSeen = false;
    StepUntil([&] {
        referee->Serve();
        isSeen |= match().gameCamera().cameraType == CameraType::Contend_home;
        return state() == Score || state() == TurnEnd;
    });
    EXPECT_EQ(state(), Score);
    EXPECT_TRUE(isSeen);
}

TEST_F(DuelStepsTest, APauseBringsInASubstitute) {
    MeetRival();
    Player& tired = pitcher();
    Player* fresh = match().homeTeam->pitchers[rotationCount];
    user().OnChangePlayer();
    referee->Serve();
    EXPECT_EQ(state(), Pause);
    EXPECT_TRUE(info().isMyPause);
    user().OnChangePlayerComplete(std::vector<ChangeData>{{fresh->cardTID(), tired.cardTID()}});
    referee->Serve();  // the change, whose end his own game tells
    referee->Serve();
    StepUntil([this] {
        referee->Serve();
        return state() == Ready2Hit;
    });
    EXPECT_EQ(&pitcher(), fresh);
    EXPECT_FALSE(info().isMyPause);

    user().OnChangePlayer();
    referee->Serve();
    Wait(29);
    EXPECT_EQ(state(), Pause);
    StepUntil([this] {
        referee->Serve();
        return state() == Ready2Hit;
    });  // he has let the time run out
    EXPECT_EQ(referee->pauses, 2);
}

TEST_F(DuelStepsTest, PausesAreOnlyTakenAway) {
    MeetRival();
    const struct { int have, told, left; } cases[] = {{3, 2, 2}, {2, 3, 1}, {1, 1, 1}, {1, 3, 0}, {0, 3, 0}};
    for (auto& [have, told, left] : cases) {
        match().homeTeam->pauseCount = have;
        Referee::Tell(Net::E_MATCH_PAUSE{.homePauses = told});
        EXPECT_EQ(match().homeTeam->pauseCount, left) << have << " and " << told;
        EXPECT_EQ(state(), Ready2Hit);
    }
}

// He sees the computer foul off a pitch for him, and no end of that turn.
TEST_F(DuelStepsTest, WhoComesBackDuringAFoulSeesTheNextPitchArrive) {
    Load(PlayModuleType::NetPlay, 1, false);
    Referee::Tell(Net::E_MATCH_INFO{.status = uint8_t(Status::InPlay), .inning = 1});
    Referee::TellPlayers(Person::Play, Person::Wait);
    ASSERT_EQ(state(), GameStateType::Wait);
    Referee::Tell(Net::E_MATCH_SWING{{.hitPos = {0, 0.8f, 0},
                                      .LHValue = 30,
                                      .LRValue = 70,
                                      .hitForce = 200,
                                      .swingType = +batter_swing::hit_normal,
                                      .hitResult = uint8_t(HitResult::Foul),
                                      .isFoul = true}});
    Referee::Tell(Net::E_MATCH_RUNNER_INFO{.inning = 1});
    Referee::TellPlayers(Person::Play, Person::Play);
    Referee::Tell(Net::E_MATCH_PREPARE2THROW());
    EXPECT_FALSE(info().isSwing);

    Referee::Tell(FastballDownTheMiddle());
    StepUntil([] { return state() == Throw; });
    Wait(3);
    EXPECT_NE(state(), Throw);
}

// The service has ended under both, or only he was away.
TEST_F(DuelStepsTest, WhoComesBackReadsWhatHeWaitsFor) {
    for (Person rival : {Person::Disconnect, Person::Loading, Person::Play}) {
        SCOPED_TRACE(NameOf(rival));
        const bool isPlayedOn = rival == Person::Play;
        Load(PlayModuleType::NetPlay);
        Referee::Tell(Net::E_MATCH_INFO{.status = uint8_t(Status::Prepare2Throw), .inning = 1});
        Referee::TellPlayers(Person::Wait, rival);
        EXPECT_EQ(IsShown("yours again in a moment"), isPlayedOn);
        auto bar = UIBase::MakeUI<GameBottomUI>(&Stage::Create("Canvas"), UIResc("GamePlay", "GameBottomUI"));
        bar->OnEnter(state());
        EXPECT_EQ(IsShown("yours with the next pitch"), isPlayedOn);
        EXPECT_EQ(IsShown("Waiting for your opponent"), !isPlayedOn);
        Stage::Clear();
    }
}

TEST_F(DuelStepsTest, WhoIsReadyReadsThatHeWaitsForTheOther) {
    MeetRival(false);
    auto timer = UIBase::MakeUI<NetMatchTimerUI>(&Stage::Create("Canvas"), UIResc("GamePlay", "NetMatchTimerUI"));
    user().OnBatterReady();
    timer->OnEnter(state());
    EXPECT_FALSE(IsShown("Waiting for your opponent")) << "the pitch may follow at once";
    for (int i = 0; i < 10; ++i) Stage::Frame(0.1);
    timer->OnUpdate(state());
    EXPECT_TRUE(IsShown("Waiting for your opponent"));
    Referee::TellPlayers(Person::Disconnect, Person::Play);
    timer->OnEnter(state());
    EXPECT_FALSE(timer->isActive()) << "the computer chooses his pitch";
    Stage::Clear();
}

TEST_F(DuelStepsTest, WhoComesBackFindsTheMatchAsItStands) {
    Load(PlayModuleType::NetPlay);
    const Team& home = *match().homeTeam;
    const int starter = home.pitcher()->cardTID(), reliever = home.pitchers[rotationCount]->cardTID();
    const int leadOff = home.batters[0]->cardTID();
    Net::E_MATCH_INFO told{.status = uint8_t(Status::TurnEnd), .homePitchCount = 7, .homeBattingIndex = 4};
    told.inning = 6;
    told.inningType = 1;
    told.count = {2, 1, 3};
    told.scores = {{1, 0, 2}, {5, 1, 3}};
    told.records.batters[1] = {{leadOff, uint8_t(BatterRecordType::Hit1), 2}, {12345, 0, 1}, {leadOff, 250, 1}};
    told.changes[1] = {{1, {starter, reliever}}};
    told.homePauses = 2;
    AimForHits(Mission::Play::MissionType::Player, *home.batters[0], 2);
    Instance::dataMgr->gameLoader->isNetMode = true;
    TakeUpGame(*Instance::dataMgr->gameLoader, match(), false);
    Referee::Tell(told);
    match().gameMission->Update(match(), false);
    EXPECT_EQ(match().gameMission->missions[0].count, 2) << "those were counted when he hit them";
    EXPECT_EQ(home.pitcher()->cardTID(), reliever);
    EXPECT_EQ(home.pitcher()->pitchCount, 7);
    EXPECT_EQ(home.FindPlayer(starter)->pitchCount, 0);
    EXPECT_FALSE(home.FindPlayer(starter)->isChangeable()) << "he was taken out";
    EXPECT_EQ(home.curBattingOrder, 4);
    EXPECT_EQ(home.pauseCount, 2);
    EXPECT_EQ(home.FindPlayer(leadOff)->batterRec()->GetRecord(BatterRecordType::Hit1), 2);
    EXPECT_EQ(info().gameScore.homeRecord.hits, 2);
    EXPECT_EQ(std::tuple(info().inning(), info().inningType(), info().awayScore(), info().homeScore()),
              std::tuple(6, InningType::Bottom, 2, 3));
    EXPECT_EQ(std::tuple(info().outCount(), info().strikeCount(), info().ballCount()), std::tuple(2, 1, 3));
}
}  // namespace Match
