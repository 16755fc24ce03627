#include "facts/championship/ChampionshipManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "facts/lobby/VIP.h"
#include "facts/lobby/VIPTables.h"
#include "facts/match/GameData.h"
#include "facts/shop/ShopEntryTables.h"
#include "facts/today/TodayModeManager.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/CommonDefineTBL.h"
#include "lobby/bottombar/MainBottomUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "platform/banners/BannerManager.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Files.h"
#include "tests/lobby/Lobby.h"
#include "tests/runtime/Allocations.h"
#include "tests/runtime/TemporaryFolder.h"
#include "texts/LobbyPanels.h"
#include "ui/WaitingUI.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppScene.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/offers/MainBannerUI.h"
#include "ui/offers/ShopBannerUI.h"
#include "ui/pictures/SkinPicture.h"
#include "ui/pictures/SkinUtility.h"
#include "ui/widgets/RollingScrollTrigger.h"
#include "ui/widgets/UnitPaginationUI.h"
#include "ui/widgets/effects/UnitTextureBlend.h"

OTHER_POPUPS(HomeMenuBoxUI)

namespace {
struct LobbyTest : WithLobby {
    ~LobbyTest() override { Stage::present = nullptr; }

    static const SceneObject& Box() { return MainUI::GetUI(UI::MessageBox)->object(); }
};
}  // namespace

TEST_F(LobbyTest, AllocatesNothingWhileItsTimersRunAndItsPagesTurn) {
    Stage::present = [] { Screen::Update(); };
    auto& today = *DataCenter::Inst::todayMgr;
    today.state.seasonStatus = Today::SeasonStatus::Start;
    for (int club : {1, 3})
        today.live.matchMgr.dic[ToText(club)] = {.away = {201900 + club, club}, .home = {201901 + club, club + 1}};
    for (bool hasOffer : {false, true}) {  // the banners turn, or the first one counts down
        auto begin = [&] {
            OfferVideo(1, 1, 290);
            if (hasOffer) ShopManager::Inst().timeLimitMgr.Setting(Offer(1800));
        };
        begin();
        lobby->Refresh();
        Seconds(25);  // each page and each letter was drawn once
        begin();
        Frames(1);
        EXPECT_EQ(AllocationsOf([] { Seconds(20); }), 0) << hasOffer;
    }
}

TEST_F(LobbyTest, AnAnswerThatNeverComesHoldsNobodyUp) {
    using enum BehaviorFlagManager::BehaviorFlag;
    auto& flags = BehaviorFlagManager::Inst();
    WaitingUI::Active(true);
    flags.PutupFlag(ENTER_SCENE_MAINMENU);
    for (int i = 0; i < 10; ++i) flags.AddConditionCount(ENTER_SCENE_MAINMENU);
    MainMenuFunction::ApplyServerData();
    EXPECT_TRUE(MainUI::IsActiveUI(UI::Waiting)) << "one is still on its way";
    MainMenuFunction::GiveUpServerData();
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Waiting));
    EXPECT_EQ(flags.currentBehaviorFlag, NONE);
    WaitingUI::Active(true);
    MainMenuFunction::GiveUpServerData();
    EXPECT_TRUE(MainUI::IsActiveUI(UI::Waiting)) << "what others wait for is theirs";
    WaitingUI::Break();
}

TEST_F(LobbyTest, EachPanelLeadsToItsPlaceInItsMode) {
    using enum SceneType;
    using Contents = MainMenuPanelUI::Contents;
    struct {
        Contents content;
        int index;
        SceneType scene;
        int subScene;
    } cases[] = {{Contents::QuickMatch, 0, QuickMatchSceneX, 1},  {Contents::QuickMatch, 2, QuickMatchSceneX, 3},
                 {Contents::MyClub, 0, MyClubScene, 0},           {Contents::MyClub, 2, MyClubScene, 21},
                 {Contents::EventMatch, 0, ChampionshipScene, 6}, {Contents::EventMatch, 1, ChampionshipScene, 1},
                 {Contents::EventMatch, 5, MainMenuScene, 0},     {Contents::Challenge, 0, ChallengeScene, 1},
                 {Contents::Today, 0, TodayModeScene, 1},         {Contents::Today, 1, TodayModeScene, 2},
                 {Contents::Today, -1, MainMenuScene, 0},         {Contents::League, 0, MainMenuScene, 0},
                 {Contents::ClubUnion, 0, MainMenuScene, 0}};
    for (auto& [content, index, scene, subScene] : cases) {
        AppScene::Load(MainMenuScene, true);
        ChampionshipManager::Inst().joinInfo.isRoomEnter = true;
        MainMenuFunction::EnterContents(content, index);
        EXPECT_EQ(std::pair(AppScene::sceneType(), AppScene::subSceneType()), std::pair(scene, subScene))
            << NameOf(content) << index;
        EXPECT_EQ(ChampionshipManager::Inst().joinInfo.isRoomEnter, content != Contents::EventMatch);
    }
}

