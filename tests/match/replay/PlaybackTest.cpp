#include <unistd.h>

#include <map>
#include <regex>
#include <set>

#include "match/data/Standing.h"
#include "match/flow/GameKeeper.h"
#include "match/replay/ClipText.h"
#include "match/replay/ReplayStream.h"
#include "runtime/base/Files.h"
#include "runtime/device/Folders.h"
#include "tests/match/MatchFixture.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tools/matches/ReplayedGame.h"

namespace Match {
namespace {
struct PlaybackTest : MatchTest {
    PlaybackTest() {
        Folders::Use(folder.path);
        DataCenter::Inst::replayMgr = MakeShared<DataCenter::ReplayManager>();
    }
    ~PlaybackTest() override { DataCenter::Inst::replayMgr = {}; }

    static const std::vector<Shared<Replay::Clip>>& clips() { return ReplayedGame::replays().currRec->clips; }
    static std::string File() { return ReplayStream::FilePath(GameMode::QuickMatch, GameSubMode::Quick_AI); }
    // All but who is on the bases: the field is empty afterwards.
    static std::string Standing() {
        return std::regex_replace(StandingOf(*Instance::gameMgr), std::regex(", on base.*"), "");
    }
    static void PlayTurns(int count) {
        ReplayedGame game(Exhibition::OfSeed(3));
        while (count--) game.PlayTurn();
    }

    TemporaryFolder folder;
};

// tools/match replays does the same for any number of games.
TEST_F(PlaybackTest, EveryPlayEndsAsItWasRecorded) {
    ReplayedGame::ShowEveryPlay();
    for (uint64_t seed : {1, 12}) {
        ReplayedGame game(Exhibition::OfSeed(seed));
        game.PlayToEnd();
        EXPECT_THAT(game.Watch(), testing::IsEmpty()) << "seed " << seed;
        EXPECT_GT(game.plays, 50);
    }
    HLDefineTBL::Inst().Destroy();
    HLDefineTBL::Inst().Initialize();
}

// As after the match was taken up again.
TEST_F(PlaybackTest, APlayOfTheFileEndsAsItWasRecorded) {
    ReplayedGame::ShowEveryPlay();
    ReplayedGame game(Exhibition::OfSeed(1));
    game.PlayToEnd();
    std::string text;
    for (const auto& clip : clips()) text += Replay::WriteClip(*clip);
    std::vector<Shared<Replay::Clip>> read;
    ASSERT_EQ(Replay::ReadClips(read, text), "");
    ReplayedGame::replays().currRec->clips = read;
    EXPECT_THAT(game.Watch(), testing::IsEmpty());
    HLDefineTBL::Inst().Destroy();
    HLDefineTBL::Inst().Initialize();
}

TEST_F(PlaybackTest, APlayIsShownWithWhoWasOnTheFieldThen) {
    auto onTheField = [] {
        std::vector<int> cards;
        for (const auto* player : Instance::defenseTeam().defender)
            if (player) cards.push_back(player->cardTID());
        return cards;
    };
    ReplayedGame::ShowEveryPlay();
    ReplayedGame game(Exhibition::OfSeed(1));
    std::map<int, std::vector<int>> then;
    while (!Instance::gameMgr->isReplayGame()) {
        Instance::FixedUpdate();
        if (game.state() == GameStateType::Throw) then[int(clips().size())] = onTheField();
    }
    std::set<std::vector<int>> lineups;
    while (game.state() != GameStateType::GameExit) {
        Instance::FixedUpdate();
        if (game.state() != GameStateType::Throw || !Instance::gameMgr->isReplayGame()) continue;
        const int play = game.replays().replayPlayer.playClip->order;
        ASSERT_EQ(onTheField(), then.at(play)) << play;
        lineups.insert(onTheField());
    }
    EXPECT_GT(lineups.size(), 4) << "fielders were changed too";
    HLDefineTBL::Inst().Destroy();
    HLDefineTBL::Inst().Initialize();
}

TEST_F(PlaybackTest, TheReelChangesNothing) {
    static int reports;
    auto report = [] {
        ++reports;
        return Net::Result::OK();
    };
    GameKeeper::SendersOf(GameKeeper::Kind::Challenge) = {.onSendTurnEnd = report, .onSendGameEnd = report};
    for (bool isSkipped : {false, true}) {
        ReplayedGame game(Exhibition::OfSeed(2));
        GameKeeper::Link(GameKeeper::Kind::Challenge);
        game.PlayToEnd();
        const std::string standing = Standing();
        const std::string story = Instance::dataMgr->gameResult.gameSituation->Story();
        const int reportsBefore = reports;
        if (isSkipped) {
            while (!Instance::gameMgr->isReplayGame() || game.state() != GameStateType::Throw) Instance::FixedUpdate();
            Instance::gameMgr->SetGameState(GameStateType::ReplaySkipEnd, true);
        }
        game.Watch();
        EXPECT_EQ(game.plays > 0, !isSkipped);
        EXPECT_EQ(Standing(), standing);
        EXPECT_EQ(Instance::dataMgr->gameResult.gameSituation->Story(), story);
        EXPECT_EQ(reports, reportsBefore);
        EXPECT_GT(reports, 0);
    }
    GameKeeper::Clear();
}

TEST_F(PlaybackTest, AMatchThatIsTakenUpAgainHasItsPlaysBack) {
    PlayTurns(120);
    const size_t recorded = clips().size();
    ASSERT_EQ(recorded, 120);
    const auto last = clips().back()->common;
    const std::string file = *Files::Read(File());
    Files::Write(File(), file.substr(0, file.size() - 100));  // the power went

    Match::Standing later{.inning = last.inning() + 1};
    {
        ReplayedGame game(Exhibition::OfSeed(3), later);
        EXPECT_EQ(clips().size(), recorded - 1);
        game.PlayTurn();
        EXPECT_EQ(clips().back()->order, int(recorded) - 1);
    }
    {
        ReplayedGame game(Exhibition::OfSeed(3), Match::Standing{.inning = 1, .half = InningType::Bottom});
        for (const auto& clip : clips()) EXPECT_EQ(clip->common.inning(), 1) << "what is to be played anew is gone";
        EXPECT_FALSE(clips().empty());
    }
    ReplayedGame other(Exhibition::OfSeed(40), later);
    EXPECT_TRUE(clips().empty()) << "nobody of those teams is in this match";
}

TEST_F(PlaybackTest, AMatchThatHasLostItsFileBeginsAnother) {
    const Match::Standing second{.inning = 2}, third{.inning = 3};
    ReplayedGame(Exhibition::OfSeed(3), second).PlayTurn();
    Files::Write(File(), std::regex_replace(*Files::Read(File()), std::regex("\n"), "\r\n"));  // by some editor
    {
        ReplayedGame game(Exhibition::OfSeed(3), third);
        ASSERT_EQ(clips().size(), 1);
        clips().back()->batter.cardTID = Instance::attackTeam().pitcher()->cardTID();
        ReplayStream::Open(*game.replays().currRec);
    }
    ReplayedGame game(Exhibition::OfSeed(3), third);
    EXPECT_TRUE(clips().empty()) << "that man has no place in the batting order";
}

TEST_F(PlaybackTest, AFullDiskCostsOnlyTheFile) {
    ReplayedGame game(Exhibition::OfSeed(3));
    unlink(File().c_str());
    ASSERT_EQ(symlink("/dev/full", File().c_str()), 0);
    for (int turn = 0; turn < 5; ++turn) game.PlayTurn();
    EXPECT_EQ(clips().size(), 5);
}
}  // namespace
}  // namespace Match
