#include <gtest/gtest.h>

#include "account/UserInfo.h"
#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/DashBoardManager.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/dashboard/DashBoardChampionshipRecordUI.h"
#include "lobby/dashboard/DashBoardContentUI.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "protocol/account/Profile.h"
#include "protocol/packets/ProfilePackets.h"
#include "runtime/base/Format.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/protocol/Player.h"
#include "tests/runtime/ui/Shown.h"
#include "texts/Account.h"
#include "texts/DashBoard.h"
#include "ui/MainUI.h"

OTHER_POPUPS(DashBoardUI)

namespace {
struct DashBoardTest : ShownTest {
    DashBoardTest() {
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        ChampionshipEntryOptionTBL::Inst().LoadText("4,16,64,6,4,True\n");
        UserInfo::Inst().account.accountID = 7;
        board().account.accountID = 7;
    }
    ~DashBoardTest() override {
        ChampionshipEntryOptionTBL::Inst().Destroy();
        UserInfo::Inst().account.Reset();
    }
    static DashBoardManager& board() { return *DataCenter::Inst::dashboardMgr; }
};

// On the screen, with the service's answers.
struct DashBoardOfPlayer : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    void TearDown() override {
        Stage::Clear();
        WithPlayer::TearDown();
    }
    void Open(int accountID) {
        Net::GProtocol::VisitProfile(accountID);
        AwaitBoard();
    }
    void OpenOwn(DashBoardUI::Content content) {
        DashBoardUI::OpenOwn(content);
        AwaitBoard();
    }
    void AwaitBoard() {
        ASSERT_TRUE(Answered(Net::A_ACCOUNT_GAMEINFO::id));
        ASSERT_TRUE(MainUI::IsActiveUI(UI::DashBoardUI));
    }
    int AddLefty() {
        constexpr int player = 900;  // higher ones are neighbours'
        store.Run("INSERT INTO account (id, login, token, name, exp) VALUES (?, 'lee', 'x', 'Lefty', 77)", player);
        return player;
    }
    static bool isShown(std::string_view node) {
        return MainUI::GetUI(UI::DashBoardUI)->object().FindBelow(node)->isShown();
    }
};

using Info = DashBoardManager::ChampionShipInfo;
Info At(int state, int reached = 0, int current = 0, bool skipped = false) {
    Info info;
    info.champState = state;
    info.entryTID = 4;
    info.tournamentRound = reached;
    info.championshipRound = current;
    info.isPreliminarySkipped = skipped;
    info.preliminaryRank = 12;
    info.joinUserCount = 340;
    info.champStartDate = DateTime::Of(2026, 3, 7, 0);
    info.champEndDate = DateTime::Of(2026, 11, 21, 0);
    return info;
}
}  // namespace

// Without its tables a text is its number.
TEST_F(DashBoardTest, TellsHowAChampionshipWent) {
    struct {
        const char* what;
        Info info;
        int state;
        int colour;
    } cases[] = {{"waits", At(1), Texts::entryIsOpen, 99},
                 {"in the preliminaries", At(2), Texts::inPreliminaries, 99},
                 {"out before the tournament", At(4), Texts::outInPreliminaries, 5},
                 {"plays", At(4, 3, 3), Texts::playsInRound, 5},
                 {"out", At(4, 2, 4), Texts::outInRound, 5},
                 {"waits for the next round", At(4, 4, 3), Texts::throughToRound, 5},
                 {"in the final", At(4, 6, 6), Texts::playsInRound, 5},
                 {"lost the final", At(6, 6, 6), Texts::secondPlace, 5},
                 {"champion", At(6, 7, 6), Texts::champion, 5},
                 {"skipped the preliminaries", At(2, 0, 0, true), Texts::outInPreliminaries, 5}};
    for (auto& [what, info, state, colour] : cases) {
        auto text = DashBoardChampionshipRecordUI::ResultText(info);
        EXPECT_NE(text.find(std::to_string(state)), text.npos) << what << ": " << text;
        EXPECT_NE(text.find(Format("#{0}>{1} :", colour, info.champState > 4 ? Texts::cupResult : Texts::cupNow)),
                  text.npos)
            << text;
    }
    EXPECT_EQ(DashBoardChampionshipRecordUI::DateText(At(4)), "26.3.7 ~ 929406");
    EXPECT_EQ(DashBoardChampionshipRecordUI::DateText(At(5)), "26.3.7 ~ 26.11.21");
}

TEST_F(DashBoardTest, TheClubsPagesNeedAClub) {
    constexpr int club = 10000000, quickMatch = 20000000;
    EXPECT_TRUE(board().IsLocked(club));
    EXPECT_FALSE(board().IsLocked(quickMatch));
    DataCenter::Inst::myClubMgr->createState = MyClub::CreateState::WasCreated;
    EXPECT_FALSE(board().IsLocked(club));
    DataCenter::Inst::myClubMgr->createState = MyClub::CreateState::NotCreate;
    board().account.accountID = 8;
    EXPECT_FALSE(board().IsLocked(club)) << "another one's";
}

