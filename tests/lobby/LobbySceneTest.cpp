#include "facts/club/MyClubManager.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "foundation/settings/GameSetting.h"
#include "net/PacketChecker.h"
#include "platform/banners/BannerSystem.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Screen.h"
#include "tests/net/BytesOf.h"
#include "tests/protocol/Player.h"
#include "tests/runtime/Allocations.h"
#include "ui/MainUI.h"

OTHER_POPUPS(AttendanceBox_NewUserUI, RewardEffectBoxUI)

using enum BehaviorFlagManager::BehaviorFlag;

namespace {
// The lobby's own scene with the real service.
struct LobbySceneTest : WithPlayer {
    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2027, 5, 1, 12, 10));  // a Saturday with games and an offer
        AppString::Initialize();
        AppData::Initialize();
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
    }
    void TearDown() override {
        WithPlayer::TearDown();
        MainUI::Destroy();
    }
    void ComeHome() {
        Stage::Load("MainMenuScene");
        Stage::Frame(0);
    }
    static void Silence(int seconds) {  // the service says nothing
        for (int frame = 0; frame < seconds * 60; ++frame) Stage::Frame(0);
    }
    static bool IsWaiting() { return BehaviorFlagManager::Inst().currentBehaviorFlag == ENTER_SCENE_MAINMENU; }
    static bool Shows(std::string_view text) { return Driver::Dump().find(text) != std::string::npos; }
};
}  // namespace

TEST_F(LobbySceneTest, EachVisitAsksAnewAndTheBannerIsNamedOnce) {
    for (bool isFirst : {true, false}) {
        GameSetting::UpdateSetting(SettingType::Ingame_Speed_3X, true);
        BannerSystem::banners.clear();
        ComeHome();
        EXPECT_TRUE(IsWaiting());
        ASSERT_TRUE(Until([] { return !IsWaiting() && !MainUI::IsActiveUI(UI::Waiting); }));
        Frames(20);
        EXPECT_TRUE(Shows("Lv.6"));
        EXPECT_FALSE(GameSetting::isInGameSpeed3X);
        if (!isFirst) {
            EXPECT_TRUE(BannerSystem::banners.empty());
        }
    }
}

TEST_F(LobbySceneTest, AfterHalfAMinuteWithoutAnswersThePlayerGoesOn) {
    ComeHome();
    Silence(29);
    EXPECT_TRUE(IsWaiting());
    EXPECT_TRUE(MainUI::IsActiveUI(UI::Waiting));
    Silence(2);
    EXPECT_FALSE(IsWaiting());
    EXPECT_FALSE(MainUI::IsActiveUI(UI::Waiting));
    EXPECT_TRUE(Driver::FindVisible("Option/Area"));
}

TEST_F(LobbySceneTest, TheAnswerThatNobodyWaitedForIsShownToo) {
    ComeHome();
    ASSERT_TRUE(Until([] { return !IsWaiting(); }));
    Frames(20);
    Net::A_MAINSCENE_RANKERBREAK answer;
    answer.rankerAccountName = "Maple";
    Hear(answer);
    Frames(1);
    EXPECT_TRUE(Shows("Maple waits for you"));
}

TEST_F(LobbySceneTest, ALevelThatNobodySawRiseIsToldOnce) {
    ComeHome();
    ASSERT_TRUE(Until([] { return MainUI::IsActiveUI(UI::AttendanceBox_NewUserUI); }));  // it comes first
    for (bool hasRisen : {false, true, false}) {
        if (hasRisen) UserInfo::Inst().account.accountExp += 5000;
        ComeHome();
        ASSERT_TRUE(Until([] { return !IsWaiting(); }));
        EXPECT_EQ(MainUI::IsActiveUI(UI::RewardEffectBoxUI), hasRisen);
    }
}

TEST_F(LobbySceneTest, AClubLearnsWhoIsBestOnItsLadders) {
    auto& club = *DataCenter::Inst::myClubMgr;
    club.createState = MyClub::CreateState::WasCreated;
    ComeHome();
    ASSERT_TRUE(Until([&] { return club.mainMenuInfo.rankers.Get(1); }));
    EXPECT_EQ(club.mainMenuInfo.rankers.ToString(), "count(2), key(0):cnt(5), key(1):cnt(5)") << "all places are open";

    auto hear = [](uint16_t code, const Net::A_MYCLUB_MAININFO& answer) {
        const Bytes bytes = BytesOf(answer, code);
        PacketRead packet(bytes, +answer.id, +SERVER_TYPE::GSERVER);
        DataGlobalProtocol::OnRecvMessage(answer.id, packet);
    };
    hear(0, {84, 37, 112, {{7, "Second", 2}, {9, "First", 1}}, {}});
    hear(10000, {});
    EXPECT_TRUE(MainUI::IsActiveUI(UI::MessageBox));
    auto& info = club.mainMenuInfo;
    EXPECT_EQ(std::pair(info.myActionRank, info.myHighlightRank), std::pair(37, 112));
    std::string places;
    for (auto& ranker : *info.rankers.Get(0)) places += Format("{0}{1} ", ranker.ranking, ranker.accountName);
    EXPECT_EQ(places, "1First 2Second 3 4 5 ");
}

TEST_F(LobbySceneTest, AllThatRunsBesideItAllocatesNothingEither) {
    ComeHome();
    ASSERT_TRUE(Until([] { return !IsWaiting(); }));
    Frames(40);
    MainUI::ShutsUIs();
    Stage::present = [] { Screen::Update(); };
    Silence(35);  // each of the day's games was drawn once
    EXPECT_EQ(AllocationsOf([] { Silence(20); }), 0);
    Stage::present = nullptr;
}
