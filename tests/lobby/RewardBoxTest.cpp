#include <gmock/gmock.h>

#include "account/UserLevelTBL.h"
#include "tests/protocol/Player.h"
#include "texts/MatchResults.h"
#include "ui/reward/RewardEffectBoxUI.h"

using testing::ElementsAre;

struct RewardBox : WithPlayer {
    using Type = RewardEffectBoxUI::Type;

    static RewardEffectBoxUI::SetInfo Gain(int64_t before, int64_t gained) {
        UserInfo::Inst().account.accountExp = before + gained;
        RewardEffectBoxUI::SetInfo show;
        show.SetExp(Texts::youGainedExperience, gained, before, UserLevelTBL::GetLevel(before),
                    UserLevelTBL::GetLevel(before + gained));
        return show;
    }
};

TEST_F(RewardBox, ShowsOnlyTheStepsThatHaveSomething) {
    UserLevelTBL::Inst().LoadText("1,100,0,0,0,0,0\n2,100,1,5,0,0,0\n3,100,2,7,0,0,0\n4,0,0,0,0,0,0\n");
    auto within = Gain(10, 40);
    EXPECT_EQ(within.startType(), Type::Exp);
    EXPECT_EQ(within.GetNextType(Type::Exp), Type::Finish);
    EXPECT_FLOAT_EQ(within.expSetInfo.endSliderValue, 0.5f);

    auto twoLevels = Gain(50, 175);
    EXPECT_EQ(twoLevels.GetNextType(Type::Exp), Type::LevelUpReward);
    EXPECT_THAT(twoLevels.levelUpSetInfo.lst, ElementsAre(ItemUnit{2, 7})) << "the gift of the level reached";
    EXPECT_FLOAT_EQ(twoLevels.expSetInfo.remainSliderValue, 0.25f);

    auto atTheTop = Gain(300, 50);
    EXPECT_EQ(atTheTop.startType(), Type::Finish);
    atTheTop.missionSetInfo.Add({1, 100});
    EXPECT_EQ(atTheTop.startType(), Type::MissionReward);

    twoLevels.missionSetInfo.Add({1, 100});
    EXPECT_EQ(twoLevels.startType(), Type::Exp);
    EXPECT_EQ(twoLevels.GetNextType(Type::LevelUpReward), Type::MissionReward);
}

TEST_F(RewardBox, EachLevelHasAGiftAndTheStripEndsWithTheLast) {
    for (auto& level : UserLevelTBL::GetDatas())
        EXPECT_EQ(ItemUnitEx(level.giftItemID, level.giftItemValue).isValid(), level.level > 1) << level.level;
    EXPECT_THAT(RewardItemUI::GetLevels(3, 50), ElementsAre(3, 4, 5, 6, 7));
    EXPECT_THAT(RewardItemUI::GetLevels(49, 50), ElementsAre(46, 47, 48, 49, 50));
}
