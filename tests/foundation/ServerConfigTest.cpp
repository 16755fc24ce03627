/*
 * Checks how the selected type picks one entry of a parsed server list, and what the getters
 * return when no entry fits.
 */
#include "foundation/config/ServerConfig.h"

#include <gtest/gtest.h>

#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"

namespace {
ServerConfig Selected(const std::string& selected) {
    // Ports are texts here: "0443" must be read as decimal 443, and 65536 is one more than a port
    // can be. The bad entry does no harm while live is selected.
    auto json = nlohmann::json::parse(R"({"serverList": [
        {"type": "live", "serverAddress": "game.test", "serverPort": "0443", "QAstate": 1},
        {"type": "live", "serverAddress": "second.test", "serverPort": "1"},
        {"type": "odd", "serverAddress": "odd.test", "serverPort": "65536"}]})");
    json["selectedConfig"] = selected;
    return json.get<ServerConfig>();
}
}  // namespace

TEST(ServerConfig, TheFirstOfTheSelectedTypeCounts) {
    auto live = Selected("live");
    EXPECT_EQ(live.GetServerIP(), "game.test");
    EXPECT_EQ(live.GetServerPort(), 443);
    EXPECT_EQ(live.GetState(), 1);
    EXPECT_EQ(live.GetStateMsg(), "");
    EXPECT_FALSE(live.GetServer()->plainTCP);
    // Types are compared with their case. Without a match the server is null and the port 0, and
    // nothing is thrown.
    EXPECT_EQ(Selected("Live").GetServer(), nullptr);
    EXPECT_EQ(Selected("Live").GetServerPort(), 0);
    EXPECT_THROW(Selected("odd").GetServerPort(), Error);
}
