#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// A player with a club, spare cards and some gold, whose auction house is open.
struct AuctionWalk : Walk {
    void SetUp() override {
        ASSERT_TRUE(Play("ladders/found"));
        auto store = Store();
        store.Run("INSERT INTO openedContents (contents) VALUES (10030000)");
        GrowTo(4200);
        store.Run("UPDATE wallet SET amount = 200000 WHERE type = 0");
        for (int design : {1176191, 1104190})
            store.Run("INSERT INTO card (account, tid, isTradeable) SELECT account, ?, 1 FROM club", design);
        for (bool isLocked : {true, false})
            store.Run("INSERT INTO card (account, tid, isTradeable, isLock) SELECT account, 1176191, ?, ? FROM club",
                      isLocked, isLocked);
    }
    // A neighbour sells him at a fixed price.
    void Offer(int cardTID, int price) {
        constexpr int neighbour = 1'000'001;
        auto store = Store();
        store.Run("INSERT INTO card (account, tid, isTradeable) VALUES (0, ?, 1)", cardTID);
        store.Run(
            "INSERT INTO listing (seller, sellType, price, opens, ends, due, tid, growth, card)"
            " VALUES (?, 1, ?, unixepoch(), unixepoch() + 9999, unixepoch() + 9999, ?, '', ?)",
            neighbour, price, cardTID, store.lastId());
    }
};
struct AuctionBoxesWalk : Walk {};

TEST_F(AuctionBoxesWalk, EveryBoxCanBeSeen) { EXPECT_TRUE(Play("auction/boxes", "--scene ClubGalleryScene")); }

struct AuctionStatesWalk : Walk {};

TEST_F(AuctionStatesWalk, CanAllBeSeen) { EXPECT_TRUE(Play("auction/states", "--scene ClubGalleryScene")); }

TEST_F(AuctionWalk, ACardIsOfferedTakenBackAndSold) {
    ASSERT_TRUE(Play("auction/sell"));
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("auction/sold"));
}

TEST_F(AuctionWalk, BidsRunOnWhileThePlayerIsAway) {
    auto onlyAuctions = [this] { Store().Run("UPDATE listing SET sellType = 0"); };
    auto outbid = [this] {
        Store().Run(
            "INSERT OR REPLACE INTO bid (tradeNo, account, price, placed) SELECT tradeNo, 1000002, 150000, placed FROM "
            "bid"
            " WHERE account = 1");
    };
    ASSERT_TRUE(Play("auction/bid", "", {{"only auctions", onlyAuctions}, {"somebody bids more", outbid}}));
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("auction/bid-over"));

    constexpr int thirdBaseman = 1028200;
    Offer(thirdBaseman, 3000);
    Store().Run("UPDATE listing SET sellType = 0 WHERE tradeNo = (SELECT max(tradeNo) FROM listing)");
    Store().Run(
        "INSERT INTO bid (tradeNo, account, price, placed) SELECT max(tradeNo), 1, price, unixepoch() FROM listing");
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("auction/won"));
}

TEST_F(AuctionWalk, APlayerIsFoundBoughtAndCollectedAndAnotherFollowed) {
    constexpr int catcher = 1000190, shortstop = 1004190;
    Offer(catcher, 3000);
    Offer(shortstop, 900);
    auto copies = [&] {
        return Store().Value<int>("SELECT count(*) FROM card WHERE account = 1 AND tid = ?", shortstop).value_or(0);
    };
    const int before = copies();
    ASSERT_TRUE(Play("auction/buy"));
    EXPECT_EQ(copies(), before + 1) << "he is in the club";
    EXPECT_TRUE(Play("auction/followed"));
}
