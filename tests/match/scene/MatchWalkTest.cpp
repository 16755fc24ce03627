#include "facts/match/GameSituation.h"
#include "foundation/tables/AppTables.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "tests/Walk.h"
#include "tools/matches/HeadlessGame.h"

namespace Match {
namespace {
struct MatchSceneWalk : Walk {
    testing::AssertionResult Play(const std::string& walk) { return Walk::Play(walk, "--scene GamePlayScene"); }
};
}  // namespace

TEST_F(MatchSceneWalk, AClickSkipsWhatHasBeenSeen) { EXPECT_TRUE(Play("match-opening")); }

TEST_F(MatchSceneWalk, TheGalleryWatchesASeed) { EXPECT_TRUE(Walk::Play("match-gallery", "--scene WatchScene")); }

TEST_F(MatchSceneWalk, AWatchedGameIsTheGameOfItsSeed) {
    ASSERT_TRUE(Play("match-watched"));

    AppTables::Initialize();
    {
        PlayedGame unseen(Exhibition::OfSeed(7), Standing{.inning = 9, .awayRuns = 2, .homeRuns = 2});
        while (Instance::gameMgr->GetGameState() != GameStateType::GameEnd) Instance::FixedUpdate();
        EXPECT_GE(Instance::gameMgr->gameSituation->count(), 6);
        EXPECT_EQ(Files::Read("out/walks/match-watched.txt"), Instance::gameMgr->gameSituation->Story());
    }
    AppTables::Destroy();
}
}  // namespace Match
