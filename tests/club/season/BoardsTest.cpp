#include "cards/Roster.h"
#include "cards/records/RecordUtility.h"
#include "club/season/boards/records/PlayerRecordList.h"
#include "club/season/hub/RankingMaker.h"
#include "facts/season/awards/AwardRace.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "tests/Walk.h"
#include "tests/club/season/League.h"

struct SeasonBoards : WithLeague {
    using List = MyClub::Season::PlayerRecordList;
    using Column = List::Column;

    void SetUp() override {
        Begin(1);
        ASSERT_TRUE(PlayRounds(6));
    }
    static std::vector<float> Values(const List& list, Column column) {
        std::vector<float> values;
        for (auto& entry : list.Select(false))
            values.push_back(Manage::Record::Utility::GetRecordValue(column, entry.record.get()));
        return values;
    }
    static bool Rises(const std::vector<float>& values) {
        return std::ranges::is_sorted(values) && values.front() < values.back();
    }
    static bool Falls(std::vector<float> values) { return Rises({values.rbegin(), values.rend()}); }
};

TEST(RankingMaker, EqualsShareAPlaceAndNothingHasNone) {
    auto ranks = [](std::vector<int> values) {
        RankingMaker maker;
        for (int& value : values) value = maker.GetRanking(float(value));
        return values;
    };
    EXPECT_EQ(ranks({9, 9, 7, 7, 7, 4}), (std::vector{1, 1, 3, 3, 3, 6}));
    EXPECT_EQ(ranks({0, 5, 0, 3}), (std::vector{0, 1, 0, 2}));
}

TEST_F(SeasonBoards, EachColumnHasItsOrderWhichASecondTapTurnsRound) {
    List batters(league(), RecordType::Batter), pitchers(league(), RecordType::Pitcher);
    batters.isAllTeams = pitchers.isAllTeams = true;
    EXPECT_TRUE(Falls(Values(batters, Column::B_AVG)));
    EXPECT_TRUE(Rises(Values(pitchers, Column::P_ERA)));

    pitchers.ChangeSort(Column::P_ERA);
    EXPECT_TRUE(Falls(Values(pitchers, Column::P_ERA)));
    pitchers.ChangeSort(Column::P_Lose);
    EXPECT_TRUE(Rises(Values(pitchers, Column::P_Lose)));
    pitchers.isSecondPage = true;
    EXPECT_TRUE(Rises(Values(pitchers, Column::P_Lose)));
}

TEST_F(SeasonBoards, TheListBeginsWithTheClubAndCanLeaveOutWhoHasPlayedLittle) {
    List pitchers(league(), RecordType::Pitcher);
    EXPECT_EQ(pitchers.Select(false).size(), league().userTeam()->recordInfo.pitcherRecords.size());
    pitchers.isAllTeams = true;
    auto qualified = pitchers.Select(true);
    EXPECT_FALSE(qualified.empty());
    EXPECT_LT(qualified.size(), pitchers.Select(false).size());
    for (auto& entry : qualified)
        EXPECT_GE(Manage::Record::Utility::GetRecordValue(Column::P_Outs, entry.record.get()), 6 * 3);
}

TEST_F(SeasonBoards, TheTitlesCountedForTheClubAreThoseItsPlayersLeadOnTheBoards) {
    using namespace MyClub::Season;
    for (auto& team : league().teamMgr.teams) {
        league().scheduleInfo.userTeamTID = team->teamTID;
        for (AwardPage page : {AwardPage::Pitcher, AwardPage::Batter}) {
            size_t led = 0;
            for (int board = 0; board < AwardRace::BoardCount(page); ++board) {
                auto leaders = AwardRace::Leaders(league(), page, board);
                led += !leaders.empty() && leaders[0].isOwn;
            }
            EXPECT_EQ(AwardRace::HeldByClub(league(), page).size(), led) << team->teamTID;
        }
    }
}

TEST_F(SeasonBoards, ThePrizesOfTitlesAddUp) {
    using enum PlayerAwardType;
    using MyClub::Season::AwardRace::RewardOf;
    auto prize = [](PlayerAwardType type) { return SeasonPlayerRewardTBL::GetData(1, type, 1)->rewardItem.itemCount; };
    EXPECT_EQ(RewardOf(1, {}).itemTID, 0);
    EXPECT_EQ(RewardOf(1, {{.type = None}, {.type = Batter_AVG}, {.type = Golden_C}}).itemCount,
              prize(Batter_AVG) + prize(Golden_C));
}

struct LeagueWalk : Walk {};

TEST_F(LeagueWalk, EveryPageCanBeRead) { EXPECT_TRUE(Play("club/league-gallery", "--scene ClubGalleryScene")); }
