/*
 * Throws from known functions and checks that the trace names them, with their source places, for
 * the last error of the calling thread.
 */
#include "runtime/base/Trace.h"

#include <gmock/gmock.h>

#include <thread>

#include "runtime/base/Error.h"

namespace {
struct Lineup {
    // Kept out of line so that it has a frame of its own to be found.
    [[gnu::noinline]] void Check(int players) {
        if (players != 9) throw Error("not nine");
    }
};
[[gnu::noinline]] void StartGame() { Lineup().Check(8); }
}  // namespace

TEST(Trace, TellsWhereTheLastErrorCameFrom) {
    EXPECT_EQ(Trace::OfLastThrow(), "");
    EXPECT_THROW(StartGame(), Error);
    // An error on another thread must not replace the one remembered here.
    std::thread([] { EXPECT_THROW(ThrowEmpty("row", "i"), EmptyError); }).join();
    auto places = Trace::LastThrow();
    ASSERT_GE(places.size(), 3u);
    EXPECT_EQ(places[0].method, "Lineup::Check");
    // The numbers 12 and 15 are places in this very file and must follow when code moves.
    EXPECT_EQ(places[0].source, "tests/runtime/base/TraceTest.cpp:12");
    EXPECT_THAT(Trace::OfLastThrow(), testing::HasSubstr("\n    StartGame (tests/runtime/base/TraceTest.cpp:15)\n"));
}
