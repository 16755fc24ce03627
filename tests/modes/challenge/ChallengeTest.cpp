#include "tests/modes/challenge/Challenge.h"

#include <set>

#include "service/challenge/Crowd.h"
#include "service/neighbours/Lives.h"
#include "service/neighbours/NeighbourTBL.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "tests/club/ServiceProcess.h"

using enum Net::ReturnCode;
using Challenge::WeekDay;

namespace {
struct Weeks : WithChallenge {
    void SetUp() override {
        WithChallenge::SetUp();
        store.Run("UPDATE clubStanding SET overall = 1 WHERE account = ?", account());  // so nobody invites him
    }
    // His club is the strongest of all, so the next week to be filled has him.
    void BecomeFamous() { store.Run("UPDATE clubStanding SET overall = 99 WHERE account = ?", account()); }
};
}  // namespace

TEST_F(Weeks, AWeekHasSixRankersAndADayOfRest) {
    std::set<int> lastWeek;
    for (int day = 0; day < 8; ++day, Days(1)) {
        SCOPED_TRACE(day);
        const auto list = List();
        EXPECT_EQ(list.todayWeekDay, day % 7 + 1);
        EXPECT_LE(list.remainStartSecond, 0);
        EXPECT_EQ(list.seasonNo, 1 + day / 7);
        ASSERT_EQ(list.rankers.size(), 6);
        std::set<int> accounts;
        for (auto& ranker : list.rankers) accounts.insert(ranker.user.accountID);
        EXPECT_EQ(accounts.size(), 6);
        EXPECT_TRUE(day < 7 || accounts != lastWeek);
        lastWeek = accounts;
        EXPECT_EQ(bool(Today(list)), day != 6);
        if (auto today = Today(list)) {
            EXPECT_GT(today->day.remainSeconds, 0);
        }
    }
}

TEST_F(Weeks, TheNeighboursReachOneGoalInThreeAndAreNeverFarOff) {
    namespace Crowd = Service::Challenge;
    constexpr int nobody = 0, weeks = 100, wednesday = 3, twoGoodMatches[]{0, 14, 24, 2};
    int days = 0, reached = 0;
    const int today = Service::Day::Today();
    for (int day = today; day < today + weeks * 7; ++day) {
        if (DateTime{day * TimeSpan::perDay}.dayOfWeek() == wednesday) continue;  // it has no ranker
        SCOPED_TRACE(day);
        const int type = Crowd::GoalTypeOf(day), goal = Crowd::GoalPointOf(day, nobody, type);
        int crowd = 0;
        for (auto& each : Crowd::CrowdOf(day, nobody, type, 1)) crowd += each.point;
        EXPECT_LE(goal - crowd, twoGoodMatches[type]);
        reached += crowd >= goal;
        ++days;
    }
    EXPECT_NEAR(reached, days / 3, days / 15);
}

// One of the very best comes each week, and nobody comes again soon.
TEST_F(Weeks, HaveGoodRankersAllTheYear) {
    using Service::Neighbours::StrengthOf;
    constexpr int weeksThatCatchUp = 10, leastRest = 3;
    for (int look = 0; look < 6; ++look, Days(weeksThatCatchUp * 7)) List();
    std::map<int, int> last;
    std::map<int, std::multiset<int>> places;  // of each season's rankers, by the strength of their clubs
    for (auto [season, start, account] : store.Rows<int, int, int>(
             "SELECT season, start, account FROM breakerRanker JOIN breakerSeason ON number = season ORDER BY uid")) {
        const auto when = int64_t(DateTime{start * TimeSpan::perDay}.toUtc().toUnix());
        const int strength = StrengthOf(account, when);
        const auto better = std::ranges::count_if(
            Service::NeighbourTBL::GetDatas(), [&](auto& who) { return StrengthOf(who.accountID, when) > strength; });
        places[season].insert(int(better));
        if (const int before = std::exchange(last[account], season)) {
            EXPECT_GE(season - before, leastRest) << season;
        }
    }
    EXPECT_GT(places.size(), 50u);
    for (auto& [season, of] : places) {
        EXPECT_LT(*of.begin(), 7) << season;
        EXPECT_LT(*std::next(of.begin()), 15) << season;
    }
    EXPECT_GT(last.size(), 35u) << "others have their turn too";
}

