#include <numeric>

#include "cards/records/TeamRecord.h"
#include "cards/xPlayerData.h"
#include "club/creation/TeamSelect.h"
#include "club/menu/MenuPanels.h"
#include "facts/club/ClubUtility.h"
#include "facts/club/PromoteUtility.h"
#include "facts/club/coach/CoachTables.h"
#include "facts/club/coach/CoachUtility.h"
#include "facts/club/equipment/EquipUtility.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/records/GlobalDataBase.h"
#include "protocol/packets/InvitationPackets.h"
#include "runtime/device/Folders.h"
#include "tests/club/InClub.h"
#include "tests/runtime/TemporaryFolder.h"
#include "ui/alarm/AlarmBoxUI.h"

namespace {
struct ClubSceneTest : InClub {};
}  // namespace

TEST_F(ClubSceneTest, FoundingLeadsThroughTheLoadToTheMenu) {
    ASSERT_TRUE(Enter());
    ASSERT_TRUE(Visit(Place::TeamManageStorageManage));
    EXPECT_EQ(where(), Place::Create) << "whatever he asked for";

    Net::GProtocol::OnSend_R_MYCLUB_CREATE(99);
    EXPECT_FALSE(Answered(Net::A_MYCLUB_CREATE::id));
    EXPECT_EQ(Told().size(), 1u);
    EXPECT_EQ(where(), Place::Create);

    ASSERT_TRUE(Visit());
    Net::GProtocol::OnSend_R_MYCLUB_CREATE(3);
    ASSERT_TRUE(Until([] { return Shows("TeamManage"); }));
    EXPECT_EQ(where(), Place::MainMenu);
    EXPECT_EQ(roster().lineupCount(), 25);
    EXPECT_EQ(club().createState, MyClub::CreateState::WasCreated);
    EXPECT_TRUE(club().isLoadComplete());
}

TEST_F(ClubSceneTest, BackLeadsFromAnyTabToTheMenuAndThenHome) {
    ASSERT_TRUE(Found());
    ASSERT_TRUE(Visit(Place::Max));
    EXPECT_EQ(where(), Place::MainMenu) << "for a place that the club doesn't have";
    EXPECT_EQ(Told().size(), 1u);

    scene()->ChangeSubScene(Place::TeamManageLineup);
    scene()->ChangeSubScene(Place::TeamManageStorageManage);
    EXPECT_TRUE(Shows("ClubTabs"));
    EXPECT_FALSE(Shows("TeamManageLineupSceneUI"));
    scene()->OnBack();
    EXPECT_EQ(where(), Place::MainMenu);
    EXPECT_FALSE(Shows("ClubTabs") || Shows("TeamManageStorageManageSceneUI"));
    ASSERT_TRUE(Settle());
    scene()->OnBack();
    Stage::Frame(0);
    EXPECT_EQ(Stage::SceneName(), "MainMenuScene");
}

// The way that led him into the club doesn't matter.
TEST_F(ClubSceneTest, AFriendsQuestionComesInTheMenuAndNotOnALadder) {
    ASSERT_TRUE(Found());
    ASSERT_TRUE(Visit());
    auto isAsked = [this] {
        Hear(Net::E_QUICKMATCH_EXERCISE_INVITE{2, 3, "Lee"}, false);
        const bool isInviting = AlarmBoxUI::instance()->isInviting();
        AlarmBoxUI::Close(false, false);
        return isInviting;
    };
    EXPECT_TRUE(isAsked());
    scene()->ChangeSubScene(Place::VersusAction, true);
    EXPECT_FALSE(isAsked());
}

TEST_F(ClubSceneTest, TheMenuShowsAlsoWhenTheServiceIsSilent) {
    ASSERT_TRUE(Found());
    club().loadState = MyClub::LoadState::Complete;
    AppScene::Load(SceneType::MyClubScene, true);
    for (int frame = 0; frame < 4 * 60; ++frame) {
        Stage::Frame(0);
        if (frame == 60) {
            EXPECT_FALSE(Shows("MyClubMainMenuSceneUI"));
        }
    }
    EXPECT_TRUE(Shows("MyClubMainMenuSceneUI"));
}

TEST_F(ClubSceneTest, TheMenuTellsHowSeasonAndLaddersStand) {
    ASSERT_TRUE(Found());
    ASSERT_TRUE(Visit());
    ASSERT_TRUE(Until([] { return Shows("MyClubMainMenuSceneUI"); }));
    EXPECT_TRUE(Shows("pennant race of ten teams"));

    using enum MyClub::Season::SeriesType;
    auto& season = club().briefSeasonInfo = {.leagueLevel = 1, .leagueRound = 1};
    MyClubScene::RefreshSubScene(Place::MainMenu);
    EXPECT_TRUE(Shows("pennant race of ten teams")) << "between two seasons";

    season = {0, +PennantRace, 1, 5, 3, 0, 1};
    club().placementMatchRec.Set(MyClub::LadderType::Action, {1, 0});
    MyClubScene::RefreshSubScene(Place::MainMenu);
    EXPECT_TRUE(Shows("game 5 of") && Shows("3 won, 0 drawn, 1 lost") && Shows("1 of 5 played"));
    EXPECT_FLOAT_EQ(MyClub::SeasonPanel::Progress(season, 16), 0.25f);
    for (auto series : {PostSeason_B, SeasonResult, SeasonEnd}) {
        season.seriesType = uint8_t(+series);
        EXPECT_EQ(MyClub::SeasonPanel::Progress(season, 16), 1) << +series;
    }

    auto& locks = *DataCenter::Inst::contentsLockMgr;
    locks.Reset();
    MyClubScene::RefreshSubScene(Place::MainMenu);
    EXPECT_FALSE(Shows("1 of 5 played")) << "a locked ladder";
    EXPECT_TRUE(Shows("Scouting opens at level 3"));
    std::erase_if(locks.lstLockData, [](auto& lock) { return lock.contentsID == 10040000; });
    MyClubScene::RefreshSubScene(Place::MainMenu);
    EXPECT_TRUE(Shows("Free agents who would sign") && !Shows("You have no bid"));
}