TEST_F(LobbyTest, AModeThatALevelOpensSaysWhich) {
    DataCenter::Inst::contentsLockMgr->Initialize();
    Drawn("Challenge");
    Look("level-locks");
    Touch("Challenge/Enter");
    EXPECT_TRUE(Shows(Box(),
                      "Each day one of the best waits for whoever can beat him.\n\n"
                      "Rank challenge opens at level 6."));
}

TEST_F(LobbyTest, ThePracticeIsOfferedForBattingAndPitching) {
    TemporaryFolder more;
    std::filesystem::create_directories(more / "templates/scenes");
    Files::Write(more / "templates/scenes/GamePlayScene.xml", "<Node/>");
    Assets::Mount(more.path);
    MainUI::RemoveUI(UI::MainMenuScene);
    lobby = MainUI::Open<MainMenuSceneUI>(UI::MainMenuScene);
    ShopManager::Inst().conditionMgr.Add(Offer(600));
    Drawn("MyClub");
    Look("tutorial");
    Touch("button_Tutorial");
    Touch("pitching");
    EXPECT_TRUE(GameData::matchDataMgr->teamMgr.homeTeam()->myTeam);
    EXPECT_EQ(Stage::SceneName(), "GamePlayScene");
    EXPECT_EQ(GameData::matchDataMgr->gameSubMode, Match::GameSubMode::Tutorial_Main);
    EXPECT_TRUE(Sees("GameLoadingPageUI"));
    Look("tutorial-loading");
    Assets::Unmount(more.path);
}

TEST_F(LobbyTest, TheSkyBlendsOnceToTheTimeOfDay) {
    Drawn("MyClub");
    auto sky = lobby->object().FindBelow("Sky")->Get<UnitTextureBlend>();
    for (auto [time, hours] :
         {std::pair(SkinTime::Night, "0,0,0"), {SkinTime::Morning, "0,24,24"}, {SkinTime::Afternoon, "0,0,24"}}) {
        UserSkinTimeTBL::Inst().Destroy();
        UserSkinTimeTBL::Inst().LoadText(Format("{0},{1}", Clock::Now().month(), hours));
        Frames(2);
        EXPECT_TRUE(time == SkinTime::Night || sky->isPlaying()) << "the first may be there already";
        Seconds(2);
        EXPECT_FALSE(sky->isPlaying());
        EXPECT_EQ(sky->index(), +time);
        EXPECT_EQ(+SkinTime(GameSetting::nSkinTime), +time);
        Look(Format("sky-{0}", time));
    }
}

TEST_F(LobbyTest, EachSkinHasAllItsPicturesAndThePanelsWearThem) {
    auto& skins = UserInfo::Inst().skinMgr;
    auto edge = Drawn("Championship").GetBelow<SkinPicture>();
    for (int TID : {1, 2, 3, 0}) {
        skins.Add({TID, false, false});
        skins.SetCurrent(TID);
        Frames(1);
        EXPECT_EQ(bool(edge->GetSprite()), TID > 0) << TID;
        for (int i = 0; i < +SkinType::Max; ++i)
            EXPECT_EQ(bool(Manage::Skin::Utility::GetResource(SkinType(i))), TID > 0) << TID << ": " << i;
    }
}

TEST_F(LobbyTest, AFilmTellsWhatItBringsAndWhenItCanBeSeen) {
    struct {
        int effect, viewed, wait;
        const char* told;
        bool canWatch;
    } cases[] = {{1, 0, 0, "1,000 gold", true}, {2, 1, 125, "5 gems", false}, {3, 5, 0, nullptr, false}};
    for (auto& [effect, viewed, wait, told, canWatch] : cases) {
        OfferVideo(effect, viewed, wait);
        auto& video = Drawn("Video");
        EXPECT_EQ(Shows(video, "Film room"), bool(told));
        if (told) {
            EXPECT_TRUE(Shows(video, told));
        }
        EXPECT_EQ(Sees("button_Video"), canWatch);
        Look(Format("video-{0}", effect));
    }
    OfferVideo(1, 1, 2);
    Drawn("Video");
    Seconds(3);
    Touch("button_Video");
    EXPECT_NE(Driver::Dump().find("Films left today: 4 of 5"), std::string::npos);
}