TEST_F(Weeks, WhoIsInvitedComes) {
    const auto invited = Ask<Net::A_RANKBREAKER_INVITE>(Net::R_RANKBREAKER_INVITE());
    EXPECT_EQ(invited.state, +Challenge::InviteState::Playing);
    ASSERT_EQ(invited.nextWeek.size(), 6);
    Days(6);
    EXPECT_EQ(Ask<Net::A_RANKBREAKER_INVITE>(Net::R_RANKBREAKER_INVITE()).state, +Challenge::InviteState::Empty);
    Days(1);
    const auto list = List();
    for (size_t i = 0; i < 6; ++i) EXPECT_EQ(list.rankers[i].user.accountID, invited.nextWeek[i].user.accountID);
}

TEST_F(Weeks, AMatchCountsOnceAndOnlyForTodaysRanker) {
    const auto before = List();
    const int today = Today(before)->rankerUID, tomorrow = before.rankers[1].rankerUID;
    const int64_t gold = money(MoneyType::Gold);
    const auto first = Win(today, 6);
    ASSERT_EQ(code, S_SUCCESS);
    EXPECT_TRUE(first.isFirst && first.isToday);
    EXPECT_EQ(first.bonusSum, 2 * first.basicSum);
    EXPECT_EQ(first.money, gold + first.basicSum + first.bonusSum);
    EXPECT_EQ(first.totalPoint, Today(before)->day.totalPoint + first.addPoint);
    End();
    EXPECT_EQ(code, E_HIGHLIGHT_NOT_EXISTS_MATCH);

    const auto other = Win(tomorrow, 6);
    ASSERT_EQ(code, S_SUCCESS);
    EXPECT_TRUE(!other.isFirst && !other.isToday && !other.addPoint);
    const auto after = List();
    EXPECT_EQ(after.freeCount, 1);
    ASSERT_EQ(after.own.size(), 1);
    EXPECT_EQ(after.own[0].point, first.addPoint);
    EXPECT_GT(after.own[0].rank, 0);
}

TEST_F(Weeks, AVisitWithAClockThatIsAheadClosesNoDay) {
    const auto before = List();
    const int level = Today(before)->user.rankValue;
    for (int days : {40, -40}) Days(days), List();
    for (int days : {-40, 40}) Days(days), List();
    EXPECT_EQ(Today(List())->user.rankValue, level) << "the rankers are no older";
    EXPECT_GT(Win(Today(before)->rankerUID, 6).addPoint, 0);
}

TEST_F(Weeks, TheFourthTryTakesATicket) {
    const int ranker = Today(List())->rankerUID, ticket = GiveItem(15, 2);
    for (int left : {2, 1, 0}) {
        const auto start = Start(ranker, ticket);
        EXPECT_EQ(start.freeCount, left);
        EXPECT_EQ(start.ticketUID, 0);
        Start(ranker, ticket);
        EXPECT_EQ(code, E_HIGHLIGHT_EXISTS_MATCH);
        Ask<Net::A_RANKBREAKER_CLEAR>(Net::R_RANKBREAKER_CLEAR());
    }
    Start(ranker);
    EXPECT_EQ(code, E_CHALLENGE_NOT_ENOUGH_ENTER_COUNT);
    EXPECT_EQ(List().matchRankerUID, 0);
    EXPECT_EQ(Start(ranker, ticket).ticketCount, 1);
    Days(1);
    EXPECT_EQ(List().freeCount, 3);
}

TEST_F(Weeks, AMatchIsTakenUpAgainWhereItWasLeft) {
    const int ranker = Today(List())->rankerUID;
    Start(ranker);
    End();
    EXPECT_EQ(code, E_CHALLENGE_REQUEST_DATA_ISINVALID) << "it has only begun";
    ReportWin(5);
    List();  // so it was heard
    ASSERT_TRUE(Reload());
    EXPECT_EQ(List().matchRankerUID, ranker);
    Ask<Net::A_RANKBREAKER_CONTINUE>(Net::R_RANKBREAKER_CONTINUE{ranker + 1});
    EXPECT_EQ(code, E_HIGHLIGHT_NOT_EXISTS_MATCH);
    Ask<Net::A_RANKBREAKER_CONTINUE>(Net::R_RANKBREAKER_CONTINUE{ranker});
    ASSERT_TRUE(Answered(Net::E_RANKBREAKER_MATCHINFO::id));
    EXPECT_TRUE(match.isContinue);
    EXPECT_EQ(match.inning, 9);
    End();
    EXPECT_EQ(code, S_SUCCESS) << "it was over: only its booking was missing";
}

TEST_F(Weeks, RunsThatNobodyScoresPayNothing) {
    Start(Today(List())->rankerUID);
    Net::N_RANKBREAKER_MATCH_TURNEND told;
    told.inning = 9;
    told.inningType = 1;
    told.inningScore = 30'000;
    told.count.outs = 3;
    Net::Send(told);
    List();  // so it was heard
    End();
    EXPECT_EQ(code, E_CHALLENGE_REQUEST_DATA_ISINVALID);
}

