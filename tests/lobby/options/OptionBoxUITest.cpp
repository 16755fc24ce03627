#include "lobby/options/OptionBoxUI.h"

#include <gtest/gtest.h>

#include "foundation/AppString.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/AppTables.h"
#include "platform/bridge/BridgeSDK.h"
#include "platform/sdk/TPListener.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "runtime/device/Device.h"
#include "runtime/device/Folders.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/TemporaryFolder.h"
#include "texts/AppStringTBL.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"

namespace {
// A player who opens the options and touches what is there.
struct OptionBoxUITest : testing::Test {
    using Tab = OptionBoxUI::Tab;
    TemporaryFolder folder;

    void SetUp() override {
        Folders::Use(folder.path);
        GameSetting::Initialize();
        AppString::Initialize();
        AppTables::Initialize();
        MainUI::SettingMessageBoxUI();
        BridgeSDK::InitSDK();
    }
    void TearDown() override {
        Stage::Clear();
        AppTables::Destroy();
    }

    static void Pass() {
        for (int i = 0; i < 5; ++i) Stage::Frame(0.02);
    }
    static SceneObject& Find(const Popup& ui, const std::string& name) {
        return *MainUI::GetUI(ui)->object().FindBelow(name);
    }
    template <class T>
    static Ref<T> Part(const std::string& row) {
        return Find(UI::OptionBoxUI, row).GetBelow<T>();
    }
    static void Switch(const std::string& row) { Part<Toggle>(row)->OnPointerClick({}); }
    static void Press(const Popup& ui, const std::string& button) {
        Find(ui, button).Get<Button>()->Click();
        Pass();
    }
    static std::string Message() {
        return MainUI::IsActiveUI(UI::MessageBox) ? Find(UI::MessageBox, "message").Get<Text>()->GetText() : "";
    }
    // Signs in to an account of the platform, where it asks.
    static void SignIn(const std::string& who) {
        Find(UI::PlatformWindowUI, "input_Entry").Get<InputField>()->SetText(who);
        Press(UI::PlatformWindowUI, "button_Accept");
    }
    static bool CanTouch(const std::string& button) {
        return Find(UI::OptionBoxUI, button).Get<Button>()->isInteractable();
    }
};
}  // namespace

TEST_F(OptionBoxUITest, AVolumeIsHeardAtOnceAndSilenceSwitchesItOff) {
    AppSound::Initialize(Stage::Create("app"));
    auto loudest = [] {
        AppSound::PlayUISound(UIEffectSound::Ok);
        float loudest = 0;
        for (int i = 0; i < 50; ++i) {
            Stage::Frame(0.02);
            for (auto& frame : Mixer::Render(0.02f)) loudest = std::max(loudest, std::abs(frame.left));
        }
        return loudest;
    };
    OptionBoxUI::Open();
    loudest();  // with the sound of opening
    float full = loudest();
    Part<Slider>("Effects")->SetValue(0.37f);
    EXPECT_NEAR(loudest(), full * 0.37f, full * 0.05f);
    Part<Slider>("Effects")->SetValue(0);
    EXPECT_EQ(loudest(), 0);
    EXPECT_FALSE(GameSetting::IsEFFECT);
    Switch("Effects");
    EXPECT_FALSE(GameSetting::IsEFFECT) << "there is nothing to switch on";
    Part<Slider>("Effects")->SetValue(0.5f);
    EXPECT_TRUE(GameSetting::IsEFFECT);

    Switch("Master");
    EXPECT_EQ(loudest(), 0);
    OptionBoxUI::Close();
    OptionBoxUI::Open();
    EXPECT_FALSE(GameSetting::IsMASTER) << "opening changes nothing";
    EXPECT_FALSE(Part<Toggle>("Master")->isOn());
    AppSound::Destroy();
}

TEST_F(OptionBoxUITest, AMoveOpensItsPage) {
    AppMove::Action(90070500);
    EXPECT_TRUE(Find(UI::OptionBoxUI, "AlarmPage").isShown());
    EXPECT_FALSE(Find(UI::OptionBoxUI, "SoundPage").isShown());
}

TEST_F(OptionBoxUITest, QualityAndWindowTakeEffectAtOnce) {
    OptionBoxUI::Open(Tab::Graphic);
    EXPECT_EQ(Device::QualityLevel(), 2);
    Part<Dropdown>("Quality")->SetValue(0);
    EXPECT_EQ(Device::QualityLevel(), 0);
    Switch("FullScreen");
    EXPECT_TRUE(Device::FullScreen());
    EXPECT_FALSE(GameSetting::UseGameResolution);
    GameSetting::SetFullScreen(false);  // the F11 key
    Screen::Resize({1920, 1080});
    Pass();
    EXPECT_FALSE(Part<Toggle>("FullScreen")->isOn());
    Screen::Resize({1280, 720});
}

TEST_F(OptionBoxUITest, WithoutMessagesByDayThereAreNoneAtNight) {
    TPSDK::Login(EPlatformType::EPlatformTypeGuest);
    OptionBoxUI::Open(Tab::Alarm);
    for (bool agrees : {false, true}) {
        Switch("ByDay");
        auto user = TPSDK::getUser();
        EXPECT_EQ(user->isAgreedPush, agrees);
        EXPECT_EQ(user->isAgreedNightPush, agrees);
        EXPECT_EQ(GameSetting::IsPushNight, agrees);
        EXPECT_EQ(Part<Toggle>("AtNight")->isInteractable(), agrees);
    }
}

TEST_F(OptionBoxUITest, AGuestLinksAnAccountAndLogsOut) {
    TPSDK::Login(EPlatformType::EPlatformTypeGuest);
    OptionBoxUI::Open(Tab::Account);
    Pass();
    std::string player = TPSDK::getUser()->platformUID;
    EXPECT_FALSE(CanTouch("LogOut")) << "a guest would lose the game";
    Press(UI::OptionBoxUI, "Copy");
    EXPECT_EQ(Device::Clipboard(), player);

    Press(UI::OptionBoxUI, "FanPass");
    SignIn("kim@rexball.example");
    Press(UI::MessageBox, "cancel");
    EXPECT_FALSE(CanTouch("LogOut"));
    Press(UI::OptionBoxUI, "FanPass");
    SignIn("kim@rexball.example");
    Press(UI::MessageBox, "ok");
    EXPECT_EQ(Message(), AppString::GetString(Texts::accountsLinked));
    Press(UI::MessageBox, "ok");
    EXPECT_FALSE(CanTouch("FanPass"));
    EXPECT_TRUE(CanTouch("GateKey"));
    EXPECT_EQ(TPSDK::getUser()->platformUID, player);

    Press(UI::OptionBoxUI, "LogOut");
    Press(UI::MessageBox, "ok");
    EXPECT_EQ(Message(), AppString::GetString(Texts::signedOutSeeYou));
    EXPECT_FALSE(TPSDK::getUser());
}

TEST_F(OptionBoxUITest, ThePageHearsOfFailedLinksOnlyWhileItIsOpen) {
    OptionBoxUI::Open(Tab::Account);
    for (auto [code, text] : {std::pair{"201", AppString::GetString(Texts::linkedToAnotherPlayer)},
                              {"-3", AppString::GetString(Texts::linkingCancelled)},
                              {"7", std::string("Couldn't sign in (7). Let's start again.")}}) {
        TPListener::onFailedLogin(code);
        EXPECT_EQ(Message(), text);
        MessageBoxUI::Close(true);
    }
    OptionBoxUI::Close();
    TPListener::onFailedLogin("-3");
    EXPECT_EQ(Message(), AppString::GetString(Texts::signInCancelled));
}
