#include "club/MyClubManager.h"
#include "club/season/SeasonSettingDifficultTBL.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "lobby/BehaviorFlagManager.h"
#include "lobby/account/UserInfo.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/panels/MainMenuTodayPageUI.h"
#include "lobby/panels/MainMenuVersusProgressUnitUI.h"
#include "lobby/scene/MainMenuFunction.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "modes/today/TodayModeManager.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"
#include "ui/WaitingUI.h"

// Of the address sanitizer, which brings no header for it.
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*malloced)(const volatile void*, size_t),
                                                         void (*freed)(const volatile void*));

namespace {
int lobbyAllocations = 0;

// The lobby as it stands when all answers are in.
struct LobbyTest : ShownTest {
    LobbyTest() {
        AppString::Initialize();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        UserInfo::Inst().Initialize();
        MainUI::SettingUI();
        lobby = MainUI::ActiveUI<MainMenuSceneUI>(UI::MainMenuScene, UIResc(8001), 1);
    }
    ~LobbyTest() override { MainUI::Destroy(); }

    Ref<MainMenuSceneUI> lobby;
};
}  // namespace

TEST_F(LobbyTest, AllocatesNothingInAQuietFrame) {
    Stage::present = [] { Screen::Update(); };
    lobby->Refresh();
    Seconds(2);
    ASSERT_TRUE(__sanitizer_install_malloc_and_free_hooks([](const volatile void*, size_t) { ++lobbyAllocations; },
                                                          [](const volatile void*) {}));
    for (int i = 0; i < 60; ++i) Stage::Frame(0);
    int counted = lobbyAllocations;
    Stage::present = nullptr;
    EXPECT_EQ(counted, 0);
}

namespace {
bool Shows(const SceneObject& place, std::string_view text) {
    auto texts = place.GetAllBelow<Text>();
    return std::ranges::any_of(texts, [=](auto& each) { return each->isShown() && each->GetText() == text; });
}
std::string Steps(const SceneObject& place) {
    std::string steps;
    for (auto& step : place.GetAllBelow<MainMenuVersusProgressUnitUI>())
        if (step->isShown())
            for (auto& [mark, name] : {std::pair('x', "Done"), std::pair('>', "Next"), std::pair('.', "ToCome")})
                if (step->object().FindBelow(name)->Active()) steps += mark;
    return steps;
}

struct ClubPanelTest : LobbyTest {
    ClubPanelTest() : club(*DataCenter::Inst::myClubMgr) {
        SeasonSettingDifficultTBL::Inst().LoadText("2,Top league,0,144,0,0,0,0,0,0,0,0,0,0,3");
        club.createState = MyClub::CreateState::WasCreated;
        club.SetTeamGroupTID(4);
    }
    ~ClubPanelTest() override { SeasonSettingDifficultTBL::Inst().Destroy(); }
    const SceneObject& Panel() {
        lobby->Refresh();
        Frames(1);
        return *lobby->object().FindBelow("MyClub");
    }

    MyClubManager& club;
};
}  // namespace

TEST_F(ClubPanelTest, AClubShowsItsName) {
    EXPECT_TRUE(Shows(Panel(), "Highfell Kites"));
    EXPECT_FALSE(Shows(Panel(), "Your club"));
    DataCenter::Inst::contentsLockMgr->Merge(10000000, "Back at noon");
    EXPECT_TRUE(Shows(Panel(), "Your club")) << "while clubs are closed";
}

TEST_F(ClubPanelTest, ASeasonShowsHowFarItIs) {
    struct {
        int series, round;
        const char* told;
        const char* steps;
    } cases[] = {{1, 86, "86 of 144 games", ""},   {2, 3, "144 of 144 games", ""}, {3, 1, "Wild card", ">."},
                 {4, 3, "First round", "xx>.."},   {5, 5, "Playoff", "xxxx>"},     {6, 1, "Final", ">......"},
                 {7, 0, "The season is over", ""}, {0, 0, "No season yet", ""}};
    for (auto& [series, round, told, steps] : cases) {
        club.briefSeasonInfo = {.seriesType = uint8_t(series), .leagueLevel = 2, .leagueRound = uint8_t(round)};
        auto& season = *Panel().FindBelow("Season");
        EXPECT_TRUE(Shows(season, told)) << series;
        EXPECT_EQ(Steps(season), steps) << series;
    }
}

TEST_F(ClubPanelTest, ALadderBeginsWithMatchesThatPlaceTheClub) {
    auto steps = [&] { return Steps(*Panel().FindBelow("Action")); };
    EXPECT_EQ(steps(), ">....");
    club.placementMatchRec.Set(MyClub::VersusType::Action, {.matchNo = 1, .result = 1});
    club.placementMatchRec.Set(MyClub::VersusType::Action, {.matchNo = 2, .result = 0});
    EXPECT_EQ(steps(), "xx>..");
    EXPECT_EQ(Steps(*Panel().FindBelow("Highlight")), ">....");

    for (int match = 3; match <= 5; ++match)
        club.placementMatchRec.Set(MyClub::VersusType::Action, {.matchNo = match, .result = 0});
    auto& ladder = club.versus.action;
    ladder.SetCurrRank(37, 1284);
    for (auto& [days, week] : {std::pair(6, ">......"), std::pair(2, "xxxx>.."), std::pair(0, "xxxxxx>")}) {
        ladder.expireSeason.Active(days * 86400 + 60);
        EXPECT_EQ(steps(), week) << days << " days left";
    }
    EXPECT_TRUE(Shows(Panel(), "No. 37 · 1,284 points"));
    ladder.SetCurrRank(4711, 3);
    EXPECT_TRUE(Shows(Panel(), "Below 999 · 3 points"));
}

TEST_F(LobbyTest, TodaysGamesTellHowTheyStand) {
    auto page = UIBase::MakeUI<MainMenuTodayPageUI>(&lobby->object(), UIResc("MainMenu", "MainMenuTodayPageUI"));
    MainMenuTodayPageUI::PageData game{.leftTeam = {1, 0, 3},
                                       .rightTeam = {4, 0, 2},
                                       .startTime = DateTime::Of(2021, 5, 1, 18, 5),
                                       .statdiumTID = 200004};
    struct {
        bool isCanceled, isOnAir, isEnd;
        const char* told;
        const char* notTold;
    } cases[] = {{false, false, false, "18:05", "3 – 2"},
                 {false, true, false, "3 – 2", "18:05"},
                 {false, false, true, "3 – 2", "Live"},
                 {true, true, false, "Called off", "Live"}};
    for (auto& [isCanceled, isOnAir, isEnd, told, notTold] : cases) {
        game.isCanceled = isCanceled, game.isOnAir = isOnAir, game.isEnd = isEnd;
        page->Apply(game);
        Frames(1);
        EXPECT_TRUE(Shows(page->object(), told)) << told;
        EXPECT_FALSE(Shows(page->object(), notTold)) << told;
        EXPECT_TRUE(Shows(page->object(), "Kite Hill"));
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
