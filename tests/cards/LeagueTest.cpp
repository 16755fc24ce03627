#include <gmock/gmock.h>

#include <map>

#include "cards/PlayerFactory.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "foundation/tables/AppTables.h"
#include "runtime/asset/Assets.h"

// The league as the game ships it.
class LeagueTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(Assets::Mount("build/dev/content/game.pack"));
        ASSERT_TRUE(AppTables::Initialize());
    }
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
        EXPECT_EQ(card->IsValidPitch(PitchType::Pitch02), card->isPitcher());
        EXPECT_TRUE(PlayerReportBatterTBL::GetData(design.cardTID));
        EXPECT_TRUE(PlayerReportPitcherTBL::GetData(design.cardTID));
    }
}

TEST_F(LeagueTest, EveryClubHasAFullRosterInBothSeasons) {
    std::map<int, std::pair<int, int>> rosters;
    std::map<int, int> catchers;
    for (auto& design : PlayerTBL::GetDatas()) {
        if (design.cardGroupTID != 1) continue;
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
