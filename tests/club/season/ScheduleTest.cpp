/*
 * Checks the league's rules as the game itself keeps them: how calendars and line-ups are made,
 * how rounds and series are counted, and where the player is sent next. A test either builds
 * SeasonCalendar values directly, or begins a season at a level and then works on the one league
 * that league() hands out. Rounds are played out there or results set by hand. The post-season
 * needs its teams seeded first, and a series can follow once the one before it has a winner.
 */
#include <gmock/gmock.h>

#include <set>

#include "cards/tables/PlayerStatTBL.h"
#include "cards/tables/PlayerTBL.h"
#include "facts/match/DataManager.h"
#include "facts/season/league/LeagueNews.h"
#include "facts/season/tables/SeasonScheduleTBL.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "tests/club/season/League.h"

using namespace MyClub::Season;

namespace {
struct SeasonSchedule : WithLeague {
    static PostSeasonSchedule& Series(SeriesType stage) { return *league().postSeason.FindScheduleByMatchNo(stage, 1); }
    // W, L or D for each game, as the first team sees it.
    static void Decide(PostSeasonSchedule& series, std::string_view results) {
        // The number of games with a result is also the index of the next one, so a second call
        // goes on where the first stopped. The series takes in each result before the next game is
        // looked up, which matters when a draw adds a game. The other side has 2 runs each time,
        // and Result takes the guest's runs first: W for a first team at home is 2:3.
        for (char result : results) {
            MatchInfo& game = *series.matchSchedule.matchInfos.at(series.GatherResultMatches().size());
            int first = result == 'W' ? 3 : result == 'D' ? 2 : 1;
            game.homeTeamID == series.firstTeam.teamID ? game.Result(2, first) : game.Result(first, 2);
            series.RefreshSeries();
        }
    }
};
}  // namespace

// Ten clubs make 10 x 9 = 90 pairs of host and guest, and with five games a round it takes 18
// rounds to go through them. So each pair meets once in 18 rounds and twice in 36, which is the
// gameCount / 18 below.
TEST_F(SeasonSchedule, AtEveryLevelAllPlayEachDayAndMeetEquallyOftenAtHomeAndAway) {
    for (auto& setting : SeasonSettingDifficultTBL::GetDatas()) {
        if (!setting.gameCount) continue;
        Begin(setting.level);
        const MatchSchedule& schedule = league().pennantRace.matchSchedule;
        ASSERT_EQ(schedule.maxRoundNo, setting.gameCount);
        std::map<std::pair<int, int>, int> meetings;
        std::set<std::pair<int, int>> dates;
        for (auto& game : schedule.matchInfos) {
            ++meetings[{game->homeTeamID, game->awayTeamID}];
            dates.insert({{game->roundNumber, game->homeTeamID}, {game->roundNumber, game->awayTeamID}});
        }
        // The set drops doubles, so a club with two games in one round would leave it short of ten
        // entries a round.
        EXPECT_EQ(dates.size(), 10u * size_t(setting.gameCount));
        EXPECT_EQ(meetings.size(), 90u);
        EXPECT_THAT(meetings, testing::Each(testing::Pair(testing::_, setting.gameCount / 18)));
        EXPECT_EQ(schedule.GetRoundUserMatch(setting.gameCount)->userMatchNo, setting.gameCount);
    }
}

TEST_F(SeasonSchedule, EachLevelHasClubsAndAnOrderOfItsOwnAndAnOldSeasonKeepsItsCalendar) {
    std::set<std::vector<int>> orders;
    std::vector<int> clubsBelow;
    for (auto& setting : SeasonSettingDifficultTBL::GetDatas()) {
        for (int club = 1; club <= 10; ++club) {
            const SeasonCalendar season{SeasonSpecTBL::CalendarAfter(0), setting.level, ownTeam - 1 + club};
            EXPECT_TRUE(season.isOwnClubIn()) << club << " at level " << setting.level;
            EXPECT_EQ(season.teams().size(), 10);
        }
        const SeasonCalendar newest{SeasonSpecTBL::CalendarAfter(0), setting.level, ownTeam};
        const SeasonCalendar first{0, setting.level, ownTeam};
        std::vector<int> opponents;
        // Home plus away minus the own id leaves the opponent's id, so this lists the other clubs
        // in the order he meets them.
        for (auto& game : newest.games())
            if (game.homeTeamID == ownTeam || game.awayTeamID == ownTeam)
                opponents.push_back(game.homeTeamID + game.awayTeamID - ownTeam);
        EXPECT_NE(newest.teams(), clubsBelow);
        clubsBelow = newest.teams();
        // Two levels with the same order would fall together here and leave the set smaller than
        // the number of levels.
        orders.insert(opponents);
        // Calendar 0 has the same ten clubs at each level, with ids that follow one another from
        // ownTeam on.
        for (int place = 0; int team : first.teams()) EXPECT_EQ(team, ownTeam + place++);
        EXPECT_EQ(first.games().size(), newest.games().size());
    }
    EXPECT_EQ(orders.size(), SeasonSettingDifficultTBL::GetDatas().size());
}