TEST_F(Weeks, ADayPaysOnceWhateverTheClockSays) {
    const int ranker = Today(List())->rankerUID;
    Win(ranker, 30);
    Win(ranker, 30);  // the two good matches that the neighbours lack
    const int before = letters();
    Days(30);
    List();
    ASSERT_TRUE(Until([&] { return !told.empty(); }));
    EXPECT_EQ(told[0].rankerUID, ranker);
    EXPECT_GT(told[0].myRanking, 0);
    EXPECT_GE(told[0].totalPoint, told[0].clearPoint);
    EXPECT_EQ(told[0].rewards.size(), 2);
    EXPECT_EQ(letters(), before + 2);

    Days(-30);
    EXPECT_EQ(Win(ranker, 30).addPoint, 0) << "that day is closed";
    EXPECT_EQ(code, S_SUCCESS);
    for (int days : {1, 29, 7}) Days(days), List();
    EXPECT_EQ(told.size(), 1);
    EXPECT_EQ(letters(), before + 2);
}

TEST_F(Weeks, AMatchThatEndsAfterMidnightIsTooLateForTheGoal) {
    Start(Today(List())->rankerUID);
    ReportWin(8);
    Days(1);
    const auto late = End();
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(late.addPoint, 0);
    EXPECT_GT(late.basicSum, 0);
}

TEST_F(Weeks, WhoClosesTheGameAtTheFinalScoreHasPlayedForThatDay) {
    constexpr int allBonuses = 3 * (600 + 30 * 30);
    const auto list = List();
    auto playToTheFinalScore = [&](size_t day) {
        Start(list.rankers[day].rankerUID);
        ReportWin(30);
        List();  // so it was heard
    };
    playToTheFinalScore(0);
    Days(1);
    EXPECT_EQ(List().matchRankerUID, 0);
    ASSERT_TRUE(Until([&] { return !told.empty(); }));
    EXPECT_GT(told[0].myRanking, 0);
    EXPECT_EQ(store.Value<int>("SELECT max(count) FROM letter WHERE account = ?", account()), allBonuses);

    playToTheFinalScore(2);
    Days(2);
    EXPECT_EQ(List().matchRankerUID, list.rankers[2].rankerUID) << "it was played a day too early";
    EXPECT_EQ(told.size(), 1);
}

// Nor can he give it up for nothing.
TEST_F(Weeks, AMatchThatWasOverIsPaidOnceInALaterWeek) {
    const int ranker = List().rankers[1].rankerUID, before = letters();
    for (bool isOver : {false, true}) {
        Start(ranker);
        if (isOver) ReportWin(5);
        List();  // so it was heard
        Days(14);
        for (int look = 0; look < 2; ++look) {
            EXPECT_EQ(List().matchRankerUID, 0);
            EXPECT_EQ(letters(), before + isOver);
        }
        Days(-14);
    }
    Start(ranker);
    ReportWin(5);
    for (int click = 0; click < 2; ++click) {
        Ask<Net::A_RANKBREAKER_CLEAR>(Net::R_RANKBREAKER_CLEAR());
        EXPECT_EQ(code, S_SUCCESS);
        EXPECT_EQ(letters(), before + 2);
    }
    EXPECT_GE(*store.Value<int>("SELECT count FROM letter ORDER BY uid DESC"), 600 + 5 * 30);
}

TEST_F(Weeks, AMatchThatWasOverInAMomentIsNeverPaid) {
    const int ranker = Today(List())->rankerUID, before = letters();
    for (int days : {0, 14}) {
        Start(ranker);
        ReportWin(100);
        server->playedAhead = 0;
        End();
        EXPECT_EQ(code, E_UNKNOWN);
        Days(days);
        if (!days) Ask<Net::A_RANKBREAKER_CLEAR>(Net::R_RANKBREAKER_CLEAR());
        EXPECT_EQ(List().matchRankerUID, 0);
        EXPECT_EQ(code, S_SUCCESS) << "nobody waits for an answer because of it";
        EXPECT_EQ(letters(), before);
    }
}

TEST_F(Weeks, WeeksThatNobodySawHaveRankersToo) {
    List();
    Days(7 * 7);
    std::vector<int> seasons;
    for (int page : {0, 1}) {
        const auto history = Ask<Net::A_RANKBREAKER_HISTORY>(Net::R_RANKBREAKER_HISTORY{page});
        for (auto& season : history.seasons) seasons.push_back(season.seasonNo);
        EXPECT_EQ(history.rankers.size(), 6 * history.seasons.size());
        EXPECT_EQ(history.topRankers.size(), 3);
    }
    EXPECT_EQ(seasons, std::vector({7, 6, 5, 4, 3, 2, 1}));
}

