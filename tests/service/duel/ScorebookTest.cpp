#include "service/duel/Scorebook.h"

#include <gtest/gtest.h>

#include "facts/match/FlowTables.h"
#include "tests/service/duel/Squads.h"

using namespace Service::Duel;

namespace {
struct DuelScorebook : testing::Test {
    using Happens = std::function<void()>;

    DuelScorebook() { IngameCommonTBL::Inst().Initialize(); }

    // Answers the runs. The games report in that order too.
    int Turn(const Happens& happens, std::vector<Match::GameSituationType> told = {}) {
        book.BeginTurn({});
        happens();
        const int runs = book.EndPlay();
        for (auto situation : told)
            book.Write({{.cardTID = book.teams[book.batting()].batter(), .situation = uint8_t(+situation)}});
        book.EndTurn();
        return runs;
    }
    int Hit(int base) {
        return Turn([&] {
            book.OnSwing(HitResult::GroundBall, false);
            for (size_t runner = 3; runner > 0; --runner)
                if (book.runnerCards()[runner - 1]) book.OnBaseReach(runner, std::min(int(runner) + base, 4));
            book.OnBaseReach(0, base);
        });
    }
    int Pitch(HitResult result) {
        return Turn([&] { book.OnThrowEnd(result); });
    }
    void Load() {
        for (int i = 0; i < 3; ++i) Hit(1);
    }

    Scorebook book{Rules(), {SquadOf(away), SquadOf(home)}};
    const Net::RUNNER_CARDS loaded{103, 102, 101};
};
}  // namespace

TEST_F(DuelScorebook, CountsPitches) {
    for (HitResult result : {HitResult::Ball, HitResult::Strike, HitResult::Strike}) Pitch(result);
    Turn([&] { book.OnSwing(HitResult::Foul, true); });  // never the third strike
    EXPECT_EQ(std::pair(book.balls, book.strikes), std::pair(1, 2));
    Pitch(HitResult::StrikeOut);
    EXPECT_EQ(book.standing.outCount, 1);
    EXPECT_TRUE(book.isBatterDone());
    EXPECT_EQ(book.teams[away].batter(), 102);
    Turn([&] { book.OnSwing(HitResult::FlyOut, true); });  // a caught foul
    EXPECT_EQ(book.standing.outCount, 2);
    EXPECT_EQ(book.teams[home].pitchCount, 6);
}

TEST_F(DuelScorebook, CountsWalksInARow) {
    Pitch(HitResult::Balls), Pitch(HitResult::Ball), Pitch(HitResult::HitByPitch);
    EXPECT_EQ(book.walksInARow, 2);
    book.BeginTurn({.isIntentionalWalk = true});
    book.OnThrowEnd(HitResult::Balls);
    book.EndTurn();
    EXPECT_EQ(book.walksInARow, 2) << "those have a limit of their own";
    Pitch(HitResult::StrikeOut);
    EXPECT_EQ(book.walksInARow, 0);
}

TEST_F(DuelScorebook, MovesRunnersByTheRules) {
    struct Case {
        const char* what;
        HitResult result;
        int runs;
        Net::RUNNER_CARDS runners;
    };
    const Case cases[]{{"a walk pushes everybody on", HitResult::Balls, 1, {104, 103, 102}},
                       {"so does a hit batter", HitResult::HitByPitch, 1, {104, 103, 102}},
                       {"two bases each", HitResult::GroundDouble, 2, {0, 104, 103}},
                       {"a grand slam", HitResult::Homerun, 4, {}},
                       {"a caught fly moves nobody", HitResult::FlyOut, 0, loaded}};
    for (const Case& play : cases) {
        SCOPED_TRACE(play.what);
        book = Scorebook(Rules(), {SquadOf(away), SquadOf(home)});
        Load();
        const bool isPitch = play.result == HitResult::Balls || play.result == HitResult::HitByPitch;
        const int runs = Turn([&] {
            isPitch ? book.OnThrowEnd(play.result) : book.OnSwing(play.result, false);
            EXPECT_EQ(book.MayBeOut(1), play.result == HitResult::FlyOut) << "whatever the side in the field says";
        });
        EXPECT_EQ(runs, play.runs);
        EXPECT_EQ(book.runnerCards(), play.runners);
    }
}

