#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/base/Random.h"

namespace {
// Each test draws the same chances every time, and so do the games and services that it starts.
// REXBALL_SEED=7 ./test tries others.
struct SameChances : testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        const char* wanted = std::getenv("REXBALL_SEED");
        Random::SeedAll(wanted ? std::strtoull(wanted, nullptr, 10) : 1);
    }
};
const bool listens = [] {
    testing::UnitTest::GetInstance()->listeners().Append(new SameChances);
    return true;
}();
}  // namespace
