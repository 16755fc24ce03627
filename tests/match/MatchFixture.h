#pragma once
#include <gmock/gmock.h>

#include "engine/core/Instance.h"
#include "engine/core/Option.h"
#include "foundation/tables/AppTables.h"
#include "runtime/base/Log.h"
#include "tools/matches/HeadlessGame.h"

// Two clubs of the league on a real field, without a window. A test in which an error is logged fails.
class MatchTest : public testing::Test {
protected:
    using Flag = Engine::Option::Flag;

    static void SetUpTestSuite() { AppTables::Initialize(); }
    static void TearDownTestSuite() { AppTables::Destroy(); }
    void TearDown() override { EXPECT_EQ(Log::errorCount(), errorsBefore); }

    // A new game that stands like this. Nobody juggles or throws wide in it.
    Match::PlayedGame& TakeUp(const Match::Standing& standing = {}, uint64_t seed = 1) {
        game.emplace(Match::Exhibition{.stadiumTID = 200004, .seed = seed}, standing);
        for (Flag flag : {Flag::Disable_Juggle, Flag::Disable_ThrowError, Flag::Disable_WildPitch})
            Engine::Instance::OPTION().SetFlag(flag);
        return *game;
    }

    std::optional<Match::PlayedGame> game;
    int errorsBefore = Log::errorCount();
};
