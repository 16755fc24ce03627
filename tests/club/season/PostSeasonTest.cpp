/*
 * Plays the post season against the service, from the end of the pennant race to the awards and
 * the next season. The club's own games go through OpenOwnGame, PlayQuickly and BookOwnGame, and
 * the series of others through ReportOthers. OnNextRound tells which of the two is due: GoToMain
 * means an own game. After a step the tests load the bracket again and compare, so that the
 * client's account and the service's have to agree. To save games, several tests write rank or
 * stage straight into the store, and a load has to follow before the client sees it.
 */
#include "protocol/season/PostSeason.h"

#include <ranges>

#include "facts/season/SeasonRewardRules.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "net/Request.h"
#include "protocol/lobby/ClubBriefs.h"
#include "protocol/packets/ClubBriefPackets.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "service/season/Bracket.h"
#include "service/season/Records.h"
#include "service/social/Mail.h"
#include "tests/club/ServiceProcess.h"
#include "tests/club/season/WholeSeason.h"

namespace {
using namespace Net::GProtocol;
using MyClub::Season::NextRound;
using Service::Mail::From;

struct PostSeasonPlay : WithWholeSeason {
    static constexpr int postSeasonOnly = 7;

    // The pennant race is played, and its scores are then changed so that the club has that rank.
    void FinishAs(int rank) {
        PlayRounds(18);
        std::vector<int> order;
        for (auto& team : league().teamMgr.teams)
            if (!team->isUserTeam) order.push_back(team->teamTID);
        // With rank 3, two clubs stay ahead of it in the order and the rest come behind.
        order.insert(order.begin() + rank - 1, club().teamTID);
        // Goes from the last club to the first, each one winning all its games 1-0. A later update
        // overwrites an earlier one, so the club in front wins against everyone behind it, and the
        // scores give exactly this order.
        for (int team : order | std::views::reverse) {
            store.Run("UPDATE seasonGame SET awayScore = 1, homeScore = 0 WHERE away = ?", team);
            store.Run("UPDATE seasonGame SET awayScore = 0, homeScore = 1 WHERE home = ?", team);
        }
        // The first five go on to the post season, the sixth doesn't.
        store.Run("UPDATE season SET pennantRank = ?, isPostSeason = ?", rank, rank <= 5);
        ASSERT_TRUE(Load());
    }
    // True only if the request went out well and the expected answer came back well.
    bool Ask(Net::Result (*send)(), uint16_t answer) { return send().isOK() && Answered(answer); }
    // As the lobby tells it between two seasons.
    int LastPlace() {
        // Asks for the brief anew, and expects that no season is running, so it can be used only
        // after one has ended.
        EXPECT_TRUE(Ask(OnSend_R_SEASON_BRIEF_INFO, Net::A_SEASON_BRIEF_INFO::id));
        EXPECT_FALSE(club().briefSeasonInfo.isCreate());
        return club().briefSeasonInfo.leagueRound;
    }
    // The bracket has a request of its own, which comes after the season is loaded.
    bool LoadBracket() { return Load() && Ask(OnSend_R_SEASON_POSTSEASON_INFO, Net::A_SEASON_POSTSEASON_INFO::id); }

    bool OpenOwnGame() {
        OnSend_R_SEASON_POSTSEASON_MATCH_START(Match::PlayType::Quick, {}, ticketUID, true);
        return Answered(Net::A_SEASON_POSTSEASON_MATCH_START::id);
    }
    bool PlayOwnGame() {
        if (!OpenOwnGame()) return false;
        PlayQuickly();
        return BookOwnGame();
    }
    bool BookOwnGame() {
        // The order matters: the round is finished here, then the service books it, and only its
        // good answer lets the result be applied. If a step fails, those after it are not run.
        return league().ApplyRoundFinish(true) &&
               Ask(OnSend_R_SEASON_POSTSEASON_MATCH_END, Net::A_SEASON_POSTSEASON_MATCH_END::id) &&
               league().ApplyRoundResult();
    }
    bool ReportOthers() {
        // Noted first, so that the series played out and the series reported are the same one.
        const SeriesType stage = league().seriesType();
        return league().PlayOutSeries(stage) && OnSend_R_SEASON_POSTSEASON_SIMULATION(stage, 1).isOK() &&
               Answered(Net::A_SEASON_POSTSEASON_SIMULATION::id);
    }

