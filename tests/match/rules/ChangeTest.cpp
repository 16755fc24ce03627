#include "match/rules/GameAct.h"
#include "match/rules/change/ChangeAI.h"
#include "tests/match/StatisticalMatch.h"

using namespace Match;

namespace {
// The home team is in the field.
struct ChangeTest : StatisticalMatch {
    static Change& desk() { return match().gameAct->change; }
    static int At(PlayerPosition position) { return home().GetDefender(position)->cardTID(); }
    static void Worked(int outs, int runs) {
        home().pitcher()->SetPitchCount(outs * 5 + 1);
        home().pitcher()->pitcherRec()->SetRecord(PitcherRecordType::OpponentBat, outs + runs);
        home().pitcher()->pitcherRec()->SetRecord(PitcherRecordType::Outs, outs);
        home().pitcher()->pitcherRec()->SetRecord(PitcherRecordType::ER, runs);
        home().pitcher()->pitcherRec()->SetRecord(PitcherRecordType::PHit, 2 * runs);
    }
};
}  // namespace

TEST_F(ChangeTest, TheSheetBecomesTheLineup) {
    using enum PlayerPosition;
    Begin();
    const int left = At(LF), centre = At(CF), right = At(RF), shortstop = At(SS), starter = At(P);
    const int bench = Batter(FieldType::Home, 9), reliever = Pitcher(FieldType::Home, 6);
    const int placeInOrder = home().GetDefender(SS)->batterIdx();
    ChangeManager& sheet = desk().manager;
    sheet.Start(false);
    EXPECT_FALSE(sheet.IsChanged());
    ASSERT_TRUE(sheet.Change(left, centre) && sheet.Change(centre, right));
    EXPECT_THAT(sheet.ChangeComplete(), testing::ElementsAre(ChangeData{centre, left}, ChangeData{right, centre}));

    ASSERT_TRUE(sheet.Change(bench, shortstop) && sheet.Change(bench, right) && sheet.Change(reliever, starter));
    EXPECT_FALSE(sheet.Change(bench, shortstop)) << "he has left the field";
    EXPECT_FALSE(sheet.Change(left, reliever) || sheet.Change(reliever, left)) << "a pitcher trades with nobody";
    EXPECT_TRUE(sheet.IsChanged() && sheet.IsChangedPlayer(shortstop) && !sheet.IsChangedPlayer(left));
    desk().ChangePlayer(FieldType::Home, sheet.ChangeComplete());

    EXPECT_THAT((std::array{At(P), At(SS), At(LF), At(CF), At(RF)}),
                testing::ElementsAre(reliever, right, bench, left, centre));
    EXPECT_EQ(home().batters[placeInOrder]->cardTID(), bench);
    EXPECT_EQ(home().batters[placeInOrder]->batterRec()->order, 2);
    EXPECT_EQ(home().pitcher()->pitcherRec()->order, 2);
    EXPECT_EQ(desk().defenseTeamChangeList.front().inPlayer, home().pitcher());
    EXPECT_FALSE(home().ChangePlayer(shortstop, bench)) << "from the bench";

    sheet.Start(false);
    EXPECT_FALSE(sheet.Change(starter, reliever) || sheet.Change(shortstop, bench)) << "who has played stays out";
}

TEST_F(ChangeTest, AtBatNobodyTradesPlaces) {
    loader().runner_02base = {Batter(FieldType::Away, 8)};
    Begin();
    ChangeManager& sheet = desk().manager;
    sheet.Start(true);
    EXPECT_FALSE(sheet.Change(Batter(FieldType::Away, 0), Batter(FieldType::Away, 8)));
    EXPECT_TRUE(sheet.Change(Batter(FieldType::Away, 10), Batter(FieldType::Away, 8)));
    EXPECT_THAT(sheet.ChangeComplete(),
                testing::ElementsAre(ChangeData{Batter(FieldType::Away, 10), Batter(FieldType::Away, 8)}));
}

TEST_F(ChangeTest, TheManagerKnowsWhenAStarterIsDone) {
    const struct {
        int inning, outsMade, runs;
        bool wantsAChange;
    } cases[] = {{1, 0, 2, false}, {5, 12, 2, false}, {7, 18, 0, false}, {4, 9, 7, true}, {8, 21, 3, true}};
    for (auto& each : cases) {
        loader().playInning = each.inning;
        Begin();
        Worked(each.outsMade, each.runs);
        EXPECT_EQ(ChangeAI::GetPitcherChangePercentage(match()) > 0, each.wantsAChange) << "inning " << each.inning;
    }
}

TEST_F(ChangeTest, AGameOfOneInningBeginsWithAFreshStarter) {
    data->setInfo.startInning = loader().playInning = 9;
    Begin();
    Worked(2, 1);
    EXPECT_EQ(ChangeAI::GetPitcherChangePercentage(match()), 0);
}

// He comes with sixty pitches or so, and spends the rest of his strength in extra innings.
TEST_F(ChangeTest, WhoHasNothingLeftInAShortGameIsRelieved) {
    data->setInfo.startInning = 9;
    loader().playInning = 11;
    Begin();
    auto wantsAChange = [&](int pitches) {
        Worked(0, 0);
        home().pitcher()->SetPitchCount(pitches);
        home().pitcher()->fatigue = 0;
        home().pitcher()->useStamina = home().pitcher()->playerBase->useStamina;
        home().pitcher()->CalcStamina(pitches);
        return ChangeAI::GetPitcherChangePercentage(match()) > 0;
    };
    EXPECT_FALSE(wantsAChange(75));
    EXPECT_TRUE(wantsAChange(115));
    EXPECT_GT(home().pitcher()->fatigue, 0);
}

TEST_F(ChangeTest, TheCloserIsKeptForACloseNinth) {
    loader().playInning = 9;
    for (int lead : {2, 8}) {
        loader().homeTeamInfo.inningScore = {{1, uint16_t(lead)}};
        Begin();
        EXPECT_FALSE(ChangeAI::GetPitcherChange(match())) << "he hasn't faced anybody";
        Worked(24, 0);
        EXPECT_EQ(ChangeAI::GetPitcherChange(match()).in == home().pitchers[10], lead == 2);
    }
}

TEST_F(ChangeTest, APinchRunnerIsFaster) {
    auto speed = [](const Player& player) { return player.playerBase->GetStat(PlayerDetailStat::R_Speed); };
    int found = 0;
    for (int slot = 0; slot < 9; ++slot) {
        loader().runner_02base = {Batter(FieldType::Away, slot)};
        Begin();
        const auto change = ChangeAI::GetRunnerChange(match());
        if (!change) continue;
        EXPECT_GT(speed(*change.in), speed(*change.out)) << change.out->name();
        ++found;
    }
    EXPECT_GT(found, 0);
}

TEST_F(ChangeTest, AllStarsPitchAnInningEach) {
    data->setInfo.isAllStar = true;
    Begin();
    Worked(2, 0);
    EXPECT_FALSE(ChangeAI::GetPitcherChange(match()));
    Worked(3, 0);
    auto change = ChangeAI::GetPitcherChange(match());
    ASSERT_EQ(change.in, home().pitchers[1]);
    EXPECT_TRUE(home().ChangePlayer(change.out->cardTID(), change.in->cardTID()));
    EXPECT_EQ(home().pitcher(), change.in);
}
