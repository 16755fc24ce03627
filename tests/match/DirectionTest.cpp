#include "match/data/GameInfo.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/CameraTables.h"
#include "match/presentation/direction/GameDirection.h"
#include "match/presentation/direction/IngameDirectionConditionTBL.h"
#include "runtime/base/Format.h"
#include "tests/match/MatchFixture.h"

namespace Match {
namespace {
struct DirectionTest : MatchTest {
    // A variant of the cut Default, known by its seconds. It is about the batter.
    struct Variant {
        int link, seconds, weight = 100;
        int star = 0;
        std::string test = "0,0", next;
    };
    void Load(std::initializer_list<Variant> variants) {
        std::string text = "Start,0,0,0,0,0,0,9,0,0,Default,,,Default,,0,0,0,0,0,0,0,0,0,0,0,100\n";
        for (auto& v : variants)
            text += Format("Default,{0},{1},{2},0,,0,{3},0,13,Default,,,Default,,0,0,0,0,{4},0,0,0,0,{5},{6}\n",
                           int(v.star > 0), v.star, v.link, v.seconds, v.test, v.next, v.weight);
        IngameDirectionConditionTBL::Inst().LoadText(text);
    }
    std::map<int, int> Play1000() {
        std::map<int, int> played;
        for (int i = 0; i < 1000; ++i) ++played[int(direction.PlayDirection(IngameDirectionType::Default))];
        return played;
    }
    void SetUp() override { TakeUp({.batter = 1}); }

    GameDirection direction;
};

// First, since the others bring a table of their own.
TEST_F(DirectionTest, EveryCutHasItsCameraAndLeadsToOneThatCanPlay) {
    for (auto& row : IngameDirectionConditionTBL::GetDatas()) {
        if (row.camType.value) {
            EXPECT_TRUE(std::ranges::count(CameraDataTBL::GetDatas(), *row.camType.value, &CameraData::type))
                << NameOf(*row.camType.value);
        }
        if (row.nextDirection.value) {
            EXPECT_FALSE(IngameDirectionConditionTBL::GetData(*row.nextDirection.value).empty())
                << NameOf(*row.nextDirection.value);
        }
    }
}

TEST_F(DirectionTest, GreatMomentsHaveCutsOfTheirOwn) {
    using enum IngameDirectionType;
    constexpr int times = 100, nearlyAlways = 90, onceInAWhile = 10;
    const struct {
        const char* name;
        int awayRuns, homeRuns;  // the away club bats
        IngameDirectionType cut, next;
        bool isShown;
    } cases[] = {
        {"a home run that turns the game", 2, 3, HomeRun_base1, HomeRun_base2, true},
        {"a home run in a game that is lost", 0, 9, HomeRun_base1, HomeRun_base2, false},
        {"the last out of a runaway win", 0, 9, Defense_Win_P_C_Ceremony_R, Defense_Win_HighFive, true},
        {"the last out of an ordinary win", 0, 3, Defense_Win_P_C_Ceremony_R, Defense_Win_Infield_Ceremony, true},
        {"the last out of a close game", 2, 3, Defense_Win_P_C_Ceremony_R, None, true},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.name);
        TakeUp({.inning = 9, .awayRuns = each.awayRuns, .homeRuns = each.homeRuns, .batter = 1});
        Instance::gameInfo().SetTurnResult(TurnResult::SoloHomerun);
        int shown = 0;
        for (int i = 0; i < times; ++i) {
            direction.PlayDirection(each.cut);
            shown += direction.nextDirectionType == each.next;
        }
        EXPECT_TRUE(each.isShown ? shown > nearlyAlways : shown < onceInAWhile) << shown;
    }
}

TEST_F(DirectionTest, AVariantPlaysByItsWeightWhereItsTestsHold) {
    Load({{-1, 7}, {0, 1, 30}, {1, 2, 20}, {2, 3, 50, 0, "10,1"}});
    auto played = Play1000();
    EXPECT_NEAR(played[1], 300, 50);
    EXPECT_NEAR(played[2], 200, 50);
    EXPECT_EQ(played[0] + played[1] + played[2], 1000);
}

TEST_F(DirectionTest, AVariantMayAskNotToBeShownTwiceInARow) {
    const std::string notAgain = Format("{0},1", +DirectionCondition::NotAgain);
    Load({{0, 1, 100, 0, notAgain}, {1, 2, 100, 0, notAgain}});
    EXPECT_EQ(Play1000(), (std::map<int, int>{{1, 500}, {2, 500}}));
}

TEST_F(DirectionTest, OnlyThePlayersFirstVariantIsOffered) {
    int batter = Instance::attackTeam().curBatter()->uniqueId();
    Load({{0, 1, 100, batter + 1}, {1, 2, 100, batter}, {2, 3, 100, batter}});
    EXPECT_EQ(Play1000()[2], 1000);
}

TEST_F(DirectionTest, ACutLeadsToTheNextAndRemembersItsHero) {
    Load({{0, 2, 100, 0, "0,0", "Start"}});
    direction.PlayDirection(IngameDirectionType::Default);
    direction.Update();
    EXPECT_EQ(direction.directionTime, 2);
    direction.directionPlayTime = 2.1f;
    direction.Update();
    EXPECT_EQ(direction.directionTime, 9);
    EXPECT_EQ(direction.GetDirectionTargetPlayer(DirectionTarget(205), TOTAL),
              Instance::attackTeam().FindBatterByIndex(7));
}
}  // namespace
}  // namespace Match
