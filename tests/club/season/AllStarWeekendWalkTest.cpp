#include "tests/Walk.h"

// A season of 72 games up to the league game that follows its all-star weekend, with a ticket for each that he doesn't
// play himself.
struct AllStarWeekendWalk : Walk {
    static constexpr int quickTicket = 14, tickets = 40, marked = 37, levelBefore = 2;

    void SetUp() override {
        ASSERT_TRUE(Play("season/new-club", "--seed 1"));
        Store().Run("UPDATE item SET count = ? WHERE tid = ?", tickets, quickTicket);
        Store().Run("INSERT INTO seasonLevel SELECT account, ?, 1, 1, 1 FROM club", levelBefore);
        ASSERT_TRUE(Play("season/first-run", "--seed 1"));
    }
    testing::AssertionResult PlayAndKill(const std::string& walk) {
        return Play(walk, "--seed 1", {{"kill", [&] { KillService(); }}});
    }
    int64_t Number(std::string_view query) { return *Store().Value<int64_t>(std::string(query)); }
    int64_t TicketsSpent() { return tickets - Number("SELECT total(count) FROM item WHERE tid = 14"); }
};

TEST_F(AllStarWeekendWalk, IsPlayedByHandAndSimulatedKilledAndGoneOnWith) {
    ASSERT_TRUE(PlayAndKill("season/weekend-begun"));
    const auto gold = Number("SELECT total(amount) FROM wallet");
    ASSERT_TRUE(PlayAndKill("season/weekend"));
    EXPECT_EQ(Number("SELECT hrDerbyIndex FROM season"), 1);
    EXPECT_EQ(Number("SELECT allStarIndex FROM season"), 0);
    ASSERT_TRUE(Play("season/all-stars-go-on", "--seed 1"));
    EXPECT_EQ(Number("SELECT allStarIndex FROM season"), 1);
    EXPECT_EQ(Number("SELECT round FROM season"), marked);
    EXPECT_EQ(Number("SELECT count(*) FROM seasonGame"), (marked - 1) * 5);
    EXPECT_EQ(Number("SELECT total(amount) FROM wallet"), gold);
    EXPECT_EQ(TicketsSpent(), marked - 1);

    Store().Run("UPDATE season SET allStarIndex = 0");
    ASSERT_TRUE(Play("season/all-stars-quick", "--seed 1"));
    EXPECT_EQ(Number("SELECT allStarIndex FROM season"), 1);
    EXPECT_EQ(Number("SELECT round FROM season"), marked + 1);
    EXPECT_EQ(TicketsSpent(), marked);
}
