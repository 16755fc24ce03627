#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// Players who take part in official cups.
struct OfficialCupsWalk : Walk {
    void AfterTheTryouts() {
        constexpr int seconds = 3;
        const auto end = Store().Value<int64_t>("SELECT deadline FROM cup WHERE id = 1");
        Clock::SetUtcNow(DateTime::FromUnix(double(*end + seconds)));
    }
};

TEST_F(OfficialCupsWalk, EveryScreenCanBeSeen) {
    EXPECT_TRUE(Play("cups/official-gallery", "--scene ClubGalleryScene"));
}

TEST_F(OfficialCupsWalk, ANewcomerPlaysFromTheTryoutsToTheEnd) {
    ASSERT_TRUE(Play("steps/new-player"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (30000000)");
    GrowTo(20000);
    ASSERT_TRUE(Play("cups/official"));
    Store().Run("UPDATE cupMember SET wins = 10 WHERE account = 1");
    AfterTheTryouts();
    ASSERT_TRUE(Play("cups/official-tournament"));
    Store().Run("UPDATE cupMember SET wins = 10 WHERE account = 1 AND NOT isGone");
    Clock::MoveDate(TimeSpan::FromDays(1));
    EXPECT_TRUE(Play("cups/official-next-day"));
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM cupMember WHERE account = 1 AND NOT isGone"), 0)
        << "he can join the next one";
}

TEST_F(OfficialCupsWalk, TheGrandCupIsPlayedInGroups) {
    ASSERT_TRUE(Play("club/lineup-found"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (30000000)");
    GrowTo(20000);
    auto win = [this] { Store().Run("UPDATE cupMember SET wins = 10 WHERE account = 1"); };
    EXPECT_TRUE(Play("cups/grand-cup", {}, {{"he wins his tryouts", win}}));
}
