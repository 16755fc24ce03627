#include "tests/Walk.h"

struct LineupWalk : Walk {
    // The batter in that slot, as the service keeps him.
    int Batter(const std::string& column, int slot) {
        return *Store().Value<int>(
            "SELECT " + column + " FROM card WHERE list = 1 AND position NOT IN (10, 11, 12) AND slot = ?", slot);
    }
};

TEST_F(LineupWalk, SwapsAreKeptAndThoseOfAQuickMatchAreNot) {
    constexpr int spareDesign = 1030200;
    ASSERT_TRUE(Play("club/lineup-found"));
    Store().Run("INSERT INTO card (account, tid, isTradeable) VALUES (1, ?, 1)", spareDesign);
    const int leadOff = Batter("uid", 0), leadOffPosition = Batter("position", 0);
    const int third = Batter("uid", 2), fourthPosition = Batter("position", 3);

    for (const char* walk : {"club/lineup", "club/quickmatch-club"}) {
        ASSERT_TRUE(Play(walk));
        EXPECT_EQ(Batter("uid", 1), leadOff) << walk;
        EXPECT_EQ(Batter("position", 1), leadOffPosition) << walk;
        EXPECT_EQ(Batter("uid", 2), third) << walk;
        EXPECT_EQ(Batter("position", 2), fourthPosition) << walk;
        EXPECT_EQ(Batter("tid", 13), spareDesign) << walk;
    }
}

TEST_F(LineupWalk, TheGalleryShowsWhatHasNoRoad) {
    EXPECT_TRUE(Play("club/lineup-gallery", "--scene ClubGalleryScene"));
}
