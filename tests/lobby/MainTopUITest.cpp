#include "ui/topbar/MainTopUI.h"

#include "account/UserInfo.h"
#include "facts/missions/MissionTables.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"

namespace {
struct MainTopUITest : ShownTest {
    MainTopUITest() {
        AppString::Initialize();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        UserInfo::Inst().Initialize();
        MainUI::SettingUI();
    }
    ~MainTopUITest() override {
        UserInfo::Inst().Reset();
        MainUI::Destroy();
    }
    static SceneObject& Part(const char* name) { return *MainTopUI::instance()->object().FindBelow(name); }
    static bool isOn(const char* button) { return Part(button).Get<Selectable>()->Interactable(); }
    static std::string Says(const char* name) { return Part(name).Get<Text>()->GetText(); }
    static bool isShown() { return MainTopUI::instance()->isActive(); }
};
}  // namespace

TEST_F(MainTopUITest, ABoxGivesTheBarBack) {
    int backs = 0;
    MainTopUI::Active("Club", [&] { ++backs; });
    MainTopUI::DisableHome();
    MainTopUI::SavePrevInfo();
    MainTopUI::Active("Shop");
    MainTopUI::DisableShop();
    EXPECT_EQ(Says("Title"), "Shop");
    EXPECT_TRUE(isOn("button_Home"));

    MainTopUI::LoadPrevInfo();
    EXPECT_EQ(Says("Title"), "Club");
    EXPECT_TRUE(isOn("button_Shop"));
    EXPECT_FALSE(isOn("button_Home"));
    Part("button_Back").Get<Button>()->Click();
    EXPECT_EQ(backs, 1);

    MainTopUI::LoadPrevInfo();
    EXPECT_FALSE(isShown()) << "nothing is kept any more";
}

TEST_F(MainTopUITest, NobodyLeavesABlockedScreen) {
    int backs = 0;
    auto leave = [&] { ++backs; };
    MainTopUI::Active("Match", leave);
    MainTopUI::instance()->BlockSceneChange(true);
    MainTopUI::Hide();
    MainTopUI::Active("Match", leave);
    EXPECT_FALSE(isOn("button_Back"));
    Part("button_Back").Get<Button>()->Click();
    EXPECT_EQ(backs, 0) << "a block outlives the screen";
    MainTopUI::instance()->BlockSceneChange(false);
    Part("button_Back").Get<Button>()->Click();
    EXPECT_EQ(backs, 1);
}

TEST_F(MainTopUITest, MoneyCountsUp) {
    auto& wallet = UserInfo::Inst().accountMoney;
    wallet.SetValue(MoneyType::Gold, 1000);
    MainTopUI::Active("Lobby");
    Seconds(1);
    EXPECT_EQ(Says("Gold"), "1,000");
    wallet.SetValue(MoneyType::Gold, 1234567);
    MainTopUI::Refresh();
    Seconds(0.25f);
    EXPECT_NE(Says("Gold"), "1,000");
    EXPECT_NE(Says("Gold"), "1,234,567");
    Seconds(0.5f);
    EXPECT_EQ(Says("Gold"), "1,234,567");

    wallet.SetValue(MoneyType::Gold, 500);
    MainTopUI::Refresh();
    MainTopUI::Hide();
    wallet.SetValue(MoneyType::Gold, 0);
    MainTopUI::Refresh();
    MainTopUI::Active("Lobby");
    Seconds(1);
    EXPECT_EQ(Says("Gold"), "0") << "a count that was cut short doesn't go on";
}

TEST_F(MainTopUITest, TheHintGoesForGoodAfterFiveSeconds) {
    KeyValueStore::Settings().Delete("MainMenuTopBarDashBoardGuide");
    MainTopUI::Active("Lobby");
    Seconds(4);
    EXPECT_TRUE(Part("DashBoardHint").isShown());
    Seconds(1.5f);
    EXPECT_FALSE(Part("DashBoardHint").isShown());
    MainTopUI::Active("Club");
    EXPECT_FALSE(Part("DashBoardHint").isShown());
}

// The bar may come back only after the news, and titles are long and short.
TEST_F(MainTopUITest, NewsOfAMissionLeavesTheGuidesButtonFree) {
    const MissionRepeatTBLData mission{.TID = 1, .titleID = 806000};
    auto box = MainUI::Open<AlarmBoxUI>(UI::AlarmBoxUI, false);
    AlarmBoxUI::OnDailyMissionComplete(&mission, {});
    for (auto title : {"Club", "Team management and more"}) {
        MainTopUI::Active(title);
        Seconds(0.5f);
        ASSERT_TRUE(box->isActive());
        EXPECT_LT(box->object().FindBelow("accept")->rect()->WorldBox().max.x, MainTopUI::GuideDock()->WorldBox().min.x)
            << title;
    }
}
