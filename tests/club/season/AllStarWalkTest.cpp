#include "tests/Walk.h"

// A season of 72 games that has come close to its all-star game: who is chosen follows from its first rounds.
struct AllStarWalk : Walk {
    static constexpr int level = 3, marked = 37;

    void SetUp() override {
        ASSERT_TRUE(Play("season/new-club", "--seed 1"));
        GiveTickets(5);
        ASSERT_TRUE(Play("season/all-stars-before", "--seed 1"));
        GiveTickets(3);
        Store().Run("UPDATE season SET level = ?, round = ?", level, marked - 2);
    }
    void GiveTickets(int count) {
        constexpr int quickTicket = 14;
        Store().Run("DELETE FROM item WHERE tid = ?", quickTicket);
        Store().Run("INSERT INTO item (account, tid, count) SELECT account, ?, ? FROM club", quickTicket, count);
    }
    int64_t Number(std::string_view query) { return *Store().Value<int64_t>(std::string(query)); }
};

TEST_F(AllStarWalk, IsPlayedByHandKilledAndGoneOnWith) {
    ASSERT_TRUE(Play("season/all-stars", "--seed 1", {{"kill", [&] { KillService(); }}}));
    const auto games = Number("SELECT count(*) FROM seasonGame"), gold = Number("SELECT total(amount) FROM wallet");
    ASSERT_TRUE(Play("season/all-stars-go-on", "--seed 1"));
    EXPECT_EQ(Number("SELECT count(*) FROM seasonGame"), games);
    EXPECT_EQ(Number("SELECT total(amount) FROM wallet"), gold);
    EXPECT_EQ(Number("SELECT round FROM season"), marked);

    Store().Run("UPDATE season SET allStarIndex = 0");
    ASSERT_TRUE(Play("season/all-stars-quick", "--seed 1"));
    EXPECT_EQ(Number("SELECT allStarIndex FROM season"), 1);
}
