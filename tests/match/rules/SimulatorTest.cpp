#include "cards/records/TeamRecord.h"
#include "match/rules/simulator/SimulatorTables.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "tests/match/StatisticalMatch.h"

using namespace Match;

namespace {
using Rates = std::vector<std::pair<AISimulationDataType, int>>;

struct SimulatorTest : StatisticalMatch {
    // These pairs have that rate for everybody, and nothing else ever happens: what remains is a single.
    static void OnlyRates(const Rates& rates) {
        std::array<int, +AISimulationDataType::_MAX> cells{-40, 40};
        for (auto [key, rate] : rates) cells[+key] = cells[+key + 1] = rate;
        std::string line;
        for (int cell : cells) line += (line.empty() ? "" : ",") + ToText(cell);
        AISimulationDataTBL::Inst().LoadText(line + "\n");
    }
    static std::string Bases() {
        std::string bases = "---";
        for (int i = 0; i < 3; ++i)
            if (match().playerMgr->GetRunner(runnerRoles[i])) bases[i] = char('1' + i);
        return bases;
    }
    template <class Type>
    static int Sum(const TeamRecorder& team, Type type) {
        int sum = 0;
        for (auto& player : team.playerRecorders) sum += player.GetRecord(type);
        return sum;
    }
    std::string Story() {
        Begin();
        std::string story;
        while (simulator().Step() != SimulationTurnResult::_GAME_END) story += char('0' + +simulator().turn.simResult);
        return story;
    }
    void PlayAndCheckSums();
};

void SimulatorTest::PlayAndCheckSums() {
    Begin();
    std::array<int, 2> outs{}, left{};  // of the halves that are over
    for (auto step = SimulationTurnResult::_NONE; step != SimulationTurnResult::_GAME_END;) {
        const int half = +info().inningType();
        const auto& runners = simulator().turn.runners;
        int stranded = int(3 - std::ranges::count(Bases(), '-'));
        if (info().outCount() == 3)  // nobody has moved: count those who would have been on base
            stranded = int(std::ranges::count_if(runners, [&](auto& runner) {
                const bool isStillUp = &runner == &runners[0] && simulator().turn.isSteal();
                return runner.player && !runner.isOut && runner.target != MBaseType::BaseH && !isStillUp;
            }));
        const GameRecorder& recorder = *match().gameRecorder;
        const TeamRecorder &batting = half ? recorder.homeTeam : recorder.awayTeam,
                           &fielding = half ? recorder.awayTeam : recorder.homeTeam;
        const int outsMade = outs[half] + info().outCount(), runs = batting.record.runs;
        ASSERT_EQ(Sum(batting, BatterRecordType::Bat), outsMade + runs + left[half] + stranded);
        ASSERT_EQ(Sum(batting, BatterRecordType::Runs), runs);
        ASSERT_EQ(Sum(fielding, PitcherRecordType::ER), runs);
        ASSERT_EQ(Sum(fielding, PitcherRecordType::Outs), outsMade);

        step = simulator().Step();
        if (step == SimulationTurnResult::_INNING_CHANGE) {
            outs[half] += 3;
            left[half] += stranded;
        }
    }
    simulator().GameFinish();

    const GameResult& result = data->gameResult;
    const bool isDecided = result.awayDeltaScore() != 0;
    auto& winners = *(result.awayDeltaScore() > 0 ? result.awayTeamRecord : result.homeTeamRecord);
    auto& losers = *(result.awayDeltaScore() > 0 ? result.homeTeamRecord : result.awayTeamRecord);
    ASSERT_EQ(winners.GetTeamPitcherRecord().GetRecord(PitcherRecordType::Win), isDecided);
    ASSERT_EQ(losers.GetTeamPitcherRecord().GetRecord(PitcherRecordType::Lose), isDecided);
    ASSERT_TRUE(isDecided || result.gameScore->inning() == 12);
}
}  // namespace

TEST_F(SimulatorTest, TheSumsHoldAfterEveryTurn) {
    const char* wanted = std::getenv("REXBALL_GAMES");  // for a long run of the optimised build
    const int errors = Log::errorCount();
    for (int n = 0; n < (wanted ? std::atoi(wanted) : 90); ++n) {
        Exhibition game = Exhibition::Scheduled(n);
        game.isHomeUser = n % 2;
        data = game.Describe();
        ASSERT_NO_FATAL_FAILURE(PlayAndCheckSums()) << "game " << n;
    }
    EXPECT_EQ(Log::errorCount(), errors);
}

TEST_F(SimulatorTest, OneSeedOneGame) {
    const std::string first = Story();
    data = Exhibition().Describe();
    EXPECT_EQ(Story(), first);
    data = Exhibition{.seed = 2}.Describe();
    EXPECT_NE(Story(), first);
}

