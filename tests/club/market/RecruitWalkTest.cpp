#include "runtime/base/Clock.h"
#include "tests/Walk.h"

struct RecruitWalk : Walk {
    // Scouting and trades are open to him. He can afford them, and has cards to spare.
    void OpenMarket() {
        auto store = Store();
        store.Run("INSERT INTO openedContents (contents) VALUES (10040000), (10050000)");
        GrowTo(4200);
        store.Run("UPDATE wallet SET amount = 200000 WHERE type = 0");
        store.Run("INSERT INTO card (account, tid, isTradeable) SELECT account, tid, 1 FROM card");
    }
};

TEST_F(RecruitWalk, AClubSignsFreeAgentsAndSeesOthersTomorrow) {
    ASSERT_TRUE(Play("ladders/found"));
    OpenMarket();
    ASSERT_TRUE(Play("market/scout"));
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("market/scout-tomorrow"));
}

TEST_F(RecruitWalk, ATradedCardWaitsOverARestart) {
    ASSERT_TRUE(Play("ladders/found"));
    OpenMarket();
    ASSERT_TRUE(Play("market/trade"));
    ASSERT_TRUE(Play("market/trade-again"));
    constexpr int slateCard = 1046190;
    Store().Run("DELETE FROM card WHERE list = 0");
    Store().Run("INSERT INTO card (account, tid, isTradeable) VALUES (1, ?1, 1), (1, ?1, 1), (1, ?1, 1)", slateCard);
    EXPECT_TRUE(Play("market/trade-special"));
}