    // Puts the stage, the round and each finished game with its score and pitchers into one text,
    // so that a single comparison covers the whole bracket.
    static std::string Bracket() {
        std::string text = Format("{0} {1}:", +league().seriesType(), league().roundNumber());
        for (auto& series : league().postSeason.schedules)
            for (auto& game : series.GatherResultMatches())
                text += Format(" {0} {1}-{2} {3} ({4} {5});", game->awayTeamID, game->awayTeamScore,
                               game->homeTeamScore, game->homeTeamID, game->awayPitcherUID, game->homePitcherUID);
        return text;
    }
    int64_t Sent(From from) {
        // A sum over no letters is null in SQL, so coalesce makes it 0.
        return *store.Value<int64_t>("SELECT coalesce(sum(count), 0) FROM letter WHERE type = ?", int(from));
    }
};

struct PostSeasonOfSeed : PostSeasonPlay, testing::WithParamInterface<int> {};
// The first seed waits for the final, the fifth starts in the first series, and the third joins in
// between.
INSTANTIATE_TEST_SUITE_P(Seeds, PostSeasonOfSeed, testing::Values(1, 3, 5));

TEST_P(PostSeasonOfSeed, ReadsTheSameAfterARestartAtEachStep) {
    ASSERT_TRUE(Begin(40));
    FinishAs(GetParam());
    ASSERT_TRUE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id));
    ASSERT_EQ(league().OnNextRound(true), NextRound::GoToPostSeason);
    ASSERT_TRUE(Ask(OnSend_R_SEASON_POSTSEASON_INFO, Net::A_SEASON_POSTSEASON_INFO::id));
    EXPECT_EQ(league().userTeam()->seedNo, GetParam());

    SeriesType lastStage{};
    // Each pass plays or reports one step, loads the bracket and expects the same text and the
    // same next step as before the load.
    for (NextRound next = league().OnNextRound(false); next != NextRound::GoToFinish;) {
        lastStage = league().seriesType();
        ASSERT_TRUE(next == NextRound::GoToMain ? PlayOwnGame() : ReportOthers());
        if (next == NextRound::GoToMain) {
            auto best = MyClub::Season::PlayerPosRanking::GetTeamMVP(league().userTeam()->recordInfoPS);
            ASSERT_TRUE(best && league().teamMgr.FindPlayer(best->record->teamTID, best->record->uniqueID));
        }
        next = league().OnNextRound(true);
        const std::string before = Bracket();
        ASSERT_TRUE(LoadBracket());
        ASSERT_EQ(Bracket(), before);
        ASSERT_EQ(league().OnNextRound(false), next);
    }
    // The club is champion if it won the last series that was played. If not, its rank is the
    // number of the stage at which it went out.
    const bool isChampion = league().postSeason.GetTeamIDByResult(lastStage, 1, true) == club().teamTID;
    EXPECT_EQ(league().scheduleInfo.seriesRank, isChampion ? MyClub::Utility::championRank : +lastStage);
    EXPECT_TRUE(!isChampion || lastStage == SeriesType::PostSeason_S);
}

