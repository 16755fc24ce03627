#include "runtime/base/Clock.h"
#include "tests/Walk.h"

// Somebody who comes back each day for its ranker.
struct ChallengeWalk : Walk {};

TEST_F(ChallengeWalk, AMatchIsPlayedAndItsDayPaid) {
    ASSERT_TRUE(Play("steps/new-player"));
    Store().Run("INSERT INTO openedContents (contents) VALUES (40000000)");
    GrowTo(9000);  // a level opens it too
    ASSERT_TRUE(Play("challenge/play"));
    EXPECT_EQ(Store().Value<int>("SELECT matches FROM breakerChallenger"), 1);
    Clock::MoveDate(TimeSpan::FromDays(2));  // as that walk did
    ASSERT_TRUE(Play("challenge/next-day"));
    EXPECT_EQ(Store().Value<int>("SELECT matches FROM breakerChallenger"), 1);
    EXPECT_EQ(Store().Value<int>("SELECT count(*) FROM breakerResult WHERE isTold"), 1);
}
