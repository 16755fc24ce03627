#include "tests/Walk.h"

namespace {
// Somebody with a club, a season and more money than he can spend.
struct RoamWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(Play("season/start"));
        auto store = Store();
        GrowTo(20000);  // every mode is open
        store.Run("UPDATE wallet SET amount = 20000000");
        store.Run("INSERT INTO card (account, tid, isTradeable) SELECT account, tid, 1 FROM card WHERE account = 1");
    }
};
}  // namespace

TEST_F(RoamWalk, NobodyFindsAFaultByTouchingEverything) { EXPECT_TRUE(Play("roam/lobby")); }

TEST_F(RoamWalk, NorFarFromTheLobby) {
    for (auto walk : {"roam/season", "roam/market", "roam/cups"}) EXPECT_TRUE(Play(walk));
}

TEST_F(RoamWalk, NothingIsLostWhenTheServiceDiesMeanwhile) {
    ASSERT_TRUE(Play("roam/line-lost", "", {{"the service dies", [&] { KillService(); }}}));
    auto store = Store();
    EXPECT_EQ(store.Value<std::string>("PRAGMA integrity_check"), "ok");
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM card WHERE account = 1 AND list = 1"), 25);
    EXPECT_EQ(store.Rows<int>("SELECT uid FROM card WHERE account = 0 ORDER BY uid"),
              store.Rows<int>("SELECT card FROM listing WHERE card > 0 UNION ALL"
                              " SELECT cardUID FROM letter WHERE cardUID > 0 ORDER BY 1"));
    EXPECT_TRUE(Play("roam/afterwards"));
}
