#include "match/missions/PlayMissionPresenter.h"
#include "protocol/season/PostSeason.h"
#include "protocol/season/SeasonMatch.h"
#include "tests/Walk.h"
#include "tests/club/season/InSeason.h"

struct SeasonFinale : InSeason {
    static constexpr int postSeasonOnly = 7;
};

TEST_F(SeasonFinale, WhoIsLedAwayFromTheAwardsComesBackToThePostSeason) {
    ASSERT_TRUE(Begin());
    store.Run("UPDATE season SET stage = 2, round = 18, pennantRank = 1, isPostSeason = 1");
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    Net::GProtocol::OnSend_R_SEASON_REWARD();
    ASSERT_TRUE(Reaches(Place::SeasonSeriesResult));
    AppScene::scene<MyClubScene>()->ChangeSubScene(Place::MainMenu);
    AppScene::scene<MyClubScene>()->ChangeSubScene(Place::SeasonLoad);
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    EXPECT_EQ(league().seriesType(), MyClub::Season::SeriesType::PostSeason_S);
}

TEST_F(SeasonFinale, AGameOfThePostSeasonThatWasBrokenOffCountsOnce) {
    ASSERT_TRUE(Begin(postSeasonOnly) && OpenQuickGame());
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    ASSERT_TRUE(league().scheduleInfo.isMatchPlaying());
    Net::GProtocol::OnSend_R_SEASON_MATCH_CONTINUE();
    ASSERT_TRUE(Reaches(Place::SeasonMatchResult));
    EXPECT_EQ(league().roundNumber(), 2);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM seasonGame WHERE stage = 3"), 1);
    EXPECT_EQ(store.Value<int>("SELECT count FROM item WHERE tid = ?", quickTicket), 1);
}

TEST_F(SeasonFinale, ARefusedPrizeLeadsToTheMenu) {
    ASSERT_TRUE(Begin(postSeasonOnly));
    scene()->ChangeSubScene(Place::SeasonFinish);  // the service still waits for the final
    ASSERT_TRUE(Reaches(Place::MainMenu));
    EXPECT_FALSE(Agree().empty());

    scene()->ChangeSubScene(Place::SeasonLoad);
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    EXPECT_FALSE(league().postSeason.IsSeriesEnding(MyClub::Season::SeriesType::PostSeason_S));
}

TEST_F(SeasonFinale, GoalsThatWereNeverPlayedForGoWithTheSeason) {
    auto goals = [] { return PlayMissionPresenter::GetMissionItems(Mission::Play::ContentsType::MyClubSeason); };
    ASSERT_TRUE(Begin());
    ASSERT_FALSE(goals().empty());
    store.Run("UPDATE season SET stage = 8");
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::SeasonResult));
    EXPECT_TRUE(goals().empty());
}

struct SeasonFinaleWalk : Walk {
    int64_t Number(const char* query) { return *Store().Value<int64_t>(query); }
};

TEST_F(SeasonFinaleWalk, EveryPageCanBeRead) { EXPECT_TRUE(Play("season/finale-gallery", "--scene ClubGalleryScene")); }

TEST_F(SeasonFinaleWalk, TheTitleOpensTheNextLevel) {
    ASSERT_TRUE(Play("season/finale-start"));
    Store().Run("UPDATE season SET stage = 2, round = 18, pennantRank = 1, isPostSeason = 1");
    ASSERT_TRUE(Play("season/finale-first"));
    ASSERT_EQ(Number("SELECT stage FROM season"), 6);

    // It sweeps whoever has won the playoff, at home twice and then away.
    const int64_t own = Number("SELECT team FROM season");
    const int64_t other = Number("SELECT iif(homeScore > awayScore, home, away) FROM seasonGame ORDER BY id DESC");
    for (int round = 1; round <= 4; ++round) {
        const bool isHome = round <= 2;
        Store().Run(
            "INSERT INTO seasonGame (account, stage, round, home, away, homeScore, awayScore, awayPitcher, homePitcher)"
            " SELECT account, 6, ?, ?, ?, ?, ?, 0, 0 FROM season",
            round, isHome ? own : other, isHome ? other : own, isHome, !isHome);
    }
    Store().Run("UPDATE season SET stage = 7, seriesRank = 7");
    ASSERT_TRUE(Play("season/finale-title"));
    EXPECT_EQ(Number("SELECT won FROM seasonLevel WHERE level = 1"), 1);
    EXPECT_EQ(Number("SELECT level FROM season"), 2);

    Store().Run("UPDATE season SET level = 7, stage = 7, seriesRank = 6");
    EXPECT_TRUE(Play("season/finale-short"));
}

TEST_F(SeasonFinaleWalk, WhoHasMissedThePostSeasonSeesItPlayed) {
    ASSERT_TRUE(Play("season/finale-start"));
    Store().Run(
        "INSERT INTO seasonGame (account, stage, round, home, away, homeScore, awayScore, awayPitcher, homePitcher)"
        " SELECT account, 1, 1, team, iif(team = 202001, 202002, 202001), 0, 1, 0, 0 FROM season");
    Store().Run("UPDATE season SET stage = 7, pennantRank = 10");
    ASSERT_TRUE(Play("season/finale-missed"));
    ASSERT_TRUE(Play("season/finale-ended"));
    EXPECT_EQ(Number("SELECT count(*) FROM season"), 0);
    EXPECT_EQ(Number("SELECT played FROM seasonLevel"), 1);
}
