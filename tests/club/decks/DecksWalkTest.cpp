#include "tests/Walk.h"

struct DecksWalk : Walk {};

TEST_F(DecksWalk, AreChosenBoughtAndKept) {
    ASSERT_TRUE(Play("club/decks"));
    Store().Run("UPDATE wallet SET amount = 0 WHERE type = 1");
    Store().Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (1, 1, 0, 130)");
    Store().Run(
        "UPDATE card SET enhance = 1 WHERE uid IN (SELECT uid FROM card WHERE account = 1 ORDER BY uid LIMIT 5)");
    Store().Run(
        "INSERT INTO card (account, tid, isTradeable) SELECT account, tid, 1 FROM card WHERE account = 1 ORDER BY uid "
        "LIMIT 1");
    ASSERT_TRUE(Play("club/decks-again"));
    EXPECT_EQ(Store().Value<int>("SELECT sum(amount) FROM wallet WHERE account = 1 AND type = 1"), 30);
}
