#include <thread>

#include "tests/Walk.h"

struct SeasonResumeWalk : Walk {
    // On a busy machine it may not have read yet what the game told it last. Once it has, all its threads wait.
    void LetServiceFinish() const {
        auto isWaiting = [](auto& thread) {
            const std::string stat = Files::Read(thread.path() / "stat").value_or("");
            return stat.find(") S ") != std::string::npos;
        };
        constexpr int calmLooks = 20;
        for (int calm = 0; calm < calmLooks; std::this_thread::sleep_for(std::chrono::milliseconds(10))) {
            const std::filesystem::directory_iterator now(Format("/proc/{0}/task", ServiceProcess()));
            calm = std::all_of(begin(now), end(now), isWaiting) ? calm + 1 : 0;
        }
    }
};

TEST_F(SeasonResumeWalk, AGameKilledInTheFifthGoesOnAsItStood) {
    ASSERT_TRUE(Play("season/start", "--seed 1"));
    ASSERT_TRUE(Play("season/break-off", "--seed 1", {{"kill", [&] { LetServiceFinish(), KillService(); }}}));
    ASSERT_TRUE(Play("season/resume", "--seed 1"));
    auto standing = [](const std::string& name) { return Files::Read("out/walks/" + name).value(); };
    EXPECT_EQ(standing("season-resumed.txt"), standing("season-broken-off.txt"));
    EXPECT_EQ(Store().Value<int>("SELECT round FROM season"), 2);
}
