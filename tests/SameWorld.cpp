#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/driver/Driver.h"

namespace {
// Each test begins on the day of the walks and draws the same chances every time, and so do the games and services that
// it starts. REXBALL_SEED=7 ./test tries others.
struct SameWorld : testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        const char* wanted = std::getenv("REXBALL_SEED");
        Random::SeedAll(wanted ? std::strtoull(wanted, nullptr, 10) : 1);
        Clock::SetUtcNow(Driver::FirstDate().toUtc());
    }
};
const bool listens = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new SameWorld);
    return true;
}();
}  // namespace
