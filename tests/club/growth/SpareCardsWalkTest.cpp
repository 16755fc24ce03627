#include "cards/MoneyType.h"
#include "facts/club/staff/StaffKind.h"
#include "tests/Walk.h"

// Each walk starts the game anew, so what it finds has outlived a restart.
struct SpareCardsWalk : Walk {
    static constexpr int turf = 1000190, clay = 1000200;

    void SetUp() override { ASSERT_TRUE(Play("club/spare-none")); }

    void Give(int copies, int cardTID, const std::string& what = "exp = 0") {
        auto store = Store();
        while (copies--) {
            store.Run("INSERT INTO card (account, tid, isTradeable) VALUES (1, ?, 1)", cardTID);
            store.Run(("UPDATE card SET " + what + " WHERE uid = ?").c_str(), store.lastId());
        }
    }
    void GiveItem(int itemTID) {
        Store().Run("DELETE FROM item WHERE tid = ?", itemTID);
        Store().Run("INSERT INTO item (account, tid, count) VALUES (1, ?, 1)", itemTID);
    }
    void LookAgain(int enhancedTID) {
        Store().Run("UPDATE card SET enhancePoint = 5000000 WHERE account = 1 AND enhance = 1");
        Store().Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (1, ?, 0, 1000)",
                    +MoneyType::MyClubTP);
        Give(1, enhancedTID);
        EXPECT_TRUE(Play("club/enhance-again"));
    }
    int Spare(const std::string& which = "1") {
        return *Store().Value<int>(("SELECT count(*) FROM card WHERE account = 1 AND list = 0 AND " + which).c_str());
    }
    int64_t Money(MoneyType type) {
        return *Store().Value<int64_t>("SELECT coalesce(sum(amount), 0) FROM wallet WHERE account = 1 AND type = ?",
                                       +type);
    }
};

TEST_F(SpareCardsWalk, ACopyRaisesACardOrCostsItALevel) {
    constexpr int unownedLights = 1003192, protection = 13;
    Give(2, unownedLights);
    ASSERT_TRUE(Play("club/enhance-up"));
    EXPECT_EQ(Spare(), 1);
    EXPECT_EQ(Spare("enhance = 1"), 1);
    LookAgain(unownedLights);

    Store().Run("DELETE FROM card WHERE account = 1 AND list = 0");
    Give(4, unownedLights, "enhance = 2, enhancePoint = -1000000000");
    GiveItem(protection);
    int64_t gems = Money(MoneyType::Cash);
    ASSERT_TRUE(Play("club/enhance-fail"));
    EXPECT_EQ(Spare(), 1);
    EXPECT_EQ(Spare("enhance = 1"), 1);
    EXPECT_EQ(Money(MoneyType::Cash), gems - 30);
    LookAgain(unownedLights);
}

TEST_F(SpareCardsWalk, UnlockedOnesAreGivenUpForPoints) {
    constexpr int trainer = +MyClub::StaffKind::Trainer, bestTrainer = 9;
    Give(2, turf);
    Give(1, turf, "isLock = 1, skill1 = 11");
    Give(2, clay, "skill1 = 11");
    Store().Run("INSERT INTO staff (account, post, tid, ends) VALUES (1, ?, ?, unixepoch() + 3600)", trainer,
                bestTrainer);
    int64_t trainingPoints = Money(MoneyType::MyClubTP), skillPoints = Money(MoneyType::MyClubSP);
    ASSERT_TRUE(Play("club/points"));
    EXPECT_EQ(Spare(), 2);
    EXPECT_EQ(Spare("isLock"), 1);
    EXPECT_GT(Money(MoneyType::MyClubTP), trainingPoints);
    EXPECT_GT(Money(MoneyType::MyClubSP), skillPoints);
    EXPECT_TRUE(Play("club/points-again"));
}

TEST_F(SpareCardsWalk, AnItemResetsOneCardsTraining) {
    constexpr int coachPlan = 12;
    Give(2, turf, "trainings = 3, trained = '020001000000000000000000000000000000000000'");
    GiveItem(coachPlan);
    ASSERT_TRUE(Play("club/reset"));
    EXPECT_EQ(Spare("trainings = 0"), 1);
    EXPECT_EQ(Spare("trainings = 3"), 1);
    EXPECT_TRUE(Play("club/reset-again"));
}
