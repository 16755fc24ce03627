/*
 * Builds match teams from rosters, table rows and files, and checks which cards enter and what
 * they carry. Each successful build leaves its team in dataMgr, where team() reads the last one. A
 * team from BuildMatchTeam numbers its cards by design and puts pitchers first, while the club's
 * own team keeps the club's numbers and the order passed in. The season's teams have to agree with
 * what RosterFactory shows for the same level.
 */
#include "facts/match/TeamFactory.h"

#include <filesystem>
#include <fstream>

#include "account/UserInfo.h"
#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/tables/TeamListTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "facts/season/events/AllStarTeam.h"
#include "facts/season/schedule/SeasonCalendarRules.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "foundation/app/DataCenter.h"
#include "runtime/asset/Assets.h"
#include "tests/cards/CardFixture.h"
#include "tests/runtime/TemporaryFolder.h"

using testing::ElementsAre;
using enum PlayerPosition;

namespace {
class TeamFactoryTest : public CardTest {
protected:
    void SetUp() override {
        CardTest::SetUp();
        Load({{.cardTID = 1, .position = CF},
              {.cardTID = 2, .position = SS},
              {.cardTID = 5, .position = SP},
              {.cardTID = 6, .position = SP}});
        // Only group 3 has a row, so team 201999 of group 9 can't be built.
        LoadRows<TeamGroupTBL>(
            {{.teamGroupNo = 3, .teamNameFullNo = 800100, .teamNameShortNo = 800101, .teamDivision = 1}});
        LoadRows<TeamListTBL>({{.teamTID = 201903, .teamGroupTID = 3, .teamUniform = 33},
                               {.teamTID = 201999, .teamGroupTID = 9, .teamUniform = 1}});
        LoadRows<UniformListTBL>({{.TID = 33, .awayTID = 331, .homeTID = 332, .useBackName = true}});
        // Card numbers are the design number plus 10, so the tests can tell which of the two a
        // team uses.
        roster.BuildToLineup(11, 1, 0, CF);
        roster.BuildToLineup(12, 2, 1, SS);
        roster.BuildToLineup(15, 5, 0, SP);
        roster.BuildToLineup(16, 6, 1, SP);
    }
    std::vector<int> Ids(const Match::TeamInfo& team) {
        std::vector<int> ids;
        // The team has a fixed number of places, and the unfilled ones are empty pointers.
        for (auto& card : team.players)
            if (card) ids.push_back(card->cardUID);
        return ids;
    }
    // Valid only after a build, since back() on an empty list is undefined.
    const Match::TeamInfo& team() { return *dataMgr.teamMgr.gameTeams.back(); }

    Roster roster;
    Match::DataManager dataMgr;
};
}  // namespace

TEST_F(TeamFactoryTest, ATeamEntersAsCopies) {
    auto batter = roster.FindCard(11);
    batter->MyClubInfoInit();
    batter->myClubTrainingStatus()->Set(7);
    batter->SetCondition(ConditionState::Best);
    roster.FindCard(15)->fatigue = 4;
    ASSERT_TRUE(TeamFactory::BuildMatchTeam(dataMgr, roster.GetMainRosterPlayers(),
                                            {.uniqueCode = 7, .teamTID = 201903, .starter = 14}));
    EXPECT_THAT(Ids(team()), ElementsAre(5, 6, 1, 2)) << "pitchers first";
    EXPECT_EQ(team().players.size(), 25);
    EXPECT_EQ(team().players[2]->overall(), 67) << "with what training added";
    EXPECT_EQ(team().players[2]->conditionState(), ConditionState::Best);
    EXPECT_EQ(team().players[2]->batterPosition, CF);
    EXPECT_EQ(team().players[0]->fatigue, 4);
    // The copy's training goes to 0 and the roster's card keeps 60 + 7.
    team().players[2]->myClubTrainingStatus()->Set(0);
    EXPECT_EQ(batter->overall(), 67);

    EXPECT_EQ(team().starter, 11);
    EXPECT_EQ(team().teamName, "800100");
    EXPECT_EQ(team().homeUniformTID, 332);
    EXPECT_FALSE(TeamFactory::BuildMatchTeam(dataMgr, {}, {.teamTID = 201999})) << "it belongs to no club";
    // The same uniqueCode replaces the earlier team, so the size stays 1. Uniform 5 has no row,
    // which gives 0 and not the team's own 332.
    EXPECT_TRUE(TeamFactory::BuildMatchTeam(dataMgr, {}, {.uniqueCode = 7, .teamTID = 201903, .uniformTID = 5}));
    EXPECT_EQ(dataMgr.teamMgr.gameTeams.size(), 1) << "another one of the same owner";
    EXPECT_EQ(team().homeUniformTID, 0);
}

