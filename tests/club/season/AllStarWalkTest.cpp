#include "tests/Walk.h"

struct AllStarWalk : Walk {
    int64_t Number(std::string_view query) { return *Store().Value<int64_t>(std::string(query)); }
};

// A season of 72 games, with a ticket for each that he doesn't play himself.
TEST_F(AllStarWalk, IsPlayedByHandKilledAndGoneOnWith) {
    constexpr int quickTicket = 14, tickets = 40, marked = 37, levelBefore = 2;
    ASSERT_TRUE(Play("season/new-club", "--seed 1"));
    Store().Run("UPDATE item SET count = ? WHERE tid = ?", tickets, quickTicket);
    Store().Run("INSERT INTO seasonLevel SELECT account, ?, 1, 1, 1 FROM club", levelBefore);
    ASSERT_TRUE(Play("season/first-run", "--seed 1"));
    Store().Run("UPDATE season SET hrDerbyIndex = 1");  // as if its derby were over
    ASSERT_TRUE(Play("season/all-stars", "--seed 1", {{"kill", [&] { KillService(); }}}));

    const auto gold = Number("SELECT total(amount) FROM wallet");
    ASSERT_TRUE(Play("season/all-stars-go-on", "--seed 1"));
    EXPECT_EQ(Number("SELECT round FROM season"), marked);
    EXPECT_EQ(Number("SELECT count(*) FROM seasonGame"), (marked - 1) * 5);
    EXPECT_EQ(Number("SELECT total(amount) FROM wallet"), gold);

    Store().Run("UPDATE season SET allStarIndex = 0");
    ASSERT_TRUE(Play("season/all-stars-quick", "--seed 1"));
    EXPECT_EQ(Number("SELECT allStarIndex FROM season"), 1);
    EXPECT_EQ(Number("SELECT total(count) FROM item WHERE tid = 14"), tickets - (marked - 1));
}