TEST_F(LobbyTest, AnOfferLeadsTheBannersUntilItIsOver) {
    auto& strip = Drawn("Banners");
    auto count = [&] {
        return std::ranges::count(strip.GetAllBelow<ShopBannerUI>(), true, [](auto& b) { return b->isShown(); });
    };
    auto page = [&] { return strip.GetBelow<RollingScrollTrigger>()->currIndex(); };
    EXPECT_EQ(count(), 3);

    auto& offers = ShopManager::Inst().timeLimitMgr;
    offers.Setting(Offer(10));
    Seconds(7.5f);
    EXPECT_EQ(count(), 4);
    EXPECT_EQ(page(), 0);
    EXPECT_TRUE(Shows(strip, "2 s"));

    offers.Destroy();
    Seconds(7);
    EXPECT_EQ(count(), 3);
    EXPECT_EQ(page(), 1) << "they turn again";
}

TEST_F(LobbyTest, WithoutBannersOfTheShopThoseOfThePlatformStandThere) {
    ShopBannerTBL::Inst().Destroy();
    auto& panels = *Drawn("MyClub").parent();
    EXPECT_FALSE(Sees("MainBannerUI"));
    EXPECT_FALSE(Sees("MainMenuBannerUI"));
    for (auto* name : {"lights", "brass", "turf"}) BannerManager::Inst().Add(name);
    lobby->Refresh();
    auto marked = [&] {
        std::string marks;
        for (auto& mark : panels.FindBelow("MainMenuBannerUI")->GetAllBelow<Toggle>())
            marks += mark->isOn() ? 'x' : '.';
        return marks;
    };
    EXPECT_EQ(marked(), "x..");
    Seconds(7);
    EXPECT_EQ(marked(), ".x.");
    Look("platform-banners");
}

TEST_F(LobbyTest, TheSeasonTicketIsOfferedOrTellsItsDay) {
    EXPECT_TRUE(Shows(Drawn("VIP"), "Season ticket"));
    DataCenter::Inst::vip->Set(1, 11, 12, 86400);
    EXPECT_TRUE(Shows(Drawn("VIP"), "Season ticket: day 12 of 28"));
    EXPECT_FALSE(Sees("button_Buy"));
    UserVIPTBL::Inst().Destroy();
    EXPECT_TRUE(Shows(Drawn("VIP"), "Season ticket: day 12 of 99"));
    DataCenter::Inst::vip->Clear();
    Drawn("VIP");
    EXPECT_FALSE(Sees("button_Buy") || Sees("button_View"));
}

TEST_F(LobbyTest, TheHomeMenuKeepsItsTimerAndStaysWhenMissionsAreClosed) {
    lobby->SetActive(false);
    DataCenter::Inst::contentsLockMgr->Merge(90050000, "Soon");
    OfferVideo(1, 1, 2);
    HomeMenuBoxUI::Open();
    Frames(2);
    HomeMenuBoxUI::Close();
    Frames(2);
    HomeMenuBoxUI::Open();
    EXPECT_FALSE(Sees("button_Video"));
    Seconds(3);
    EXPECT_TRUE(Sees("button_Video"));
    Look("home-menu");

    Touch("Mission/Area");
    EXPECT_TRUE(Shows(Box(), "Missions open later. Keep playing!"));
    AppMaster::OnBack();
    Seconds(0.3f);
    Touch("button_Facts");
    AppMaster::OnBack();
    EXPECT_FALSE(Sees("MainMenuModeInfoUI"));
    EXPECT_TRUE(Sees("HomeMenuBoxUI"));
    AppMaster::OnBack();
    EXPECT_FALSE(Sees("HomeMenuBoxUI"));
}

TEST_F(LobbyTest, ABottomBarWithoutAnActionIsTheBackKey) {
    auto bar = UIBase::MakeUI<MainBottomUI>(&MainUI::Layer(920), UIResc("widgets", "BottomBar"));
    MainBottomUI::main = bar;
    Drawn("MyClub");
    Touch("button_Facts");
    MainBottomUI::Active({}, {});
    MainBottomUI::SetLeftBtnText("Back");
    MainBottomUI::SetRightBtnText(Texts::enterClub);
    EXPECT_TRUE(Shows(bar->object(), "Enter club"));
    Look("bottom-bar");
    Touch("button_Right");
    EXPECT_TRUE(Sees("MainMenuModeInfoUI"));
    Touch("button_Left");
    EXPECT_FALSE(Sees("MainMenuModeInfoUI"));
}
