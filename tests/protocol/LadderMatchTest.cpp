#include "protocol/match/VersusMatch.h"

#include "cards/records/TeamRecord.h"
#include "facts/match/GameData.h"
#include "protocol/match/KeptMatch.h"
#include "tests/match/StatisticalMatch.h"
#include "tests/net/BytesOf.h"

using namespace Net::GProtocol;

namespace {
using VersusMatch = StatisticalMatch;
}  // namespace

TEST_F(VersusMatch, ItsResultIsBuiltFromWhatTheServerKept) {
    Net::E_MATCH_GAME_RESULT told{.inningType = 1, .inning = 9, .decisions = {.winPitcherTID = 20}};
    told.scores = {{1, 0, 2}, {3, 2, 50}, {9, 1, 3}};
    told.players[1] = {{10, 0, {.batterSlot = 0}}, {11, 0, {.batterSlot = 9}}, {12, 0, {.batterSlot = 10}}};
    told.changes[1] = {{7, {11, 12}}, {2, {10, 11}}};
    told.records.batters[1] = {{12, +BatterRecordType::Homerun, 1}};
    told.situations = {{2, {.cardTID = 12}}, {1, {.cardTID = 10}}};
    GameData::matchDataMgr = data;
    const Bytes bytes = BytesOf(told);
    PacketRead packet(bytes);
    ASSERT_TRUE(OnRecv_E_MATCH_GAME_RESULT(packet).isOK());

    const Match::GameResult& result = data->gameResult;
    EXPECT_EQ(std::tuple(result.awayScore(), result.homeScore(), result.winPitcherTID), std::tuple(2, 3, 20));
    EXPECT_EQ(result.winTeamTID(), data->teamMgr.homeTeamTID());
    auto hero = result.homeTeamRecord->FindBatterRecord(0, 12);
    EXPECT_EQ(std::tuple(hero->lineup, hero->order, hero->HIT()), std::tuple(0, 3, 1));
    EXPECT_EQ(result.gameSituation->lstInfo.front().cardTID, 10);
}

TEST_F(VersusMatch, ItsSidesBringTheirBonusesAndTheirPast) {
    auto players = OnRead_A_USER_JOIN_P_LIST({{.cardUID = 5, .cardTID = 50, .trainingStats = {0, 4}}}, 7);
    EXPECT_EQ(players.at(0).addStats, (decltype(players[0].addStats){{7, {0, 4}}}));

    Match::xTeamLoadInfo side;
    OnRead_A_SEASON_PLAYER_RECORD_MYCLUB({{4, {9}}, {5, {3, 27}}}, true, players, side);
    ASSERT_EQ(side.seasonRecords.size(), 1u);
    EXPECT_EQ(dynamic_cast<PitcherRecord&>(*side.seasonRecords[0]).GetRecord(PitcherRecordType::Outs), 27);

    auto game = OnRead_A_TEAM_RECENT_RECORD_MYCLUB({{1, 10, 20, 3, 4}}).at(0);
    EXPECT_EQ(std::tuple(game.awayTeamTID, game.homeTeamTID, game.awayScore, game.homeScore), std::tuple(20, 10, 3, 4));
    EXPECT_EQ(OnRead_A_STAFF_MYCLUB({{0, 3}, {0, 4}, {1, 5}}), 4);
}

TEST_F(VersusMatch, TheChallengeTellsNeitherStreaksNorHabits) {
    Net::INGAME_TURNEND turn;
    turn.streaks.resize(2), turn.pattern.paths.resize(1);
    EXPECT_EQ(BytesOf(turn).size() - BytesOf(Net::N_RANKBREAKER_MATCH_TURNEND{turn}).size(),
              1 + 2 * BytesOf(Net::MATCH_STREAK()).size() + BytesOf(turn.pattern).size());
}
