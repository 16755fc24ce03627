#include "service/championship/Bracket.h"

#include <gtest/gtest.h>

#include <set>

#include "facts/championship/tables/ChampionshipOptionTables.h"
#include "foundation/tables/TableRegister.h"

using namespace Service::Cups;

namespace {
struct CupRules : testing::Test {
    static void SetUpTestSuite() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }
};
}  // namespace

TEST_F(CupRules, LeaveOneWinnerOfAnyNumber) {
    for (int members = 2; members <= 64; ++members) {
        SCOPED_TRACE(members);
        const int rounds = ChampionshipEntryOptionTBL::GetData(SizeFor(members))->maxRound;
        Bracket bracket = Bracket::Draw(members, rounds);
        std::set<int> seeds;
        for (Pairing& match : bracket.matches)
            if (match.roundNo == 1) {
                ASSERT_TRUE(seeds.insert(match.topSeedNo).second && seeds.insert(match.botSeedNo).second);
                ASSERT_LE(match.topSeedNo, members) << "whom nobody meets is on top";
                ASSERT_EQ(match.matchState == +MatchState::End, match.botSeedNo > members);
            }
        ASSERT_EQ(int(seeds.size()), 1 << rounds);

        int played = 0;
        for (int round = 1; round <= rounds; ++round) {
            for (Pairing* match : bracket.OpenIn(round)) {
                ASSERT_TRUE(match->topSeedNo && match->botSeedNo);
                const int other = match->topSeedNo;
                ASSERT_EQ(bracket.OpenOf(other), match);
                bracket.Decide(*match, Invented(uint64_t(members), *match));
                ASSERT_NE(bracket.IsBeaten(match->topSeedNo), bracket.IsBeaten(match->botSeedNo));
                ++played;
            }
            ASSERT_EQ(bracket.isOver(), round == rounds);
        }
        EXPECT_EQ(played, members - 1) << "everybody but one is beaten once";
        std::map<RankType, int> ranks;
        for (int seed = 1; seed <= members; ++seed) ++ranks[bracket.RankOf(seed)];
        EXPECT_EQ(ranks[RankType::Winner], 1);
        EXPECT_EQ(ranks[RankType::Second], 1);
        EXPECT_EQ(ranks[RankType::None], 0);
    }
}

TEST_F(CupRules, DecideEveryDraw) {
    const struct {
        Tally top, bottom;
        bool isTop;
        DrawRecType by;
        int topRecord, bottomRecord;
    } cases[] = {
        {{.runs = 3}, {.runs = 2, .homeRuns = 2}, true, DrawRecType::None, 0, 0},
        {{2, 1, 9, 0}, {2, 2, 3, 9}, false, DrawRecType::HR, 1, 2},
        {{2, 1, 9, 8}, {2, 1, 3, 0}, true, DrawRecType::HIT, 9, 3},
        {{2, 1, 3, 8}, {2, 1, 3, 7}, false, DrawRecType::SO, 8, 7},
        {{2, 1, 3, 7}, {2, 1, 3, 7}, true, DrawRecType::FIELD, 0, 0},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(+each.by);
        Bracket bracket = Bracket::Draw(4, 2);
        Pairing& match = bracket.At(1, 2);
        bracket.Decide(match, {each.top, each.bottom});
        EXPECT_EQ(match.winSeedNo, each.isTop ? match.topSeedNo : match.botSeedNo);
        EXPECT_EQ(match.drawType, +each.by);
        EXPECT_EQ(match.topRecord, each.topRecord);
        EXPECT_EQ(match.botRecord, each.bottomRecord);
        EXPECT_EQ(bracket.At(2, 1).botSeedNo, match.winSeedNo) << "the second match fills the lower seat";
        EXPECT_THROW(bracket.Decide(match, {}), Error);
    }
}

TEST_F(CupRules, PayNoMoreThanWasPaid) {
    for (auto& cost : ChampionshipCostOptionTBL::GetDatas())
        for (int members = 2; members <= 64; ++members) {
            int64_t paid = 0;
            for (auto rank = RankType::Winner; rank < RankType::Max; rank = RankType(+rank + 1))
                paid += PrizeOf(cost.TID, rank, members);
            EXPECT_LE(paid, int64_t(cost.guestCost) * members);
            EXPECT_EQ(paid > 0, cost.guestCost > 0);
        }
}