TEST_F(SeasonSchedule, EachYearHasLineUpsOfItsOwnInWhichNobodyPlaysTwice) {
    constexpr int years = 12;
    // With the level in the key, a line-up may not return within its level, while levels 1 and 2
    // aren't compared with each other.
    std::set<std::pair<int, std::vector<int>>> leagues;  // by level
    for (int seasons = 0; seasons < years; ++seasons)
        for (int level : {1, 2}) {
            const SeasonCalendar season{SeasonSpecTBL::CalendarAfter(seasons), level, ownTeam};
            std::vector<int> cards;
            std::set<int> people;
            for (int team : season.teams())
                for (auto& row : season.lineup(team)) {
                    if (team == ownTeam) continue;  // the player brings his own cards
                    cards.push_back(row.cardTID);
                    EXPECT_TRUE(people.insert(PlayerTBL::GetData(row.cardTID)->playerTID).second) << row.cardTID;
                }
            // Nine clubs with 25 cards each, as the player's own club is left out.
            EXPECT_EQ(cards.size(), 225);
            EXPECT_TRUE(leagues.emplace(level, cards).second) << "after " << seasons << " seasons at level " << level;
        }
    // After twelve seasons the calendars start over with the one that followed the first season,
    // so CalendarAfter(0) isn't used again there.
    EXPECT_EQ(SeasonSpecTBL::CalendarAfter(years), SeasonSpecTBL::CalendarAfter(1)) << "the founding year stays alone";
}

TEST_F(SeasonSchedule, ALineUpStaysWhenAnotherYearIsAskedFor) {
    const SeasonCalendar one{SeasonSpecTBL::CalendarAfter(3), 1, ownTeam};
    const SeasonCalendar other{SeasonSpecTBL::CalendarAfter(4), 1, ownTeam};
    const int team = one.teams().back();
    auto cardsOf = [](const RowList<SeasonLineupData>& lineup) {
        std::vector<int> cards;
        for (auto& row : lineup) cards.push_back(row.cardTID);
        return cards;
    };
    // Held while the other year is asked for. If both calendars shared one place for their rows,
    // these would be overwritten by then and no longer match the cards copied out beforehand.
    const auto lineup = one.lineup(team);
    const std::vector<int> cards = cardsOf(lineup);
    ASSERT_FALSE(cards.empty());
    EXPECT_NE(cardsOf(other.lineup(team)), cards);
    EXPECT_EQ(cardsOf(lineup), cards);
    EXPECT_EQ(&one.lineup(team)[0], &lineup[0]) << "it was read again";
}

TEST_F(SeasonSchedule, WhatIsNewInALeagueIsTrue) {
    const SeasonCalendar before{SeasonSpecTBL::CalendarAfter(3), 1, ownTeam};
    const SeasonCalendar now{SeasonSpecTBL::CalendarAfter(4), 1, ownTeam};
    // How good that person is in a season; 0 when he is out.
    auto overallOf = [](const SeasonCalendar& season, int cardTID) {
        // The search goes by person and not by card, since the same player can be on another card,
        // or with another club, a year later.
        for (int team : season.teams())
            for (auto& row : season.lineup(team))
                if (PlayerTBL::GetData(row.cardTID)->playerTID == PlayerTBL::GetData(cardTID)->playerTID)
                    return PlayerStatTBL::GetData(row.cardTID)->overall;
        return 0;
    };
    const auto news = LeagueNews::Between(before, now);
    ASSERT_TRUE(news.risen && news.arrived && news.missing);
    EXPECT_GT(overallOf(now, news.risen->cardTID), overallOf(before, news.risen->cardTID));
    EXPECT_GT(overallOf(before, news.risen->cardTID), 0);
    EXPECT_GT(overallOf(now, news.arrived->cardTID), overallOf(before, news.arrived->cardTID));
    EXPECT_EQ(overallOf(before, news.arrived->cardTID), 0);
    EXPECT_EQ(overallOf(now, news.missing->cardTID), 0);
    EXPECT_FALSE(LeagueNews::Between(now, now).risen);
}

