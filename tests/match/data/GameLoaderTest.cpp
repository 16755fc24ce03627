#include "cards/records/TeamRecord.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "facts/match/DataLoader.h"
#include "match/flow/GameKeeper.h"
#include "tests/match/StatisticalMatch.h"

using namespace Match;

namespace {
// In the bottom of the seventh the visitors lead 3 to 1, and their reliever has let a man on.
struct GameLoaderTest : StatisticalMatch {
    GameLoaderTest() {
        loader().isContinue = true;
        loader().playInning = 7;
        loader().playInningType = InningType::Bottom;
        loader().outCount = 1;
        loader().runner_02base = {runner, reliever};
        loader().winPitcherID = starter;
        loader().savePitcherID = reliever;

        xTeamLoadInfo &visitors = loader().awayTeamInfo, &hosts = loader().homeTeamInfo;
        visitors.players = DataLoader::MakeTeamLoadData(*data->teamMgr.awayTeam()).players;
        visitors.inningScore = {{1, 2}, {2, 0}, {5, 1}};
        visitors.changeDatas = {{1, reliever, starter}};
        visitors.pitchCount = 9;
        visitors.pitcherRecords = {{0, starter, +PitcherRecordType::Outs, 18},
                                   {0, reliever, +PitcherRecordType::Outs, 1},
                                   {0, reliever, 200, 1},
                                   {0, 12345, +PitcherRecordType::Outs, 1}};
        hosts.players = DataLoader::MakeTeamLoadData(*data->teamMgr.homeTeam()).players;
        hosts.inningScore = {{3, 1}};
        hosts.batterIndex = 4;
        hosts.batterRecords = {{0, runner, +BatterRecordType::Hit2, 2}};
        hosts.pitcherRecords = {{0, Pitcher(FieldType::Home, 0), +PitcherRecordType::Outs, 21}};
    }

    const int starter = Pitcher(FieldType::Away, 0), reliever = Pitcher(FieldType::Away, 5);
    const int runner = Batter(FieldType::Home, 3);
};
}  // namespace

TEST_F(GameLoaderTest, AGameGoesOnWhereItWasLeft) {
    Begin();
    EXPECT_EQ(std::tuple(info().inning(), info().outCount(), info().awayScore(), info().homeScore()),
              std::tuple(7, 1, 3, 1));
    EXPECT_EQ(Engine::Instance::INFO_CONTAINER().inning, 7);
    EXPECT_EQ(info().gameScore.homeRecord.hits, 2);
    EXPECT_EQ(home().curBatter()->cardTID(), Batter(FieldType::Home, 4));
    EXPECT_EQ(
        std::tuple(away().pitcher()->cardTID(), away().pitcher()->pitchCount, away().pitcher()->pitcherRec()->order),
        std::tuple(reliever, 9, 2));
    EXPECT_EQ(match().playerMgr->GetRunner(ePP_RUNNER_2B)->recorder->opponentPitcher, away().pitcher()->recorder);
    EXPECT_EQ(match().gameRecorder->winPitcherUID(), starter);
    EXPECT_TRUE(simulator().Play());
}

// Nobody rests his pitcher by closing the game.
TEST_F(GameLoaderTest, APitcherGoesOnAsTiredAsHeWas) {
    constexpr int bonus = 20, thrown = 15;
    DataLoader form;
    form.awayTeamData = DataLoader::MakeTeamLoadData(*data->teamMgr.awayTeam());
    form.homeTeamData = DataLoader::MakeTeamLoadData(*data->teamMgr.homeTeam());
    for (auto& player : form.awayTeamData.players) player.SetAddStat(2, PlayerDetailStat::P_PitchLimit, 256 + bonus);
    ASSERT_TRUE(form.ApplyMatchData(*data));
    loader().awayTeamInfo.pitchCount = thrown;
    Begin();
    Player& pitcher = *away().pitcher();
    pitcher.CalcStaminaByBall();
    EXPECT_EQ(pitcher.useStamina, 0);
    pitcher.CalcStamina(bonus / 2);
    EXPECT_GT(pitcher.useStamina, 0);
}

TEST_F(GameLoaderTest, TheKeeperHearsOnlyWhatIsNew) {
    data->gameMode = GameMode::MyClub;
    data->teamMgr.homeTeam()->myTeam = true;
    Begin();
    TeamKeepData& kept = match().gameKeeper->homeTeamData;
    EXPECT_TRUE(kept.batterRecords.empty());
    for (int i = 0; i < 2; ++i) GameRecorder::OnDoubleHit(home().FindBatter(runner));
    ASSERT_EQ(kept.batterRecords.size(), 2);
    EXPECT_EQ(kept.batterRecords[1].recordValue, 4);
    EXPECT_EQ(kept.streakRecords.at(0).recordValue, (StreakRecord::Value{2, 2}));
}

TEST_F(GameLoaderTest, AResultIsBuiltWithoutPlaying) {
    loader().ApplyMatchResult(*data);
    const GameResult& result = data->gameResult;
    EXPECT_EQ(result.awayDeltaScore(), 2);
    EXPECT_EQ(result.awayPitcherTID(), starter);
    EXPECT_EQ(result.gameScore->homeRecord.hits, 2);
    EXPECT_EQ(result.homeTeamRecord->batterRecords.size(), 9);
    EXPECT_EQ(result.homeTeamRecord->pitcherRecords.at(0)->order, 1);
    EXPECT_EQ(result.awayTeamRecord->FindPitcherRecord(0, reliever)->order, 2);
    EXPECT_EQ(result.awayTeamRecord->GetTeamPitcherRecord().GetRecord(PitcherRecordType::Outs), 19);
}

TEST_F(GameLoaderTest, AFormBringsItsBonusesAndAPitcherSpendsThemFirst) {
    DataLoader form;
    form.isAllStar = true;
    form.awayTeamData = DataLoader::MakeTeamLoadData(*data->teamMgr.awayTeam());
    form.homeTeamData = DataLoader::MakeTeamLoadData(*data->teamMgr.homeTeam());
    form.homeRecord = {{{.state = 1}, 100}, {{.state = 2}, 200}};
    for (auto& player : form.homeTeamData.players) player.SetAddStat(2, PlayerDetailStat::P_PitchLimit, 256 + 20);
    ASSERT_TRUE(form.ApplyMatchData(*data));
    EXPECT_EQ(data->homeTeamRecentRecords[0].state, 2);
    Begin();
    EXPECT_TRUE(info().isAllStar);

    Player& pitcher = *home().pitcher();
    pitcher.CalcStamina(15);
    EXPECT_EQ(pitcher.useStamina, 0);
    pitcher.CalcStamina(30);
    EXPECT_GT(pitcher.useStamina, 0);
    EXPECT_EQ(pitcher.fatigue, 0);
    pitcher.CalcStamina(500);
    EXPECT_EQ(pitcher.useStamina, pitcher.playerBase->GetStat(PlayerDetailStat::P_PitchLimit) - 20);
    EXPECT_EQ(pitcher.fatigue, DefaultPitcherTBL::GetData(DefaultPitcherData::PitchingFatigueLimit));
}
