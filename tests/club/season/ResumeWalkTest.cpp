#include "tests/Walk.h"

struct SeasonResumeWalk : Walk {};

TEST_F(SeasonResumeWalk, AGameKilledInTheFifthGoesOnAsItStood) {
    ASSERT_TRUE(Play("season/start"));
    ASSERT_TRUE(Play("season/break-off", {}, {{"kill", [&] { KillService(); }}}));
    ASSERT_TRUE(Play("season/resume"));
    auto standing = [](const std::string& name) { return Files::Read("out/walks/" + name).value(); };
    EXPECT_EQ(standing("season-resumed.txt"), standing("season-broken-off.txt"));
    EXPECT_EQ(Store().Value<int>("SELECT round FROM season"), 2);
}
