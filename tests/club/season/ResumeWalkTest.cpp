#include "tests/Walk.h"

struct SeasonResumeWalk : Walk {};

TEST_F(SeasonResumeWalk, AGameKilledInTheFifthGoesOnAsItStood) {
    ASSERT_TRUE(Play("season/start", "--seed 1"));
    ASSERT_TRUE(Play("season/break-off", "--seed 1", {{"kill", [&] { KillService(); }}}));
    ASSERT_TRUE(Play("season/resume", "--seed 1"));
    auto standing = [](const std::string& name) { return Files::Read("out/walks/" + name).value(); };
    EXPECT_EQ(standing("season-resumed.txt"), standing("season-broken-off.txt"));
    EXPECT_EQ(Store().Value<int>("SELECT round FROM season"), 2);
}
