#include "match/records/PitcherDecisionRules.h"

#include <gmock/gmock.h>

#include "cards/records/RecordOrder.h"

namespace {
// The visitors' pitchers are 1, 2, 3 and so on, the home team's 11, 12, 13.
struct PitchersOfRecord : testing::Test {
    PitchersOfRecord() {
        game.away.pitchers = {{1}};
        game.home.pitchers = {{11}};
        game.longSaveRuns = 3;
    }
    Match::PitcherDecisionRules::Staff& StaffOf(bool isHome) { return isHome ? game.home : game.away; }
    void Pitch(bool isHome, int outs, int runs) {
        game.isBottom = !isHome;
        StaffOf(isHome).pitchers.back().outs += outs;
        for (int i = 0; i < runs; ++i) {
            ++StaffOf(isHome).pitchers.back().earnedRuns;
            ++(isHome ? game.awayScore : game.homeScore);
            ChangeScore(decisions, game);
        }
    }
    void Relieve(bool isHome, int runners = 0) {
        auto& pitchers = StaffOf(isHome).pitchers;
        pitchers.push_back({pitchers.back().cardTID + 1});
        game.runnerCount = runners;
        ChangePitcher(decisions, game, isHome);
    }
    std::array<int, 3> WinLoseSave() {
        GameEnd(decisions, game);
        return {decisions.win, decisions.lose, decisions.save};
    }

    static constexpr bool away = false, home = true;
    Match::PitcherDecisionRules::Game game;
    Match::PitcherDecisionRules::Decisions decisions;
};
}  // namespace

TEST_F(PitchersOfRecord, AStarterWinsWithFifteenOuts) {
    Pitch(home, 27, 1);
    Pitch(away, 15, 0);
    Relieve(away);
    Pitch(away, 12, 0);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(1, 11, 2));
}

TEST_F(PitchersOfRecord, WithFourteenTheWinIsHisReliefs) {
    Pitch(home, 27, 1);
    Pitch(away, 14, 0);
    Relieve(away);
    Pitch(home, 0, 1);
    Pitch(away, 13, 0);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(2, 11, 0)) << "who can't save it too";
}

TEST_F(PitchersOfRecord, SetUpMenHoldAndTheCloserSaves) {
    Pitch(away, 24, 2);
    Pitch(home, 18, 0);
    for (int i = 0; i < 3; ++i) {
        Relieve(home);
        Pitch(home, i == 1 ? 0 : 3, 0);
    }
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(11, 1, 14));
    EXPECT_EQ(game.home.pitchers[1].holds, 1);
    EXPECT_EQ(game.home.pitchers[2].holds, 0) << "he got nobody out";
}

TEST_F(PitchersOfRecord, ABigLeadIsSavedOnlyWithTheTyingRunOnDeck) {
    for (int runners : {1, 2}) {
        game = {{}, {{{1, 24, 4}}}, {{{11, 24, 0}}}};
        game.homeScore = 4;
        decisions = {};
        ChangeScore(decisions, game);
        Relieve(home, runners);
        Pitch(home, 3, 0);
        EXPECT_EQ(WinLoseSave()[2], runners == 2 ? 12 : 0);
    }
}

TEST_F(PitchersOfRecord, ABlownLeadForgetsTheWinnerAndCostsTheHold) {
    Pitch(home, 24, 2);
    Pitch(away, 18, 0);
    Relieve(away);
    Pitch(away, 3, 1);
    Relieve(away);
    ASSERT_EQ(game.away.pitchers[1].holds, 1);
    Relieve(home);
    Pitch(home, 3, 0);
    Pitch(away, 4, 2);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(12, 3, 0));
    EXPECT_EQ(game.away.pitchers[1].holds, 0);
}

TEST_F(PitchersOfRecord, WhoLetsInTheWinningRunHasLostThoughItIsNotEarned) {
    Pitch(home, 18, 1);
    Pitch(away, 27, 1);
    Relieve(home);
    game.isBottom = false;
    game.home.pitchers.back().newRuns = 1;
    ++game.awayScore;
    ChangeScore(decisions, game);
    EXPECT_EQ(decisions.lose, 12);
}

TEST_F(PitchersOfRecord, ADrawHasNone) {
    Pitch(home, 36, 1);
    Pitch(away, 36, 1);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(0, 0, 0));
}

TEST_F(PitchersOfRecord, AGameThatIsGivenUpIsWonByWhoHasPitched) {
    Pitch(home, 1, 3);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(0, 0, 0)) << "the visitors have only batted";
    Pitch(away, 3, 0);
    Relieve(away);
    EXPECT_THAT(WinLoseSave(), testing::ElementsAre(1, 11, 0)) << "his relief has got nobody out";
}

TEST(RecordOrder, EqualsAreToldApartByTheirWork) {
    using enum UnitEnum::PlayerRecord;
    BatterRecord few, many;
    for (auto [record, atBats] : {std::pair(&few, 4), std::pair(&many, 8)}) {
        record->SetRecord(BatterRecordType::Bat, atBats);
        record->SetRecord(BatterRecordType::Homerun, 2);
    }
    for (auto kind : {B_HIT, B_Homerun, B_AVG}) EXPECT_TRUE(RecordOrder::CompareBy(kind, few, many)) << NameOf(kind);
    EXPECT_TRUE(RecordOrder::CompareBy(B_AB, many, few));
    EXPECT_EQ(many.GetRecordDecimal1000Magnification(B_AVG), 25);

    PitcherRecord brief, lasting;
    brief.SetRecord(PitcherRecordType::Outs, 3);
    lasting.SetRecord(PitcherRecordType::Outs, 27);
    EXPECT_TRUE(RecordOrder::CompareBy(P_ERA, lasting, brief));
    lasting.SetRecord(PitcherRecordType::ER, 1);
    EXPECT_TRUE(RecordOrder::CompareBy(P_ERA, brief, lasting));
    lasting.SetRecord(PitcherRecordType::SHO, 4);
    EXPECT_EQ(lasting.GetRecord(P_SHO), 4);
}
