// What a ladder's answers leave behind, and how its search goes on.
#include <gmock/gmock.h>

#include "cards/PlayerFactory.h"
#include "club/ladder/lobby/LadderSearch.h"
#include "club/ladder/lobby/LobbyPanels.h"
#include "club/ladder/records/RecordRanks.h"
#include "club/season/boards/records/PlayerRecordList.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/ladder/LadderUtility.h"
#include "facts/match/GameData.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LadderRecordPackets.h"
#include "tests/club/Club.h"
#include "tests/club/TwoClubs.h"

using MyClub::LadderType;
using testing::ElementsAre;

namespace {
struct LaddersTest : WithClub {
    void SetUp() override {
        WithClub::SetUp();
        roster().ResetInvenMaxCount(10);
        for (int uid = 1; uid <= 9; ++uid) roster().BuildToInven(uid, Design(uid <= 6));
    }
    // A new batter or pitcher each time.
    int Design(bool isBatter) {
        while (PlayerFactory::BuildNewCard(PlayerTBL::GetDatas()[next].cardTID)->isPitcher() == isBatter) ++next;
        return PlayerTBL::GetDatas()[next++].cardTID;
    }
    static Net::A_VERSUS_ACTION_INFO Info(std::vector<MyClub::LadderRecentRecord> matches) {
        Net::A_VERSUS_ACTION_INFO info;
        info.ladderType = +LadderType::Action;
        info.seasonNo = 3;
        info.rank = 12;
        info.winPoint = 1250;
        info.winCount = 3;
        info.loseCount = 1;
        info.matches = std::move(matches);
        return info;
    }
    static MyClub::LadderInfo& action() { return club().ladders.action; }
    size_t next = 0;
};

MyClub::LadderRecentRecord At(int day, int userKey) {
    return {.userKey = userKey, .matchTime = DateTime::Of(2026, 5, day)};
}
Net::MATCH_SEASON_RECORD Counted(int uid, std::initializer_list<int16_t> counts) {
    Net::MATCH_SEASON_RECORD record{uid};
    std::ranges::copy(counts, record.values.begin());
    return record;
}

std::vector<int> Periods(MyClub::LadderSearch& search, MyClub::LadderSearch::Ask wanted, int periods) {
    std::vector<int> asked;
    const int seconds = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_MATCH_SEARCH_MAX_TIME);
    for (int i = 1; i <= periods; ++i)
        if (search.Advance(float(seconds)) == wanted) asked.push_back(i);
    return asked;
}
}  // namespace

TEST_F(LaddersTest, EachAnswerTellsTheWholeSeasonAnew) {
    auto info = Info({At(2, 12), At(9, 19), At(5, 15)});
    info.batters = {Counted(1, {9, 30, 0, 8, 0, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 77, 77}), Counted(99, {9, 30})};
    info.placements = {{1, 0, 7, 3, 4}, {3, 1, 8, 5, 2}};
    Hear(info);
    auto key = [](int userKey) { return testing::Field(&MyClub::LadderRecentRecord::userKey, userKey); };
    EXPECT_THAT(action().record.teamRecentRecords, ElementsAre(key(19), key(15), key(12)));
    ASSERT_EQ(action().record.playerSeasonRecord.batterRecords.size(), 1) << "card 99 has left the club";
    EXPECT_EQ(action().record.playerSeasonRecord.batterRecords[0]->record[15], 0) << "a batter has 15 counters";
    EXPECT_EQ(club().placementMatchRec.GetCurrRound(LadderType::Action), 3);
    EXPECT_EQ(action().curRank.grade, 2);
    EXPECT_FLOAT_EQ(action().record.winRate(), 0.75f);

    Hear(Info({At(11, 21)}));
    EXPECT_THAT(action().record.teamRecentRecords, ElementsAre(key(21)));
    EXPECT_TRUE(action().record.playerSeasonRecord.batterRecords.empty()) << "a new week begins without last week's";
    EXPECT_EQ(club().placementMatchRec.GetCurrRound(LadderType::Action), 0);
    EXPECT_EQ(club().ladders.highlight.curRank.winPoint, 0);
}

TEST_F(LaddersTest, TheTotalsAreOfTheCardsThatTheClubHas) {
    Net::A_VERSUS_RECORD_TOTAL total;
    total.ladderType = +LadderType::Highlight;
    total.total = {.win = 1, .draw = 1, .lose = 1};
    total.seasons = {{2, total.total}};
    total.pitchers = {{7, {4, 70000}}, {98, {4}}};
    Hear(total);
    auto& ladder = club().ladders.highlight;
    ASSERT_EQ(ladder.record.playerTotalRecord.pitcherRecords.size(), 1);
    EXPECT_EQ(ladder.record.playerTotalRecord.pitcherRecords[0]->record[1], 70000) << "more than the season's can hold";
    EXPECT_EQ(Format("{0:F3}", ladder.history.seasons.at(0).record.winRate()), "0.333");
}

TEST_F(LaddersTest, TheWayToTheNextGradeRunsFromGradeToGrade) {
    using VersusLobby::StatusPanel;
    auto progress = [](int rank, int points) {
        action().SetCurrRank(rank, points);
        return StatusPanel::Progress(action());
    };
    EXPECT_FLOAT_EQ(progress(0, 1000), 0);
    EXPECT_FLOAT_EQ(progress(0, 1250), 0.5f);
    EXPECT_FLOAT_EQ(progress(0, 30), 0.03f);
    EXPECT_FLOAT_EQ(progress(50, 3400), 1) << "above the highest grade that points give";
    EXPECT_FLOAT_EQ(progress(2, 3400), 1) << "and in that of the ten best";
    EXPECT_EQ(action().curRank.grade, 6);
}

