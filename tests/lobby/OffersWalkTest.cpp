#include "facts/missions/MissionType.h"
#include "tests/Walk.h"

namespace {
struct OffersWalk : Walk {};
}  // namespace

TEST_F(OffersWalk, ASeasonTicketIsBoughtAndADayMissed) {
    ASSERT_TRUE(Play("shop/season-ticket"));
    ASSERT_TRUE(Play("shop/season-ticket-later"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM vipReward"), 3);
}

TEST_F(OffersWalk, TheWeekendsOfferPopsUpOnceAndEndsWithItsPurchase) {
    ASSERT_TRUE(Play("shop/weekend"));
    Store().Run("INSERT INTO deed (account, type, value, day, count) VALUES (1, ?, 1, 0, 1)", +MissionType::PlayMatch);
    ASSERT_TRUE(Play("shop/weekend-offer"));
    ASSERT_TRUE(Play("shop/weekend-again"));
}

TEST_F(OffersWalk, RegularsFindTheirsBehindAButton) {
    ASSERT_TRUE(Play("steps/new-player"));
    GrowTo(4040);
    Store().Run("INSERT INTO deed (account, type, value, day, count) VALUES (1, ?, 1, 0, 1)", +MissionType::PlayMatch);
    ASSERT_TRUE(Play("shop/regulars"));
}
