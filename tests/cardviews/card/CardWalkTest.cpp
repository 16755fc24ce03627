/*
 * Plays named walks through the club's screens and then asks the store with SQL what they changed.
 * Between walks the tests edit the store directly, so the order of the plays and edits matters.
 */
#include "cards/MoneyType.h"
#include "tests/Walk.h"

struct CardWalk : Walk {
    int Count(const char* query) { return *Store().Value<int>(query); }
};

TEST_F(CardWalk, ACardIsLookedAtLockedAndTrainedInItsBox) {
    ASSERT_TRUE(Play("club/card-detail"));
    for (MoneyType points : {MoneyType::MyClubTP, MoneyType::MyClubSP})
        Store().Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) SELECT account, ?, 0, 1000 FROM club",
                    +points);
    // The first walk must leave a locked card for this to find. Its skill starts at 141, so the
    // 142 below shows one step of training.
    Store().Run("UPDATE card SET skill1 = 141, skill2 = 0, skill3 = 0 WHERE isLock");
    ASSERT_TRUE(Play("club/card-detail-again"));
    EXPECT_EQ(Count("SELECT count(*) FROM card WHERE isLock"), 1);
    EXPECT_EQ(Count("SELECT skill1 FROM card WHERE isLock"), 142);
}

TEST_F(CardWalk, ADayIsLiftedUntilItEnds) {
    ASSERT_TRUE(Play("club/spare-none"));
    // Old items are removed first, so there are exactly six: five steps use five and leave one.
    Store().Run("DELETE FROM item WHERE tid = 11");
    Store().Run("INSERT INTO item (account, tid, count) SELECT account, 11, 6 FROM club");
    ASSERT_TRUE(Play("club/condition"));
    ASSERT_TRUE(Play("club/condition-again"));
    EXPECT_EQ(Count("SELECT sum(conditionSteps) FROM card"), 5);
    EXPECT_EQ(Count("SELECT count FROM item WHERE tid = 11"), 1);
    EXPECT_TRUE(Play("club/condition-tomorrow"));
}

TEST_F(CardWalk, CardsArePickedFromAList) { EXPECT_TRUE(Play("club/pick-cards", "--scene ClubGalleryScene")); }
