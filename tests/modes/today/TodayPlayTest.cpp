#include <gtest/gtest.h>

#include <map>
#include <set>

#include "account/UserInfo.h"
#include "cards/records/RealRecord.h"
#include "facts/match/GameData.h"
#include "facts/match/TeamFactory.h"
#include "facts/today/OnePickTables.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeTables.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/TableRegister.h"
#include "match/results/MatchOutcome.h"
#include "modes/today/play/TodayModeMatch.h"
#include "modes/today/play/TodayModeSimulationTeamFactory.h"
#include "runtime/device/Folders.h"
#include "tests/runtime/TemporaryFolder.h"

namespace {
using Today::TodayModePlayerData;

// A game between the first two clubs of the season that is played. The league has told no lineup yet.
struct TodaysGame : testing::Test {
    static constexpr int user = 1, away = 202001, home = 202002;

    TodaysGame() {
        Folders::Use(folder.path);
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        DataCenter::Inst::Initialize();
        UserInfo::Inst().account.accountID = user;
        live().matchMgr.dic["G1"] = {.gameKey = "G1", .away = {.teamTID = away}, .home = {.teamTID = home}};
        detail().away.teamTID = away;
        detail().home.teamTID = home;
        detail().gameKey = "G1";
        TodayModeUtility::VerifyLiveLineup("G1");
    }

    static Today::LivePredictionData& live() { return DataCenter::Inst::todayMgr->live; }
    static Today::MatchDetailInfo& detail() { return live().matchDetailInfoMgr.dic["G1"]; }

    TemporaryFolder folder;
};
}  // namespace

TEST_F(TodaysGame, BringsWholeTeams) {
    for (bool isHome : {false, true}) {
        auto& roster = (isHome ? detail().home : detail().away).roster;
        std::ranges::reverse(roster.todayModePlayers);  // the league may tell them in any order
        const auto batters = roster.batters();
        ASSERT_EQ(batters.size(), 9);
        std::set<int> cards;
        std::map<PlayerPosition, int> pitchers;
        size_t turn = 0;
        for (auto& card : TodayModeSimulationTeamFactory::MakeTeam(detail(), isHome)) {
            cards.insert(card->cardTID());
            if (card->isPitcher()) {
                EXPECT_EQ(card->pitcherIndex == 0, card->cardTID() == roster.startPitcher()->cardTID);
                ++pitchers[card->pitcherPosition];
            } else if (turn < batters.size()) {
                EXPECT_EQ(card->cardTID(), batters[turn].cardTID);
                EXPECT_EQ(card->batterPosition, batters[turn].playerPosition);
                EXPECT_EQ(card->batterIndex, int(turn++));
            }
        }
        EXPECT_EQ(cards.size(), 25) << "nobody twice";
        using enum PlayerPosition;
        EXPECT_EQ(pitchers, (std::map<PlayerPosition, int>{{SP, 5}, {RP, 5}, {CP, 1}}));
    }
}

TEST_F(TodaysGame, IsPlayedOnTheSideThatTheUserChose) {
    detail().away.roster.todayModePlayers[0].liveRecord[+PlayerBaseRecord::HOMERUN] = 77;
    for (FieldType side : {FieldType::Away, FieldType::Home}) {
        ASSERT_TRUE(TodayModeUtility::OnReadyGame(detail(), side, PlayRuleType::Inning4));
        EXPECT_EQ(GameData::matchDataMgr, live().matchDataMgr);
        auto& match = *live().matchDataMgr;
        EXPECT_EQ(match.userTeamInfo(), match.teamMgr.GetTeam(side));
        EXPECT_EQ(match.userTeamInfo()->userCode, user);
        EXPECT_EQ(match.setInfo.startInning, 6);
        EXPECT_EQ(match.setInfo.stadiumTID, live().matchMgr.Get("G1")->stadiumTID());
        EXPECT_GE(match.gameLoader->awayTeamInfo.pitchCount, 25);
        auto star = match.teamMgr.awayTeam()->FindPlayer(detail().away.roster.todayModePlayers[0].cardTID);
        EXPECT_EQ(star->realRecord()->GetRecord(PlayerBaseRecord::HOMERUN), 77);
    }
}

TEST_F(TodaysGame, IsSimulatedToItsEndAndKeptForTheDay) {
    const DateTime today = DateTime::Of(2026, 7, 4, 12, 0);
    live().matchSimulationMgr.Initialize(today);
    ASSERT_TRUE(TodayModeUtility::OnStartSimulation(detail()));
    auto& result = live().matchDataMgr->gameResult;
    EXPECT_GE(result.gameScore->inning(), 9);
    EXPECT_GT(Match::CountHits(*result.gameSituation, FieldType::Away), 0);
    for (auto& team : live().matchDataMgr->teamMgr.gameTeams) EXPECT_NE(team->userCode, user) << "it's nobody's";

    live().matchSimulationMgr = {};  // the game is started anew
    live().matchSimulationMgr.Initialize(today);
    auto* kept = live().matchSimulationMgr.GetData(today, "G1");
    ASSERT_TRUE(kept);
    EXPECT_EQ(kept->awayScore, result.awayScore());
    EXPECT_EQ(kept->homeScore, result.homeScore());
}

TEST_F(TodaysGame, NeedsItsLineups) {
    detail().home.roster = {};
    EXPECT_FALSE(TodayModeUtility::OnReadyGame(detail(), FieldType::Home, PlayRuleType::Inning9));
    EXPECT_FALSE(TodayModeUtility::OnStartSimulation(detail()));
    EXPECT_FALSE(live().matchDataMgr);
}

TEST_F(TodaysGame, OnlyTodaysWholeEntriesAreRead) {
    const DateTime today = DateTime::Of(2026, 7, 4, 12, 0), tomorrow = DateTime::Of(2026, 7, 5);
    constexpr auto kept = SettingType::TodayModeMatchSimulationResult;
    GameSetting::UpdateSetting(kept, "704_A_1_2/703_B_0_0/705C_1/704_D_x_1//704_E_3_3");
    auto& simulations = live().matchSimulationMgr;
    simulations.Initialize(today);
    EXPECT_TRUE(simulations.GetData(today, "A"));
    EXPECT_TRUE(simulations.GetData(today, "E"));
    for (auto* key : {"B", "C", "D", ""}) EXPECT_FALSE(simulations.GetData(today, key)) << key;
    EXPECT_FALSE(simulations.GetData(tomorrow, "A"));

    simulations.SetData("F", 10, 0);
    std::string text;
    GameSetting::FindSettingStrong(kept, text);
    EXPECT_EQ(text, "704_A_1_2/704_E_3_3/704_F_10_0");
}

TEST_F(TodaysGame, TheRanksRewardIsFound) {
    auto& table = TodayModePickRewardTBL::Inst();
    table.LoadText("1,1,1,2,50\n2,2,3,2,30\n3,11,0,1,20\n");
    auto rewardOf = [](int rank) {
        auto row = TodayModePickRewardTBL::GetDataSection(rank);
        return row ? row->TID : 0;
    };
    EXPECT_EQ(rewardOf(0), 0) << "who isn't ranked gets none";
    EXPECT_EQ(rewardOf(1), 1);
    EXPECT_EQ(rewardOf(3), 2);
    EXPECT_EQ(rewardOf(5000), 3);
}
