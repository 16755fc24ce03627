#include "tests/Walk.h"

struct NewsWalk : Walk {};

TEST_F(NewsWalk, WhatTheServiceTellsIsShownAndCanBeCleared) {
    ASSERT_TRUE(Play("arrive"));
    Store().Run("INSERT INTO news SELECT id, 41, 1 FROM account WHERE id < 1000000");
    Store().Run(
        "INSERT INTO notice (text, ends) VALUES (?, unixepoch() + 600)",
        "The ballpark closes for an hour tonight at eleven, while the groundskeepers roll the infield and paint "
        "new lines. Matches that are under way are played to their end.");
    EXPECT_TRUE(Play("news"));
    EXPECT_TRUE(Play("news-go"));
}

TEST_F(NewsWalk, AMissionThatIsDoneRaisesAnAlarm) {
    ASSERT_TRUE(Play("arrive"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (90050000), (90020000), (90040000)");
    Store().Run("DELETE FROM deed");
    EXPECT_TRUE(Play("alarms"));
}

TEST_F(NewsWalk, TheBarAwayFromHome) { EXPECT_TRUE(Play("bar", "--scene GalleryScene")); }
