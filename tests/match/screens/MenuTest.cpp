#include "match/data/Team.h"
#include "match/screens/change/ChangeCache.h"
#include "tests/Walk.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct ChangeCacheTest : MatchTest {
    void TakeTheField() {
        Exhibition exhibition = Exhibition::OfSeed(7);
        exhibition.isHomeUser = true;
        game.emplace(exhibition).PlayTurn();
        sheet().Start(false);
    }
    static ChangeManager& sheet() { return ChangeCache::changeMgr(); }

    ChangeCache cache;
};

TEST_F(ChangeCacheTest, ASecondFielderTradesPlacesAndASecondTapTakesAChoiceBack) {
    TakeTheField();
    const auto &catcher = sheet().mainPlayers[1], &shortstop = sheet().mainPlayers[5];
    EXPECT_TRUE(cache.SelectMainPlayer(catcher));
    EXPECT_TRUE(cache.SelectMainPlayer(shortstop));
    EXPECT_TRUE(cache.isChangeable());
    EXPECT_FALSE(cache.SelectMainPlayer(shortstop));
    EXPECT_TRUE(cache.SelectSubPlayer(sheet().subBatters[0]));
    EXPECT_FALSE(cache.SelectSubPlayer(sheet().subBatters[0]));
    EXPECT_FALSE(cache.dstData.isValid());
    EXPECT_EQ(cache.srcData.player, catcher.player);
}

TEST_F(ChangeCacheTest, APitcherAfterAFielderDropsWhoWasToComeIn) {
    TakeTheField();
    cache.SelectMainPlayer(sheet().mainPlayers[1]);
    cache.SelectSubPlayer(sheet().subBatters[0]);
    cache.SelectMainPlayer(sheet().mainPlayers[0]);
    EXPECT_TRUE(cache.isPitcherOut());
    EXPECT_FALSE(cache.dstData.isValid());
}

struct AutoPlayTest : MatchTest {};
TEST_F(AutoPlayTest, ScoresLikeBaseball) {
    constexpr int games = 20;
    int runs = 0;
    for (int seed = 1; seed <= games; ++seed) {
        Exhibition exhibition = Exhibition::OfSeed(seed);
        exhibition.module = PlayModuleType::SingleSimulation;
        exhibition.isHomeUser = true;
        for (game.emplace(exhibition); !game->isOver();) runs += game->PlayTurn().runs;
        game.reset();
    }
    EXPECT_NEAR(runs / (2. * games), 4.5, 1.5);
}

struct MenuWalk : Walk {
    testing::AssertionResult InAMatch(const std::string& walk) { return Play(walk, "--scene GamePlayScene"); }
};
TEST_F(MenuWalk, APinchHitter) { EXPECT_TRUE(InAMatch("substitute-batter")); }
TEST_F(MenuWalk, ANewPitcherAndFielder) { EXPECT_TRUE(InAMatch("substitute-field")); }
TEST_F(MenuWalk, PauseOptionsAndLeave) { EXPECT_TRUE(InAMatch("pause")); }
TEST_F(MenuWalk, WatchingAndBack) { EXPECT_TRUE(InAMatch("watch-and-back")); }
TEST_F(MenuWalk, AnotherWindowAndAClosedOne) { EXPECT_TRUE(InAMatch("window")); }
TEST_F(MenuWalk, OnlyTheBigMoments) { EXPECT_TRUE(InAMatch("highlights")); }
TEST_F(MenuWalk, AutoPlay) { EXPECT_TRUE(InAMatch("auto-play")); }
TEST_F(MenuWalk, TheReelAfterAutoPlay) { EXPECT_TRUE(InAMatch("reel")); }
}  // namespace
}  // namespace Match
