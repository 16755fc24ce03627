#include <gmock/gmock.h>

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "foundation/timers/EventTimer.h"
#include "runtime/base/Clock.h"
#include "runtime/draw/Texture.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/SkinUtility.h"

using testing::ElementsAre;

namespace {
struct Looks : testing::Test {
    User::EmblemManager& emblems = UserInfo::Inst().emblemMgr;

    Looks() {
        Clock::DriveByFrames(DateTime::Of(2026, 3, 1, 12));
        // 3 and 7 are for sale, 5 and 9 are rewards, 20 shows only to its owner.
        UserEmblemListTBL::Inst().LoadText(
            "0,0,0,0,0,0,0,,0\n1,0,1,0,0,0,0,,0\n3,30,1,0,0,3,0,,0\n5,10,2,0,0,0,0,,0\n7,40,3,0,0,7,0,,0\n"
            "9,20,1,0,0,0,0,,0\n20,0,5,0,0,0,0,,0\n");
        emblems.Initialize();
        emblems.Add({0, true, false});
    }
    ~Looks() override {
        emblems.Reset();
        UserEmblemListTBL::Inst().Destroy();
        DataCenter::Inst::dashboardMgr = nullptr;
    }
    static void Pass(int seconds) {
        for (int i = 0; i < seconds * 60; ++i) Clock::BeginFrame(0), EventTimer::Inst().OnUpdate();
    }
};
}  // namespace

TEST_F(Looks, WhatRunsOutGivesWayToTheFirstOne) {
    DataCenter::Inst::dashboardMgr = MakeShared<DashBoardManager>();
    DashBoardManager& board = *DataCenter::Inst::dashboardMgr;
    auto shown = [&] {
        board.FollowOwnAccount();
        return board.account.emblemTID;
    };
    emblems.Add({3, false, true, 1});
    emblems.Add({5, true, true, 1, 2});
    emblems.Add({7, true, true, 1, 0});
    EXPECT_FALSE(emblems.isContain(7)) << "spent before it came";
    EXPECT_FALSE(emblems.SetCurrent(7));

    Pass(10);
    EXPECT_FALSE(emblems.isContain(5));
    EXPECT_TRUE(emblems.isContain(3)) << "its hour begins when it is worn";
    emblems.Equip(3, 1, 5);
    EXPECT_EQ(shown(), 3);
    Pass(3);
    EXPECT_EQ(emblems.GetCurrentTID(), 3);
    Pass(4);
    EXPECT_FALSE(emblems.isContain(3));
    EXPECT_EQ(emblems.GetCurrent()->TID, 0);
    EXPECT_EQ(shown(), 0);

    board.account.accountID = 99;
    board.account.emblemTID = 9;
    emblems.Add({9, false, false});
    emblems.Equip(9, 0, 0);
    emblems.Equip(0, 0, 0);
    EXPECT_EQ(shown(), 9) << "somebody else's";
}

TEST_F(Looks, WhoeverShowsAnEmblemHearsOfAnother) {
    struct Badge : Lives {
        bool isActive() const { return true; }
        void Draw() { ++drawn; }
        int drawn = 0;
    } badge;
    emblems.Add({3, false, false});
    Follow(&badge, &Badge::Draw, UserInfo::changed);
    emblems.SetCurrent(3);
    Signal::TellAll();
    EXPECT_EQ(badge.drawn, 1);
    emblems.SetCurrent(99);
    Signal::TellAll();
    EXPECT_EQ(badge.drawn, 1) << "it isn't his";
}

TEST_F(Looks, TheBoxListsWhatCanBeHad) {
    emblems.Add({3, false, false});
    emblems.Add({7, false, false});
    emblems.SetCurrent(7);
    EXPECT_THAT(emblems.GetSortList(0), ElementsAre(7, 3, 5, 9));
    EXPECT_THAT(emblems.GetSortList(1), ElementsAre(3, 9)) << "never the computer's";
    EXPECT_THAT(emblems.GetActiveFilterList(), ElementsAre(0, 1, 2, 3));
    emblems.Add({20, false, false});
    EXPECT_THAT(emblems.GetSortList(0), ElementsAre(7, 20, 3, 5, 9));
    EXPECT_THAT(emblems.GetActiveFilterList(), ElementsAre(0, 1, 2, 3, 5));
    emblems.Remove(20);
    EXPECT_THAT(emblems.GetSortList(5), ElementsAre());
}

TEST_F(Looks, SomeEmblemsMustBeEarned) {
    emblems.ApplyUnLockEmblemList({});
    EXPECT_FALSE(emblems.GetUnLockState(5));
    EXPECT_TRUE(emblems.GetUnLockState(3));
    emblems.ApplyUnLockEmblemList({5});
    EXPECT_TRUE(emblems.GetUnLockState(5));
}

TEST_F(Looks, TheSkyOfTheLobbyFollowsTheClock) {
    UserSkinTimeTBL::Inst().LoadText("3,6,17,20\n");
    using enum SkinTime;
    struct {
        int month, hour, minute;
        SkinTime time;
    } cases[] = {{3, 5, 59, Night},      {3, 6, 0, Morning}, {3, 16, 59, Morning}, {3, 17, 0, Afternoon},
                 {3, 19, 59, Afternoon}, {3, 20, 0, Night},  {4, 23, 0, Afternoon}};
    for (auto& [month, hour, minute, time] : cases) {
        Clock::DriveByFrames(DateTime::Of(2026, month, 9, hour, minute).toUtc());
        EXPECT_EQ(Manage::Skin::Utility::GetCurrentSkinTime(), time) << month << ". " << hour << ":" << minute;
    }
    UserSkinTimeTBL::Inst().Destroy();
}

TEST_F(Looks, EveryThemeHasItsPictures) {
    using namespace Manage::Skin::Utility;
    UserSkinListTBL::Inst().Initialize();
    EXPECT_GT(UserSkinListTBL::GetDatas().size(), 1u);
    for (auto& skin : UserSkinListTBL::GetDatas()) {
        EXPECT_TRUE(GetImage_UserSkinIcon(skin.TID)) << skin.TID;
        EXPECT_TRUE(GetImage_UserSkinPreview(skin.TID)) << skin.TID;
        EXPECT_TRUE(GetImage_UserInfoSkin(skin.TID)) << skin.TID;
        for (size_t i = 0; i < skin.resources.size(); ++i)
            EXPECT_EQ(bool(GetResource(SkinType(i), skin.TID)), !skin.resources[i].empty()) << skin.TID << " " << i;
    }
    EXPECT_FALSE(GetImage_UserSkinPreview(99));
    UserSkinListTBL::Inst().Destroy();
}
