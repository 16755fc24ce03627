#include "account/mastery/MasteryBase.h"
#include "account/mastery/MasteryManager.h"

#include <gmock/gmock.h>

#include "account/mastery/MasteryTables.h"
#include "foundation/tables/StringTBL.h"

using Mastery::MasteryBase;

namespace {
struct MasteryTest : testing::Test {
    User::MasteryManager manager;

    MasteryTest() {
        UserMasteryListTBL::Inst().LoadText("1,1,1,3\n2,1,2,1\n7,3,2,1\n");
        UserMasterySkillTBL::Inst().LoadText(
            "101,1,1,1,807005,2500000\n102,1,2,2,807005,5000000\n103,1,3,4,807005,10000000\n201,2,1,3,0,1000000\n"
            "701,7,1,3,0,8000000\n");
        manager.Initialize();
        manager.CacheMasteryInfo({{3, 9}, {{1, 1}, {1, 7}, {99, 1}}});
    }
    ~MasteryTest() override {
        ITable* tables[] = {&UserMasteryListTBL::Inst(), &UserMasterySkillTBL::Inst(), &StringTBL::Inst()};
        for (ITable* table : tables) table->Destroy();
    }
    Shared<MasteryBase> scouting() const { return manager.GetMastery(1); }
};
}  // namespace

TEST_F(MasteryTest, IsLearnedForPoints) {
    using enum MasteryBase::State;
    EXPECT_EQ(scouting()->state(), Learning);
    EXPECT_EQ(manager.GetCore(Mastery::Type::MyClub).remainPoint, 3);
    EXPECT_TRUE(manager.AbleLevelup(*scouting()));
    scouting()->LevelUp(3);
    EXPECT_EQ(scouting()->state(), Master);
    EXPECT_EQ(scouting()->usedLevelupPoint, 2 + 4);
    EXPECT_EQ(scouting()->nextLevelRequiredPoint(), -1);
    EXPECT_EQ(manager.GetMastery(2)->state(), Zero);
    EXPECT_TRUE(manager.AbleLevelup(*manager.GetMastery(2))) << "for the last of his points";
    manager.CacheRemainPoint({2});
    EXPECT_FALSE(manager.AbleLevelup(*manager.GetMastery(2)));
    EXPECT_EQ(manager.GetCore(Mastery::Type::League).remainPoint, 9) << "as it was";
}

TEST_F(MasteryTest, TakesNothingThatItsTablesDontKnow) {
    scouting()->LevelUp(4);
    EXPECT_EQ(scouting()->level, 1);
    manager.SetPoint(Mastery::Type::Max, 5);
    EXPECT_EQ(manager.GetCore(Mastery::Type::Max).remainPoint, -1);
}

TEST_F(MasteryTest, OpensOneStepAfterAnother) {
    struct {
        std::array<int, 3> required;
        bool isOpen;
    } cases[] = {{{0, 0, 0}, true}, {{102, 0, 0}, false}, {{102, 101, 0}, true}, {{201, 0, 999}, false}};
    for (auto& [required, isOpen] : cases)
        EXPECT_EQ(manager.IsOpen({1, Mastery::Type::MyClub, {1, 2, 0}, required}), isOpen) << required[0];
    scouting()->LevelUp(2);
    EXPECT_TRUE(manager.IsOpen({1, Mastery::Type::MyClub, {}, {101}})) << "and more";
    EXPECT_EQ(manager.GetMasteryBasesFromListTIDList(std::array{2, 5, 1}).front()->listData->TID, 2);
}

TEST_F(MasteryTest, PaysFromTheFirstLevelOn) {
    EXPECT_EQ(manager.GetIncrease(Mastery::EffectType::AdviceOfScouter), 2) << "whole percent";
    EXPECT_EQ(manager.GetIncrease(Mastery::EffectType::AdviceOfInstructor), 0);
    EXPECT_EQ(manager.increaseInResultGoldPercentage(), 0);
    EXPECT_TRUE(manager.GetCore(Mastery::Type::MyClub).IsPossibleReset());
    EXPECT_FALSE(manager.GetCore(Mastery::Type::League).IsPossibleReset());
    manager.GetMastery(7)->LevelUp(1);
    EXPECT_EQ(manager.increaseInResultGoldPercentage(), 8);
}

TEST_F(MasteryTest, ExplainsEachOfItsLevels) {
    StringTBL::Inst().Initialize();
    scouting()->LevelUp(2);
    EXPECT_EQ(scouting()->tooltipDescription(),
              "<colorid=#4>Lv. 1: Players earn 2% more skill points</colorid>\n"
              "<colorid=#31>Lv. 2:</colorid> Players earn <colorid=#31>5%</colorid> more skill points\n"
              "<colorid=#4>Lv. MAX: Players earn 10% more skill points</colorid>\n");
}