TEST_F(PostSeasonPlay, AGameOfTheFinalCountsOnceWhenTheServiceIsKilled) {
    constexpr int tickets = 10;
    // Names the last request that the service gets before it is killed. Requests is only the end
    // of the loop.
    enum Request { Opening, Report, Booking, Requests };
    ASSERT_TRUE(Begin(tickets));
    FinishAs(1);
    ASSERT_TRUE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id) && LoadBracket());
    while (league().OnNextRound(false) != NextRound::GoToMain) ASSERT_TRUE(ReportOthers() && LoadBracket());
    ServiceProcess service(*this);
    ASSERT_TRUE(service.Start() && LoadBracket());
    // Counts the finished games of the final as the client has them after its last load.
    auto played = [] {
        return int(
            league().postSeason.FindScheduleByMatchNo(SeriesType::PostSeason_S, 1)->GatherResultMatches().size());
    };

    for (int last = Opening; last < Requests; ++last) {
        SCOPED_TRACE(last);
        const int before = played();
        ASSERT_EQ(league().OnNextRound(false), NextRound::GoToMain);
        ASSERT_TRUE(OpenOwnGame());
        // The steps add up: Opening only opens the game, Report also plays it, and Booking also
        // sends the end of the match.
        if (last >= Report) PlayQuickly();
        if (last >= Booking) {
            // The answer isn't awaited, so the kill can come before or after the booking is
            // stored.
            ASSERT_TRUE(league().ApplyRoundFinish(true) && OnSend_R_SEASON_POSTSEASON_MATCH_END().isOK());
        }
        // Gives what was sent a moment to get to the service before it is killed.
        Frames(1);
        usleep(4'000);
        service.Kill();
        ASSERT_TRUE(service.Start() && LoadBracket());

        // Entered if the booking didn't get through. The game must then be uncounted and still be
        // there to resume. If the booking was stored, there is nothing left to do.
        if (league().scheduleInfo.isMatchPlaying()) {
            ASSERT_EQ(played(), before);
            ASSERT_EQ(league().OnNextRound(false), NextRound::GoToMain);
            // A game whose end was already reported must not be played again, only booked.
            if (!isMatchOver(Resume())) PlayQuickly();
            ASSERT_TRUE(BookOwnGame() && Reload() && LoadBracket());
        }
        ASSERT_EQ(played(), before + 1);
        // One ticket for each game of the final, however often the service was killed: 9 are left
        // after the first, then 8, then 7.
        EXPECT_EQ(ItemManager::Inst().GetItemByUID(ticketUID)->itemCount(), tickets - played());
    }
}

TEST_F(PostSeasonPlay, TheAwardsThatAreShownArePaidOnce) {
    ASSERT_TRUE(Begin(1));
    // The race isn't over yet, so nothing is paid.
    ASSERT_FALSE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id));
    PlayRounds(18);
    // Its cards have done five times as much, so that there are awards to pay.
    for (auto& line : Service::Season::Records::All(session(), Service::Season::Records::Span::PennantRace))
        for (int times = 0; times < 4 && line.teamTID == club().teamTID; ++times)
            Service::Season::Records::Add(session(), Service::Season::Records::Span::PennantRace, line);
    // Loaded again so that the awards on show are worked out from the raised records.
    ASSERT_TRUE(Load());
    int64_t shown = 0;
    // Adds up what the client shows for the club's players, to be held against what the service
    // has sent by letter.
    for (auto& award : league().playerAwardMgr().GatherAwardPlayers(1, club().teamTID))
        shown += SeasonPlayerRewardTBL::GetData(1, award.type, 1)->rewardItem.itemCount;
    ASSERT_GT(shown, 0);

    EXPECT_TRUE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id));
    EXPECT_FALSE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id));
    EXPECT_EQ(Sent(From::SeasonAwards), shown);
    EXPECT_EQ(Sent(From::PennantRace),
              SeasonPennantRaceRewardTBL::GetData(1, league().userTeam()->ranking())->rewardItem.itemCount);
}

TEST_F(PostSeasonPlay, EachStepThatRestsTheClubInTheServiceRestsItInTheGame) {
    ASSERT_TRUE(Begin(1));
    // The tiredness is set only in the client. If it is gone after the step, the client has
    // cleared it itself and wasn't merely loaded again.
    auto restsAfter = [this](auto step) {
        pitcher(0)->useStamina = 20;
        pitcher(3)->fatigue = 5;
        return step() && pitcher(0)->useStamina + pitcher(3)->fatigue == 0;
    };
    PlayRounds(18);
    EXPECT_TRUE(restsAfter([this] { return Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id); }));
    // Lets the season be ended at once, without playing its post season.
    store.Run("UPDATE season SET stage = 8");
    EXPECT_TRUE(restsAfter([this] { return Ask(OnSend_R_SEASON_END, Net::A_SEASON_END::id); }));
    // The season before has ended, so a new one is needed to be given up.
    ASSERT_TRUE(Start());
    EXPECT_TRUE(restsAfter([this] { return Ask(OnSend_R_SEASON_DESTROY, Net::A_SEASON_DESTROY::id); }));
}

