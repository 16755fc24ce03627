#include "tests/Walk.h"

struct LooksWalk : Walk {};

TEST_F(LooksWalk, WhatIsWornIsKeptUntilItRunsOut) {
    ASSERT_TRUE(Play("looks"));
    EXPECT_NE(Files::Read(data / "settings.json")->find("\"SkinID\": 3"), std::string::npos)
        << "for the next start's colours";
    Store().Run("UPDATE look SET expires = unixepoch() + 60 WHERE hours > 0");
    ASSERT_TRUE(Play("looks-again"));
    Store().Run("UPDATE look SET hours = 24, expires = unixepoch() WHERE kind = 1");
    EXPECT_TRUE(Play("looks-expired"));
}

struct NamesWalk : Walk {};

TEST_F(NamesWalk, ANameIsChangedPaidForAndKept) {
    ASSERT_TRUE(Play("names"));
    Store().Run("INSERT INTO account (login, token, name) VALUES ('lee', 'x', 'Slugger')");
    Store().Run("INSERT INTO reservedName (name, code) VALUES ('Legend', 'abcd-efgh-ijkl-mnop')");
    ASSERT_TRUE(Play("names-again"));
    Store().Run("UPDATE account SET name = 'MrShitz' WHERE name = 'Legend'");
    EXPECT_TRUE(Play("names-forced"));
    EXPECT_EQ(Store().Value<std::string>("SELECT name FROM account WHERE id = 1"), "Player1");
}
