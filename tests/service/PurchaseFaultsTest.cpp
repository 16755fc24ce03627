#include <gmock/gmock.h>
#include <signal.h>
#include <sys/resource.h>

#include <fstream>
#include <nlohmann/json.hpp>
#include <thread>

#include "protocol/shop/Shop.h"
#include "tests/Walk.h"
#include "tests/protocol/Player.h"
#include "tests/protocol/Told.h"

using enum Net::PROTOCOL_TYPE;

namespace {
int64_t GoldIn(Service::Store& store) { return *store.Value<int64_t>("SELECT amount FROM wallet WHERE type = 0"); }

struct PurchaseWalk : Walk {
    int FindService() const {
        for (auto& process : std::filesystem::directory_iterator("/proc")) {
            std::ifstream words(process.path() / "cmdline");
            std::string program, option, folder;
            for (auto* word : {&program, &option, &folder}) std::getline(words, *word, '\0');
            if (program.ends_with("/rexball-service") && folder == data.path)
                return std::stoi(process.path().filename());
        }
        throw Error("no service runs");
    }

    // A service that doesn't let go of its store for seconds is stuck where the test wants it.
    void KillWhenStuck(std::stop_token stop) {
        auto store = Store();
        store.Run("PRAGMA busy_timeout = 3000");
        try {
            for (; !stop.stop_requested(); usleep(100'000)) store.Transact([] { return false; });
        } catch (const Service::StoreError&) {
            kill(FindService(), SIGKILL);
            store.Run("DROP TRIGGER stuck");
        }
    }
};

// The game's senders and readers against the service's own process, with its file.
struct PurchaseOnAFullDisk : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        server.reset();
        auto build = std::filesystem::path(LocalService::BesideTheGame()).parent_path().parent_path();
        process.emplace(data.path, build / "rexball-service");
        net.UseConfig(nlohmann::json::parse(*Files::Read(data / "server_config.json")).get<ServerConfig>());
        ASSERT_TRUE(Enter());
        MainUI::SettingMessageBoxUI();
    }

    // No file of the service can be written beyond that.
    void LeaveRoom(rlim_t bytes) {
        rlimit limit{bytes, RLIM_INFINITY};
        ASSERT_EQ(prlimit(process->processId(), RLIMIT_FSIZE, &limit, nullptr), 0);
    }

    TemporaryFolder data;
    std::optional<LocalService> process;
};
}  // namespace

TEST_F(PurchaseWalk, AServiceThatIsKilledBetweenMoneyAndGoodsHasTakenNothing) {
    ASSERT_TRUE(Play("arrive"));
    auto store = Store();
    int64_t gold = GoldIn(store);
    int looks = *store.Value<int>("SELECT count(*) FROM look");
    // A purchase is noted after it is paid, and before anything is handed over.
    store.Run(
        "CREATE TRIGGER stuck BEFORE INSERT ON purchase BEGIN"
        " SELECT max(n) FROM (WITH RECURSIVE ever(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM ever) SELECT n FROM "
        "ever);"
        " END");
    std::jthread killer([this](std::stop_token stop) { KillWhenStuck(stop); });
    ASSERT_TRUE(Play("purchase-lost"));
    EXPECT_EQ(GoldIn(store), gold - 5000);
    EXPECT_EQ(store.Value<int>("SELECT total FROM purchase"), 1);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM look"), looks + 1);
}

TEST_F(PurchaseOnAFullDisk, SellsNothingUntilThereIsRoomAgain) {
    constexpr int keys = 107, key = 14, price = 2000;
    Service::Store file(data / "service.db");
    auto owned = [&] { return *file.Value<int>("SELECT coalesce(sum(count), 0) FROM item WHERE tid = ?", key); };
    auto gold = GoldIn(file);
    int before = owned();

    LeaveRoom(std::filesystem::file_size(data / "service.db-wal") + 5000);  // for a part of the purchase
    Net::GProtocol::OnSend_R_SHOP_BUY(keys, 0, false, false);
    EXPECT_EQ(Code(A_SHOP_BUY), Net::ReturnCode::E_SYSTEM_ERROR_DB);
    EXPECT_THAT(Told(), testing::ElementsAre(testing::HasSubstr("nothing has changed")));
    EXPECT_EQ(GoldIn(file), gold);
    EXPECT_EQ(owned(), before);
    EXPECT_EQ(UserInfo::Inst().accountMoney.GetValue(MoneyType::Gold), gold);

    LeaveRoom(RLIM_INFINITY);
    Net::GProtocol::OnSend_R_SHOP_BUY(keys, 0, false, false);
    EXPECT_TRUE(Answered(A_SHOP_BUY));
    EXPECT_EQ(GoldIn(file), gold - price);
    EXPECT_EQ(owned(), before + 5);
    EXPECT_EQ(ItemManager::Inst().GetItemByTID(key)->itemCount(), before + 5);
}