TEST_F(PostSeasonPlay, TheAceOpensWhatComesNext) {
    ASSERT_TRUE(Begin(1));
    PlayRounds(4);
    ASSERT_TRUE(Load());
    // Four games are played, so the turn is at index 4, the fifth starter.
    EXPECT_EQ(MyClub::Utility::NextStarter(), 4) << "in the fifth game";
    PlayRounds(14);
    ASSERT_TRUE(Load());
    // Taking turns would give 18 % 5 = 3 here, but after the race the ace is next.
    EXPECT_EQ(MyClub::Utility::NextStarter(), 0) << "after the race";
}

TEST_F(PostSeasonPlay, TheSixthIsThroughAndHasPlayedTheLevel) {
    ASSERT_TRUE(Begin(1));
    FinishAs(6);
    ASSERT_TRUE(Ask(OnSend_R_SEASON_REWARD, Net::A_SEASON_REWARD::id));
    ASSERT_EQ(league().OnNextRound(true), NextRound::GoToFinish);
    // Even a club that isn't in the post season has to ask for its reward before the season can
    // end. It gets no letter for it.
    EXPECT_FALSE(Ask(OnSend_R_SEASON_END, Net::A_SEASON_END::id));
    ASSERT_TRUE(Ask(OnSend_R_SEASON_POSTSEASON_REWARD, Net::A_SEASON_POSTSEASON_REWARD::id));
    EXPECT_EQ(Sent(From::PostSeason) + Sent(From::FirstTitle), 0);
    ASSERT_TRUE(Ask(OnSend_R_SEASON_END, Net::A_SEASON_END::id));
    EXPECT_EQ(ended.leagueLevel, 1);
    EXPECT_EQ(LastPlace(), 6);
    // Sixth place is enough to open level 2, though it adds no win to level 1.
    EXPECT_TRUE(Start(2));
    EXPECT_EQ(season().levelMgr.GetData(1).winCount, 0);
}

TEST_F(PostSeasonPlay, OnlyTheFirstTitleOfALevelBringsItsPack) {
    ASSERT_TRUE(Begin(1));
    for (int titles = 1; titles <= 2; ++titles) {
        // Written in as a won title, so that no season has to be played for it.
        store.Run("UPDATE season SET stage = 7, seriesRank = 7");
        EXPECT_TRUE(Ask(OnSend_R_SEASON_POSTSEASON_REWARD, Net::A_SEASON_POSTSEASON_REWARD::id));
        EXPECT_FALSE(Ask(OnSend_R_SEASON_POSTSEASON_REWARD, Net::A_SEASON_POSTSEASON_REWARD::id));
        ASSERT_TRUE(Ask(OnSend_R_SEASON_END, Net::A_SEASON_END::id));
        EXPECT_EQ(LastPlace(), 1);
        ASSERT_TRUE(Start(1));
        EXPECT_EQ(season().levelMgr.GetData(1).winCount, titles);
        // The reward for the title comes each time, so the sum grows with the titles, while the
        // pack of the first one stays at a single letter.
        EXPECT_EQ(Sent(From::PostSeason), titles * SeasonPostSeasonRewardTBL::GetData(1, 1)->rewardItem.itemCount);
        EXPECT_EQ(Sent(From::FirstTitle), 1);
    }
}

TEST_F(PostSeasonPlay, TheLevelWithoutAPennantRaceBeginsWithTheFirstSeries) {
    ASSERT_TRUE(Begin(1, postSeasonOnly) && LoadBracket());
    EXPECT_EQ(league().OnNextRound(false), NextRound::GoToMain);
    EXPECT_EQ(league().seriesType(), SeriesType::PostSeason_C);
    // The club enters as the fifth seed, and so has a game of its own in the first series.
    EXPECT_EQ(league().userTeam()->seedNo, 5);
    EXPECT_TRUE(PlayOwnGame());
}