TEST_F(ClubSceneTest, KeptRecordsGoToTheTeamsOfTheSeason) {
    using namespace Tavo::DB;
    ASSERT_TRUE(Found());
    TemporaryFolder folder;
    Folders::Use(folder.path);
    auto& kept = GlobalDataBase::Inst();
    kept.dbMgr.Initialize();
    kept.dbMgr.AddDataBase(GlobalDataBase::USEDB);
    GameRecord day[] = {{batter(0)->cardUID}, {9999}, {pitcher(0)->cardUID}};
    for (auto& card : day) std::iota(card.rec.begin(), card.rec.end(), 1);
    ASSERT_TRUE(kept.OnExec_CREATE_GAMERECORD() && kept.OnExec_UPDATE_MYCLUB_SEASON_RECORD(account(), day));

    TeamRecord team(account(), club().teamTID, true);
    int reads = 0;
    MyClubSceneDataBase records;
    records.findPlayerInTeam = [&](int UID) { return MyClubSceneDataBase::SeasonCard{roster().FindCard(UID), &team}; };
    records.onRecordsRead = [&] { ++reads; };
    EXPECT_TRUE(records.OnExec_SELECT_MYCLUB_SEASON_RECORD() && records.OnExec_SELECT_MYCLUB_SEASON_RECORD());
    kept.dbMgr.Destroy();
    EXPECT_EQ(reads, 2);
    ASSERT_EQ(team.batterRecords.size() + team.pitcherRecords.size(), 2u) << "a record takes the place of the last";
    EXPECT_EQ(team.batterRecords[0]->GetRecord(BatterRecordType::BError), 15);
    EXPECT_EQ(team.batterRecords[0]->record.back(), 0);
    EXPECT_EQ(team.pitcherRecords[0]->GetRecord(PitcherRecordType::PError), 18);
}

TEST_F(ClubSceneTest, APlayerToldInFactsComesToAMatchAsHisCardWould) {
    ASSERT_TRUE(Found());
    auto card = batter(0);
    Match::xPlayerData player;
    player.cardTID = card->cardTID();
    MyClub::Utility::AddTraining(PlayerDetailStat(0), 2, player);
    MyClub::Utility::AddEnhancement(player.cardTID, 3, player);
    auto enhanced = MyClub::Utility::GetEnhanceStat(card->cardKindTID(), 3);
    EXPECT_EQ(player.addStats[+MyClub::PlayerStatus::Training][0], 2);
    EXPECT_EQ(player.addStats[+MyClub::PlayerStatus::Enhance], enhanced.detailStats);
    EXPECT_EQ(MyClub::Utility::GetWinRateString(3, 1), ".750");
    EXPECT_EQ(MyClub::Utility::GetWinRateString(0, 0), ".000");
}

TEST_F(ClubSceneTest, CoachAndUniformReachThePlayersOfAMatch) {
    using MyClub::PlayerStatus;
    constexpr int uniformEffect = 1, aDay = 86400;
    ASSERT_TRUE(Found());
    auto cards = roster().GetMainRosterPlayers();
    std::vector<Match::xPlayerData> players(cards.size());
    for (size_t i = 0; i < cards.size(); ++i) {
        players[i].cardTID = cards[i]->cardTID();
        (cards[i]->isPitcher() ? players[i].pitcher_idx : players[i].batter_idx) = cards[i]->slotIndex();
    }
    auto gain = [](auto& stats) { return std::reduce(stats.begin(), stats.end()); };

    const int coach = MyClubHeadCoachKindTBL::GetDatas().back().TID;
    club().ApplyTeamHeadCoach(coach, aDay);
    MyClub::Utility::AddCoachBonus(coach, players);
    MyClub::Utility::AddEquipBonus(PlayerStatus::Uniform, uniformEffect, players);
    int coached = 0, dressed = 0;
    for (size_t i = 0; i < cards.size(); ++i) {
        auto* onCard = cards[i]->myClubCoachStatus();
        const int inMatch = gain(players[i].addStats[+PlayerStatus::HeadCoach]);
        EXPECT_EQ(inMatch, onCard ? gain(onCard->detailStats) : 0) << cards[i]->name();
        coached += inMatch > 0;
        dressed += gain(players[i].addStats[+PlayerStatus::Uniform]) > 0;
    }
    EXPECT_GT(coached, 0);
    EXPECT_GT(dressed, 0);
}

TEST_F(ClubSceneTest, ANewDayComesToTheCardsOfAllLists) {
    ASSERT_TRUE(Found());
    Give(batter(0)->cardTID());
    ASSERT_TRUE(Reload());
    DataCenter::GlobalData::dayOfWeek = 5;
    for (int day : {6, 0}) {
        club().RefreshCondition();
        for (auto& card : roster().GetPlayers()) EXPECT_EQ(card->condition.dayOfWeek, day);
    }
}

TEST(TeamCarousel, BeginsOnTheStartTeamOrInTheMiddle) {
    TeamSelect::SetInfo offer;
    for (int group = 1; group <= 10; ++group) offer.lstTeams.push_back({202000 + group, group});
    EXPECT_EQ(offer.StartPage(), 4);
    offer.startTeam = offer.lstTeams[7] = offer.lstTeams[2];
    EXPECT_EQ(offer.StartPage(), 7);
}