TEST_F(TeamFactoryTest, ThePitcherBatsWhereThereIsNoHitter) {
    auto lineup = roster.GetMainRosterPlayers();
    // A card without a design only holds a place in the order. The pitcher at index 1, named by
    // starter, takes over DH and index 8; the other pitcher doesn't bat.
    auto hitter = MakeShared<PlayerBase>(0, nullptr);
    hitter->batterPosition = DH;
    hitter->batterIndex = 8;
    lineup.push_back(hitter);
    TeamFactory::BuildMatchTeam(dataMgr, lineup, {.teamTID = 201903, .starter = 1});
    EXPECT_THAT(Ids(team()), ElementsAre(5, 6, 1, 2));
    EXPECT_EQ(team().players[1]->batterPosition, DH);
    EXPECT_EQ(team().players[1]->batterIndex, 8);
    EXPECT_EQ(team().players[0]->batterIndex, -1);
}

TEST_F(TeamFactoryTest, TheClubKeepsItsNumbers) {
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    // The club lacks 12 and 16, which the lineup passed in does have; their places stay empty.
    DataCenter::Inst::myClubMgr->roster->BuildToLineup(11, 1, 0, CF);
    DataCenter::Inst::myClubMgr->roster->BuildToLineup(15, 5, 0, SP);
    auto own = DataCenter::Inst::myClubMgr->roster->FindCard(11);
    // Only the club's card gets club data. Finding it in the team shows that the team looked the
    // card up in the club and didn't use the one passed in.
    own->MyClubInfoInit();
    own->myClubInfo->attribute.Build(0, 24);
    ASSERT_TRUE(TeamFactory::BuildMyClubMatchTeam(dataMgr, roster.GetMainRosterPlayers(),
                                                  {.teamTID = 201903, .name = "Mine", .bPlay = true}));
    EXPECT_THAT(Ids(team()), ElementsAre(11, 15));
    EXPECT_FALSE(team().players[1]) << "the club hasn't that card any more";
    ASSERT_TRUE(team().players[0]->myClubInfo) << "the board shows his skills";
    EXPECT_EQ(team().players[0]->myClubInfo->attribute[0].tID, 24);
    EXPECT_EQ(team().teamName, "Mine");
    DataCenter::Inst::myClubMgr = {};
}

TEST_F(TeamFactoryTest, QuickTeams) {
    QuickMatchTeamLineupTBL::Inst().LoadText("3,1,0,8\n3,99,1,7\n3,5,0,10");
    EXPECT_TRUE(TeamFactory::BuildQuickMatchTeam(dataMgr, {.teamTID = 201903}));
    EXPECT_THAT(Ids(team()), ElementsAre(5, 1)) << "a missing card is passed over";
    QuickMatchTeamLineupTBL::Inst().Destroy();
    EXPECT_FALSE(TeamFactory::BuildQuickMatchTeam(dataMgr, {.teamTID = 201903}));
}

