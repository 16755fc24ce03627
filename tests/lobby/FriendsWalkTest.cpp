#include "service/social/Mail.h"
#include "tests/Walk.h"

struct FriendsWalk : Walk {
    static constexpr int friends = 12;

    void MakeFriends() {
        ASSERT_TRUE(Play("arrive"));
        Store().Run(
            "INSERT INTO friendship (account, friend) SELECT 1, id FROM account WHERE id BETWEEN 1000001 AND 1000012 "
            "UNION SELECT id, 1 FROM account WHERE id BETWEEN 1000001 AND 1000012");
    }
};

TEST_F(FriendsWalk, AWeekOfGiftsEarnsAReward) {
    ASSERT_TRUE(Play("friends/make"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM friendCode"), 1) << "one, however many he asks";
    Store().Run("INSERT INTO friendCode (code, account) SELECT 471108, id FROM account WHERE name = 'PriyaV'");
    ASSERT_TRUE(Play("friends/week"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM letter WHERE type = ?", +Service::Mail::From::Friends), 1);
}

TEST_F(FriendsWalk, WhoGivesFarDownTheListStaysThere) {
    MakeFriends();
    EXPECT_TRUE(Play("friends/far-down"));
}

TEST_F(FriendsWalk, AllRewardsAreTakenAtOnce) {
    MakeFriends();
    Store().Run("UPDATE friendship SET gifts = 7, giftDay = 1");
    ASSERT_TRUE(Play("friends/take-all"));
    EXPECT_EQ(Store().Value<int>("SELECT sum(count) FROM letter WHERE type = ?", +Service::Mail::From::Friends),
              2 * friends);
}

TEST_F(FriendsWalk, RequestsRunOut) { EXPECT_TRUE(Play("friends/too-late")); }

TEST_F(FriendsWalk, WhoWasInvitedIsLeftAloneForAWhile) {
    EXPECT_TRUE(Play("friends/invite", "--scene ClubGalleryScene"));
}
