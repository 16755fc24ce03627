#include <gmock/gmock.h>

#include "account/UserInfo.h"
#include "account/UserPlayPattern.h"
#include "account/UserSettingDefineTBL.h"
#include "account/mastery/MasteryTables.h"
#include "foundation/tables/CommonSlangTBL.h"
#include "lobby/mastery/UserInfoMasteryUI.h"
#include "lobby/profile/boards/UserInfoPlayBoardRecordUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/widgets/UserRankListItemUI.h"

TEST(Profile, JudgesANameBeforeTheServiceDoes) {
    using enum UserNameChangeBoxUI::NameCheck;
    UserSettingDefineTBL::Inst().LoadText(
        "4,NameCharacterCountMin\n16,NameCharacterCountMax\n5,NameChangeLimit\n1,NameChangeFreeCount\n"
        "1,NameChangeNeedType\n100,NameChangeNeedValue\n0,UserBasicGold\n0,UserBasicCash\n0,UserBasicMileage\n"
        "0,CommonUserExpEffectSkip\n0,CommonUserExpEffectTimer\n14,CombackUserTime\n");
    CommonSlangTBL::Inst().LoadText("1,fool\n");
    struct {
        const char* name;
        UserNameChangeBoxUI::NameCheck check;
    } cases[] = {{"", None},         {"Ab1", LengthFail},       {"Slugger", OK},
                 {"a_", SPCharFail}, {"two words", SPCharFail}, {"MyFOOLish", SlangFail},
                 {"가나", OK},       {"가", LengthFail},        {"ABCDEFGHIJKLMNOPQ", LengthFail}};
    for (auto& [name, check] : cases) EXPECT_EQ(UserNameChangeBoxUI::OnClientChecking(name), check) << name;
    UserSettingDefineTBL::Inst().Destroy();
    CommonSlangTBL::Inst().Destroy();
}

TEST(Profile, CountsBothHandsTogether) {
    UserPlayPattern pattern;
    std::array<int, 9> totals{2, 0, 3}, some{1}, none{};
    pattern.SetHotColdCount(true, true, totals, some);
    pattern.SetHotColdCount(true, false, totals, none);
    auto both = pattern.GetHotColdRatio(true), left = pattern.GetHotColdRatio(true, true);
    EXPECT_FLOAT_EQ(both[0], 0.25f);
    EXPECT_FLOAT_EQ(left[0], 0.5f);
    EXPECT_LT(both[1], 0) << "no ball came from there";
    EXPECT_EQ(both[2], 0) << "all were outs";
    EXPECT_LT(pattern.GetHotColdRatio(false)[0], 0) << "at bat he did nothing";
}

TEST(Profile, PutsEachBallIntoAThirdOfTheField) {
    UserPlayPattern pattern;
    for (float angle : {-40.0f, -15.1f, -15.0f, 15.0f}) pattern.AddHitBall(true, false, angle, 4, angle < 0);
    auto& pitching = pattern.directionHitBall[1];
    EXPECT_EQ(std::tuple(pitching.Left(), pitching.Center(), pitching.Right()), std::tuple(0.5f, 0.25f, 0.25f));
    EXPECT_EQ(pattern.directionHitBall[0].Left(), 0) << "no share of no balls";
    EXPECT_FLOAT_EQ(pattern.GetHotColdRatio(true)[4], 0.25f);
}

TEST(Profile, LeavesDrawsOutOfTheWinRate) {
    EXPECT_FLOAT_EQ(UserInfoPlayBoardRecordUI::WinRate(3, 1), 0.75f);
    EXPECT_EQ(UserInfoPlayBoardRecordUI::WinRate(0, 4), 0);
    EXPECT_EQ(UserInfoPlayBoardRecordUI::WinRate(0, 0), 0);
}

namespace {
struct ProfileScreens : ShownTest {
    ITable* tables[3] = {&UserMasteryListTBL::Inst(), &UserMasterySkillTBL::Inst(), &UserMasteryStepTBL::Inst()};
    ~ProfileScreens() override {
        for (ITable* table : tables) table->Destroy();
    }
};
}  // namespace

TEST_F(ProfileScreens, ALongTouchExplainsAMasteryUntilItEnds) {
    UserMasteryListTBL::Inst().LoadText("1,MyClub,0,3\n");
    UserMasterySkillTBL::Inst().LoadText("101,1,1,1,0,2000000\n");
    UserMasteryStepTBL::Inst().LoadText("1,MyClub,1,0,0,0,0,0\n");
    UserInfo::Inst().masteryMgr.Initialize();
    auto& page = *Show(R"(<Canvas><UserInfoMasteryUI name="page" size="800 600">
        <UserInfoMasterySlotUI field="masterySlotUIs.0" size="700 100">
            <UserInfoMasteryUnitUI name="unit" field="masteryUnitUIs.0" right="0" size="200 90"><Panel field="pivot_Tooltip" anchor="stretch"/>
            </UserInfoMasteryUnitUI>
        </UserInfoMasterySlotUI>
        <Panel name="tooltip" field="descTooltipUI.rc_tooltip" active="false" pivot="0 0" size="400 100"/>
    </UserInfoMasteryUI></Canvas>)")
                      .FindBelow("page");
    Frames(1);
    page.Get<UserInfoMasteryUI>()->Init();
    auto unit = page.Find("UserInfoMasterySlotUI/unit"), tooltip = page.Find("tooltip");
    Press(MiddleOf(*unit));
    Seconds(0.3f);
    EXPECT_FALSE(tooltip->Active());
    Seconds(0.2f);
    EXPECT_TRUE(tooltip->Active());
    EXPECT_LE(tooltip->rect()->WorldBox().max.x, page.rect()->WorldBox().max.x + 0.01f);
    EXPECT_GE(tooltip->rect()->WorldBox().min.y, unit->rect()->WorldBox().max.y - 0.01f);
    Touches::Release();
    EXPECT_FALSE(tooltip->Active());
}

TEST_F(ProfileScreens, OnlyTheFirstThreeOfARankingWearMedals) {
    auto& row = Show(R"(<UserRankListItemUI><UISprite field="sprite_Bg"/><Image name="medal" field="sprite_Rank"/>
        <Text name="number" field="label_Rank"/></UserRankListItemUI>)");
    for (int rank : {1, 3, 4, 100}) {
        row.Get<UserRankListItemUI>()->Apply(0, {.rank = rank});
        EXPECT_EQ(row.Find("medal")->Active(), rank <= 3);
        EXPECT_EQ(row.Find("number")->Active(), rank > 3);
        EXPECT_EQ(row.Find("number")->Get<Text>()->GetText(), ToText(rank));
    }
}
