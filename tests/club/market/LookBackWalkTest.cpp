#include "runtime/base/Clock.h"
#include "tests/Walk.h"

struct LookBackWalk : Walk {
    // A card of his inventory, for sale since a minute, for six hours.
    void Offer(int64_t price) {
        auto store = Store();
        store.Run("INSERT INTO card (account, tid, isTradeable) SELECT 0, tid, 1 FROM card WHERE account = 1 LIMIT 1");
        store.Run("INSERT INTO listing (seller, sellType, price, opens, ends, due, tid, growth, card)"
                  " SELECT 1, 1, ?, unixepoch() - 60, unixepoch() + 21600, unixepoch() + 21600, tid, '', uid FROM card"
                  " ORDER BY uid DESC LIMIT 1",
                  price);
    }
    // Less than a neighbour bids in the next hours.
    void BidTooLittle() {
        Store().Run("INSERT INTO bid (tradeNo, account, price, placed) SELECT tradeNo, 1, max(bid.price) - 10,"
                    " unixepoch() FROM listing JOIN bid USING (tradeNo) WHERE sellType = 0 AND closed = 0"
                    " AND ends < unixepoch() + 21600 GROUP BY tradeNo LIMIT 1");
    }
};

// A neighbour finds the one price fair, and nobody the other.
TEST_F(LookBackWalk, APlayerLooksBackAfterASale) {
    ASSERT_TRUE(Play("ladders/found"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (10030000)");
    GrowTo(4200);
    Offer(300);
    Offer(300'000);
    BidTooLittle();
    Clock::MoveDate(TimeSpan::Of(7, 0, 0));
    EXPECT_TRUE(Play("market/look-back"));
}
