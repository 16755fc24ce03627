#include "tests/Walk.h"

// A season of 72 games that has come to its derby: who enters follows from its first rounds.
struct SeasonDerbyWalk : Walk {
    void SetUp() override {
        constexpr int quickTicket = 14, level = 3, marked = 37;
        ASSERT_TRUE(Play("season/new-club", "--seed 1"));
        Store().Run("DELETE FROM item WHERE tid = ?", quickTicket);
        Store().Run("INSERT INTO item (account, tid, count) SELECT account, ?, 5 FROM club", quickTicket);
        ASSERT_TRUE(Play("season/first-run", "--seed 1"));
        Store().Run("UPDATE season SET level = ?, round = ?", level, marked);
    }
};

TEST_F(SeasonDerbyWalk, ItIsFollowedFromTheFirstDuelToTheChampion) {
    ASSERT_TRUE(Play("season/derby-begun"));  // and killed after its first round
    ASSERT_TRUE(Play("season/derby"));
    EXPECT_EQ(Store().Value<int>("SELECT hrDerbyIndex FROM season"), 1);
}
