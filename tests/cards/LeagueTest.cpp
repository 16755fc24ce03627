#include <gmock/gmock.h>

#include <map>
#include <set>

#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/match/RosterFactory.h"
#include "foundation/tables/AppTables.h"
#include "presentation/sound/SoundTables.h"
#include "runtime/asset/Assets.h"
#include "runtime/draw/Texture.h"

// The league as the game ships it.
class LeagueTest : public testing::Test {
protected:
    void SetUp() override { ASSERT_TRUE(AppTables::Initialize()); }
    void TearDown() override { AppTables::Destroy(); }
};

TEST_F(LeagueTest, EveryCardIsWhole) {
    ASSERT_GT(PlayerTBL::GetCount(), 500);
    for (auto& design : PlayerTBL::GetDatas()) {
        SCOPED_TRACE(design.cardTID);
        auto card = PlayerFactory::BuildNewCard(design.cardTID);
        ASSERT_TRUE(card);
        EXPECT_EQ(card->overall(), card->playerStat()->overall);
        EXPECT_GE(card->GetPositionStat(card->mainPosition()), design.mainposition == PlayerPosition::DH ? 0 : 49);
        int pitches = 0;
        for (int slot = 0; slot < +PitchType::Max; ++slot) pitches += card->IsValidPitch(PitchType(slot));
        EXPECT_EQ(pitches >= 2, card->isPitcher());
        EXPECT_TRUE(Assets::Load<Texture>(design.photoPath + "/" + design.photo));
        EXPECT_TRUE(PlayerReportBatterTBL::GetData(design.cardTID));
        EXPECT_TRUE(PlayerReportPitcherTBL::GetData(design.cardTID));
    }
}

TEST_F(LeagueTest, EveryClubHasAFullRosterInBothSeasons) {
    std::map<int, std::pair<int, int>> rosters;
    std::map<int, int> catchers;
    constexpr int coach = 7;  // who throws in the practice
    for (auto& design : PlayerTBL::GetDatas()) {
        if (design.cardGroupTID != 1 || design.cardKindTID == coach) continue;
        bool pitcher = PlayerDefinePositionIdTBL::IsPitcher(design.mainposition);
        ++(pitcher ? rosters[design.teamTID].second : rosters[design.teamTID].first);
        catchers[design.teamTID] += design.mainposition == PlayerPosition::C;
    }
    EXPECT_EQ(rosters.size(), 20);
    for (auto& [team, roster] : rosters) {
        SCOPED_TRACE(team);
        EXPECT_EQ(roster, std::pair(14, 11));
        EXPECT_GE(catchers[team], 2);
        EXPECT_TRUE(TeamListTBL::GetData(team)->teamResourceData());
        EXPECT_TRUE(TeamListTBL::GetData(team)->teamGroupData());
    }
}

// Nine bats in order, each position once; five on the bench; eleven pitchers.
void CheckLineup(const Shared<Roster>& roster) {
    ASSERT_TRUE(roster);
    EXPECT_TRUE(roster->IsAvailableLineup());
    std::set<int> batters, pitchers;
    std::set<PlayerPosition> positions;
    for (auto& card : roster->GetMainRosterPlayers()) {
        (card->isPitcher() ? pitchers : batters).insert(card->slotIndex());
        if (card->isPitcher() || card->slotIndex() > 8) continue;
        positions.insert(card->position());
        if (card->position() == PlayerPosition::DH) continue;
        EXPECT_GE(card->GetPositionStat(card->position()), 49) << card->name();
    }
    EXPECT_EQ(batters.size(), 14);
    EXPECT_EQ(*batters.rbegin(), 13);
    EXPECT_EQ(pitchers.size(), 11);
    EXPECT_EQ(*pitchers.rbegin(), 10);
    EXPECT_EQ(positions.size(), 9);
}

TEST_F(LeagueTest, EveryClubHasItsSong) {
    auto sings = [](auto& row) {
        return Assets::Find("Sound/" + row.cheerSongPath + "/" + row.cheerSong + ".ogg").has_value();
    };
    for (auto& team : TeamListTBL::GetDatas()) {
        auto songs = SoundTeamCheerTBL::GetDatas(team.teamTID);
        EXPECT_FALSE(songs.empty()) << team.teamTID;
        EXPECT_TRUE(std::ranges::all_of(songs, sings)) << team.teamTID;
    }
    EXPECT_TRUE(std::ranges::all_of(SoundPlayerCheerTBL::GetDatas(), sings));
}

TEST_F(LeagueTest, EveryClubCanTakeTheField) {
    for (int team = 1; team <= 20; ++team) {
        SCOPED_TRACE(team);
        Shared<Roster> roster;
        EXPECT_TRUE(RosterFactory::BuildRoster_QuickMatch(roster, 0, team));
        CheckLineup(roster);
    }
    for (auto& club : TeamGroupTBL::GetListData()) {
        SCOPED_TRACE(club.teamGroupNo);
        CheckLineup(RosterFactory::BuildRoster_MyClubSelectTeamByGroupTID(club.teamGroupNo));
    }
}
