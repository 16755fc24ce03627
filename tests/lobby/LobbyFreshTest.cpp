#include "cards/tables/PlayerTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/friends/FriendsManager.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/friends/box/FriendBoxUI.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "lobby/profile/looks/UserInfoEmblemBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/scene/MainMenuSceneUI.h"
#include "protocol/account/Names.h"
#include "protocol/account/Profile.h"
#include "protocol/friends/Friends.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/MasteryPackets.h"
#include "protocol/packets/OfferPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "runtime/driver/Driver.h"
#include "runtime/ui/Selectable.h"
#include "tests/protocol/Fresh.h"

OTHER_POPUPS(MainMenuScene, UserInfoBoxUI)

namespace {
struct LobbyFresh : Fresh<> {
    void SetUp() override {
        Fresh::SetUp();
        FriendsManager::Inst().CleanUp();
        ASSERT_TRUE(Enter());
        MainUI::SettingUI();
    }
    void TearDown() override {
        Stage::Clear();
        Fresh::TearDown();
    }
};
}  // namespace

TEST_F(LobbyFresh, FriendsAreSeenAtOnce) {
    using FriendBox::MainTab;
    using namespace Net::GProtocol;
    auto openAt = [](MainTab tab) { return [tab] { FriendBoxUI::Open({.curMainTab = tab}); }; };
    auto asker = [] { return FriendsManager::Inst().reqRecvList.at(0).accountID(); };
    const Case cases[] = {
        {"somebody is accepted", "RequestPage", openAt(MainTab::Request), FriendBoxUI::Close,
         [&] { OnSend_R_FRIEND_REQUEST_RECV_CONFIRM(asker(), 0); }},
        {"a list comes that nobody waits for", "FriendPage", openAt(MainTab::Friend), FriendBoxUI::Close,
         [&] { store.Run("UPDATE friendship SET gifts = 7"), OnSend_R_FRIEND_LIST(false); }},
    };
    for (auto& each : cases) Check(each);
}

TEST_F(LobbyFresh, AFriendsNewLevelIsSeenWhereHeIsInvited) {
    auto hear = [&](int64_t experience) {
        Net::A_FRIEND_LIST list;
        list.accounts.push_back({.accountID = 900, .accountName = "Lefty", .accountExp = experience, .loginState = 1});
        list.friends.push_back({.accountID = 900});
        Hear(list);
    };
    FriendInviteBoxUI::Open(FriendInviteBoxUI::InviteType::QuickMatch);
    hear(0), Frames(2);
    const std::string beginner = Seen("FriendInviteBoxUI");
    hear(5000), Frames(2);
    EXPECT_NE(Seen("FriendInviteBoxUI"), beginner);
}

TEST_F(LobbyFresh, TheAccountIsSeenAtOnce) {
    constexpr int mastery = 2, anEmblem = 3;
    auto openBoard = [] { Net::GProtocol::VisitProfile(UserInfo::Inst().accountID()); };
    auto openAt = [](const char* tab) {
        return [tab] {
            DataCenter::Inst::dashboardMgr->account.accountID = UserInfo::Inst().accountID();
            UserInfoBoxUI::Open();
            Driver::FindVisible(tab)->Get<Toggle>()->SetOn(true);
        };
    };
    auto closeProfile = [] { MainUI::InactiveUI(UI::UserInfoBoxUI); };
    const Case cases[] = {
        {"he has another name", "DashBoardUI", openBoard, DashBoardUI::Close,
         [] { Net::GProtocol::OnSend_R_ACCOUNT_CHANGE_NAME("Slugger"); }},
        {"he has learned something", "MasteryPage", openAt("Mastery"), closeProfile,
         [this] {
             Hear(Net::A_ACCOUNT_MASTERY_LEVELUP{.masteryTID = mastery, .nextMasteryLevel = 1, .points = {{}}});
         }},
        {"he wears another emblem", "DetailPage", openAt("Player"), closeProfile,
         [] {
             UserInfo::Inst().emblemMgr.Add({anEmblem, false, false});
             UserInfo::Inst().emblemMgr.SetCurrent(anEmblem);
         }},
        {"he has won another", "EmblemBox", [] { UserInfoEmblemBoxUI::Open({}, {}); }, UserInfoEmblemBoxUI::Close,
         [] {
             UserInfo::Inst().emblemMgr.Add({anEmblem + 1, false, false});
         }},
    };
    for (auto& each : cases) Check(each);
}

TEST_F(LobbyFresh, TheLobbyShowsWhatComesLater) {
    auto& club = *DataCenter::Inst::myClubMgr;
    club.createState = MyClub::CreateState::WasCreated;
    club.SetTeamGroupTID(4);
    auto& today = *DataCenter::Inst::todayMgr;
    today.state.seasonStatus = Today::SeasonStatus::Start;
    today.state.serverTime = Clock::Now();
    today.live.matchMgr.dic["1"] = {.away = {201901, 1}, .home = {201904, 4}};
    auto open = [] { MainUI::Open<MainMenuSceneUI>(UI::MainMenuScene)->Refresh(); };
    auto close = [] { MainUI::RemoveUI(UI::MainMenuScene); };
    const Case cases[] = {
        {"his season goes on", "MyClub", open, close,
         [this] { Hear(Net::A_SEASON_BRIEF_INFO{{.seriesType = 1, .leagueLevel = 1, .leagueRound = 86}}); }},
        {"he has picked his player of the day", "Today", open, close,
         [&] {
             const int team = TodayModeUtility::GetTeamTIDByTeamGroupTID(1);
             const int star = PlayerTBL::GetData(TeamListTBL::GetData(team)->acePitcherTID)->playerTID;
             Hear(
                 Net::A_MAINSCENE_DAILY_ONE_PICK{{.picks = {{.pickDate = today.state.serverTime, .playerTID = star}}}});
         }},
        {"somebody can be challenged", "Challenge", open, close,
         [this] { Hear(Net::A_MAINSCENE_RANKERBREAK{.seasonNo = 1, .rankerAccountName = "Maple"}); }},
        {"he has unlocked an offer", "button_Offers", open, close,
         [this] {
             Hear(Net::A_SHOP_POPUP_CONDITION_CLEAR_LIST{{{.shopLinkTID = 9001, .TID = 1, .remainSec = 3600}}});
         }},
        {"somebody else can be challenged", "Challenge", HomeMenuBoxUI::Open, HomeMenuBoxUI::Close,
         [this] { Hear(Net::A_MAINSCENE_RANKERBREAK{.seasonNo = 1, .rankerAccountName = "Rowan"}); }},
    };
    for (auto& each : cases) Check(each);
}
