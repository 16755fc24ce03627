#include <cstdlib>

#include "match/data/Standing.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/ReplayedGame.h"

namespace Match {
namespace {
struct PlaybackTest : MatchTest {
    PlaybackTest() { DataCenter::Inst::replayMgr = MakeShared<DataCenter::ReplayManager>(); }
    ~PlaybackTest() override { DataCenter::Inst::replayMgr = {}; }
};

// REPLAYED_GAMES=200 for the long run.
TEST_F(PlaybackTest, EveryPlayEndsAsItWasRecorded) {
    ReplayedGame::ShowEveryPlay();
    const char* wanted = std::getenv("REPLAYED_GAMES");
    int plays = 0, faults = 0;
    for (int seed = 1; seed <= (wanted ? std::atoi(wanted) : 2); ++seed) {
        ReplayedGame game(Exhibition::OfSeed(uint64_t(seed)));
        game.PlayToEnd();
        const std::string before = StandingOf(*Instance::gameMgr);
        for (const std::string& fault : game.Watch()) ++faults, ADD_FAILURE() << "seed " << seed << ", " << fault;
        EXPECT_EQ(StandingOf(*Instance::gameMgr), before);
        plays += game.plays;
    }
    std::cout << plays << " plays, " << faults << " of them ended otherwise\n";
}
}  // namespace
}  // namespace Match