TEST_F(DuelScorebook, KnowsWhichRunsCount) {
    Load();
    Pitch(HitResult::StrikeOut), Pitch(HitResult::StrikeOut);
    const Scorebook before = book;
    const int forced = Turn([&] {
        book.OnSwing(HitResult::GroundBall, false);
        book.OnBaseReach(3, 4);
        book.OnCall(1, true);  // at second, and the batter follows
    });
    EXPECT_EQ(forced, 0);
    EXPECT_TRUE(book.isHalfOver());

    book = before;
    const int beaten = Turn([&] {
        book.OnSwing(HitResult::GroundBall, false);
        book.OnBaseReach(0, 1), book.OnBaseReach(1, 2), book.OnBaseReach(2, 3), book.OnBaseReach(3, 4);
        book.OnCall(1, true);  // he wanted third too
        book.OnBaseReach(2, 4);
    });
    EXPECT_EQ(beaten, 1);
    EXPECT_EQ(book.score(away), 1);
}

TEST_F(DuelScorebook, ARunnerCaughtForTheThirdOutLeavesTheBatterUp) {
    Pitch(HitResult::StrikeOut), Pitch(HitResult::StrikeOut), Hit(1);
    Turn([&] {
        book.OnThrowEnd(HitResult::Strike);
        book.OnCall(1, true);
    });
    EXPECT_TRUE(book.isHalfOver());
    EXPECT_EQ(book.teams[away].batter(), 104);
}

TEST_F(DuelScorebook, AWalkOffEndsWithTheWinningRun) {
    book.standing = {.inning = 9, .isBottom = true, .awayScore = 2, .homeScore = 1};
    Load();
    EXPECT_EQ(Hit(3), 2);
    EXPECT_EQ(book.score(home), 3);
    EXPECT_TRUE(book.isGameOver());
    book.EndGame();
    EXPECT_EQ(book.Decisions().winPitcherTID, 221);
    EXPECT_EQ(book.Decisions().losePitcherTID, 121);
}

TEST_F(DuelScorebook, BooksWhatItIsTold) {
    using enum Match::GameSituationType;
    auto hit = [&](int batter, Match::GameSituationType type) {
        Turn([&] {
            book.OnSwing(HitResult::GroundBall, false);
            book.OnBaseReach(0, 1);
            book.Write({{.cardTID = batter, .situation = uint8_t(+type)},
                        {.cardTID = batter, .situation = uint8_t(+type)},  // once a turn
                        {.cardTID = 999, .situation = uint8_t(+SB)}});     // nobody's
        });
    };
    hit(101, HIT_2B);
    EXPECT_EQ(book.CountOf(away, BatterRecordType::Hit2), 1);
    EXPECT_EQ(book.CountOf(away, BatterRecordType::Bat), 1);
    EXPECT_EQ(book.CountOf(home, PitcherRecordType::PHit), 1);
    EXPECT_EQ(book.CountOf(away, BatterRecordType::StealTry), 0);
}

TEST_F(DuelScorebook, WhoIsOnBaseByAnErrorHasNoHitAndScoresNoEarnedRun) {
    using enum Match::GameSituationType;
    using enum PitcherRecordType;
    auto reach = [&](int base, Match::GameSituationType type) {
        Turn(
            [&] {
                book.OnSwing(HitResult::GroundBall, false);
                for (size_t runner : {3, 2, 1}) book.OnBaseReach(runner, 4);
                book.OnBaseReach(0, base);
            },
            {type});
    };
    reach(1, ROE);
    EXPECT_EQ(book.CountOf(away, BatterRecordType::Bat), 1);
    EXPECT_EQ(book.CountOf(home, PHit), 0);
    reach(3, HIT_3B);
    EXPECT_EQ(book.score(away), 1);
    EXPECT_EQ(book.CountOf(home, ER), 0);
    reach(4, ROE);  // all the way round
    EXPECT_EQ(book.score(away), 3);
    EXPECT_EQ(book.CountOf(home, ER), 1) << "that of the triple";
}