TEST_F(TeamFactoryTest, TheSeasonShowsWhatItPlays) {
    TemporaryFolder folder;
    // An ofstream doesn't create folders. Each stream below is a temporary, closed at the end of
    // its statement, so the files are complete before Mount.
    std::filesystem::create_directory(folder.path + "/tables");
    std::ofstream(folder.path + "/tables/Easy.csv") << "201903,1,0,8,0,0,0,0\n201903,5,0,10,0,0,0,0\n";
    std::string bonus;
    // Twenty columns of 4 lift a batter from 60 to 64; the pitcher stays at 60.
    for (int i = 0; i < 20; ++i) bonus += ",4";
    std::ofstream(folder.path + "/tables/Trained.csv") << "1,9" << bonus << "\n";
    ASSERT_TRUE(Assets::Mount(folder.path));
    LoadRows<SeasonSettingDifficultTBL>(
        {{.level = 1, .lineup = "Easy", .training = "Trained"}, {.level = 2, .lineup = "Missing", .training = "0"}});

    auto shown = RosterFactory::BuildRoster_MyClubSeasonAITeam({.level = 1}, 201903);
    EXPECT_EQ(shown->FindCard(1)->overall(), 64) << "batters are trained";
    EXPECT_EQ(shown->FindCard(5)->overall(), 60);
    // With false as the last argument the team is called COM and has its own number as userCode;
    // with true, as below, it takes the account's name and number.
    EXPECT_TRUE(TeamFactory::BuildMyClubSeasonMatchTeam(dataMgr, FieldType::Home, {.level = 1}, 201903, 0, false));
    EXPECT_EQ(team().players[1]->overall(), 64);
    EXPECT_EQ(team().teamName, "COM");
    EXPECT_EQ(team().userCode, 201903);

    UserInfo::Inst().account = {77, "Mira", 0};
    TeamFactory::BuildMyClubSeasonMatchTeam(dataMgr, FieldType::Away, {.level = 1}, 201903, 0, true);
    EXPECT_EQ(team().teamName, "Mira");
    EXPECT_EQ(team().userCode, 77);
    // Level 2 names a lineup file that doesn't exist and level 3 has no row, so both fail.
    EXPECT_FALSE(RosterFactory::BuildRoster_MyClubSeasonAITeam({.level = 2}, 201903));
    EXPECT_FALSE(TeamFactory::BuildMyClubSeasonMatchTeam(dataMgr, FieldType::Home, {.level = 3}, 201903, 0, false));
    Assets::Unmount(folder.path);
}

TEST_F(TeamFactoryTest, StarsAndTheDerby) {
    // The first number is a card in the player's roster, or 0 for a star that isn't his; the last
    // is the index. So 12 and design 5 enter, and 99 drops out.
    MyClub::Season::AllStarTeam stars{201903, {{12, 2, 2, 0, SS, 4}, {0, 5, 5, 0, SP, 2}, {99, 1, 1, 0, CF, 0}}};
    ASSERT_TRUE(TeamFactory::BuildMyClubSeasonAllStarTeam(dataMgr, FieldType::Away, roster, stars, false));
    EXPECT_THAT(Ids(team()), ElementsAre(5, 2)) << "the player has no card 99";
    EXPECT_EQ(team().players[0]->pitcherIndex, 2);
    EXPECT_EQ(team().players[1]->batterIndex, 4);

    auto player = PlayerFactory::BuildNewCard(70, 2);
    TeamFactory::BuildMyClubSeasonHRDerby(dataMgr, FieldType::Home, 201903, roster, player, true, 6);
    // Card 70 has design 2 and takes the place and index 1 of card 12. Choosing 6 puts a card
    // numbered INT32_MAX in the first pitcher's place; with 99 below, card 5 keeps it.
    EXPECT_THAT(Ids(team()), ElementsAre(INT32_MAX, 6, 1, 70));
    EXPECT_EQ(team().players[3]->batterIndex, 1);
    TeamFactory::BuildMyClubSeasonHRDerby(dataMgr, FieldType::Home, 201903, roster, player, true, 99);
    EXPECT_THAT(Ids(team()), ElementsAre(5, 6, 1, 70)) << "nobody else pitches";
}
