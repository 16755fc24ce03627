#include "facts/notification/Notification.h"

#include <gtest/gtest.h>

#include "facts/lobby/BehaviorFlagManager.h"

TEST(Notification, TheAlarmStandsForAllThatIsValid) {
    Notification::Instance badges;
    badges.AddData(Notification::Type::MailBox, 3, 0, 60);
    badges.AddData(Notification::Type::ShopFree, 1, 10, 60);   // not yet
    badges.AddDataByClient(Notification::Type::C_NewCard, 0);  // nothing to tell
    badges.Refresh();
    EXPECT_EQ(badges.messageCount(), 1);
    EXPECT_EQ(badges.GetMessages().at(0)->count, 3);
    EXPECT_TRUE(badges.IsValid(Notification::Type::C_Alarm));

    badges.ForceExpire(Notification::Type::MailBox);
    EXPECT_TRUE(badges.GetMessages().empty());
    badges.Refresh();
    EXPECT_FALSE(badges.IsValid(Notification::Type::C_Alarm));
}

TEST(BehaviorFlag, OnlyTheLastRaisedFlagCounts) {
    using enum BehaviorFlagManager::BehaviorFlag;
    auto& flags = BehaviorFlagManager::Inst();
    auto answer = [&](auto flag, int times) {
        while (times--) flags.AddConditionCount(flag);
    };
    flags.PutupFlag(ENTER_SCENE_MAINMENU);
    answer(ENTER_SCENE_MYCLUB_MAINMENU, 6);
    EXPECT_FALSE(flags.AbleToFlagLower(ENTER_SCENE_MYCLUB_MAINMENU));
    answer(ENTER_SCENE_MAINMENU, 10);
    EXPECT_FALSE(flags.AbleToFlagLower(ENTER_SCENE_MAINMENU));
    answer(ENTER_SCENE_MAINMENU, 2);
    EXPECT_TRUE(flags.AbleToFlagLower(ENTER_SCENE_MAINMENU));
    flags.LowerFlag(ENTER_SCENE_MAINMENU);
    answer(ENTER_SCENE_MAINMENU, 11);
    EXPECT_FALSE(flags.AbleToFlagLower(ENTER_SCENE_MAINMENU));
}
