#include "cards/Condition.h"

#include "cards/ConditionTimer.h"
#include "cards/tables/ConditionTables.h"
#include "runtime/base/Clock.h"
#include "tests/cards/CardFixture.h"

TEST(Condition, TheDayAndHelpDecide) {
    using enum ConditionState;
    PlayerConditionTBL::Inst().LoadText("1,0,0,0,Bad,Normal,Worst,Good,9,2,4");
    struct {
        int tID, help, day;
        ConditionState state;
    } cases[] = {{1, 2, 0, Good},   {1, 5, 0, Best}, {1, 0, 2, Worst},  {1, 0, 4, Best},         {1, 0, -1, Normal},
                 {1, -9, 3, Worst}, {0, 1, 0, Good}, {7, 0, 0, Normal}, {1, 2147483647, 3, Best}};
    for (auto& [tID, help, day, state] : cases) {
        Condition condition;
        condition.Apply(tID, help, day);
        EXPECT_EQ(condition.State(), state) << tID << " " << help << " " << day;
    }
}

TEST(Condition, HelpAndCopies) {
    using enum ConditionState;
    PlayerConditionTBL::Inst().LoadText("1,0,0,0,2,2,2,2,2,2,2");
    ConditionCommonDefineTBL::Inst().LoadText("1");
    Condition condition;
    condition.Apply(1, 0, 3);
    EXPECT_TRUE(condition.isUseUp());
    EXPECT_FALSE(condition.isNeedUp());
    condition.AddCount(1);
    condition.AddCount(1);
    EXPECT_EQ(condition.State(), Best);
    EXPECT_FALSE(condition.isUseUp());
    EXPECT_EQ(condition.Clone().State(), Good) << "of one step of help, the last one";
    condition.SetState(Bad);
    EXPECT_TRUE(condition.isNeedUp());
    condition.SetState(ConditionState(200));
    EXPECT_EQ(condition.State(), Best);
}

TEST(Condition, TheTimerRingsEveryDay) {
    using enum ConditionState;
    Clock::DriveByFrames(DateTime::Of(2024, 5, 3, 23));
    auto pass = [](int seconds) { Clock::DriveByFrames(Clock::Now() + TimeSpan::Of(0, 0, seconds)); };
    auto& timer = ConditionTimer::Inst();
    timer.Initialize();
    int days = 0;
    timer.AddAction({ConditionTimer::Type::MyClub_Player, [&] { ++days; }});
    timer.AddAction({ConditionTimer::Type::MyClub_Player, [&] { ++days; }});
    timer.OnStart(0);
    timer.OnStart(3600);
    timer.OnStart(10);
    pass(3599);
    timer.OnUpdate();
    EXPECT_EQ(days, 0);
    pass(1);
    timer.OnUpdate();
    timer.OnUpdate();
    EXPECT_EQ(days, 2);
    pass(86399);
    timer.OnUpdate();
    EXPECT_EQ(days, 2);
    pass(1);
    timer.OnUpdate();
    EXPECT_EQ(days, 4);
    timer.RemoveAction(ConditionTimer::Type::MyClub_Player);
    pass(86400);
    timer.OnUpdate();
    EXPECT_EQ(days, 4);
    timer.Destroy();
}
