#include "match/replay/ReplayManager.h"

#include "match/replay/HLSceneTables.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct ReplayManagerTest : MatchTest {
    void Record(ClipType type, float point, bool hasPitch = true) {
        auto clip = MakeShared<Replay::Clip>(Replay::Clip{count++, type, {GameScoreboard()}, {point}});
        if (hasPitch) clip->pitcher.pitchData.emplace();
        replays.currRec->AddClip(clip);
    }
    std::vector<int> Shown(InningType half = InningType::Top) { return replays.GetClipIndex_Replay(half, 1, true); }

    DataCenter::ReplayManager replays;
    int count = 0;
};

TEST_F(ReplayManagerTest, ShowsTheBestPlaysOfAHalfInning) {
    Record(ClipType::so, 0), Record(ClipType::foul, 50), Record(ClipType::hit1, 4);
    EXPECT_TRUE(Shown().empty()) << "a single alone";
    Record(ClipType::hit2, 5);
    EXPECT_EQ(Shown(), (std::vector{2, 3}));
    EXPECT_TRUE(Shown(InningType::Bottom).empty());
    while (count < 14) Record(ClipType::hit1, float(count + 2));
    EXPECT_EQ(Shown(), (std::vector{13, 12, 11, 10, 9, 8, 7, 6}));
}

TEST_F(ReplayManagerTest, AHomeRunIsEnough) {
    Record(ClipType::hr, 5);
    EXPECT_EQ(Shown(), std::vector{0});
}

TEST_F(ReplayManagerTest, TheReelEndsWithTheLastPlay) {
    Record(ClipType::hold_out, 90, false);
    for (float point : {12, 5, 30, 15, 20, 22, 24, 26, 28}) Record(ClipType::hit2, point);
    Record(ClipType::so, 0);
    EXPECT_EQ(replays.GetClipIndex_Highlight(true), (std::vector{1, 3, 4, 5, 6, 7, 8, 9}))
        << "better ones go before it";
    replays.currRec->clips.resize(3);
    Record(ClipType::so, 0);
    EXPECT_EQ(replays.GetClipIndex_Highlight(true), (std::vector{1, 2, 11}));
}

TEST_F(ReplayManagerTest, CloseGamesAndBigPlaysScoreHigher) {
    HLSceneScoreGapTBL::Inst().Destroy(), HLSceneScoreGapTBL::Inst().LoadText("0,1.5\n2,1.2\n");
    HLSceneSituationTBL::Inst().Destroy(), HLSceneSituationTBL::Inst().LoadText("0,7,3\n1,0,1\n");
    HLSceneRecordTBL::Inst().Destroy(), HLSceneRecordTBL::Inst().LoadText("1,20\n");
    Replay::Point point{.recType = ClipType::hit1, .before_runnerstate = 7, .after_outcount = 1, .earnScore = 2};
    point.after_score_A = 2;
    point.Execute();
    EXPECT_FLOAT_EQ(point.playPoint, (20 + 3 + 0) * 1.2f);
    point.after_score_A = 9;
    point.Execute();
    EXPECT_FLOAT_EQ(point.playPoint, (20 + 3 + 0) * 1.5f) << "how close it was before counts where it isn't any more";
}
}  // namespace
}  // namespace Match
