#include <gtest/gtest.h>

#include <cstdlib>

#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/device/Folders.h"
#include "runtime/driver/Driver.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
// Each test begins on the day of the walks and draws the same chances every time, and so do the games and services that
// it starts. REXBALL_SEED=7 ./test tries others.
struct SameWorld : testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        const char* wanted = std::getenv("REXBALL_SEED");
        Random::SeedAll(wanted ? std::strtoull(wanted, nullptr, 10) : 1);
        Clock::SetUtcNow(Driver::FirstDate().toUtc());
        Folders::Use("");
    }
};
const bool listens = [] {
    // Neither does it read nor change what the player of this machine keeps. Settings are written at the very end.
    static const TemporaryFolder home;
    for (auto kept : {"XDG_DATA_HOME", "XDG_CONFIG_HOME"}) setenv(kept, home.path.c_str(), 1);
    testing::UnitTest::GetInstance()->listeners().Append(new SameWorld);
    return true;
}();
}  // namespace