TEST_F(SeasonSchedule, WhoFinishesFirstBeginsTheFinalWithAWin) {
    Begin(1);
    ASSERT_TRUE(PlayRounds(18) && league().SeedByStandings());
    PostSeasonSchedule& final = Series(SeriesType::PostSeason_S);
    ASSERT_TRUE(final.ApplyMatchTeam(SeasonPostSeasonScheduleData::secondTeamKey, 2, league().teamMgr));
    // The final takes four wins, and who finished first brings one along. After L, W and W he has
    // 1 + 2 = 3, which isn't enough yet; the next W makes four.
    Decide(final, "LW");
    Decide(final, "W");
    EXPECT_FALSE(final.winTeam());
    Decide(final, "W");
    EXPECT_EQ(final.winTeam(), &final.firstTeam);

    constexpr int earlier = 2, postSeasonOnly = 7;
    // The extra parentheses keep the commas inside the braces from splitting the macro's
    // arguments.
    EXPECT_NE((SeasonCalendar{earlier, 1}.postSeasonCase()), league().scheduleInfo.seasonCalendar().postSeasonCase());
    EXPECT_EQ((SeasonCalendar{earlier, 1}.postSeasonCase()),
              (SeasonCalendar{league().scheduleInfo.calendar, postSeasonOnly}.postSeasonCase()));
}

TEST_F(SeasonSchedule, ARoundCountsOnceAndItsSumsHold) {
    Begin(1);
    EXPECT_FALSE(league().ApplyRoundResult()) << "nothing has been played";
    ASSERT_TRUE(PlayRounds(18));
    // PlayRounds has counted the last round already. If this call counted it again, the teams
    // would stand at 19 games.
    league().ApplyRoundResult();
    int lead = 0, metByTheUser = 0;
    for (auto& team : league().teamMgr.teams) {
        EXPECT_EQ(team->rankInfo->gameCount(), 18);
        EXPECT_EQ(team->starter, 18 % MaxStarter);
        EXPECT_EQ(team->recordInfo.GetTeamBatterRecord().record, team->recordInfo.totalRecord.batterRecords.record);
        EXPECT_EQ(team->recordInfo.GetTeamPitcherRecord().GetRecord(PitcherRecord::Type::Win),
                  team->rankInfo->winCount);
        lead += team->rankInfo->winCount - team->rankInfo->loseCount;
        // otherRecord holds the games against the player's team as seen from his side, so its wins
        // over the whole league add up to his own.
        metByTheUser += team->recordInfo.otherRecord.winCount;
    }
    EXPECT_EQ(lead, 0);
    EXPECT_EQ(metByTheUser, league().userTeam()->rankInfo->winCount);
}

TEST_F(SeasonSchedule, AResultOfOtherTeamsIsNotTaken) {
    Begin(1);
    ASSERT_TRUE(league().ApplyMatchStart());
    auto& match = *league().matchDataMgr;
    EXPECT_TRUE(match.teamMgr.IsUserTeam(ownTeam)) << "his game comes first";
    EXPECT_FALSE(league().ApplyRoundFinish(true)) << "it has no result";
    // Now there is a result, but with the sides exchanged below home and away no longer fit the
    // scheduled game, so the round is refused all the same.
    match.gameResult.gameScore = MakeShared<Match::GameScoreboard>();
    std::swap(match.teamMgr.gameTeams[0]->fieldType, match.teamMgr.gameTeams[1]->fieldType);
    EXPECT_FALSE(league().ApplyRoundFinish(true));
}

