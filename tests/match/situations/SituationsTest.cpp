#include "match/data/Player.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/PlayByPlay.h"

namespace Match {
namespace {
using enum GameSituationType;
using Pitch = Script::Pitch;
using Batter = Script::Batter;

// The races hang on the tables, so the balls are far from a close play.
struct Case {
    const char* name;
    Standing standing;
    Script script;
    // What must come of it
    int outs, runs;
    std::string_view runners;  // on base afterwards; not looked at after the third out
    std::vector<GameSituationType> booked;
    std::string_view ballGoes = {};  // "SS 2B 1B": the first who hold it
    int battedIn = 0;
};

Script Hit(float kmh, float up, float side) { return Script::Hit({kmh, up, side}); }

const Script toShort = Hit(155, -4, -13), deepFly = Hit(150, 33, 2), highPop = Hit(85, 68, -14);

// clang-format off
const Case cases[] = {
    // Catches
    {"FlyToCentre", {}, deepFly, 1, 0, "", {AO}, "CF"},
    {"DeepFlyScoresTheRunnerFromThird", {"3"}, deepFly, 1, 1, "", {SF}, "CF", 1},
    {"NoSacrificeFlyWithTwoOut", {"3", 2}, deepFly, 3, 0, "", {AO}, "CF"},
    {"RunnerOnFirstGoesBackAfterAFly", {"1"}, deepFly, 1, 0, "1", {AO}, "CF"},
    {"RunnerOnSecondTagsUpOnAFlyToDeepRight", {"2"}, Hit(146, 33, 24), 1, 0, "3", {AO}, "RF"},
    {"NobodyAdvancesOnAPopUp", {"23"}, highPop, 1, 0, "23", {AO}},
    {"BatterPastFirstIsStillOutOnAHighFly", {}, Hit(135, 62, 10), 1, 0, "", {AO}},
    {"FoulPopByThirdBase", {}, Hit(80, 68, -56), 1, 0, "", {AO}, "3B"},
    {"FoulPopBehindThePlate", {}, Hit(75, 84, 150), 1, 0, "", {AO}, "C"},
    {"LongFoulIsNotCaught", {}, Hit(130, 40, 47), 0, 0, "", {}},
    {"LinerAtTheShortstop", {}, Hit(150, 8.5f, -13), 1, 0, "", {AO}, "SS"},
    {"LinerDoublesOffAStealer", {"1"}, {.batter = Batter::Hits, .ball = {160, 6, 42}, .steals = "1"}, 2, 0, "", {AO, OOB}, "1B"},
    {"SingleUpTheMiddle", {}, Hit(140, 12, 1), 0, 0, "1", {HIT}, "CF"},
    {"DoubleIntoTheGap", {}, Hit(165, 17, -14), 0, 0, "2", {HIT_2B}},
    {"ThreeRunHomer", {"12"}, Hit(178, 28, -20), 0, 3, "", {HR}, "", 3},

    // The count
    {"BallFourWithTheBasesLoaded", {"123", 0, 3}, {.pitch = Pitch::Ball}, 0, 1, "123", {BB}, "", 1},
    {"BallFourLeavesTheRunnerOnSecond", {"2", 0, 3}, {.pitch = Pitch::Ball}, 0, 0, "12", {BB}},
    {"HitByAPitchThatHeSwingsAt", {"", 0, 0, 2}, {Pitch::HitsBatter, Batter::Misses}, 0, 0, "1", {HBP}},
    {"UnforcedStealerGoesBackAfterAHitBatter", {"2"}, {.pitch = Pitch::HitsBatter, .steals = "2"}, 0, 0, "12", {HBP}},
    {"CalledThirdStrike", {"1", 0, 3, 2}, {}, 1, 0, "1", {SO}},
    {"SwingAtBallFourIsStrikeThree", {"", 0, 3, 2}, {Pitch::Ball, Batter::Misses}, 1, 0, "", {SO}},
    {"FoulWithTwoStrikes", {"", 0, 0, 2}, Hit(120, -5, 70), 0, 0, "", {}},
    {"FoulBuntWithTwoStrikes", {"", 0, 0, 2}, Script::Bunt({30, -10, -60}), 1, 0, "", {SO}},
    {"ThirdStrikeInTheDirtWithFirstTaken", {"1", 1, 0, 2}, {Pitch::InTheDirt, Batter::Misses}, 2, 0, "2", {SO}},
    {"ThirdStrikeInTheDirtWithFirstOpen", {"", 0, 0, 2}, {Pitch::InTheDirt, Batter::Misses}, 0, 0, "1", {SO}},

    // Throws
    {"GrounderToShort", {}, toShort, 1, 0, "", {GO}, "SS 1B"},
    {"FirstBasemanStepsOnTheBagHimself", {"1", 2}, Hit(130, -4, 41), 3, 0, "", {GO}, "1B"},
    {"SixFourThree", {"1"}, Hit(160, -3, -13), 2, 0, "", {GDP}, "SS 2B 1B"},
    {"RunCountsOnADoublePlayWithNobodyOut", {"13"}, Hit(150, -8, 12), 2, 1, "", {GDP}, "2B SS 1B"},
    {"NoRunOnADoublePlayThatEndsTheInning", {"123", 1}, Hit(150, -5, -8), 3, 0, "", {GDP}, "SS 2B 1B"},
    {"WithTwoOutHeTakesTheSureOneAtFirst", {"123", 2}, toShort, 3, 0, "", {GO}, "SS 1B"},
    {"ComebackerWithTheBasesLoadedGoesHomeToFirst", {"123"}, Hit(110, -25, 0), 2, 0, "23", {GDP}, "P C 1B"},
    {"ForceAtSecondIsNoHit", {"1"}, Hit(126, -9, -34), 1, 0, "1", {GO}, "3B 2B"},
    {"PickOffCatchesAStealer", {"1"}, {.steals = "1", .pickOff = 1}, 1, 0, "", {CS}, "P 1B 2B"},

    // Runners
    {"WalkWithTheBasesLoadedForcesInARun", {"123", 0, 3}, {Pitch::Ball}, 0, 1, "123", {BB}, "", 1},
    {"WalkLeavesTheRunnerOnSecond", {"2", 0, 3}, {Pitch::Ball}, 0, 0, "12", {BB}},
    {"WalkPushesOnAStealer", {"1", 0, 3}, {.pitch = Pitch::Ball, .steals = "1"}, 0, 0, "12", {BB}},
    {"HitBatterSendsAStealerBack", {"2"}, {.pitch = Pitch::HitsBatter, .steals = "2"}, 0, 0, "12", {HBP}},
    {"HitBatterSendsAStealerOfHomeBack", {"3"}, {.pitch = Pitch::HitsBatter, .steals = "3"}, 0, 0, "13", {HBP}},
    {"FoulSendsAStealerBack", {"1"}, {.batter = Batter::Hits, .ball = {140, 5, 60}, .steals = "1"}, 0, 0, "1", {}},
    {"NobodyStealsIntoAnOccupiedBase", {"12"}, {.steals = "1"}, 0, 0, "12", {}},
    {"StealOfHomeFails", {"3"}, {.steals = "3"}, 1, 0, "", {CS}},
    {"PickOffFindsHimBack", {"1"}, {.pickOff = 1}, 0, 0, "1", {}},
    {"WildPitchScoresTheRunnerFromThird", {"3"}, {Pitch::InTheDirt}, 0, 1, "", {}},
    {"RunnerOnSecondHoldsOnAGrounderInFrontOfHim", {"2"}, toShort, 1, 0, "2", {GO}, "SS 1B"},
    {"BuntMovesTheRunner", {"1"}, Script::Bunt({40, -20, 25}), 1, 0, "2", {SAC}},
    {"NobodyTagsUpOnAShallowFly", {"3"}, Hit(100, 58, 12), 1, 0, "3", {AO}},
    {"BothTagUpOnAFlyToDeepRight", {"23"}, Hit(146, 33, 24), 1, 1, "3", {SF}, "RF", 1},
    {"SingleScoresTheRunnerFromSecondWithTwoOut", {"2", 2}, Hit(115, 22, 10), 2, 1, "1", {HIT}, "", 1},
    {"BallInTheGapClearsTheBasesWithTwoOut", {"123", 2}, Hit(165, 24, 14), 2, 3, "3", {HIT_3B}, "", 3},
    {"RunnerOnFirstWaitsOutAFlyCaughtAsItIsRead", {"13", 1}, Hit(113, 42, 5), 2, 1, "1", {SF}, "CF", 1},
    {"BounceOverTheFenceIsTwoBases", {"12"}, Hit(480, -35, 10), 0, 1, "23", {HIT_2B}, "", 1},  // no man hits so hard
    {"RunAheadOfTheThirdOutAtFirstDoesNotCount", {"3", 2}, {.batter = Batter::Hits, .ball = {140, -4, -13}, .steals = "3"}, 3, 0, "", {GO}},
    {"WalkOffEndsWithTheWinningRun", {"23", 2, 0, 0, 9, InningType::Bottom}, Hit(140, 12, 1), 2, 1, "13", {HIT}, "", 1},
};
// clang-format on

std::string OnBase(const Turn& turn) {
    std::string bases;
    for (auto& runner : turn.runners)
        if (runner.isOnBase()) bases += char('0' + runner.base);
    std::ranges::sort(bases);
    return bases;
}

std::string Holders(const Turn& turn) {
    std::string text;
    for (auto& holder : turn.holders) text += std::string(PlayByPlay::Position(holder.role)) + " ";
    return text;
}

struct SituationsTest : MatchTest, testing::WithParamInterface<Case> {};

TEST_P(SituationsTest, EndsByTheRules) {
    const Case& expected = GetParam();
    const Turn& turn = TakeUp(expected.standing).PlayTurn(expected.script);
    SCOPED_TRACE(PlayByPlay::Tell(turn));
    EXPECT_EQ(turn.outs, expected.outs);
    EXPECT_EQ(turn.runs, expected.runs);
    if (expected.outs < 3) {
        EXPECT_EQ(OnBase(turn), expected.runners);
    }
    EXPECT_THAT(turn.situations, testing::UnorderedElementsAreArray(expected.booked));
    EXPECT_THAT(Holders(turn), testing::StartsWith(std::string(expected.ballGoes)));
    EXPECT_EQ(game->Line(turn.half).RBI, expected.battedIn);
}

void PrintTo(const Case& situation, std::ostream* out) { *out << situation.name; }

INSTANTIATE_TEST_SUITE_P(, SituationsTest, testing::ValuesIn(cases), testing::PrintToStringParamName());
}  // namespace
}  // namespace Match