TEST_F(LaddersTest, AnActionSearchWidensAndAHighlightSearchGoesOnUntilSomebodyIsFound) {
    using Ask = MyClub::LadderSearch::Ask;
    const int section = MyClubCommonDefineTBL::GetData(MyClubCommonDefineData::VERSUS_MATCH_SEARCH_MAX_SECTION);
    MyClub::LadderSearch action(LadderType::Action), highlight(LadderType::Highlight);
    EXPECT_THAT(Periods(action, Ask::Extend, 5), ElementsAre()) << "the service hasn't taken him in yet";
    action.Start();
    EXPECT_EQ(int(Periods(action, Ask::Extend, 20).size()), section - 1);

    highlight.Start();
    auto joined = Periods(highlight, Ask::JoinAgain, 20);
    EXPECT_GE(joined.size(), 17);
    EXPECT_EQ(joined.back(), 20);
    highlight.Stop();
    EXPECT_THAT(Periods(highlight, Ask::JoinAgain, 5), ElementsAre());
}

// Both clubs come from the match server, the player's as the visitors.
TEST_F(LaddersTest, AMatchOfTwoClubsIsDescribedAndPaid) {
    constexpr int rival = 8;
    UserInfo::Inst().account.accountID = 5;
    GameData::OnMatchMode(club().ladders.matchDataMgr, Match::GameMode::MyClub, Match::GameSubMode::MyClub_Ladder);
    Hear(TwoClubs(5, rival), false);
    const auto& match = *club().ladders.matchDataMgr;
    EXPECT_EQ(match.moduleType, Match::PlayModuleType::NetPlay);
    EXPECT_TRUE(match.setInfo.isTieBreaking);
    EXPECT_EQ(match.userTeamInfo()->fieldType, FieldType::Away);
    EXPECT_EQ(action().matchInfo.homeTeam.name, "Oskar");
    EXPECT_EQ(action().matchInfo.homeTeam.rank.winPoint, 1250);
    EXPECT_TRUE(action().matchInfo.homeTeam.pitcher);

    Hear(Net::E_NETWORKMATCH_MATCH_END_MYCLUB{.accountExp = 90, .ladderRank = 2, .winPoint = 1270}, false);
    EXPECT_EQ(action().curRank.winPoint, 1270);
    EXPECT_TRUE(match.gameReward.isValid);
    GameData::OnMatchMode(nullptr, {}, {});
}

TEST_F(LaddersTest, OnlyTheFirstFiveAreLookedAt) {
    TeamRecord team;
    for (int uid = 1; uid <= 6; ++uid) {
        auto record = team.MakeBatterRecord(uid, roster().FindCard(uid)->cardTID(), 0);
        record->SetRecord(BatterRecordType::Homerun, uid <= 2 ? 5 : uid == 3 ? 1 : 0);
    }
    auto best = MyClub::Utility::GetRecordRank(team, UnitEnum::PlayerRecord::B_Homerun);
    ASSERT_EQ(best.size(), 3) << "who has hit none isn't there";
    EXPECT_EQ(best[0].ranking, 1);
    EXPECT_EQ(best[1].ranking, 1);
    EXPECT_EQ(best[2].ranking, 2);
    EXPECT_EQ(MyClub::Utility::GetRecordRank(team, UnitEnum::PlayerRecord::P_ERA).size(), 0);
}

TEST_F(LaddersTest, TheTableOfRecordsHasTheBestFirst) {
    using enum UnitEnum::PlayerRecord;
    TeamRecord team;
    for (int uid = 7; uid <= 9; ++uid) {
        auto record = team.MakePitcherRecord(uid, roster().FindCard(uid)->cardTID(), 0);
        record->SetRecord(PitcherRecordType::Outs, 27);
        record->SetRecord(PitcherRecordType::PHit, uid == 8 ? 2 : uid);
        record->SetRecord(PitcherRecordType::PStrikeOut, uid);
    }
    MyClub::Season::PlayerRecordList list(team, roster(), RecordType::Pitcher);
    auto order = [&list](UnitEnum::PlayerRecord column) {
        list.ChangeSort(column);
        std::vector<int> uids;
        for (auto& entry : list.Select(false)) uids.push_back(entry.record->uniqueID);
        return uids;
    };
    EXPECT_THAT(order(P_WHIP), ElementsAre(8, 7, 9));
    EXPECT_THAT(order(P_WHIP), ElementsAre(9, 7, 8)) << "a second tap turns it round";
    EXPECT_THAT(order(P_PStrikeOut), ElementsAre(9, 8, 7));
}

TEST(LadderNames, LongOnesAreCutUnlessTheyAreKorean) {
    using MyClub::Utility::AccountNamePlusDots;
    EXPECT_EQ(AccountNamePlusDots("Marlow1234"), "Marlow1234");
    EXPECT_EQ(AccountNamePlusDots("Marlowe12345"), "Marlowe..");
    EXPECT_EQ(AccountNamePlusDots("Marlowe 한 2345"), "Marlowe 한 2345");
}
