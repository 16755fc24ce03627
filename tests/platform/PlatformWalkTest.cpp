/*
 * Plays whole sessions by name, then judges them by what they leave behind: rows in the store, the
 * game log and platform.json. The play is asserted first in each test, since the later checks read
 * its results.
 */
#include <gmock/gmock.h>

#include <nlohmann/json.hpp>

#include "tests/Walk.h"

struct PlatformWalk : Walk {
    // The text goes behind FROM as it is, so a caller can append its own WHERE clause.
    int Count(const std::string& rows) { return *Store().Value<int>("SELECT count(*) FROM " + rows); }
};

TEST_F(PlatformWalk, AnAccountIsLinkedLeftAndFoundAgain) {
    ASSERT_TRUE(Play("platform-link"));
    EXPECT_EQ(Count("account WHERE id < 1000000"), 2) << "the one that was linked, and a new guest";

    const std::string logs = Files::Read(data / "GameLog.txt").value_or("");
    ASSERT_THAT(logs, testing::HasSubstr("finishedLoginForLink"));
    EXPECT_EQ(logs.find("mira@"), logs.npos);
    auto record = nlohmann::json::parse(*Files::Read(data / "platform.json"));
    for (auto& player : record["players"]) {
        std::string token = player["accessToken"];
        EXPECT_EQ(logs.find(token), logs.npos);
        // instr finds the token anywhere in the column, so a longer text around it counts too.
        EXPECT_EQ(Count("account WHERE instr(token, '" + token + "')"), 0);
    }
}

TEST_F(PlatformWalk, AVideoSeenToItsEndPaysAndEarnsAnAchievement) {
    ASSERT_TRUE(Play("platform-video"));
    EXPECT_EQ(Count("letter WHERE type = 2"), 1);
}

TEST_F(PlatformWalk, TheTestSceneTriesEverything) { ASSERT_TRUE(Play("platform-sample", "--scene SampleScene")); }
