#include "tests/Walk.h"
#include "tests/match/MatchFixture.h"
#include "tools/matches/DuelGame.h"

using namespace Match;

// Whoever does what the screen tells him must be able to hit: a script that knows the right moment by itself wouldn't
// notice a ring that closes too late.
struct ReaderWalk : Walk {};

TEST_F(ReaderWalk, HitsInHisFirstPractice) { EXPECT_TRUE(Play("reader-practice", "--seed 1")); }
TEST_F(ReaderWalk, HitsUnderBothSchemes) { EXPECT_TRUE(Play("reader-match", "--scene GamePlayScene --seed 1")); }

struct ReaderTest : MatchTest {};

// He wins two games in three there, and bats .300. The bounds leave room for bad luck.
TEST_F(ReaderTest, WinsAtTheLowestLevel) {
    constexpr int games = 8;
    int won = 0, atBats = 0, hits = 0;
    for (uint64_t seed = 1; seed <= games; ++seed) {
        Exhibition exhibition = Exhibition::OfSeed(seed);
        exhibition.module = PlayModuleType::SinglePlay;
        exhibition.isAwayUser = true;
        exhibition.level = GameLevel::VeryEasy;
        DuelGame game(exhibition, Duelist::Named("reader"), BatControls::Usual);
        game.PlayToEnd();
        const SideLine his = game.Line(InningType::Top), other = game.Line(InningType::Bottom);
        won += his.R > other.R;
        atBats += his.AB;
        hits += his.H;
    }
    EXPECT_GE(won, 1);
    EXPECT_GT(hits, 0.2f * float(atBats));
}
