#include "cards/Roster.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/UserLineupInfo.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/LadderRecords.h"
#include "protocol/packets/ProfilePackets.h"
#include "service/ladder/OpenMatches.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/PassedTime.h"
#include "tests/club/ladder/Ladder.h"

using enum Net::ReturnCode;
using MyClub::LadderType, MyClub::LadderRankType;

namespace {
struct Ladder : WithLadder {
    Net::A_VERSUS_HIGHLIGHT_BRIEF_INFO Brief() {
        return Ask<Net::A_VERSUS_HIGHLIGHT_BRIEF_INFO>(Net::R_VERSUS_HIGHLIGHT_BRIEF_INFO());
    }
    std::map<int, int64_t> Letters() {
        std::map<int, int64_t> letters;
        for (auto [item, count] : store.Rows<int, int64_t>(
                 "SELECT item, sum(count) FROM letter WHERE account = ? AND type = 25 GROUP BY item", account()))
            letters[item] = count;
        return letters;
    }
};
}  // namespace

TEST_F(Ladder, PlacesAClubAfterFiveMatches) {
    std::vector<Net::E_VERSUS_PLACEMENT_RESULT> placed;
    Listen(placed);
    Join();
    EXPECT_EQ(code, E_VERSUS_IS_UNABLE) << "it has no place yet";
    const auto first = PlayPlacement(4, 2);
    EXPECT_EQ(first.match.matchNo, 1);
    EXPECT_EQ(first.match.result, 0);
    EXPECT_GT(first.accountExp, 0);
    Ask<Net::A_VERSUS_PLACEMENT_MATCH_END>(Net::R_VERSUS_PLACEMENT_MATCH_END{4, 1, 202009, 0, 9});
    EXPECT_EQ(code, E_VERSUS_IS_MATCH_END) << "each match counts once";
    PlayPlacement(1, 3), PlayPlacement(2, 2), PlayPlacement(7, 0);
    EXPECT_EQ(Info().placements.size(), 4u);
    EXPECT_TRUE(placed.empty());
    PlayPlacement(7, 0);
    Brief();
    EXPECT_TRUE(placed.empty()) << "he may close his game over the last score";
    const auto info = Info();
    ASSERT_TRUE(Until([&] { return !placed.empty(); }));
    EXPECT_EQ(placed[0].point, 1150) << "850 and 100 for each of three wins";
    EXPECT_EQ(info.winPoint, 1150);
    EXPECT_EQ(info.rank, placed[0].rank);
    EXPECT_GT(info.rank, 0);
    EXPECT_EQ(info.placements.size(), 5u) << "they are told all season";
    Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(Net::R_VERSUS_PLACEMENT_MATCH_START{{4}});
    EXPECT_EQ(code, E_VERSUS_IS_UNABLE);
    Info();
    EXPECT_EQ(placed.size(), 1u);
}

TEST_F(Ladder, APlacementMatchThatIsLeftIsLost) {
    std::vector<Net::E_VERSUS_HIGHLIGHT_MATCH_FORFEITURE> told;
    Listen(told);
    std::vector<Net::E_VERSUS_PLACEMENT_RESULT> placed;
    Listen(placed);
    for (size_t match = 1; match <= 5; ++match) {
        Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(Net::R_VERSUS_PLACEMENT_MATCH_START{{4}});
        const auto brief = Brief();
        ASSERT_EQ(brief.placements.size(), match) << "the lobby shows it too";
        EXPECT_EQ(brief.placements.back().result, 1);
        EXPECT_EQ(told.size(), match - 1) << "the ladder's own lobby tells him";
        EXPECT_EQ(Info().placements.size(), match);
        EXPECT_TRUE(Until([&] { return told.size() == match; }));
    }
    EXPECT_EQ(Info().winPoint, 850);
    EXPECT_EQ(told.size(), 5u);
    EXPECT_EQ(placed.size(), 1u);
}