TEST_F(Weeks, APlayerIsInvitedAndPaidForHisDay) {
    List();
    BecomeFamous();
    Days(14);
    auto list = List();
    auto own = std::ranges::find(list.rankers, account(), [](auto& ranker) { return ranker.user.accountID; });
    ASSERT_NE(own, list.rankers.end());
    Days(own->day.weekDay - 1);
    Start(own->rankerUID);
    EXPECT_EQ(code, E_CHALLENGE_REQUEST_DATA_ISINVALID) << "nobody plays himself";
    told.clear();
    Days(1);
    List();
    ASSERT_TRUE(Until([&] { return !told.empty(); }));
    EXPECT_TRUE(told[0].isRanker);
    EXPECT_GT(told[0].totalCount, 0);
    EXPECT_EQ(told[0].rewards.size(), told[0].totalPoint < told[0].clearPoint ? 2 : 1);
}

TEST_F(Weeks, RankingsShowTheBestAndThoseAroundHim) {
    const int ranker = Today(List())->rankerUID;
    auto ask = [&](bool isTop) {
        return Ask<Net::A_RANKBREAKER_RANKINGLIST>(Net::R_RANKBREAKER_RANKINGLIST{ranker, isTop}).rows;
    };
    EXPECT_TRUE(ask(false).empty());
    Win(ranker, 1);
    const auto top = ask(true), around = ask(false);
    for (size_t i = 1; i < top.size(); ++i) EXPECT_LE(top[i].point, top[i - 1].point);
    EXPECT_TRUE(std::ranges::count(around, account(), &Net::A_RANKBREAKER_RANKINGLIST::Row::accountID));
}

TEST_F(Weeks, ARankersTeamIsThatOfTheWeek) {
    const auto list = List();
    const auto& ranker = list.rankers[0];
    const auto team =
        Ask<Net::A_RANKBREAKER_ROSTERINFO>(Net::R_RANKBREAKER_ROSTERINFO{ranker.rankerUID, ranker.rosterUID});
    EXPECT_EQ(team.accountName, ranker.user.accountName);
    EXPECT_EQ(team.cards.size(), 25);
    EXPECT_EQ(team.lineup.size(), 25);
}

namespace {
struct KilledChallenge : WithChallenge {
    void SetUp() override {
        WithChallenge::SetUp();
        Clock::SetUtcNow(DateTime::FromUnix(double(time(nullptr))));  // the other process has no other date
    }
    int LettersLeft() { return Ask<Net::A_MAILITEM_LIST>(Net::R_MAILITEM_LIST{1, 200}).maxMailCount; }

    static constexpr useconds_t graces[] = {0, 4'000, 60'000};  // before the request is read, meanwhile, and after
};
}  // namespace

TEST_F(KilledChallenge, PaysADayOnce) {
    constexpr int rankAndGoal = 2;
    const int ranker = List().rankers[0].rankerUID, before = LettersLeft();
    store.Run("UPDATE breakerRanker SET day = 1, isClosed = 0 WHERE uid = ?", ranker);  // it is over now
    store.Run("INSERT INTO breakerChallenger (ranker, account, point, matches) VALUES (?, ?, 500, 3)", ranker,
              account());
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        ServiceProcess service(*this);
        ASSERT_TRUE(service.Start());
        service.KillDuring(Net::R_RANKBREAKER_LIST(), grace);
        for (int look = 0; look < 2; ++look) {
            List();
            EXPECT_EQ(LettersLeft(), before + rankAndGoal);
        }
    }
}

TEST_F(KilledChallenge, BooksAMatchOnce) {
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start());
    auto list = List();
    int64_t gold = money(MoneyType::Gold);
    for (useconds_t grace : graces) {
        SCOPED_TRACE(grace);
        Start(list.rankers[0].rankerUID);
        ReportWin(4);
        List();  // so it was heard
        service.KillDuring(Net::R_RANKBREAKER_END(), grace);
        if (List().matchRankerUID) {
            End();
            ASSERT_EQ(code, S_SUCCESS);
        }
        ASSERT_TRUE(Reload());
        const int64_t gained = money(MoneyType::Gold) - std::exchange(gold, money(MoneyType::Gold));
        EXPECT_GE(gained, 600 + 4 * 30);
        EXPECT_LE(gained, 3 * (600 + 4 * 30));
    }
}
