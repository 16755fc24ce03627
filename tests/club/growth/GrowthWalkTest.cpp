#include "cards/MoneyType.h"
#include "cards/PlayerPosition.h"
#include "tests/Walk.h"

// Each walk starts the game anew, so what it finds has outlived a restart.
struct GrowthWalk : Walk {
    static constexpr int slateShortstop = 1204190, slateUpgrade = 60000;

    void SetUp() override {
        ASSERT_TRUE(Play("club/growth-poor"));
        auto store = Store();
        store.Run("INSERT INTO card (account, tid, isTradeable, skill1, skill2) VALUES (1, ?, 1, 11, 24)",
                  slateShortstop);
        uid = int(store.lastId());
    }

    int OfCard(const std::string& column) {
        return *Store().Value<int>(("SELECT " + column + " FROM card WHERE uid = ?").c_str(), uid);
    }
    void SetMoney(MoneyType type, int amount) {
        Store().Run("DELETE FROM wallet WHERE type = ? AND account = 1", +type);
        Store().Run("INSERT INTO wallet (account, type, sub, amount) VALUES (1, ?, 0, ?)", +type, amount);
    }
    int Money(MoneyType type) {
        return *Store().Value<int>("SELECT sum(amount) FROM wallet WHERE account = 1 AND type = ?", +type);
    }

    int uid = 0;
};

TEST_F(GrowthWalk, ACardIsTrainedAndUpgraded) {
    SetMoney(MoneyType::MyClubTP, 200 + 209);
    SetMoney(MoneyType::Gold, 500 + slateUpgrade);
    ASSERT_TRUE(Play("club/growth-train"));
    EXPECT_EQ(OfCard("trainings"), 2);
    EXPECT_EQ(Money(MoneyType::MyClubTP), 0);
    EXPECT_EQ(Money(MoneyType::Gold), slateUpgrade);
    EXPECT_TRUE(Play("club/growth-train-again"));

    Store().Run("UPDATE card SET trainings = 12 WHERE uid = ?", uid);
    ASSERT_TRUE(Play("club/growth-upgrade"));
    EXPECT_GT(OfCard("tid"), slateShortstop);
    EXPECT_EQ(OfCard("trainings"), 0);
    EXPECT_EQ(Money(MoneyType::Gold), 0);
}

TEST_F(GrowthWalk, EveryTryAtASkillCostsItsPoints) {
    SetMoney(MoneyType::MyClubSP, 20 + 160);
    ASSERT_TRUE(Play("club/growth-skills"));
    EXPECT_EQ(OfCard("skill1"), 12);
    EXPECT_GE(OfCard("skill2"), 24);
    EXPECT_EQ(Money(MoneyType::MyClubSP), 0);
    EXPECT_TRUE(Play("club/growth-skills-again"));
}

TEST_F(GrowthWalk, TheDetailBoxTrainsAndLeadsToTheTrainingGround) {
    SetMoney(MoneyType::MyClubTP, 1000);
    ASSERT_TRUE(Play("club/growth-detail"));
    EXPECT_LT(Money(MoneyType::MyClubTP), 1000);
}

TEST_F(GrowthWalk, ACardOfTheLineupIsUpgradedInItsBox) {
    constexpr int slateStarter = 1139190;
    uid = *Store().Value<int>("SELECT uid FROM card WHERE account = 1 AND position = ? ORDER BY slot",
                              +PlayerPosition::SP);
    Store().Run("UPDATE card SET tid = ?, trainings = 12, enhance = 2 WHERE uid = ?", slateStarter, uid);
    SetMoney(MoneyType::Gold, slateUpgrade);
    ASSERT_TRUE(Play("club/growth-detail-upgrade"));
    EXPECT_GT(OfCard("tid"), slateStarter);
    EXPECT_EQ(OfCard("enhance"), 0);
    EXPECT_EQ(Money(MoneyType::Gold), 0);
    EXPECT_TRUE(Play("club/growth-detail-upgraded"));
}
