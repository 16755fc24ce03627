#include <gmock/gmock.h>

#include "cardviews/lineup/manage/LineupManageUI.h"
#include "facts/championship/ChampionshipLimits.h"
#include "facts/championship/PresetTeam.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"
#include "modes/championship/team/ChampionshipSystemTeamGraphUI.h"
#include "tests/Walk.h"
#include "tests/lobby/Lobby.h"

OTHER_POPUPS(ChampionshipLineupBoxUI, ChampionshipLineupSettingBoxUI)

using Championship::Limit;

namespace {
// A club as it is founded, and a room with limits.
struct TeamSettingTest : WithLobby {
    TeamSettingTest() {
        lobby->SetActive(false);
        auto& club = *DataCenter::Inst::myClubMgr;
        club.teamTID = MyClubCreateTeamLineupTBL::GetDatas().front().teamTID;
        club.roster = RosterFactory::BuildRoster_MyClubSelectTeam(club.teamTID);
        room->rosterGroupTID = 1;
    }
    void Open(Championship::RosterType type) {
        room->useRoster = type;
        auto info = MakeShared<Championship::LineupSetting>();
        info->roomInfo = room;
        info->rosterType = type;
        info->rosterGroupTID = room->rosterGroupTID;
        info->onClose = [this](auto&&, auto&& team) { confirmed.push_back(team); };
        info->BuildRoster({}, true);
        ChampionshipLineupSettingBoxUI::Open(info);
        Seconds(0.3f);
    }
    static Ref<LineupManageUI> Lineup() {
        for (auto& screen : MainUI::GetUI(UI::ChampionshipLineupSettingBoxUI)->object().GetAllBelow<LineupManageUI>())
            if (screen->object().isShown()) return screen;
        return {};
    }
    // Says OK to the box on top, and gives its text.
    static std::string Agree() {
        if (!MainUI::IsActiveUI(UI::MessageBox)) return "";
        auto& box = MainUI::GetUI(UI::MessageBox)->object();
        std::string text = box.FindBelow("message")->Get<Text>()->GetText();
        box.FindBelow("ok")->Get<Button>()->onClick();
        return text;
    }
    // One of the teams on offer.
    static void Choose(size_t index) { Driver::FindVisible("Teams")->GetAllBelow<Button>().at(index)->Click(); }
    static bool IsOpen() { return MainUI::IsActiveUI(UI::ChampionshipLineupSettingBoxUI); }

    Shared<Championship::RoomInfo> room = MakeShared<Championship::RoomInfo>();
    std::vector<Shared<Championship::Team>> confirmed;
};
}  // namespace

TEST_F(TeamSettingTest, TheClubIsChangedUntilItKeepsTheLimits) {
    auto& club = *DataCenter::Inst::myClubMgr;
    auto lineup = club.roster->GetMainRosterBatters();
    auto best = *std::ranges::max_element(lineup, {}, [](auto& card) { return card->overall(); });
    // A weaker one of somebody who isn't in the lineup waits on the farm; the best one isn't allowed.
    for (auto& design : PlayerTBL::GetDatas()) {
        if (club.roster->storageCount() > 0) break;
        club.roster->ResetStorageMaxCount(1);
        auto card =
            club.roster->IsDuplicate(design.playerTID) ? nullptr : club.roster->BuildToStorage(9001, design.cardTID);
        if (card &&
            (card->isPitcher() || card->overall() >= best->overall() || card->GetPositionStat(best->position()) < 50))
            club.roster->RemoveCard(9001);
    }
    ASSERT_EQ(club.roster->storageCount(), 1);
    int strong = 0;
    for (auto& card : club.roster->GetMainRosterPlayers()) strong += card->overall() >= best->overall();
    ChampionshipLineupConditionTBL::Inst().LoadText(
        Format("7,833722,833725,1,{0},120,0,{1}\n", best->overall(), strong - 1));
    room->limits.Add(Limit::Type::Roster_CardOvr, 7);

    Open(Championship::RosterType::MyClubTeam);
    Look("cup-club");
    Touch("Next");
    EXPECT_THAT(Agree(), testing::HasSubstr("breaks the limits"));
    EXPECT_TRUE(IsOpen());

    auto screen = Lineup();
    screen->OnMainTabChange(LineupUI::MainTab::Batter);
    auto& copy = *screen->setInfo()->teamRoster;
    screen->OnSelectPlayer(copy.FindCard(best->cardUID));
    screen->OnSelectSubPlayer(copy.FindCard(9001));
    Seconds(0.3f);
    Touch("SwapPlayers");
    EXPECT_EQ(Agree(), "");
    Touch("Next");
    EXPECT_EQ(Agree(), "");
    EXPECT_FALSE(IsOpen());
    ASSERT_EQ(confirmed.size(), 1u);
    EXPECT_TRUE(confirmed[0]->teamRoster->FindCard(9001, RosterType::Lineup));
    EXPECT_FALSE(club.roster->FindCard(9001, RosterType::Lineup));  // his club stays as it is
}