TEST_F(PostSeasonPlay, OctobersFiguresAreThoseOfItsSeries) {
    // Writes one entry for each team that has batted in the post season and leaves out the others.
    // On the way it checks that the two ways to a team's total agree.
    auto figures = [] {
        std::string text;
        for (auto& team : league().teamMgr.teams) {
            auto& season = team->seasonRecords();
            const int atBats = season.totalRecord.batterRecords.GetRecord(BatterRecord::Type::Bat);
            EXPECT_EQ(season.GetTeamBatterRecord().GetRecord(BatterRecord::Type::Bat), atBats);
            if (atBats)
                text += Format("{0}: {1} {2:0.000} {3:0.00}; ", team->teamTID, atBats,
                               season.totalRecord.batterRecords.AVG(), season.totalRecord.pitcherRecords.ERA());
        }
        return text;
    };
    ASSERT_TRUE(Begin(1, postSeasonOnly) && LoadBracket());
    ASSERT_EQ(league().OnNextRound(false), NextRound::GoToMain);
    EXPECT_EQ(figures(), "");
    ASSERT_TRUE(PlayOwnGame());
    const std::string asPlayed = figures();
    // One game gives figures to two teams, hence two entries.
    EXPECT_EQ(std::ranges::count(asPlayed, ';'), 2) << asPlayed;
    ASSERT_TRUE(Restart() && LoadBracket());
    EXPECT_EQ(figures(), asPlayed);
}

TEST_F(PostSeasonPlay, OctobersGamesBeginInTheSixthAndAreTakenUpAsSuch) {
    constexpr int sixth = 6;
    ASSERT_TRUE(Begin(1, postSeasonOnly) && LoadBracket());
    ASSERT_EQ(league().OnNextRound(false), NextRound::GoToMain);
    ASSERT_TRUE(OpenOwnGame());
    // Read before anything is played here, so these pitches come from the innings that were
    // skipped.
    const int thrown = match().gameLoader->awayTeamInfo.pitchCount;
    EXPECT_GT(thrown, 0) << "the starters have worked until then";
    ASSERT_TRUE(Restart() && LoadBracket());
    ASSERT_EQ(league().OnNextRound(false), NextRound::GoToMain);
    ASSERT_TRUE(Resume().isOK());
    EXPECT_EQ(match().setInfo.startInning, sixth);
    EXPECT_EQ(match().gameLoader->playInning, sixth);
    // The same count after the restart shows that the game was taken up and not set up a second
    // time.
    EXPECT_EQ(match().gameLoader->awayTeamInfo.pitchCount, thrown);
    PlayQuickly();
    EXPECT_TRUE(BookOwnGame());
}

TEST_F(PostSeasonPlay, ASeriesOfOthersEndsExactlyAtTheWinsNeeded) {
    ASSERT_TRUE(Begin(1, postSeasonOnly));
    store.Run("UPDATE season SET pennantRank = 1");  // so it waits for the final
    auto series = Service::Season::Series::Current(session(), Service::Season::Require(session()));
    // The home team of the first game is to win the series, wherever it plays later.
    const int winner = series.NextGame().homeTID;
    std::vector<Net::POSTSEASON_GAME> games;
    for (int runs : {0, 1, 1, 1}) {  // a draw, and a win too many
        auto game = series.NextGame();
        // The runs go to the side on which the winner plays, so the other side has 0 in each game.
        games.push_back({uint8_t(game.round), game.homeTID, game.awayTID, uint16_t(runs * (game.homeTID == winner)),
                         uint16_t(runs * (game.awayTID == winner))});
        // The game has to be counted before NextGame can give the one after it.
        series.Count(game);
    }
    auto isTaken = [&](size_t count) {
        Net::Request(Net::R_SEASON_POSTSEASON_SIMULATION{{games.begin(), games.begin() + long(count)}});
        return Answered(Net::A_SEASON_POSTSEASON_SIMULATION::id);
    };
    // Two wins are needed. Two games hold a draw and one win, which is too few; four hold a third
    // win, which is too many; three are just right.
    EXPECT_FALSE(isTaken(2));
    EXPECT_FALSE(isTaken(4));
    // With home and away exchanged in the first game the report doesn't fit the schedule, though
    // the wins are right. It is put back afterwards.
    std::swap(games[0].homeTeamTID, games[0].awayTeamTID);
    EXPECT_FALSE(isTaken(3));
    std::swap(games[0].homeTeamTID, games[0].awayTeamTID);
    EXPECT_TRUE(isTaken(3));
    // The same report again is refused, as the series is already decided.
    EXPECT_FALSE(isTaken(3));
    ASSERT_TRUE(LoadBracket());
    // The winner moves up into the next series as its second team.
    EXPECT_EQ(league().postSeason.FindScheduleByMatchNo(SeriesType::PostSeason_B, 1)->secondTeam.teamID, winner);
}
}  // namespace
