#include <future>
#include <nlohmann/json.hpp>

#include "foundation/config/ServerConfig.h"
#include "protocol/packets/LoginPackets.h"
#include "service/server/Day.h"
#include "tests/Walk.h"
#include "tests/service/Client.h"

namespace {
struct AccountWalk : Walk {
    nlohmann::json Read(const std::string& file) { return nlohmann::json::parse(*Files::Read(data / file)); }
};
}  // namespace

TEST_F(AccountWalk, EachDaysGiftsAreTold) {
    auto passDay = [&] {
        Store().Run("UPDATE attendance SET firstDay = firstDay - 1, lastDay = lastDay - 1");
        Store().Run("UPDATE daily SET day = day - 1");
    };
    ASSERT_TRUE(Play("gifts"));
    passDay();
    Store().Run("INSERT INTO vip (account, tid, firstDay) VALUES (1, 1, ?)", Service::Day::Today() - 2);
    ASSERT_TRUE(Play("gifts-next-day"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM letter"), 3);

    ASSERT_TRUE(Play("gifts-by-mail"));
    passDay();
    ASSERT_TRUE(Play("gifts-stay"));
    EXPECT_GE(Store().Value<int>("SELECT count(*) FROM letter"), 1) << "no letter opens by itself";
}

TEST_F(AccountWalk, WhoIsSignedInElsewhereIsToldAndCanComeBack) {
    ASSERT_TRUE(Play("gifts"));
    auto store = Store();
    store.Run("DELETE FROM lastVisit");
    auto walk = std::async(std::launch::async, [&] { return Play("elsewhere"); });
    while (!store.Value<int>("SELECT 1 FROM lastVisit"))
        ASSERT_EQ(walk.wait_for(std::chrono::milliseconds(20)), std::future_status::timeout) << walk.get().message();

    auto player = Read("platform.json")["players"][0];
    auto server = Read("server_config.json").get<ServerConfig>().serverList.at(0);
    Client other(uint16_t(std::stoi(server.serverPort)), *Guid::Parse(server.connectUUID));
    other.Send(
        Net::R_ACCOUNT_LOGIN{{.deviceID = std::string(player["platformUID"])}, std::string(player["accessToken"])});
    EXPECT_TRUE(other.Next());
    EXPECT_TRUE(walk.get());
}
