#include "account/UserInfo.h"

#include <gtest/gtest.h>

#include "account/UserLevelTBL.h"

TEST(AccountLevel, FollowsExperience) {
    auto& levels = UserLevelTBL::Inst();
    User::Account account;
    EXPECT_EQ(account.accountLevel(), 0) << "no table";
    levels.LoadText("1,100,0,0,0,0,0\n2,200,0,0,0,0,0\n3,0,0,0,0,0,0\n");
    for (auto [exp, level] : {std::pair(0, 1), {99, 1}, {100, 2}, {299, 2}, {300, 3}, {1'000'000, 3}}) {
        account.accountExp = exp;
        EXPECT_EQ(account.accountLevel(), level) << exp;
    }
    EXPECT_TRUE(account.IsMaxLevel(true));
    EXPECT_FALSE(account.IsMaxLevel(false));
    levels.Destroy();
}

TEST(Wallet, SumsWhatTheServiceKeepsApart) {
    GameMoney wallet;
    wallet.SetValue(MoneyType::MyClubSP, 0, 100);
    wallet.SetValue(MoneyType::MyClubSP, 1, 50);
    EXPECT_EQ(wallet.GetValue(MoneyType::MyClubSP), 150);
    wallet.SetValue(MoneyType::MyClubSP, 70);
    wallet.AddValue(MoneyType::MyClubSP, 2, -200);
    EXPECT_EQ(wallet.GetValue(MoneyType::MyClubSP), -80);
    EXPECT_EQ(wallet.GetValue(MoneyType::MyClubSP, 7), 0);
    for (auto none : {MoneyType::Max, MoneyType::Charge, MoneyType::NoCost, MoneyType(-1)}) {
        wallet.SetValue(none, 5);
        EXPECT_EQ(wallet.GetValue(none), 0);
    }
}