TEST_F(Ladder, PaysAMatchOnceAndShowsTheSameEverywhere) {
    Place();
    const auto before = Info();
    const auto match = Join();
    ASSERT_EQ(code, S_SUCCESS);
    const size_t own = SideOf(match);
    EXPECT_LE(std::abs(match.teams[!own].winPoint - before.winPoint), 100);
    for (size_t side : {0, 1}) EXPECT_EQ(match.sides.players[side].size(), 25u);
    Join();
    EXPECT_EQ(code, E_HIGHLIGHT_EXISTS_MATCH);

    End(EndOf(match, 5, 2));
    EXPECT_EQ(code, E_HIGHLIGHT_EXISTS_MATCH) << "nobody has seen its end";
    Report(match, 5, 2);
    End(EndOf(match, 9, 2));
    EXPECT_EQ(code, E_HIGHLIGHT_EXISTS_MATCH) << "these are other scores";
    auto foreign = EndOf(match, 5, 2);
    foreign.batters[0].cardUID = match.sides.players[!own][0].cardUID;
    End(foreign);
    EXPECT_EQ(code, E_CARD_INVALID_CARDUID);

    const int64_t gold = money(MoneyType::Gold);
    const auto end = EndOf(match, 5, 2);
    const auto paid = End(end);
    ASSERT_EQ(code, S_SUCCESS);
    EXPECT_EQ(paid.wallet[0].value, gold + 400);
    EXPECT_GT(paid.winPoint, before.winPoint);
    EXPECT_FALSE(paid.players.empty());
    End(end);
    EXPECT_EQ(code, E_HIGHLIGHT_NOT_EXISTS_MATCH);

    const auto info = Info();
    EXPECT_EQ(info.winCount, 1);
    EXPECT_EQ(info.matches.size(), 1u);
    EXPECT_EQ(info.batters.size(), 9u);
    EXPECT_EQ(info.winPoint, paid.winPoint);
    const auto brief = Brief();
    const auto profile = Ask<Net::A_ACCOUNT_PLAYBOARD_MYCLUB>(Net::R_ACCOUNT_PLAYBOARD_MYCLUB{account()});
    const auto near = Ask<Net::A_VERSUS_USER_MY_RANK>(Net::R_VERSUS_USER_MY_RANK{1, 4});
    ASSERT_EQ(profile.ladders.size(), 1u);
    ASSERT_EQ(near.lstRecordUnits.size(), 8u);
    auto mine = std::ranges::find(near.lstRecordUnits, account(), &MyClub::LadderNearRecord::RecordUnit::gameIndex);
    ASSERT_NE(mine, near.lstRecordUnits.end());
    for (int rank : {brief.rank, profile.ladders[0].rank, mine->ladderRank, paid.ladderRank})
        EXPECT_EQ(rank, info.rank);
}

TEST_F(Ladder, QuittingNeverBeatsLosing) {
    std::vector<Net::E_VERSUS_HIGHLIGHT_MATCH_FORFEITURE> told;
    Listen(told);
    Place();
    const int before = Info().winPoint;
    Join();
    auto info = Info();
    EXPECT_EQ(info.isContinue, 1);
    const auto resumed = Ask<Net::A_VERSUS_HIGHLIGHT_MATCH_CONTINUE>(Net::R_VERSUS_HIGHLIGHT_MATCH_CONTINUE());
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(resumed.inning, 1);

    Wait(601);
    server->As(account() + 1,
               [&](Service::Session& other) { Service::Ladder::OpenMatches::GiveUpOverdue(other, info.seasonNo); });
    EXPECT_EQ(store.Value<int>("SELECT isGivenUp FROM ladderMatch"), 0) << "he may have paused it all the time";
    EXPECT_EQ(Brief().winPoint, before - 35);
    info = Info();
    EXPECT_EQ(info.isContinue, 0);
    EXPECT_EQ(info.forfeit, 1);
    EXPECT_EQ(info.loseCount, 1);
    EXPECT_EQ(info.winPoint, before - 35) << "as much as the worst defeat";
    EXPECT_TRUE(Until([&] { return told.size() == 1; }));
    info = Info();
    EXPECT_EQ(info.forfeit, 1);
    EXPECT_EQ(told.size(), 1u);
    Play(0, 3);
    EXPECT_EQ(code, S_SUCCESS);
}

// What the box of prizes would show, from the same tables.
TEST_F(Ladder, AMatchThatWasPlayedOutWaitsForItsPlayer) {
    Place();
    const auto match = Join();
    Report(match, 5, 2);
    Wait(24 * 60 * 60);
    auto info = Info();
    EXPECT_EQ(info.isContinue, 1);
    EXPECT_EQ(info.forfeit, 0);
    End(EndOf(match, 5, 2));
    EXPECT_EQ(code, S_SUCCESS);
    info = Info();
    EXPECT_EQ(info.winCount, 1);
    EXPECT_EQ(info.isContinue, 0);
}

