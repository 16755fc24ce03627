#include <sys/resource.h>

#include "tests/Walk.h"

namespace {
// He buys an emblem while things go wrong, and then once more.
struct PurchaseWalk : Walk {
    static constexpr int price = 5000;

    struct Holdings {
        int gold, looks, purchases;
        bool operator==(const Holdings&) const = default;
    };
    Holdings Owned() {
        auto [gold, looks, purchases] = Store()
                                            .Rows<int, int, int>(
                                                "SELECT amount, (SELECT count(*) FROM look), (SELECT total(total) FROM "
                                                "purchase) FROM wallet WHERE type = 0")
                                            .at(0);
        return {gold, looks, purchases};
    }
    void ExpectBought(int times) {
        EXPECT_EQ(Owned(), (Holdings{before.gold - times * price, before.looks + times, times}));
    }

    // A purchase is noted after it is paid, and before anything is handed over.
    void HangBetweenMoneyAndGoods() {
        before = Owned();
        Store().Run(
            "CREATE TRIGGER hangs BEFORE INSERT ON purchase BEGIN SELECT max(n) FROM"
            " (WITH RECURSIVE ever(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM ever) SELECT n FROM ever); END");
    }
    void KillWhileItHangs() {
        auto store = Store();
        store.Run("PRAGMA busy_timeout = 500");
        EXPECT_THROW(store.Transact([] { return false; }), Service::StoreError) << "it is in the middle of the sale";
        KillService();
        store.Run("DROP TRIGGER hangs");
        ExpectBought(0);
    }

    // No file of the service can be written beyond that.
    void LeaveRoom(rlim_t bytes) {
        rlimit limit{bytes, RLIM_INFINITY};
        ASSERT_EQ(prlimit(ServiceProcess(), RLIMIT_FSIZE, &limit, nullptr), 0);
    }

    Holdings before{};
};
}  // namespace

TEST_F(PurchaseWalk, AServiceThatIsKilledBetweenMoneyAndGoodsHasTakenNothing) {
    ASSERT_TRUE(Play("purchase-lost", "", {{"sales hang", [&] { HangBetweenMoneyAndGoods(); }}, {"service dies", [&] {
                                                                                                     KillWhileItHangs();
                                                                                                 }}}));
    ExpectBought(1);
}

TEST_F(PurchaseWalk, AFullDiskSellsNothingUntilThereIsRoom) {
    auto fill = [&] {
        before = Owned();
        LeaveRoom(std::filesystem::file_size(data / "service.db-wal") + 5000);  // for a part of the purchase
    };
    auto makeRoom = [&] {
        ExpectBought(0);
        LeaveRoom(RLIM_INFINITY);
    };
    ASSERT_TRUE(Play("purchase-full", "", {{"disk full", fill}, {"room again", makeRoom}}));
    ExpectBought(1);
}
