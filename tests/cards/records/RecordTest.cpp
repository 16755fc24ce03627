/*
 * Checks the records of batters, pitchers and whole teams: how counts become averages, how records
 * are found and added up, and how they turn into text. Match records are added into a team's
 * season record, and that into a team total. For one card, TotalRecord joins a running match with
 * the season so far. The last tests cover the text shown for each kind of record and who has
 * played enough to be ranked.
 */
#include <gmock/gmock.h>

#include "cards/records/CustomRecord.h"
#include "cards/records/RecordUtility.h"
#include "cards/records/TeamTotalRecord.h"
#include "cards/records/TotalRecord.h"

using testing::ElementsAre;
using enum UnitEnum::PlayerRecord;
using namespace Manage::Record::Utility;
using Bat = BatterRecord::Type;
using Pitch = PitcherRecord::Type;

namespace {
// Builds a record and adds the counts one by one; types left out stay 0.
template <class Record>
Shared<Record> Make(int uniqueID, int cardTID, std::initializer_list<std::pair<typename Record::Type, int>> counts) {
    auto record = MakeShared<Record>(uniqueID, cardTID, 1);
    for (auto& [type, count] : counts) record->AddRecord(type, count);
    return record;
}
}  // namespace

TEST(Records, AveragesOfABatter) {
    auto record = Make<BatterRecord>(1, 1, {{Bat::Bat, 5}, {Bat::SacrificeHit, 1}, {Bat::Hit1, 1}, {Bat::Homerun, 1}});
    // 5 less 1 sacrifice is 4 at bats. Two hits give .5, (1 + 4) / 4 gives 1.25, and OPS adds 2 /
    // 5 on base to that.
    EXPECT_EQ(record->AB(), 4);
    EXPECT_FLOAT_EQ(record->AVG(), 0.5f);
    EXPECT_FLOAT_EQ(record->SLG(), 1.25f);
    EXPECT_FLOAT_EQ(record->OPS(), 1.65f);
    // Four walks leave no at bat, so the average is 0 instead of a division by 0.
    auto walks = Make<BatterRecord>(1, 1, {{Bat::Bat, 4}, {Bat::Balls, 4}});
    EXPECT_EQ(walks->AVG(), 0);
    EXPECT_EQ(walks->OBP(), 1);
    EXPECT_EQ(BatterRecord().OPS(), 0);
}

TEST(Records, AveragesOfAPitcher) {
    // Earned runs count per 27 outs, so 4 in 1 out make 108. That shows 99.99 is no upper limit,
    // only the answer for runs without an out; without a game it is 0.
    struct {
        int games, runs, outs;
        float era;
    } cases[] = {{1, 0, 0, 0}, {1, 2, 0, 99.99f}, {0, 2, 0, 0}, {3, 3, 27, 3}, {1, 4, 1, 108}};
    for (auto& [games, runs, outs, era] : cases) {
        auto record = Make<PitcherRecord>(1, 1, {{Pitch::Game, games}, {Pitch::ER, runs}, {Pitch::Outs, outs}});
        EXPECT_FLOAT_EQ(record->ERA(), era) << runs << " in " << outs;
    }
    auto record = Make<PitcherRecord>(1, 1, {{Pitch::Outs, 9}, {Pitch::Balls, 2}, {Pitch::PHit, 4}});
    EXPECT_FLOAT_EQ(record->WHIP(), 2);
    for (auto& [outs, text] : std::map<int, const char*>{{0, "0"}, {1, "1/3"}, {3, "1"}, {17, "5 2/3"}})
        EXPECT_EQ(Make<PitcherRecord>(1, 1, {{Pitch::Outs, outs}})->InningString(), text);
}

TEST(Records, ATeamFindsTheRecordOfACard) {
    TeamRecord team(1, 201903, false);
    auto first = Make<BatterRecord>(7, 12, {{Bat::Runs, 2}});
    team.InsertBatterRecord(first, true);
    team.InsertBatterRecord(Make<BatterRecord>(8, 12, {}), true);
    // A 0 leaves that number open, but one of the two is needed; if both are given, both must
    // match.
    EXPECT_FALSE(team.FindBatterRecord(0, 0));
    EXPECT_EQ(team.FindBatterRecord(0, 12), first);
    EXPECT_EQ(team.FindBatterRecord(8, 0)->cardTID, 12);
    EXPECT_FALSE(team.FindBatterRecord(8, 13));

    // With false the record is added beside the first, which is still the one found; with true it
    // replaces it.
    auto second = Make<BatterRecord>(7, 12, {{Bat::Runs, 5}});
    team.InsertBatterRecord(second, false);
    EXPECT_EQ(team.FindBatterRecord(7, 12), first);
    EXPECT_EQ(team.batterRecords.size(), 3);
    team.InsertBatterRecord(second, true);
    EXPECT_EQ(team.batterRecords.size(), 3) << "it took the first one's place";

    EXPECT_FALSE(team.MakeStreakRecord(7, 12, 1)) << "streaks are the user's";
    TeamRecord own(1, 201903, true);
    StreakRecord streak(7, 12, 1);
    streak.record[0] = {2, 7};
    own.CopyStreakRecord(streak, true);
    EXPECT_EQ(own.FindStreakRecord(7, 12)->record[0], (StreakRecord::Value{2, 2}));
}

