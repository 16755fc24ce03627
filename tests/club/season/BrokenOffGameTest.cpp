#include "match/data/GameInfo.h"
#include "match/data/Standing.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/records/GameRecorder.h"
#include "match/rules/MatchUtility.h"
#include "match/rules/change/Change.h"
#include "match/scene/GamePlaySceneProtocol.h"
#include "net/Request.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "runtime/object/Stage.h"
#include "tests/club/season/OwnGame.h"
#include "tests/match/Field.h"

using Match::GameStateType;
using Match::Instance::gameMgr;

namespace {
// The club's game on the field, without a window. The computer plays both sides.
struct BrokenOffGame : WithOwnGame {
    void SetUp() override {
        WithOwnGame::SetUp();
        for (auto answer : {Net::A_SEASON_INGAME_PLAYER_CHANGE::id, Net::A_SEASON_INGAME_INNING_CHANGE::id})
            claimed[answer] = [=, this](PacketRead& packet) {
                scene.OnRecvMessage(answer, packet);
                return Net::Result::OK();
            };
    }
    void TearDown() override {
        WithOwnGame::TearDown();
        Stage::Clear();
        Match::GameKeeper::SendersOf(kind) = usualSenders;
        EXPECT_EQ(Log::errorCount(), errorsBefore);
    }

    void TakeTheField(Match::PlayModuleType module) {
        match().moduleType = module;
        match().seed = ++sittings;
        Match::Instance::Initialize(league().matchDataMgr, {}, false);
        Match::Instance::Loading();
        Match::Instance::LoadMatch01();
    }
    static GameStateType state() { return gameMgr->GetGameState(); }

    // Some requests name strangers instead, from the first on.
    void SpoilSubstitutions(Match::GameKeeper::Kind ofKind, int oneIn) {
        kind = ofKind;
        usualSenders = Match::GameKeeper::SendersOf(kind);
        Match::GameKeeper::SendersOf(kind).onSendPlayerChange = [=, this](FieldType side,
                                                                          std::span<const Match::ChangeData> changes) {
            const Match::ChangeData strangers[] = {{1, 2}};
            return usualSenders.onSendPlayerChange(side, asked++ % oneIn ? changes : strangers);
        };
    }

