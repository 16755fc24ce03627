/*
 * Counts outstanding work by the lifetime of tokens and waits until none is left or the wait gives
 * up. Tokens are held by a thread, by the shared answer or by the test itself.
 */
#include "runtime/base/Pending.h"

#include <gtest/gtest.h>

#include <chrono>
#include <optional>
#include <thread>

namespace {
std::optional<Pending::Token> answer;

double SecondsToWait() {
    auto start = std::chrono::steady_clock::now();
    Pending::Wait();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}
}  // namespace

TEST(Pending, WaitsForWorkersAndForWhatIsLookedAfter) {
    std::jthread worker([token = Pending::Token()] { std::this_thread::sleep_for(std::chrono::milliseconds(20)); });
    answer.emplace();
    // The answer's token goes only when this callback runs, so Wait has to call it.
    Pending::Watch([] { answer.reset(); });
    EXPECT_EQ(Pending::Count(), 2);
    Pending::Wait();
    EXPECT_EQ(Pending::Count(), 0);
}

TEST(Pending, GivesUpOnceOnWhatNeverComes) {
    Pending::Token lost;
    const double first = SecondsToWait();
    EXPECT_GT(first, 1);
    EXPECT_LT(SecondsToWait(), first / 2);
    {
        // A token that was given up on stays uncounted when moved, so only the new one makes up
        // the 1.
        Pending::Token next = std::move(lost);
        Pending::Token counted;
        EXPECT_EQ(Pending::Count(), 1);
    }
    EXPECT_EQ(Pending::Count(), 0);
}
