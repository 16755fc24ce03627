/*
 * Loads small comma-separated texts into the card tables through LoadText and checks what their
 * lookups answer, above all for keys and values that no row covers. The tables are reached through
 * Inst() and static calls, so their rows outlive the test that loaded them. Rows must therefore be
 * loaded before they are asked for, and a check that something is absent depends on no earlier
 * test having loaded it.
 */
#include <gmock/gmock.h>

#include "cards/EquipUnit.h"
#include "cards/tables/DefineActionBatterTBL.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerDefinePitchTBL.h"
#include "cards/tables/PlayerDefinePositionGradeTBL.h"
#include "cards/tables/PlayerDefinePositionIdTBL.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerReportTables.h"
#include "cards/tables/TeamListTBL.h"

using testing::ElementsAre;

TEST(CardTables, PositionCodes) {
    struct {
        const char* code;
        PlayerPosition position;
        bool isPitcher, isDefender;
    } cases[] = {{"P", PlayerPosition::P, true, false},   {"1B", PlayerPosition::FB, false, true},
                 {"RF", PlayerPosition::RF, false, true}, {"DH", PlayerPosition::DH, false, false},
                 {"CP", PlayerPosition::CP, true, false}, {"1b", PlayerPosition::Max, false, false},
                 {"", PlayerPosition::Max, false, false}};
    // Codes match by case: "1B" is first base, but "1b" gives Max like an empty code. Whatever
    // isn't a pitcher counts as a batter, so DH and even Max pass the last check.
    for (auto& [code, position, isPitcher, isDefender] : cases) {
        EXPECT_EQ(PlayerDefinePositionIdTBL::ParsePosition(code), position) << code;
        EXPECT_EQ(PlayerDefinePositionIdTBL::IsPitcher(position), isPitcher) << code;
        EXPECT_EQ(PlayerDefinePositionIdTBL::IsDefender(position), isDefender) << code;
        EXPECT_NE(PlayerDefinePositionIdTBL::IsBatter(position), isPitcher) << code;
    }
    // XX is no position code, so its row is kept under Max, where the next check finds its 3.
    PlayerDefinePositionIdTBL::Inst().LoadText("SS,1,2\nXX,3,4");
    EXPECT_EQ(PlayerDefinePositionIdTBL::GetData(PlayerPosition::SS)->commonStrTID, 2);
    EXPECT_EQ(PlayerDefinePositionIdTBL::GetData(PlayerPosition::Max)->stringTID, 3);
}

TEST(CardTables, TheFirstGradeThatHoldsAValue) {
    // Both ends of a range belong to it, and the first row that fits wins: 45 lies in 0-49 and
    // 40-59 and gives C. 60 falls in the gap before 70 and has no name.
    PlayerDefinePositionGradeTBL::Inst().LoadText("1,0,49,C,0,0,0,0,0\n2,40,59,B,0,0,0,0,0\n3,70,80,A,0,0,0,0,0");
    EXPECT_EQ(PlayerDefinePositionGradeTBL::GetGradeName(45), "C");
    EXPECT_EQ(PlayerDefinePositionGradeTBL::GetGradeName(80), "A");
    for (int value : {-1, 60, 81}) EXPECT_EQ(PlayerDefinePositionGradeTBL::GetGradeName(value), "") << value;
}

TEST(CardTables, KindsThatTakePartInUpgrades) {
    // The same rows are loaded twice because the lists must be built afresh, not doubled. They
    // keep the order of the rows, so 5 comes before 4.
    for (int load = 0; load < 2; ++load) PlayerDefineKindTBL::Inst().LoadText("5,A,1,1,1,0\n3,B,1,1,0,2\n4,C,1,1,1,1");
    EXPECT_THAT(PlayerDefineKindTBL::GetUpgradableList(), ElementsAre(5, 4));
    EXPECT_THAT(PlayerDefineKindTBL::GetUpgradeMakeList(), ElementsAre(3, 4));
}

TEST(CardTables, ReportsBeginWithTheFirstCourse) {
    // Place 0 of courseAVG has no column and stays 0. The thirteen columns after the key fill
    // places 1 to 13, and the last eight fill hitWeight from 0.
    PlayerReportBatterTBL::Inst().LoadText("7,250,300,3,4,5,6,7,8,9,10,11,12,350,1,2,3,4,5,6,7,8");
    auto report = PlayerReportBatterTBL::GetData(7);
    EXPECT_EQ(report->courseAVG[0], 0);
    EXPECT_EQ(report->courseAVG[1], 250);
    EXPECT_EQ(report->courseAVG[13], 350);
    EXPECT_EQ(report->hitWeight[7], 8);
}