    void Step() {
        ASSERT_TRUE(state() != GameStateType::Pause || Answered(Net::A_SEASON_INGAME_PLAYER_CHANGE::id));
        ASSERT_TRUE(!Match::GameKeeper::IsPauseInningChange() || Answered(Net::A_SEASON_INGAME_INNING_CHANGE::id));
        Match::Instance::FixedUpdate();
    }
    // Until the next pitch is about to be chosen, or the game is over.
    void StepToPitch() {
        for (int steps = 0; state() != GameStateType::Ready2Hit && state() != GameStateType::GameEnd; ++steps) {
            ASSERT_LT(steps, 20'000) << "it hangs in " << NameOf(state());
            ASSERT_NO_FATAL_FAILURE(Step());
        }
    }
    void PlayTurn() {
        for (int steps = 0; state() != GameStateType::TurnEnd; ++steps) {
            ASSERT_LT(steps, 20'000) << "it hangs in " << NameOf(state());
            ASSERT_NO_FATAL_FAILURE(Step());
        }
        StepToPitch();
    }

    // The story of a substitution is told with the turn that follows it: a game that stops before lacks that line.
    static std::string Standing() {
        std::string story = gameMgr->gameSituation->Story();
        auto lastLine = [&] { return story.rfind('\n', story.size() - 2) + 1; };
        while (story.find("CHANGE_", lastLine()) != story.npos) story.erase(lastLine());
        return StandingOf(*gameMgr) + story;
    }
    void ExpectBookedAsPlayed() {
        Match::Instance::Destroy();
        ASSERT_TRUE(FinishRound());
        const auto seen = Counters();
        ASSERT_TRUE(Restart());
        EXPECT_EQ(Counters(), seen);
        int wins = 0, losses = 0;
        for (auto& [who, counters] : seen)
            if (std::get<2>(who)) {
                wins += counters[+PitcherRecordType::Win];
                losses += counters[+PitcherRecordType::Lose];
            }
        int decided = 0;
        for (auto& team : league().teamMgr.teams) decided += team->rankInfo->winCount;
        EXPECT_EQ(std::pair(wins, losses), std::pair(decided, decided));
    }

    GamePlaySceneProtocol scene;
    uint64_t sittings = 0;
    int asked = 0;  // for substitutions
    Match::GameKeeper::Kind kind{};
    Match::GameKeeper::Senders usualSenders = Match::GameKeeper::SendersOf(kind);
    int errorsBefore = Log::errorCount();
};
}  // namespace

TEST_F(BrokenOffGame, GoesOnWithItsScoreRunnersCountAndSubstitutions) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    TakeTheField(Match::PlayModuleType::SingleView);
    int withRunners = 0, withChanges = 0;
    for (int turn = 1; state() != GameStateType::GameEnd; ++turn) {
        ASSERT_NO_FATAL_FAILURE(PlayTurn());
        if (turn % 7 || state() == GameStateType::GameEnd) continue;
        const std::string before = Standing();
        ASSERT_TRUE(Restart());
        ASSERT_TRUE(Resume().isOK());
        TakeTheField(Match::PlayModuleType::SingleView);
        ASSERT_EQ(Standing(), before);
        ASSERT_NO_FATAL_FAILURE(StepToPitch());
        ASSERT_EQ(Standing().substr(0, before.find('\n')), before.substr(0, before.find('\n')));
        auto& kept = *match().gameLoader;
        withRunners += kept.runner_01base.cardTID || kept.runner_02base.cardTID;
        withChanges += !kept.awayTeamInfo.changeDatas.empty() || !kept.homeTeamInfo.changeDatas.empty();
    }
    EXPECT_GT(withRunners, 0);
    EXPECT_GT(withChanges, 0);
    ExpectBookedAsPlayed();
}

// Else whoever is in line for the save would have his hold with the first out, or without one.
TEST_F(BrokenOffGame, StillKnowsWhatARelieverNeedsForAHold) {
    auto needed = [] {
        auto& scorer = *gameMgr->gameRecorder;
        return std::pair(scorer.awayTeam.holdCondition, scorer.homeTeam.holdCondition);
    };
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    TakeTheField(Match::PlayModuleType::SingleView);
    gameMgr->gameRecorder->awayTeam.holdCondition = 3;
    gameMgr->gameRecorder->homeTeam.holdCondition = 1;
    ASSERT_NO_FATAL_FAILURE(PlayTurn());
    ASSERT_EQ(needed(), std::pair(3, 1));
    ASSERT_TRUE(Restart());
    ASSERT_TRUE(Resume().isOK());
    TakeTheField(Match::PlayModuleType::SingleView);
    EXPECT_EQ(needed(), std::pair(3, 1));
}

TEST_F(BrokenOffGame, BetweenTwoHalvesItGoesOnWithTheNextOnEmptyBases) {
    using Match::PlayModuleType, Match::PlayType;
    ASSERT_TRUE(Begin(0));
    for (auto [type, module] : {std::pair(PlayType::Play, PlayModuleType::SingleView),
                                {PlayType::Simulation, PlayModuleType::SingleSimulation}}) {
        ASSERT_TRUE(Open(type));
        TakeTheField(module);
        auto halves = [] { return gameMgr->gameInfo->inning() * 2 + +gameMgr->gameInfo->inningType(); };
        for (int kill = 0; kill < 6; ++kill) {
            const int before = halves();
            const auto fatal = kill % 3 ? GameStateType::ChangeInning : GameStateType::ChangeInningEnd;
            for (int steps = 0; state() != fatal; ++steps) {
                ASSERT_LT(steps, 200'000) << "it hangs in " << NameOf(state());
                ASSERT_NO_FATAL_FAILURE(Step());
            }
            auto orders = [] {
                return std::pair(gameMgr->awayTeam->curBattingOrder, gameMgr->homeTeam->curBattingOrder);
            };
            const auto upNext = orders();
            ASSERT_TRUE(!Match::GameKeeper::IsPauseInningChange() || Answered(Net::A_SEASON_INGAME_INNING_CHANGE::id));
            ASSERT_TRUE(Restart());
            ASSERT_TRUE(Resume().isOK());
            TakeTheField(module);
            ASSERT_NO_FATAL_FAILURE(StepToPitch());
            SCOPED_TRACE(std::string(NameOf(fatal)) + '\n' + Standing());
            EXPECT_EQ(halves(), before + 1);
            EXPECT_EQ(gameMgr->gameInfo->outCount(), 0);
            EXPECT_EQ(orders(), upNext);
            EXPECT_EQ(Match::Change::CardsOnBase(), Match::Change::RunnerIDs());
        }
        Match::Instance::Destroy();
        Net::GProtocol::OnSend_R_SEASON_DESTROY();
        ASSERT_TRUE(Answered(Net::A_SEASON_DESTROY::id) && Start());
    }
}

TEST_F(BrokenOffGame, ARefusedSubstitutionDoesNotBreakItOff) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Simulation));
    SpoilSubstitutions(Match::GameKeeper::Kind::SeasonSimulation, 1000);
    TakeTheField(Match::PlayModuleType::SingleSimulation);
    while (state() != GameStateType::GameEnd) ASSERT_NO_FATAL_FAILURE(PlayTurn());
    EXPECT_GT(asked, 0);
    ExpectBookedAsPlayed();
}

// Once the sides have changed, who batted last stood at the plate again, as a fielder.
TEST_F(BrokenOffGame, WhateverBecomesOfSubstitutionsEverybodyStandsInHisPlace) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    SpoilSubstitutions(Match::GameKeeper::Kind::Season, 2);
    TakeTheField(Match::PlayModuleType::SingleView);
    Random fate(1, "fate");
    for (GameStateType before = state(); state() != GameStateType::GameEnd; before = state()) {
        ASSERT_NO_FATAL_FAILURE(Step());
        if (state() == before) continue;
        ASSERT_EQ(state() == GameStateType::ThrowStart ? FaultOfField() : "", "") << Standing();
        if (!fate.Chance(0.01f)) continue;
        ASSERT_TRUE(Restart());
        ASSERT_TRUE(Resume().isOK());
        TakeTheField(Match::PlayModuleType::SingleView);
    }
    EXPECT_GT(asked, 1);
    EXPECT_GT(sittings, 1);
}