TEST_F(DashBoardTest, GoesPastClosedPages) {
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    locks.Initialize();
    locks.Merge(20000000, "Closed");
    locks.Merge(40000000, "Closed");
    auto& shown = Show(R"(<Canvas><Node size="400 300">
        <DashBoardContentUI anchor="stretch" contentsIDs="0, 20000000, 30000000, 40000000"><DashBoardPages field="scrollSnap">
        <PageUnit field="pageObjects.0" size="400 300"/><PageUnit field="pageObjects.1" size="400 300"/>
        <PageUnit field="pageObjects.2" size="400 300"/><PageUnit field="pageObjects.3" size="400 300"/></DashBoardPages>
        </DashBoardContentUI></Node></Canvas>)");
    auto content = shown.GetBelow<DashBoardContentUI>();
    std::vector<int> stops;
    content->onCenterOn = [&](int page) { stops.push_back(page); };
    content->Init();
    content->Apply();
    content->ResetPage();
    Seconds(0.1f);
    stops.clear();
    EXPECT_EQ(content->ChangePage(0, 1), 2);
    Seconds(1);
    EXPECT_EQ(content->ChangePage(2, 3), 2) << "there is none after it";
    EXPECT_FALSE(content->isOpenAfter(2));
    EXPECT_TRUE(content->isOpenBefore(2));
    EXPECT_EQ(content->ChangePage(2, 1), 0);
    Seconds(1);
    EXPECT_EQ(stops, (std::vector{2, 0}));
}

TEST_F(DashBoardTest, DoesntOpenByItselfOnTheDayThatItWasToldSo) {
    auto isAsked = [] {
        DashBoardUI::AutoOpen();
        return !GameSetting::isIgnoreAutoOpenDashBoard;
    };
    Clock::DriveByFrames(DateTime::Of(2026, 3, 7, 12));
    EXPECT_EQ(DashBoardUI::GetAutoOpenKey(), "20260307");
    GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoard, true);
    GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoardDate, DashBoardUI::GetAutoOpenKey());
    EXPECT_FALSE(isAsked());
    Clock::DriveByFrames(DateTime::Of(2026, 3, 8, 12));
    EXPECT_TRUE(isAsked());
}

TEST_F(DashBoardOfPlayer, OnlyTheOwnOneCanBeChanged) {
    Open(UserInfo::Inst().accountID());
    for (auto node : {"ChangeName", "ChangeEmblem", "Mastery", "Overview"}) EXPECT_TRUE(isShown(node)) << node;
    Open(AddLefty());
    for (auto node : {"ChangeName", "ChangeEmblem", "Mastery"}) EXPECT_FALSE(isShown(node)) << node;
    EXPECT_TRUE(isShown("Overview"));
    EXPECT_TRUE(MainUI::Shuts());
    EXPECT_FALSE(MainUI::IsActiveUI(UI::DashBoardUI));
}

TEST_F(DashBoardOfPlayer, AsksOnlyForOpenModes) {
    using namespace Net;
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    locks.Initialize();
    locks.Merge(20000000, "Closed");
    OpenOwn(DashBoardUI::Content::PlayPattern);
    EXPECT_FALSE(isShown("HabitsPages"));
    EXPECT_TRUE(Answered(A_ACCOUNT_PLAYPATTERN_MYCLUB::id));
    EXPECT_TRUE(isShown("HabitsPages"));
    EXPECT_FALSE(isShown("PlayerPages"));
}

TEST_F(DashBoardOfPlayer, BeginsWithThePlayerWhenTheWantedContentIsClosed) {
    auto& locks = *DataCenter::Inst::contentsLockMgr;
    locks.Initialize();
    locks.Merge(10000000, "Closed");
    locks.Merge(20000000, "Closed");
    OpenOwn(DashBoardUI::Content::PlayBoard);
    Frames(20);
    EXPECT_TRUE(isShown("PlayerPages"));
    EXPECT_FALSE(isShown("ResultsPages"));
}

TEST_F(DashBoardOfPlayer, TheHighestLevelFillsTheBar) {
    int lefty = AddLefty();
    store.Run("UPDATE account SET exp = 1000000000 WHERE id = ?", lefty);
    Open(lefty);
    auto& overview = *MainUI::GetUI(UI::DashBoardUI)->object().FindBelow("DashBoardUserBaseInfoUI");
    EXPECT_EQ(overview.GetBelow<Slider>()->Value(), 1);
    EXPECT_TRUE(std::ranges::any_of(overview.GetAllBelow<Text>(), [](auto& text) {
        return text->GetText() == AppString::GetString(Texts::highestLevel);
    }));
}