TEST(Records, MatchesAddUpToASeason) {
    TeamRecord season(1, 201903, false);
    auto match = Make<PitcherRecord>(7, 12, {{Pitch::Hold, 1}, {Pitch::Outs, 4}});
    // The season keeps a record of its own: two additions make 8 there and leave match at 4.
    season.AddPitcherRecord(*match);
    auto held = season.AddPitcherRecord(*match);
    EXPECT_EQ(held->GetRecord(Pitch::Outs), 8);
    EXPECT_EQ(match->GetRecord(Pitch::Outs), 4);
    season.AddPitcherRecord(*Make<PitcherRecord>(8, 13, {{Pitch::Outs, 3}}));
    EXPECT_EQ(season.GetTeamPitcherRecord().GetRecord(Pitch::Outs), 11);
    std::vector<int> holds;
    // Holds are listed by design number, 12, and not by card number 7.
    season.GatherHoldPitcherIDs(holds);
    EXPECT_THAT(holds, ElementsAre(12));

    TeamTotalRecord total(1, 201903);
    total.Add(season);
    total.Add(*match);
    EXPECT_EQ(total.pitcherRecords.GetRecord(Pitch::Outs), 15);

    TotalRecord card(7, 12, 1);
    card.SetRecord({}, held);
    EXPECT_EQ(card.GetRecord(Pitch::Outs), 8);
    // SetRecord starts over each time: 4 + 8 is 12 outs, or 4 innings.
    card.SetRecord(match.get(), held);
    EXPECT_EQ(card.pitcher().InningString(), "4");
}

TEST(Records, WhatPlayersRead) {
    auto batter =
        Make<BatterRecord>(1, 1, {{Bat::Bat, 1200}, {Bat::Hit1, 400}, {Bat::StealSuccess, 3}, {Bat::BError, 2}});
    auto pitcher = Make<PitcherRecord>(1, 1, {{Pitch::Win, 1200}, {Pitch::Lose, 600}, {Pitch::Outs, 7}});
    auto total = MakeShared<TotalRecord>(1, 1, 1);
    total->SetRecord(pitcher.get(), {});
    auto real = MakeShared<RealRecord>(1, 1, 1);
    real->SetRecord(PlayerBaseRecord::SB, 12);
    real->SetRecord(PlayerBaseRecord::OUT, 18.61f);
    // A type that the record doesn't have gives "-", while a null record gives a zero in the
    // type's own format. The win rate has three digits from a pitcher's record but two from a
    // total.
    struct {
        UnitEnum::PlayerRecord type;
        const IRecord* record;
        const char* text;
    } cases[] = {{B_Bat, batter.get(), "1,200"},
                 {B_AVG, batter.get(), ".333"},
                 {B_StealSuccess, batter.get(), "3"},
                 {B_Error, batter.get(), "2"},
                 {P_Win, batter.get(), "-"},
                 {P_WIN_LOSE, batter.get(), "-"},
                 {P_WinRate, pitcher.get(), ".667"},
                 {P_WIN_LOSE, pitcher.get(), "1,200-600"},
                 {P_Inning, pitcher.get(), "2 1/3"},
                 {P_ERA, pitcher.get(), "0.00"},
                 {P_WIN_LOSE, total.get(), "1,200-600"},
                 {P_WinRate, total.get(), "0.67"},
                 {B_AVG, total.get(), ".000"},
                 {B_StealSuccess, real.get(), "12"},
                 {B_StrikeOut, real.get(), "-"},
                 {P_Inning, real.get(), "6"},
                 {P_ERA, nullptr, "0.00"},
                 {B_OPS, nullptr, ".000"},
                 {P_SAVE_HOLD, nullptr, "0-0"},
                 {B_MaxRange, nullptr, "-"}};
    for (auto& [type, record, text] : cases)
        EXPECT_EQ(GetRecordValueString(type, record), text) << NameOf(type);
    EXPECT_EQ(GetRecordName(B_MaxRange), "");
    EXPECT_EQ(GetRecordName(P_SAVE_HOLD), "900388");
    EXPECT_EQ(GetRecordName(B_Error), "900368");

    CustomRecord custom(2);
    // "000" asks for three decimals; index 5 below lies outside the two entries and is ignored.
    custom.SetRecord(0, 0.5f, "000");
    custom.SetRecord(5, 7);
    EXPECT_THAT(custom.record, ElementsAre("0.500", ""));
}

TEST(Records, WhoIsRankedByAverages) {
    auto batter = Make<BatterRecord>(1, 1, {{Bat::Bat, 31}});
    auto pitcher = Make<PitcherRecord>(1, 1, {{Pitch::Outs, 29}});
    // 31 turns at bat are enough for 10 games but not for 11. For pitchers, three outs a game fit
    // the results: 29 covers 9 games (27) but not 10 (30). A streak record doesn't qualify even at
    // 0 games.
    EXPECT_TRUE(IsRegulation(*batter, 10));
    EXPECT_FALSE(IsRegulation(*batter, 11));
    EXPECT_FALSE(IsRegulation(*pitcher, 10));
    EXPECT_TRUE(IsRegulation(*pitcher, 9));
    EXPECT_FALSE(IsRegulation(StreakRecord(1, 1, 1), 0));
}