TEST_F(BrokenOffGame, BeforeItsEndWasToldItStillCreditsItsPitchersOnce) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Simulation));
    auto& senders = Match::GameKeeper::SendersOf(Match::GameKeeper::Kind::SeasonSimulation);
    const auto tellEnd = std::exchange(senders.onSendGameEnd, nullptr);
    TakeTheField(Match::PlayModuleType::SingleSimulation);
    senders.onSendGameEnd = tellEnd;
    while (state() != GameStateType::GameEnd) ASSERT_NO_FATAL_FAILURE(PlayTurn());

    ASSERT_TRUE(Restart());
    if (auto resumed = Resume(); !Net::GProtocol::isMatchOver(resumed)) {
        ASSERT_TRUE(resumed.isOK());
        TakeTheField(Match::PlayModuleType::SingleSimulation);
        for (int steps = 0; steps < 2000 && !match().gameResult.isValid(); ++steps) Step();
    }
    ExpectBookedAsPlayed();
}

TEST_F(BrokenOffGame, ThatWentOnInItsBigMomentsIsBookedWhole) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    TakeTheField(Match::PlayModuleType::SinglePlay);
    ASSERT_NO_FATAL_FAILURE(StepToPitch());
    int seen = 0;
    while (state() != GameStateType::GameEnd) {
        Match::GameInterface& orders = Match::Instance::gameInterface();
        if (gameMgr->isManualGame() && state() == GameStateType::Ready2Hit) {
            orders.OnHighlightMode();
            Match::Instance::attackTeam().isMyTeam()
                ? orders.OnBatterReady()
                : orders.OnPitch(Match::MatchUtility::strikeZoneSize().center(), PitchType::Pitch01,
                                 Match::PitchRelease::Normal, false);
        }
        ASSERT_NO_FATAL_FAILURE(PlayTurn());
        if (gameMgr->isManualGame() || state() == GameStateType::GameEnd || ++seen % 6) continue;
        auto score = [] { return std::pair(gameMgr->gameInfo->awayScore(), gameMgr->gameInfo->homeScore()); };
        const auto before = score();
        ASSERT_TRUE(Restart());
        ASSERT_TRUE(Resume().isOK());
        TakeTheField(Match::PlayModuleType::SinglePlay);
        EXPECT_EQ(score(), before);
        ASSERT_NO_FATAL_FAILURE(StepToPitch());
    }
    EXPECT_GT(seen, 5);
    ExpectBookedAsPlayed();
}

TEST_F(BrokenOffGame, InItsReelItOnlyShowsThatAgain) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Simulation));
    TakeTheField(Match::PlayModuleType::SingleSimulation);
    while (state() != GameStateType::GameEnd) ASSERT_NO_FATAL_FAILURE(PlayTurn());

    ASSERT_TRUE(Restart());
    ASSERT_TRUE(Resume().isOK());
    TakeTheField(Match::PlayModuleType::SingleSimulation);
    bool isReelSeen = false;
    for (int steps = 0; state() != GameStateType::GameExit; ++steps) {
        ASSERT_LT(steps, 20'000) << "it hangs in " << NameOf(state());
        ASSERT_NO_FATAL_FAILURE(Step());
        if (gameMgr->isReplayGame() && !std::exchange(isReelSeen, true))
            gameMgr->SetGameState(GameStateType::ReplaySkipEnd, true);
    }
    EXPECT_TRUE(isReelSeen);
    ExpectBookedAsPlayed();
}

TEST_F(BrokenOffGame, WhoOnlyBatsGetsHisHalvesBack) {
    ASSERT_TRUE(Begin(0));
    Net::GProtocol::OnSend_R_SEASON_MATCH_START(Match::PlayType::Play, Match::PlayStyle::Attack, 0, false);
    ASSERT_TRUE(Answered(Net::A_SEASON_MATCH_START::id));
    Net::N_SEASON_INGAME_TURNEND inTheField;
    inTheField.inning = 3;
    inTheField.inningType = uint8_t(match().teamMgr.GetAITeam()->fieldType);
    Net::Send(Net::N_SEASON_INGAME_PLAYTYPE_CHANGE{Net::playedBySimulation});
    Net::Send(inTheField);
    ASSERT_TRUE(Restart());

    ASSERT_TRUE(Resume().isOK());
    TakeTheField(MyClub::Utility::GetModuleType(league().playType()));
    ASSERT_NO_FATAL_FAILURE(StepToPitch());
    while (&gameMgr->defenseTeam() == &gameMgr->myTeam()) {
        ASSERT_TRUE(gameMgr->isSimulationGame());
        ASSERT_NO_FATAL_FAILURE(PlayTurn());
    }
    EXPECT_TRUE(gameMgr->isManualGame());
}