TEST_F(TeamSettingTest, ATeamOfTheRoomIsJudgedByItsOwnPlayers) {
    Open(Championship::RosterType::SystemTeam);
    Look("cup-team");
    const auto teams = ChampionshipSetUpTeamTBL::GetTeamList(1);
    Choose(1);
    ChampionshipLineupConditionTBL::Inst().LoadText("7,833721,833724,0,1,10,0,0\n");
    room->limits.Add(Limit::Type::Roster_AvgOvr, 7);
    Touch("Next");
    EXPECT_THAT(Agree(), testing::HasSubstr("breaks the limits"));
    room->limits.Clear();
    Touch("Next");
    ASSERT_EQ(confirmed.size(), 1u);
    EXPECT_EQ(confirmed[0]->teamTID, teams[1]->teamTID);
    EXPECT_EQ(confirmed[0]->teamRoster->lineupCount(), 25);
}

TEST_F(TeamSettingTest, ATeamIsPickedThenMade) {
    Open(Championship::RosterType::SystemCard);
    Look("cup-cards");
    const auto teams = ChampionshipSetUpTeamTBL::GetTeamList(1);
    EXPECT_FALSE(Sees("Back"));
    Choose(1);
    Touch("Next");
    Look("cup-cards-lineup");
    ASSERT_TRUE(Lineup());
    EXPECT_EQ(Lineup()->setInfo()->teamTID, teams[1]->teamTID);
    EXPECT_EQ(Lineup()->setInfo()->teamRoster->invenCount(), 10);
    EXPECT_FALSE(confirmed.size());
    Touch("Back");  // begins anew
    Touch("Next");
    EXPECT_EQ(Lineup()->setInfo()->teamTID, teams[0]->teamTID);
    Touch("Next");
    EXPECT_EQ(confirmed.size(), 1u);
}

TEST_F(TeamSettingTest, EveryTeamOnOfferCanPlay) {
    int teams = 0;
    for (auto& team : ChampionshipSetUpTeamTBL::GetDatas()) {
        auto roster = Championship::BuildPresetRoster(team, true);
        ASSERT_TRUE(roster) << team.teamTID;
        EXPECT_EQ(roster->lineupCount(), 25);
        std::set<int> people;
        for (auto& card : roster->GetPlayers()) people.insert(card->playerTID());
        EXPECT_EQ(people.size(), roster->GetPlayers().size()) << "somebody is there twice: " << team.teamTID;
        EXPECT_GT(ChampionshipSystemTeamGraphUI::Calc(*roster).overall, 40);
        ++teams;
    }
    EXPECT_GE(teams, 2);
}

TEST_F(TeamSettingTest, OnlyTheOwnLineupCanBeTakenAnew) {
    Championship::LineupSetting setting{.roomInfo = room, .rosterType = Championship::RosterType::MyClubTeam};
    room->useRoster = setting.rosterType;
    setting.BuildRoster({}, true);
    auto member = MakeShared<Championship::User>();
    member->accountName = "Marlow";
    int reloaded = 0;
    ChampionshipLineupBoxUI::SetInfo info{.rosterType = setting.rosterType,
                                          .userInfo = member,
                                          .teamInfo = setting.teamInfo,
                                          .roomInfo = room,
                                          .onReloadComplete = [&](int teamTID, auto&&) { reloaded = teamTID; }};
    ChampionshipLineupBoxUI::Open(info);
    EXPECT_FALSE(Sees("Reload"));
    Look("cup-rival");
    info.isUserRoster = true;
    ChampionshipLineupBoxUI::Open(info);
    Look("cup-own");
    Touch("Reload");
    ASSERT_TRUE(IsOpen());
    MainUI::Shuts();  // the one on top
    EXPECT_FALSE(IsOpen());
    EXPECT_TRUE(MainUI::IsActiveUI(UI::ChampionshipLineupBoxUI));
    Touch("Reload");
    Touch("Next");
    EXPECT_EQ(reloaded, setting.teamInfo->teamTID);
}

struct CupTeamsWalk : Walk {};

TEST_F(CupTeamsWalk, TheGalleryShowsBracketsAndTeams) {
    EXPECT_TRUE(Play("cups/teams-gallery", "--scene ClubGalleryScene"));
}