TEST_F(SimulatorTest, RunnersMoveAsTheResultSays) {
    using enum AISimulationDataType;
    const std::pair out{APM_OUT_PER_MIN, 100}, ground{APM_OUT_I_PER_MIN, 100}, two{APM_OUT_InD_PER_MIN, 100};
    const std::pair tagUp{APM_OUT_O_HOME_TRY_PER_MIN, 100}, stretch{APM_HIT_PLUSBASE_TRY_PER_MIN, 100};
    const std::pair steal{APM_STEAL_1BR_TRY_PER_MIN, 100}, walk{APM_BB_PER_MIN, 100};
    const struct {
        const char* what;
        Rates rates;
        std::string bases;
        int outs;
        std::string basesAfter;  // empty when the half is over
        int outsAfter, runs, battedIn, atBats;
    } cases[] = {
        {"a walk with the bases loaded", {walk}, "123", 0, "123", 0, 1, 1, 0},
        {"a walk forces nobody from second", {walk}, "-2-", 0, "12-", 0, 0, 0, 0},
        {"a single", {}, "12-", 0, "123", 0, 0, 0, 1},
        {"first to third", {stretch, {APM_HIT_PLUSBASE_SUC_PER_MIN, 100}}, "1-3", 0, "1-3", 0, 1, 1, 1},
        {"out at home on a double", {{APM_HIT_2B_PER_MIN, 100}, stretch}, "12-", 1, "-2-", 2, 1, 1, 1},
        {"a home run with two on", {{APM_HIT_HR_PER_MIN, 100}}, "1-3", 2, "---", 2, 3, 3, 1},
        {"a run on a double play", {out, ground, two}, "1-3", 0, "---", 2, 1, 0, 1},
        {"none when it ends the half", {out, ground, two}, "1-3", 1, "", 3, 0, 0, 1},
        {"home to first", {out, ground, two}, "123", 0, "-23", 2, 0, 0, 1},
        {"no double play with two outs", {out, ground, two}, "1--", 2, "", 3, 0, 0, 1},
        {"a sacrifice fly", {out, tagUp, {APM_OUT_O_HOME_SUC_PER_MIN, 100}}, "-23", 1, "-2-", 2, 1, 1, 0},
        {"thrown out tagging up", {out, tagUp}, "--3", 0, "---", 2, 0, 0, 1},
        {"a steal", {steal, {APM_STEAL_1BR_SUC_PER_MIN, 100}}, "1-3", 0, "-23", 0, 0, 0, 0},
        {"caught stealing", {steal}, "1--", 0, "---", 1, 0, 0, 0},
        {"nobody steals a base that is taken", {steal, walk}, "12-", 0, "123", 0, 0, 0, 0},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.what);
        OnlyRates(each.rates);
        data = Exhibition().Describe();
        loader().outCount = each.outs;
        xRunnerData* bases[] = {&loader().runner_01base, &loader().runner_02base, &loader().runner_03base};
        for (int i = 0; i < 3; ++i)
            if (each.bases[i] != '-') *bases[i] = {Batter(FieldType::Away, 8 - i), Pitcher(FieldType::Home, 0)};
        Begin();
        simulator().Step();

        EXPECT_EQ(info().outCount(), each.outsAfter);
        EXPECT_EQ(info().outCount() < 3 ? Bases() : "", each.basesAfter);
        EXPECT_EQ(info().awayScore(), each.runs);
        EXPECT_EQ(away().batters[0]->batterRec()->GetRecord(BatterRecordType::RBI), each.battedIn);
        EXPECT_EQ(away().batters[0]->batterRec()->AB(), each.atBats);
        EXPECT_EQ(away().curBattingOrder, simulator().turn.isSteal() ? 0 : 1);
    }
}

TEST_F(SimulatorTest, AWalkOffEndsTheGame) {
    OnlyRates({{AISimulationDataType::APM_HIT_HR_PER_MIN, 100}});
    loader().playInning = 9;
    loader().playInningType = InningType::Bottom;
    Begin();
    ASSERT_TRUE(simulator().Play());
    EXPECT_EQ(data->gameResult.homeScore(), 1);
    EXPECT_EQ(data->gameResult.winTeamTID(), home().teamInfo->teamTID);
    EXPECT_EQ(data->gameResult.awayPitcherTID(), Pitcher(FieldType::Away, 0));
}

TEST_F(SimulatorTest, AGameThatNeverEndsHasNoResult) {
    OnlyRates({});
    Begin();
    const int errors = Log::errorCount();
    EXPECT_FALSE(simulator().Play());
    EXPECT_EQ(Log::errorCount(), errors + 1);
    EXPECT_FALSE(data->gameResult.isValid());
}

TEST_F(SimulatorTest, BadDataIsNamed) {
    auto refusal = [&] {
        try {
            Begin();
        } catch (const Error& error) {
            data = Exhibition().Describe();
            return std::string(error.what());
        }
        return std::string();
    };
    auto without = [&](auto test) { std::erase_if(data->teamMgr.homeTeam()->players, test); };
    without([](auto& card) { return card->pitcherIndex == 0; });
    EXPECT_THAT(refusal(), testing::HasSubstr("no pitcher"));
    without([](auto& card) { return card->batterIndex == 4; });
    EXPECT_THAT(refusal(), testing::HasSubstr("no batter in slot 4"));
    AISimulationDataTBL::Inst().LoadText("-40,40,70\n");
    EXPECT_THAT(refusal(), testing::HasSubstr("AutoPlayManager"));
    AISimulationDataTBL::Inst().Initialize();
    HighlightDefineTBL::Inst().Destroy();
    EXPECT_THAT(refusal(), testing::HasSubstr("HighlightDefine"));
}
