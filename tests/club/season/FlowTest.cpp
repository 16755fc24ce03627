#include "club/season/start/MyClubSeasonStartSceneUI.h"
#include "tests/club/season/InSeason.h"

struct SeasonFlow : InSeason {};

TEST_F(SeasonFlow, ARoundThatTheServiceRefusesDoesNotCount) {
    ASSERT_TRUE(Begin() && OpenQuickGame());
    store.Run("UPDATE season SET isMatchOpen = 0");
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    EXPECT_FALSE(Agree().empty());
    EXPECT_EQ(league().roundNumber(), 1);
    for (auto& team : league().teamMgr.teams) EXPECT_EQ(team->rankInfo->gameCount(), 0);
}

TEST_F(SeasonFlow, ABookedRoundCountsOnceAndTheBackKeyLeadsNowhere) {
    ASSERT_TRUE(Begin() && OpenQuickGame());
    scene()->OnBack();
    ASSERT_TRUE(Reaches(Place::SeasonMatchResult));
    scene()->OnBack();
    EXPECT_EQ(where(), Place::SeasonMatchResult);

    ASSERT_TRUE(Visit(Place::SeasonLoad) && Reaches(Place::SeasonMatchMain));  // he left by the lobby
    EXPECT_EQ(league().roundNumber(), 2);
    for (auto& team : league().teamMgr.teams) EXPECT_EQ(team->rankInfo->gameCount(), 1);
    EXPECT_TRUE(Shows(Format("{0}/{1}", season().maxGameCount() - 1, season().maxGameCount())));
}

TEST_F(SeasonFlow, AFailedLoadLeadsToTheMenuAndCanBeTriedAgain) {
    ASSERT_TRUE(Begin());
    store.Run("UPDATE season SET level = 99");
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::MainMenu));
    EXPECT_FALSE(Agree().empty());

    store.Run("UPDATE season SET level = 1");
    scene()->ChangeSubScene(Place::SeasonLoad);
    EXPECT_TRUE(Reaches(Place::SeasonMatchMain));
}

TEST_F(SeasonFlow, LinksToItsPagesLoadItFirst) {
    ASSERT_TRUE(Begin());
    for (Place page : {Place::SeasonInfo, Place::SeasonRecord}) {
        season().CleanUp();
        ASSERT_TRUE(Visit(page) && Reaches(page));
        EXPECT_TRUE(season().isLoadComplete());
        scene()->OnBack();
        EXPECT_EQ(where(), Place::SeasonMatchMain);
    }
}

TEST_F(SeasonFlow, TheLevelAfterTheHighestTitleIsSuggested) {
    SeasonLevels results;
    EXPECT_EQ(MyClubSeasonStartSceneUI::SuggestedLevel(results), 1);
    results.Add(1, {1, 1, true});
    results.Add(2, {1, 3, true});
    results.Add(3, {0, 2, false});
    EXPECT_EQ(MyClubSeasonStartSceneUI::SuggestedLevel(results), 3);
    results.Add(5, {1, 1, true});
    results.Add(6, {1, 1, true});
    EXPECT_EQ(MyClubSeasonStartSceneUI::SuggestedLevel(results), 7);
}

TEST_F(SeasonFlow, TheSeriesBeforeHisOwnArePlayedWithoutHim) {
    constexpr int postSeasonOnly = 7;
    ASSERT_TRUE(Begin(postSeasonOnly));
    EXPECT_TRUE(Shows("pay no reward"));
    store.Run("UPDATE season SET pennantRank = 1");
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    const auto stage = league().seriesType();
    EXPECT_GT(stage, MyClub::Season::SeriesType::PostSeason_C);
    EXPECT_TRUE(league().postSeason.IsSeriesEnding(MyClub::Season::SeriesType::PostSeason_C));

    const int opponent = league().GetUserMatchPlay()->matchInfo->awayTeamID;
    MyClub::Season::Reload();
    ASSERT_TRUE(Reaches(Place::SeasonMatchMain));
    EXPECT_EQ(league().seriesType(), stage);
    EXPECT_EQ(league().GetUserMatchPlay()->matchInfo->awayTeamID, opponent);
}
