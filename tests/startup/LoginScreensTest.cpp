#include "facts/match/GameData.h"
#include "foundation/AppString.h"
#include "foundation/resources/AssetManager.h"
#include "foundation/settings/GameSetting.h"
#include "runtime/driver/Driver.h"
#include "runtime/sound/Mixer.h"
#include "runtime/ui/Text.h"
#include "startup/login/LoginSceneTutorialUI.h"
#include "startup/login/LoginSceneUI.h"
#include "startup/minigames/MiniGameTables.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/progress/TutorialDownloadUI.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"

OTHER_POPUPS(LoginScene)

namespace {
struct LoginScreens : ShownTest {
    Ref<LoginSceneUI> screen;

    LoginScreens() {
        Stage::present = [] { Screen::Update(); };
        AppString::Initialize();
        screen = MainUI::Open<LoginSceneUI>(UI::LoginScene);
    }
    static bool Shows(const std::string& text) { return Driver::Dump().find(text) != std::string::npos; }
    static void Click(const std::string& name) {
        Seconds(0.25f);
        auto target = Driver::FindVisible(name);
        ASSERT_TRUE(target) << name;
        Tap(*target);
    }
    static void Watch(float seconds) {  // a film keeps to its sound
        for (int i = 0; i < seconds * 60; ++i) Frames(1), Mixer::Render(Clock::UnscaledDelta());
    }
    void OpenDownloadPage() {
        screen->SetPatchStateUI(PatchPhase::Base, 0.5f, "50%");
        screen->ActivePatchVideo(false);
    }
};
}  // namespace

TEST_F(LoginScreens, TheDownloadIsAskedForAfterTheFilmAndTheCachePassInEitherOrder) {
    for (bool isFilmFirst : {true, false}) {
        MainUI::RemoveUI(UI::LoginScene);
        screen = MainUI::Open<LoginSceneUI>(UI::LoginScene);
        std::vector<uint64_t> asked;
        int starts = 0;
        screen->onPatchPopup = [&](uint64_t size) { asked.push_back(size); };
        screen->PlayIntro([&] { ++starts; });
        Frames(2);
        EXPECT_EQ(starts, 1) << "the login goes on behind the film";
        isFilmFirst ? Watch(8.5f) : screen->SetPatchSize(42);
        EXPECT_TRUE(asked.empty());
        isFilmFirst ? screen->SetPatchSize(42) : void(screen->Shuts());
        Frames(2);
        EXPECT_EQ(asked, std::vector<uint64_t>{42});
        EXPECT_EQ(starts, 1);
        EXPECT_TRUE(Shows("VER."));
    }
}

TEST_F(LoginScreens, TheTutorialsGaugeStaysFullOnceItWas) {
    auto gauge = screen->object().FindBelow("LoginSceneTutorialUI")->Get<LoginSceneTutorialUI>();
    auto rate = gauge->object().FindBelow("goING")->child(0).Get<Text>();
    struct {
        float value;
        const char* told;
        bool isComplete;
    } steps[] = {{-1, "0%", false}, {0.456f, "46%", false}, {7, "46%", true}, {0.1f, "46%", true}};
    for (auto& [value, told, isComplete] : steps) {
        screen->SetTutorialSliderValue(value);
        EXPECT_EQ(rate->GetText(), told) << value;
        EXPECT_EQ(gauge->IsComplete, isComplete) << value;
    }
}

TEST_F(LoginScreens, TheGuidePassesOverPagesWithoutAPictureAndGoesRound) {
    auto& table = MiniGameScenarioTBL::Inst();
    table.LoadText("1,999390,Batting,-,-,-\n3,999390,-,-,-,-\n5,999390,Unknown,-,-,-\n7,999390,Fielding,-,-,-\n");
    OpenDownloadPage();
    Click("button_Guide");
    for (auto text : {"A white ring closes", "Your fielders run", "A white ring closes"}) {
        EXPECT_TRUE(Shows(text)) << text;
        Click("button_Next");
    }
    table.LoadText("1,999111,-,-,-,-\n");
    Click("button_Next");  // and comes back
}

TEST_F(LoginScreens, TheGuideSpeaksOfTheControlsThatAreOn) {
    GameSetting::pitcherBatterControlType = GameSetting::PITCHER_BATTER_CONTROL_TYPE::New;
    GameSetting::IsPlayOptionAutoRunning = true;
    OpenDownloadPage();
    Click("button_Guide");
    for (auto text : {"Click where", "Your runners run by themselves", "now the needle swings", "Your fielders run"}) {
        EXPECT_TRUE(Shows(text)) << text;
        Click("button_Next");
    }
    GameSetting::pitcherBatterControlType = GameSetting::PITCHER_BATTER_CONTROL_TYPE::Classic;
    GameSetting::IsPlayOptionAutoRunning = false;
}

TEST_F(LoginScreens, PairsCarryTheirTimeOnUntilItRunsOut) {
    MiniGamePairCardTBL::Inst().LoadText("1,1,2,5,1\n");
    OpenDownloadPage();
    Click("button_Pairs");
    Click("button_Start");
    Click("card_0");
    Click("card_1");
    EXPECT_FALSE(Shows("found")) << "not before the cards were shown";
    Click("button_Show");
    Seconds(2 + 81.6f);
    Click("card_0");
    Click("card_0");
    EXPECT_FALSE(Shows("found")) << "a card isn't its own pair";
    Click("card_1");
    Seconds(3);
    EXPECT_TRUE(Shows("\"37 s\""));

    Click("button_Show");
    Seconds(2 + 37);
    EXPECT_FALSE(Shows("Time is up!"));
    Seconds(1);
    EXPECT_TRUE(Shows("Time is up!"));
    Click("button_Retry");
    EXPECT_TRUE(Shows("\"120 s\""));
}

TEST_F(LoginScreens, TheTutorialsPanelAsksNothingWithoutADownloadAndHidesInTheLobbysTutorial) {
    using namespace Match;
    auto make = [] {
        return UIBase::MakeUI<TutorialDownloadUI>(&MainUI::Layer(1), UIResc("Login", "TutorialDownloadUI"));
    };
    GameData::matchDataMgr = MakeShared<DataManager>();
    GameData::matchDataMgr->ApplyGameMode(GameMode::Tutorial, GameSubMode::Tutorial_Login);
    auto idle = make();
    idle->OnEnter(GameStateType::Hit);
    Frames(2);
    EXPECT_TRUE(idle->isActive());
    EXPECT_FALSE(MainUI::IsActiveUI(UI::MessageBox));

    auto& downloader = *AssetPatcher::Inst().downloader;
    downloader.isDownloading = true;
    downloader.totalDownloadSize = 100;
    auto panel = make();
    struct {
        GameMode mode;
        GameSubMode subMode;
        GameStateType state;
        bool isShown;
    } cases[] = {{GameMode::Tutorial, GameSubMode::Tutorial_Login, GameStateType::HomeRun, false},
                 {GameMode::Tutorial, GameSubMode::Tutorial_Login, GameStateType::Hit, true},
                 {GameMode::Tutorial, GameSubMode::Tutorial_Main, GameStateType::Hit, false},
                 {GameMode::QuickMatch, GameSubMode::Quick_AI, GameStateType::Hit, false}};
    for (auto& [mode, subMode, state, isShown] : cases) {
        GameData::matchDataMgr->ApplyGameMode(mode, subMode);
        panel->OnEnter(state);
        EXPECT_EQ(panel->isActive(), isShown) << NameOf(subMode) << NameOf(state);
    }
    downloader.isDownloading = false;
}