TEST_F(SeasonSchedule, ADrawLengthensASeriesAndItsWinnerMovesUp) {
    Begin(1);
    ASSERT_TRUE(league().SeedByStandings());
    auto &first = Series(SeriesType::PostSeason_C), &second = Series(SeriesType::PostSeason_B);
    EXPECT_FALSE(league().ApplyNextSeries(SeriesType::PostSeason_B));
    Decide(first, "WDL");
    // A win, a draw and a loss leave both sides with one of the two wins they need. The draw
    // counts for neither, so a fourth game joins the three played.
    EXPECT_FALSE(first.isSeriesEnding());
    EXPECT_EQ(first.GatherDisplayMatches().size(), 4u);
    Decide(first, "L");
    ASSERT_EQ(first.winTeam()->seedNo, 5);
    ASSERT_TRUE(league().ApplyNextSeries(SeriesType::PostSeason_B));
    for (auto& game : second.matchSchedule.matchInfos) EXPECT_TRUE(game->Has(first.winTeam()->teamID));
}

TEST_F(SeasonSchedule, ABracketPlaysItselfOutAndLeavesTheStandingsAlone) {
    Begin(1);
    ASSERT_TRUE(PlayRounds(18));
    ASSERT_TRUE(league().SeedByStandings());
    for (int stage = +SeriesType::PostSeason_C; stage <= +SeriesType::PostSeason_S; ++stage)
        ASSERT_TRUE(league().PlayOutSeries(SeriesType(stage)));
    auto champion = league().teamMgr.FindTeam(league().postSeason.GetTeamIDByResult(SeriesType::PostSeason_S, 1, true));
    EXPECT_LE(champion->ranking(), 5);
    EXPECT_EQ(champion->rankInfo->gameCount(), 18);
    // A champion who finished first was given one win of the final, so his pitchers may have only
    // three. Others need all four and bring wins from earlier series too, hence "at least".
    const int given = champion->ranking() == 1;
    EXPECT_GE(champion->recordInfoPS.GetTeamPitcherRecord().GetRecord(PitcherRecord::Type::Win), 4 - given);
}

TEST_F(SeasonSchedule, GoesWhereTheServiceSays) {
    using enum MyClub::Season::SeriesType;
    auto move = [](SeriesType to, int round) {
        // Next sets the stage and round that the service has named, and OnNextRound then tells
        // where they lead, so the order matters.
        league().Next(to, round, true);
        return league().OnNextRound(true);
    };
    Begin(1);
    EXPECT_EQ(move(SeriesType::PennantRace, 12), NextRound::GoToMain);
    // The round stands above the last two digits: 1201 / 100 is 12.
    EXPECT_EQ(league().GetMatchPlayNo() / 100, 12);
    EXPECT_EQ(move(SeriesType::PennantRace, 19), NextRound::None);
    EXPECT_EQ(move(PennantResult, 18), NextRound::GoToMain);
    league().Result(0, 3, true);
    EXPECT_EQ(move(PostSeason_C, 1), NextRound::GoToPostSeason);

    // Seeds follow the list, then the player's is exchanged with the third, so his place is known
    // without playing a round.
    for (int seed = 0; auto& team : league().teamMgr.teams) team->seedNo = ++seed;
    std::swap(league().userTeam()->seedNo, league().teamMgr.FindTeamBySeedNo(3)->seedNo);
    ASSERT_TRUE(league().ApplyPostSeason());
    EXPECT_EQ(league().OnNextRound(false), NextRound::GoToSimulation) << "the third waits for the first series";
    ASSERT_TRUE(league().PlayOutSeries(PostSeason_C));
    EXPECT_EQ(move(PostSeason_B, 1), NextRound::GoToMain);
    EXPECT_TRUE(league().GetUserMatchPlay()->matchInfo->Has(Series(PostSeason_C).winTeam()->teamID));
    EXPECT_EQ(move(SeriesResult, 0), NextRound::GoToFinish);
}

TEST_F(SeasonSchedule, ALevelOpensByTheOneBeforeIt) {
    SeasonLevels levels;
    EXPECT_TRUE(levels.IsOpen(1) && levels.IsOpen(2) && levels.IsOpen(7)) << "who plays well needn't begin below";
    EXPECT_FALSE(levels.IsOpen(3) || levels.IsOpen(99));
    levels.Add(2, {.playCount = 5});
    EXPECT_FALSE(levels.IsOpen(3)) << "the second must be won";
    // The level just below decides: the second still has no win, yet a win at the third opens the
    // fourth.
    levels.Add(3, {.winCount = 1, .playCount = 1});
    EXPECT_TRUE(levels.IsOpen(4));
}