TEST(CardTables, ABatterActionReadsItsFourAdjustments) {
    // The numbers around the checked values all differ, so reading one column too far to either
    // side would fail.
    DefineActionBatterTBL::Inst().LoadText("1,hitpos,2,1,2,_percent,3,4,5,0,6,_const,7,8,9,1,10,note");
    auto action = DefineActionBatterTBL::GetData(1);
    EXPECT_FALSE(action->IsBunt) << "only 1 is a bunt";
    EXPECT_EQ(action->lh.type, DefineActionValueType::_percent);
    EXPECT_EQ(action->lr.value, 6);
    EXPECT_EQ(action->force.value, 7);
    EXPECT_EQ(action->timing.value, 10);
}

TEST(CardTables, TheNextTrainingNeedsItsExperience) {
    std::string text = "1";
    // Column i holds 100 + i, so an answer tells its column: count 98 gives 198. Counts 0 and 99
    // give 0, as does a key without a row.
    for (int i = 0; i < PlayerExpData::colCount; ++i) text += "," + std::to_string(100 + i);
    PlayerExpTBL::Inst().LoadText(text);
    const std::pair<int, int> cases[] = {{0, 0}, {1, 101}, {98, 198}, {99, 0}};
    for (auto [count, exp] : cases) EXPECT_EQ(PlayerExpTBL::GetExp(1, count), exp) << count;
    EXPECT_EQ(PlayerExpTBL::GetExp(2, 1), 0);
}

TEST(CardTables, TheLastSeasonStandsForAClub) {
    std::string text;
    // The seasons are out of order on purpose: 202101 must win by its number and not by its place.
    // The year is the front of the teamTID, so 202002 and 202001 both belong to 2020.
    for (auto team : {"201901,1", "202101,1", "202002,2", "202001,1"})
        text += std::string(team) + ",1950,3,home,away,1,1,0,0,0,0,0\n";
    TeamListTBL::Inst().LoadText(text);
    EXPECT_EQ(TeamListTBL::GetDataByTeamGroupTID(1)->teamTID, 202101);
    EXPECT_EQ(TeamListTBL::GetDataByYear(1, 2020)->teamTID, 202001);
    EXPECT_EQ(TeamListTBL::GetDataByYear(2020).size(), 2u);
    EXPECT_TRUE(TeamListTBL::GetDataByYear(2018).empty());
    EXPECT_EQ(TeamListTBL::GetDicData(true).size(), 2u);
    EXPECT_EQ(TeamListTBL::Inst().ToString(), "TeamListTBL(4,2)");
    // A club's group isn't fixed when the club is loaded: the same row finds it once TeamGroupTBL
    // has a group 1.
    EXPECT_FALSE(TeamListTBL::GetData(201901)->teamGroupData()) << "this club isn't there";

    TeamGroupTBL::Inst().LoadText("1,0,0,0,0,0,0,2");
    EXPECT_EQ(TeamListTBL::GetData(201901)->teamGroupData()->teamDivision, 2);
}

TEST(CardTables, EquipmentFillsAPlaceOrEmptiesIt) {
    EquipListTBL::Inst().LoadText(
        "1,?,15,2,0,0,0,0,0,0,B_Impact,3,B_Impact,4,0,0,0,7\n"
        "2,?,22,2,0,0,0,0,0,0,0,0,0,0,0,0,0,7\n");
    EXPECT_TRUE(EquipListTBL::GetData(1)->isBatter());
    EXPECT_TRUE(EquipListTBL::GetData(2)->isPitcher());
    // Row 1 names B_Impact twice, with 3 and with 4, and so gives two entries.
    EXPECT_EQ(EquipListTBL::GetDataList(15, 2, PlayerDetailStat::B_Impact).size(), 2u);
    EXPECT_THAT(EquipListTBL::GetData_SetItemList(7), ElementsAre(1, 2));

    EquipUnit unit{.uniqueID = 9};
    unit.Set(1);
    EXPECT_TRUE(unit.isEquip());
    EXPECT_EQ(unit.uniqueID, 9);
    // Zero, a negative number and a TID without a row all empty the place. It is filled again
    // first, so that each of them has something to clear.
    for (int TID : {0, -1, 3}) {
        unit.Set(1);
        unit.Set(TID);
        EXPECT_FALSE(unit.isEquip()) << TID;
        EXPECT_EQ(unit.uniqueID + unit.equipID, 0) << TID;
    }
}
