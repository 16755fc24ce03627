#include "replay/ReplayManager.h"

#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct ReplayManagerTest : MatchTest {
    void Record(ClipType type, float point) {
        replays.currRec->AddClip(MakeShared<Replay::Clip>(Replay::Clip{count++, type, {GameScoreboard()}, {point}}));
    }
    std::vector<int> Shown(InningType half = InningType::Top) { return replays.GetClipIndex_Replay(half, 1, true); }

    DataCenter::ReplayManager replays;
    int count = 0;
};

TEST_F(ReplayManagerTest, ShowsTheBestPlaysOfAHalfInning) {
    Record(ClipType::so, 0), Record(ClipType::foul, 50), Record(ClipType::hit1, 2);
    EXPECT_TRUE(Shown().empty()) << "a single alone";
    Record(ClipType::hit2, 3);
    EXPECT_EQ(Shown(), (std::vector{2, 3}));
    EXPECT_TRUE(Shown(InningType::Bottom).empty());
    while (count < 14) Record(ClipType::hit1, float(count));
    EXPECT_EQ(Shown(), (std::vector{13, 12, 11, 10, 9, 8, 7, 6, 5, 4}));
}

TEST_F(ReplayManagerTest, AHomeRunIsEnough) {
    Record(ClipType::hr, 5);
    EXPECT_EQ(Shown(), std::vector{0});
}
}  // namespace
}  // namespace Match