TEST_F(Ladder, PaysAWeekOnceAlsoAfterAMonthAndWithTheClockSetBack) {
    std::vector<Net::E_VERSUS_SEASON_REWARD> told;
    Listen(told);
    Place();
    for (int match = 0; match < 4; ++match) Play(6, 1);
    const int season = Info().seasonNo;
    EXPECT_TRUE(Letters().empty());

    Wait(5 * week);
    const auto info = Info();
    EXPECT_EQ(info.isSeasonUpdate, 1);
    EXPECT_EQ(info.seasonNo, season + 5);
    EXPECT_EQ(info.winCount, 0);
    ASSERT_TRUE(Until([&] { return told.size() == 1; }));
    const auto& reward = told[0];
    EXPECT_EQ(reward.seasonIdx, season);
    EXPECT_EQ(reward.successiveCount, 4);
    EXPECT_EQ(reward.homerunCount, 4);
    EXPECT_GT(reward.homerunRank, 0);
    EXPECT_EQ(reward.newRankPoint, info.winPoint);
    EXPECT_LT(std::abs(info.winPoint - 1000), std::abs(reward.gradePoint - 1000) / 2 + 2)
        << "he comes down while he rests";
    std::map<int, int64_t> prizes;
    auto grade = MyClubVersusGradePointTBL::GetDataByPoint(4, reward.gradePoint)->Grade(reward.rank);
    auto row = MyClubVersusWeeklyResultGradeTBL::GetData(4, grade);
    prizes[row->item.itemTID] += row->item.itemCount;
    for (auto [type, rank] : {std::pair(LadderRankType::Point, reward.rank),
                              {LadderRankType::Successive, reward.successiveRank},
                              {LadderRankType::Homerun, reward.homerunRank},
                              {LadderRankType::StrikeOut, reward.strikeOutRank}})
        if (auto prize = MyClubVersusWeeklyResultRankTBL::GetData(4, type, rank))
            prizes[prize->item.itemTID] += prize->item.itemCount;
    EXPECT_EQ(Letters(), prizes);

    EXPECT_EQ(Info().isSeasonUpdate, 0) << "or it would ask for ever";
    Wait(-5 * week);
    EXPECT_EQ(Info().seasonNo, season + 5);
    EXPECT_EQ(Info().isSeasonUpdate, 0);
    Wait(6 * week);
    EXPECT_EQ(Info().isSeasonUpdate, 0) << "he hasn't played since";
    EXPECT_EQ(Letters(), prizes);
    const auto records = Ask<Net::A_VERSUS_RECORD_TOTAL>(Net::R_VERSUS_RECORD_TOTAL{4});
    EXPECT_EQ(records.total.win, 4);
    ASSERT_EQ(records.seasons.size(), 1u);
    EXPECT_EQ(records.seasons[0].record.batterRec[+BatterRecordType::Homerun], 4);
}

TEST_F(Ladder, AMatchThatGoesOnAfterTheWeeksEndCountsInTheNewOne) {
    constexpr int untilSundayNight = 5 * 24 * 3600 + 12 * 3600 - 60, aWhile = 300;
    Wait(untilSundayNight - week);
    Ask<Net::A_VERSUS_PLACEMENT_MATCH_START>(Net::R_VERSUS_PLACEMENT_MATCH_START{{4}});
    Wait(aWhile);
    Place();
    Wait(week - aWhile);
    const auto before = Info();
    const int64_t gold = money(MoneyType::Gold);
    const auto match = Join();
    ASSERT_EQ(code, S_SUCCESS);
    Wait(aWhile);
    Report(match, 5, 2);
    const auto paid = End(EndOf(match, 5, 2));
    ASSERT_EQ(code, S_SUCCESS);
    EXPECT_EQ(paid.wallet[0].value, gold + 400);
    const auto info = Info();
    EXPECT_EQ(info.seasonNo, before.seasonNo + 1);
    EXPECT_EQ(std::pair(info.winCount, info.forfeit), std::pair(1, 0));
    End(EndOf(match, 5, 2));
    EXPECT_EQ(code, E_HIGHLIGHT_NOT_EXISTS_MATCH);
}

TEST_F(Ladder, GoesOnAfterAVisitWithTheClockFarAhead) {
    Place();
    Play(6, 1);
    Wait(60 * week);
    const int season = Info().seasonNo;
    const auto paid = Letters();
    Wait(-60 * week);
    EXPECT_EQ(Info().seasonNo, season) << "those before it were closed, and stay so";
    EXPECT_LE(Info().remainSec, week + 1);
    Play(6, 1);
    EXPECT_EQ(Letters(), paid);
    Wait(week);
    EXPECT_EQ(Info().seasonNo, season + 1);
    EXPECT_EQ(Letters(), paid) << "his week has been paid already";
    Play(6, 1);
    Wait(week);
    EXPECT_EQ(Info().seasonNo, season + 2);
    EXPECT_NE(Letters(), paid);
    Wait(-week / 2);
    EXPECT_EQ(Info().seasonNo, season + 2) << "a clock that is set back a little reopens nothing";
}

