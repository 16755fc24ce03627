#include "tests/Walk.h"

struct SeasonFlowWalk : Walk {
    void SetUp() override { ASSERT_TRUE(Play("season/start")); }
    int64_t Round() { return *Store().Value<int64_t>("SELECT round FROM season"); }
};

TEST_F(SeasonFlowWalk, AQuickGameAndAWatchedOneAreBooked) {
    constexpr int quickTicket = 14;
    Store().Run("INSERT INTO item (account, tid, count) SELECT account, ?, 1 FROM club", quickTicket);
    ASSERT_TRUE(Play("season/quick"));
    EXPECT_EQ(Round(), 2);
    ASSERT_TRUE(Play("season/tables"));
    ASSERT_TRUE(Play("season/watched"));
    EXPECT_EQ(Round(), 3);
}

TEST_F(SeasonFlowWalk, AGameByHandIsLeftTakenUpAndBooked) {
    ASSERT_TRUE(Play("season/by-hand"));
    EXPECT_EQ(Round(), 2);
}

TEST_F(SeasonFlowWalk, AGameThatIsFinishedForHimKeepsItsResult) {
    ASSERT_TRUE(Play("season/finish"));
    EXPECT_EQ(Round(), 1);
    ASSERT_TRUE(Play("season/see-result"));
    EXPECT_EQ(Round(), 2);
}
