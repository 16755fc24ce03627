#include "tests/club/season/OwnGame.h"

#include "club/MyClubInfo.h"

using namespace Net::GProtocol;

namespace {
struct OwnGame : WithOwnGame {
    // All that the season has counted of its players.
    static auto Counters() {
        std::map<std::tuple<int, int, bool>, std::vector<int>> counters;
        auto note = [&](int team, const auto& records, bool isPitcher) {
            for (auto& each : records)
                if (each->record[0])
                    counters[{team, each->uniqueID, isPitcher}].assign(each->record.begin(), each->record.end());
        };
        for (auto& team : league().teamMgr.teams) {
            note(team->teamTID, team->recordInfo.batterRecords, false);
            note(team->teamTID, team->recordInfo.pitcherRecords, true);
        }
        return counters;
    }
    int64_t tickets() const {
        auto item = ItemManager::Inst().GetItemByUID(ticketUID);
        return item ? item->itemCount() : 0;
    }
};
}  // namespace

TEST_F(OwnGame, QuickOnesAreBookedAsTheyWerePlayed) {
    ASSERT_TRUE(Begin(6));
    for (int round = 0; round < 6; ++round) {
        ASSERT_TRUE(Open());
        EXPECT_EQ(tickets(), 5 - round);
        EXPECT_EQ(match().userTeamInfo()->startPitcherUID(), pitcher(round % 5)->cardUID);
        EXPECT_EQ(match().awayTeamRecentRecords.size(), size_t(round));
        PlayQuickly();
        const int runs = match().gameResult.homeScore();
        ASSERT_TRUE(FinishRound());
        EXPECT_EQ(match().gameResult.homeScore(), runs) << "the result screen shows the club's game";
        EXPECT_GT(match().gameReward.addExpList.at(0).addExp, 0);
    }
    const auto seen = std::tuple(Counters(), league().userTeam()->ranking(), money(MoneyType::Gold),
                                 batter(0)->myClubInfo->training.exp, pitcher(0)->useStamina);

    ASSERT_TRUE(Restart());
    EXPECT_EQ(league().roundNumber(), 7);
    EXPECT_EQ(std::tuple(Counters(), league().userTeam()->ranking(), money(MoneyType::Gold),
                         batter(0)->myClubInfo->training.exp, pitcher(0)->useStamina),
              seen);
    EXPECT_FALSE(Open()) << "no ticket is left";
    EXPECT_TRUE(Open(Match::PlayType::Simulation));
}

TEST_F(OwnGame, OneThatIsOverIsNeitherPlayedNorPaidForAgain) {
    ASSERT_TRUE(Begin(3));
    ASSERT_TRUE(Open());
    ASSERT_TRUE(Restart());
    EXPECT_FALSE(Open());
    EXPECT_TRUE(isMatchOpen(ResultOf(A_SEASON_MATCH_START)));
    ASSERT_TRUE(Resume().isOK());
    EXPECT_TRUE(league().isQuickPlay());
    PlayQuickly();
    const auto score = std::pair(match().gameResult.awayScore(), match().gameResult.homeScore());

    ASSERT_TRUE(Restart());
    ASSERT_TRUE(isMatchOver(Resume()));
    EXPECT_EQ(std::pair(match().gameResult.awayScore(), match().gameResult.homeScore()), score);
    ASSERT_TRUE(FinishRound());
    const auto seen = Counters();
    ASSERT_TRUE(Restart());
    EXPECT_EQ(Counters(), seen);
    EXPECT_EQ(tickets(), 2);
    EXPECT_FALSE(Resume().isServerOK());
}
