/*
 * Runs the app layer without real waiting: frames are stepped with Stage::Frame, keys are put in
 * through Touches, and the sleep test moves a start time back by hand. The tests work on shared
 * managers and static settings, so the AppTest fixture clears the stage after each one. The Config
 * test at the end stands apart from the stage and feeds JSON text straight to the login documents.
 */
#include <gtest/gtest.h>

#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "foundation/config/Config.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/Touches.h"
#include "ui/MainUI.h"
#include "ui/app/AppCrash.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppScene.h"
#include "ui/app/SleepManager.h"
#include "ui/boxes/SystemMessageBoxUI.h"

namespace {
class BackCounter : public Component, public IScene {
public:
    int backs = 0;
    // The count goes up before it becomes the result, so this is true from the first press on.
    bool OnBack() override { return ++backs; }

    FIELDS(Component)
};
COMPONENT(BackCounter)

void PressBack() {
    Touches::Key("Escape");
    // The press takes a frame of its own, and its 0.02 s count towards the time between two
    // presses.
    Stage::Frame(0.02);
    Touches::BeginFrame();
}

struct AppTest : testing::Test {
    void TearDown() override { Stage::Clear(); }
};
}  // namespace

TEST_F(AppTest, TheBackKeyCountsOnceInHalfASecond) {
    auto scene = Stage::Create("scene").Add<BackCounter>();
    AppScene::Push(scene);
    AppMaster::appMgr();
    for (int i = 0; i < 40; ++i) Stage::Frame(0.02);
    PressBack();
    // Ten frames and the frame of the press put the second press 0.22 s after the first, too soon
    // to count. The third comes 0.64 s after the first but only 0.42 s after the second, so a
    // press that was ignored does not start the wait anew.
    for (int i = 0; i < 10; ++i) Stage::Frame(0.02);
    PressBack();
    EXPECT_EQ(scene->backs, 1);
    for (int i = 0; i < 20; ++i) Stage::Frame(0.02);
    PressBack();
    EXPECT_EQ(scene->backs, 2);
}

TEST_F(AppTest, TheAppOutlivesScenesAndEndsItsDataWithTheGame) {
    AppMaster::Initialize();
    AppData::Initialize();
    EXPECT_TRUE(AppData::isValid());
    EXPECT_TRUE(Stage::Find("[App]"));
    // AppData is not ended by a call of its own: clearing the stage is enough to make it invalid.
    Stage::Clear();
    EXPECT_FALSE(AppData::isValid());
}

TEST_F(AppTest, ACrashIsToldOnceUntilTheGameBeginsAgain) {
    // Throws for real, so that the handler and the log builder both get a caught exception, and
    // returns the log text for the check of its first line.
    auto crash = [] {
        try {
            throw std::runtime_error("the ball is gone");
        } catch (const std::exception& error) {
            AppCrash::CrashProcess(error);
            return AppCrash::ErrorLogBuild(error);
        }
    };
    MainUI::SettingMessageBoxUI();
    EXPECT_TRUE(crash().starts_with("[the ball is gone]\n"));
    auto isOpen = [] { return MainUI::IsActiveUI(UI::SystemMessageBox); };
    EXPECT_TRUE(isOpen());
    SystemMessageBoxUI::Close(true);
    // The box was closed by hand, and a second crash leaves it closed. Only after RestartGame does
    // a crash open it again.
    crash();
    EXPECT_FALSE(isOpen());
    AppCrash::RestartGame();
    crash();
    EXPECT_TRUE(isOpen());
}

TEST_F(AppTest, SleepsWhenNobodyPlays) {
    auto& sleep = SleepManager::Inst();
    GameSetting::IsPowerSaving = true;
    GameSetting::powerSavingTime = 60;
    int slept = 0;
    sleep.AddListener([&] { ++slept; });
    sleep.OnWake();
    // With a limit of 60 seconds, a start moved back by 61 counts as a minute gone by.
    sleep.startTime -= 61;
    sleep.Update();
    EXPECT_FALSE(sleep.isSleep) << "before the menu there is nothing to save";

    AppScene::Load(SceneType::MainMenuScene, true);
    auto isAsleepAfterAMinute = [&] {
        sleep.startTime -= 61;
        sleep.Update();
        return sleep.isSleep;
    };
    Touches::Key("Tab");
    EXPECT_FALSE(isAsleepAfterAMinute()) << "somebody is at the keys";
    GameSetting::IsAutoPlaying = true;
    EXPECT_FALSE(isAsleepAfterAMinute()) << "the season plays itself, and he watches";
    GameSetting::IsAutoPlaying = false;
    EXPECT_TRUE(isAsleepAfterAMinute());
    EXPECT_EQ(slept, 1);
    // Once switched off, even a direct call to go to sleep does not reach the listener, so the
    // count stays at 1.
    sleep.SetOn(false);
    sleep.OnActionSleep();
    EXPECT_EQ(slept, 1);
    // The manager outlives this test, while the listener holds a reference to the local counter.
    sleep.ClearListener();
}

TEST(Config, ReadsTheDocumentsOfTheLogin) {
    auto& list = Config::LoadWhiteListConfig(R"({"whitelist":[{"userkey":"kim"}]})");
    EXPECT_TRUE(list.IsIncluded("kim"));
    EXPECT_FALSE(list.IsIncluded("KIM"));
    EXPECT_THROW(Config::LoadWhiteListConfig("{\"whitelist\":"), std::exception);
    // This is valid JSON, unlike the text cut short above, but it holds no list and must still be
    // refused.
    EXPECT_THROW(Config::LoadWhiteListConfig("null"), Error);

    VersionBuild version;
    EXPECT_FALSE(version.IsVersion());
    EXPECT_EQ(version.GetStoreURL(), "");
    // A version that was never filled in takes the address under 0, although 1 is written first.
    version.gameUrlList = {{1, "https://one.example"}, {0, "https://home.example"}};
    EXPECT_EQ(version.GetStoreURL(), "https://home.example");
}
