#include "ui/GameSleepUI.h"

#include "foundation/AppString.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/ui/style/Skin.h"
#include "ui/MainUI.h"
#include "ui/alarm/AlarmBoxUI.h"
#include "ui/app/SleepManager.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
struct GameSleepUITest : SkinTest {
    static void SetUpTestSuite() { AppString::Initialize(); }
    GameSleepUITest() {
        AssetBundleLoadTBL::Inst().LoadText("1030,In_Common,GameSleepUI\n");
        screen = MainUI::Open<GameSleepUI>(UI::GameSleepUI, false);
        SleepManager::Inst().isUsing = true;
        SleepManager::Inst().OnActionSleep();
        Seconds(0.5f);
    }
    ~GameSleepUITest() override {
        SleepManager::Inst().ClearListener();
        SleepManager::Inst().isSleep = false;
        AssetBundleLoadTBL::Inst().Destroy();
    }
    Ref<Slider> slide() const { return screen->object().GetAllBelow<Slider>().back(); }
    bool hasHint() const {
        for (auto& text : screen->object().GetAllBelow<Text>())
            if (text->GetText() == "Slide, click or press any key") return text->isShown();
        return false;
    }
    // Takes the knob and lets go of it there.
    void Slide(float part) {
        Box box = slide()->object().rect()->WorldBox();
        Drag({box.min.x, box.center().y}, {glm::mix(box.min.x, box.max.x, part), box.center().y});
    }
    Ref<GameSleepUI> screen;
};
}  // namespace

TEST_F(GameSleepUITest, ASlideWakesTheGame) {
    ASSERT_TRUE(screen->isActive());
    EXPECT_TRUE(hasHint());
    Slide(0.79f);
    EXPECT_EQ(slide()->Value(), 0) << "not far enough";
    EXPECT_TRUE(hasHint());
    Slide(0.81f);
    EXPECT_TRUE(SleepManager::Inst().isSleep) << "until the screen is gone";
    Seconds(1);
    EXPECT_FALSE(SleepManager::Inst().isSleep);
    EXPECT_FALSE(screen->isActive());

    SleepManager::Inst().isUsing = true;
    SleepManager::Inst().OnActionSleep();
    Seconds(0.5f);
    EXPECT_TRUE(screen->isActive());
    EXPECT_EQ(slide()->Value(), 0);
}

TEST_F(GameSleepUITest, AClickOnTheSlidesWordsWakesTheGame) {
    Tap(slide()->object());
    Seconds(1);
    EXPECT_FALSE(SleepManager::Inst().isSleep);
    EXPECT_FALSE(screen->isActive());
}

TEST_F(GameSleepUITest, TheBackKeyWakesTheGameAndNothingBelow) {
    MainUI::SettingMessageBoxUI();
    MessageBoxUI::Open(MsgType::Ok, "A question from before the sleep");
    EXPECT_TRUE(MainUI::Shuts());
    Seconds(1);
    EXPECT_FALSE(SleepManager::Inst().isSleep);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::MessageBox));
}

TEST_F(GameSleepUITest, AnInvitationWakesTheGame) {
    MainUI::Open<AlarmBoxUI>(UI::AlarmBoxUI, false);
    AlarmBoxUI::OnFriendlyMatch("Kim", {});
    Seconds(1);
    EXPECT_FALSE(screen->isActive());
    EXPECT_FALSE(SleepManager::Inst().isSleep);
}

TEST_F(GameSleepUITest, ARunOfGamesThatBeginsWakesTheGame) {
    GameSetting::IsAutoPlaying = true;
    Seconds(1);
    GameSetting::IsAutoPlaying = false;
    EXPECT_FALSE(screen->isActive());
}

TEST_F(GameSleepUITest, TheHintStaysAwayUntilTheFingerLeaves) {
    slide()->SetValue(0.09f);
    EXPECT_TRUE(hasHint());
    slide()->SetValue(0.1f);
    EXPECT_FALSE(hasHint());
    slide()->SetValue(0.05f);
    EXPECT_FALSE(hasHint());
    screen->OnPointerUpWake();
    EXPECT_TRUE(hasHint());
}

TEST_F(GameSleepUITest, ShowsTheTime) {
    Clock::DriveByFrames(DateTime::Of(2026, 4, 1, 9, 5, 6));
    Frames(1);
    DateTime now = Clock::Now();
    std::string shown;
    for (auto& text : screen->object().GetAllBelow<Text>()) shown += text->GetText();
    EXPECT_EQ(shown.find(Format("{0:D2}:{1:D2}", now.hour(), now.minute())), 0u) << shown;
    Seconds(1);
    shown.clear();
    for (auto& text : screen->object().GetAllBelow<Text>()) shown += text->GetText();
    EXPECT_EQ(shown.find(Format("{0:D2} {1:D2}", now.hour(), now.minute())), 0u) << shown;
}
