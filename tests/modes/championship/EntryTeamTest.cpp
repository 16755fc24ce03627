/*
 * Builds teams with the game's own code, sends them to the service in a request to create a cup,
 * and looks at whether it accepts them. The kind of team, the team's number and the lineup differ
 * between the tests; the rest of the request stays the same, so a refusal comes from the team.
 */
#include <gtest/gtest.h>

#include "facts/championship/LineupSetting.h"
#include "facts/championship/PresetTeam.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "tests/club/Club.h"

// The service makes every team anew from its own tables, so it has to know whatever the game can set up.
struct EntryTeamTest : WithClub {
    static constexpr int leagueTeam = 1, ownClub = 2, pickedCards = 3;

    // Ask leaves the service's answer in code, which is read right after it. The roster goes out
    // as LineupOf makes it, so that conversion is tested too.
    bool IsTaken(int playerTypeTID, int teamTID, const Shared<Roster>& roster) {
        Ask<Net::A_CHAMP_CREATE>(Net::R_CHAMP_CREATE{.roomName = "Sunday Cup",
                                                     .inningTID = 1,
                                                     .entryTID = 1,
                                                     .costTID = 1,
                                                     .playerTypeTID = playerTypeTID,
                                                     .teamTID = teamTID,
                                                     .lineup = Net::GProtocol::LineupOf(roster)});
        return code == Net::ReturnCode::S_SUCCESS;
    }
};

TEST_F(EntryTeamTest, ATeamOfTheRoomWithAChangedOrder) {
    ASSERT_TRUE(Found());
    const auto team = ChampionshipSetUpTeamTBL::GetTeamList(1).back();
    auto lineup = Championship::BuildPresetRoster(*team, false);
    const auto batters = lineup->GetMainRosterBatters();
    // Both batters are in the lineup already, so the order changes but not who plays. A league
    // team may do that.
    ASSERT_TRUE(lineup->SwapPlayer(batters[0]->cardUID, RosterType::Lineup, batters[3]->cardUID, RosterType::Lineup));
    EXPECT_TRUE(IsTaken(leagueTeam, team->teamTID, lineup));
}

TEST_F(EntryTeamTest, ATeamWithAnotherPitcher) {
    ASSERT_TRUE(Found());
    const auto team = ChampionshipSetUpTeamTBL::GetTeamList(1).front();
    auto made = Championship::BuildPresetRoster(*team, true);
    const auto ace = made->GetInvenPitchers().front();
    // Trades the first pitcher of the lineup for one from the reserve, so another card plays than
    // in the preset.
    ASSERT_TRUE(made->SwapPlayer(made->FindCardByLineupIndex(0, true)->cardUID, RosterType::Lineup, ace->cardUID,
                                 RosterType::Inven));
    // The same roster is sent twice and the kind of team alone differs, so the refusal can't come
    // from a badly built lineup.
    EXPECT_FALSE(IsTaken(leagueTeam, team->teamTID, made));  // only where cards are picked
    EXPECT_TRUE(IsTaken(pickedCards, team->teamTID, made));
}

TEST_F(EntryTeamTest, TheClubAsItWasCopied) {
    ASSERT_TRUE(Found());
    Championship::LineupSetting setting{.rosterType = Championship::RosterType::MyClubTeam};
    // Fills teamInfo, which the request below takes both its team number and its roster from.
    setting.BuildRoster({}, true);
    EXPECT_TRUE(IsTaken(ownClub, setting.teamInfo->teamTID, setting.teamInfo->teamRoster));
}