TEST_F(Ladder, AVisitWithAWrongClockEndsNoSeasonAndTakesNoLetter) {
    Place();
    Play(6, 1);
    const auto before = Info();
    store.Run("INSERT INTO letter (account, type, item, count, expires) VALUES (?, 25, 1, 1, unixepoch() + ?)",
              account(), week);
    Service::NotePassedTime(store);
    for (const int weeks : {52, -2000, 6}) {
        SCOPED_TRACE(weeks);
        // The clock alone is moved: no time has passed.
        auto move = [&](int by) {
            Wait(double(by) * week);
            store.Run("UPDATE passedTime SET runFor = runFor + ?1, clock = clock + ?1", int64_t(by) * week);
        };
        move(weeks);
        EXPECT_EQ(Info().seasonNo, before.seasonNo);
        Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 10});
        move(-weeks);
        const auto after = Info();
        EXPECT_EQ(std::tuple(after.seasonNo, after.winPoint, after.winCount),
                  std::tuple(before.seasonNo, before.winPoint, before.winCount));
        EXPECT_EQ(Letters()[1], 1);
    }
    Wait(week);
    EXPECT_EQ(Info().seasonNo, before.seasonNo + 1);
}

TEST_F(Ladder, AMachineThatWasStartedWithAWrongClockCostsNoPoints) {
    Place();
    store.Run("UPDATE ladderSeason SET points = 2791 WHERE account = ?", account());
    Service::NotePassedTime(store);
    auto restartIn = [&](int weeks) {
        store.Run("UPDATE passedTime SET run = 'an earlier one'");
        Wait(double(weeks) * week);
        const int points = Info().winPoint;
        Service::NotePassedTime(store);
        return points;
    };
    for (const int weeks : {-2000, 52}) {
        SCOPED_TRACE(weeks);
        restartIn(weeks);
        EXPECT_EQ(restartIn(-weeks), 2791);
    }
    store.Run("INSERT INTO letter (account, type, item, count, expires) VALUES (?, 25, 1, 1, unixepoch() + ?)",
              account(), week);
    for (const int weeks : {6, -6}) {
        restartIn(weeks);
        Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 10});
    }
    EXPECT_EQ(Letters()[1], 1) << "it was still to be taken";
    EXPECT_LT(restartIn(3), 2791) << "these have passed";
    EXPECT_LT(restartIn(0), 2791);
}

TEST_F(Ladder, IsAliveForSomebodyAlone) {
    for (uint8_t ladder : {3, 4})
        for (uint8_t by : {1, 2, 3, 4}) {
            SCOPED_TRACE(by);
            const auto page = Ask<Net::A_VERSUS_USER_TOP_RANK>(Net::R_VERSUS_USER_TOP_RANK{by, ladder, 1});
            ASSERT_EQ(page.users.size(), 20u);
            EXPECT_GE(page.lastPage, 2);
            EXPECT_FALSE(page.users[0].name.empty());
            for (size_t place = 1; place < page.users.size(); ++place)
                EXPECT_GE(page.users[place - 1].winPoint, page.users[place].winPoint);
        }
    for (uint8_t kind : {0, 1, 2, 3}) {
        const auto pitchers =
            Ask<Net::A_VERSUS_PLAYER_PITCHER_TOP_RANK>(Net::R_VERSUS_PLAYER_PITCHER_TOP_RANK{{4, kind}});
        const auto batters = Ask<Net::A_VERSUS_PLAYER_BATTER_TOP_RANK>(Net::R_VERSUS_PLAYER_BATTER_TOP_RANK{{4, kind}});
        ASSERT_EQ(pitchers.infos.size(), 5u);
        ASSERT_EQ(batters.infos.size(), 5u);
        EXPECT_GT(pitchers.infos[4].point, 0);
        EXPECT_GT(batters.infos[0].cardTID, 0);
    }
    const int somebody = Service::Neighbours::firstAccount + 7;
    const auto club = Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{somebody});
    EXPECT_EQ(club.cards.size(), 25u);
    EXPECT_EQ(club.lineup.size(), 25u);
    EXPECT_EQ(club.ladders.size(), 2u);
    const auto own = Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{account()});
    EXPECT_EQ(own.cards.size(), 25u);
    EXPECT_TRUE(own.ladders.empty());
}

TEST_F(Ladder, AClubIsAsStrongInItsLineupAsOnItsOwnersProfile) {
    const int first = Service::Neighbours::firstAccount + 1;
    for (int somebody : {account(), first, first + 7, first + 20, first + 33}) {
        const auto club = Net::GProtocol::ToLineup(Ask<Net::A_VERSUS_USER_LINEUP>(Net::R_VERSUS_USER_LINEUP{somebody}));
        const auto profile = Ask<Net::A_ACCOUNT_GAMEINFO>(Net::R_ACCOUNT_GAMEINFO{somebody});
        EXPECT_EQ(Manage::Utility::GetAVGOverall(club.teamRoster->GetMainRosterPlayers()), profile.myClubOverall)
            << somebody;
    }
}
