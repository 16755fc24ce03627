#include <thread>

#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// Players who take part in official cups.
struct OfficialCupsWalk : Walk {
    // The service does its work by its own clock, however fast the game is.
    static void Wait(int milliseconds) { std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds)); }
    const Cues cues{{"the service looks at its clock", [] { Wait(1500); }},
                    {"nobody else looks for a game", [] { Wait(7000); }}};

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
    ASSERT_TRUE(Play("cups/official", {}, cues));
    Store().Run("UPDATE cupMember SET wins = 10 WHERE account = 1");
    AfterTheTryouts();
    ASSERT_TRUE(Play("cups/official-tournament", {}, cues));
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
    Cues all = cues;
    all["he wins his tryouts"] = [this] { Store().Run("UPDATE cupMember SET wins = 10 WHERE account = 1"); };
    EXPECT_TRUE(Play("cups/grand-cup", {}, all));
}