// The match is broken off before the game in the field has told of the turn.
TEST_F(DuelScorebook, AnErrorIsBookedAsSoonAsItIsSeen) {
    using enum BatterRecordType;
    constexpr int shortstop = 206, noHit = 0, single = 1;
    auto reachSecond = [&](int endOfHit) {
        Turn([&] {
            book.OnSwing(HitResult::GroundBall, false);
            book.OnBaseReach(0, 1);
            book.OnError(shortstop, endOfHit);
            book.OnBaseReach(0, 2);
        });
    };
    reachSecond(noHit);
    EXPECT_EQ(book.CountOf(away, Bat), 1);
    EXPECT_EQ(book.CountOf(home, PitcherRecordType::PHit), 0);
    EXPECT_EQ(book.CountOf(home, BError), 1);
    reachSecond(single);
    EXPECT_EQ(std::pair(book.CountOf(away, Hit1), book.CountOf(away, Hit2)), std::pair(1, 0));

    book.BeginTurn({.holdBase = 1});
    book.OnError(shortstop, single);
    book.Write({{.cardTID = shortstop, .situation = uint8_t(+Match::GameSituationType::E), .extraValue = 1}});
    book.EndTurn();
    EXPECT_EQ(book.CountOf(home, BError), 3) << "and only once when it is told";
}

TEST_F(DuelScorebook, AnOutOnABuntThatBringsARunnerOnIsASacrifice) {
    using enum BatterRecordType;
    Hit(1);
    auto bunt = [&](int runnersBase) {
        Turn([&] {
            book.OnSwing(HitResult::GroundBall, false, true);
            book.OnBaseReach(1, runnersBase);
            book.OnCall(0, true);
        });
    };
    bunt(2);
    EXPECT_EQ(std::pair(book.CountOf(away, SacrificeHit), book.runnerCards()[1]), std::pair(1, 101));
    bunt(0);
    EXPECT_EQ(std::pair(book.CountOf(away, SacrificeHit), book.CountOf(away, Bat)), std::pair(1, 3));
}

TEST_F(DuelScorebook, ChangesPlayersOrNobody) {
    Hit(1);
    EXPECT_TRUE(book.Change(away, {{101, 110}}));  // a pinch runner
    EXPECT_EQ(book.runnerCards()[0], 110);
    EXPECT_FALSE(book.Change(away, {{110, 101}})) << "who has left doesn't come back";
    EXPECT_FALSE(book.Change(away, {{102, 111}, {103, 999}}));
    EXPECT_EQ(book.teams[away].batter(), 102);
    EXPECT_TRUE(book.Change(home, {{221, 226}}));
    EXPECT_EQ(book.teams[home].pitcher(), 226);
    EXPECT_EQ(book.teams[home].pitchCount, 0);
    for (int i = 0; i < 1000; ++i) book.Change(away, {{103, 104}});  // they trade their positions
    EXPECT_LE(book.Result().changes[away].size(), 255u) << "more couldn't be told, and nobody would get his result";
}

TEST_F(DuelScorebook, ATieBreakBeginsWithRunners) {
    Scorebook tied({.firstInning = 10, .isTieBreaking = true}, {SquadOf(away), SquadOf(home)});
    EXPECT_EQ(tied.runnerCards(), (Net::RUNNER_CARDS{102, 101, 0}));
    EXPECT_EQ(tied.teams[away].batter(), 103);
}
