// The ends of a season, without the games that lead there.
#include "club/season/boards/SeasonGallery.h"
#include "club/season/finale/MyClubSeasonEndResultBoxUI.h"
#include "club/season/finale/MyClubSeasonResultBoxUI.h"
#include "club/season/finale/MyClubSeasonSeriesResultSceneUI.h"
#include "facts/season/SeasonRewardRules.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/topbar/MainTopUI.h"

namespace {
using namespace MyClub::Season;

int Champion(ScheduleManager& league) { return league.postSeason.GetTeamIDByResult(SeriesType::PostSeason_S, 1, true); }

// Whoever has won the final is taken for the player's club.
void MakeUpTitle() {
    ScheduleManager& league = MakeUpPostSeason(SeriesType::SeriesResult);
    league.scheduleInfo.userTeamTID = Champion(league);
    league.Result(MyClub::Utility::championRank, league.userTeam()->ranking(), true);
    league.playerAwardMgr().ApplyFinalSeriesMVP(*league.userTeam());
}

// The club that came in seventh is taken for the player's.
void MakeUpMissedPostSeason() {
    constexpr int place = 7;
    ScheduleManager& league = MakeUpPostSeason(SeriesType::SeriesResult);
    league.scheduleInfo.userTeamTID = league.teamRanking.teamRanks[place - 1]->teamID;
    league.scheduleInfo.seriesRank = 0;
    league.playerAwardMgr().ApplyFinalSeriesMVP(*league.teamMgr.FindTeam(Champion(league)));
}

void ShowSeriesResult(const Ref<SceneObject>& stage) {
    UIBase::MakeUI<MyClubSeasonSeriesResultSceneUI>(stage, UIResc("Season", "MyClubSeasonSeriesResultSceneUI"))
        ->Apply();
    MainTopUI::Hide();  // it would cover the way back
}

const bool showsPennantResult = ClubGallery::Add("SeasonPennantResult", [](const Ref<SceneObject>& stage) {
    MakeUpSeason(1, 18);
    ShowSeriesResult(stage);
});

const bool showsTitle = ClubGallery::Add("SeasonTitle", [](const Ref<SceneObject>& stage) {
    MakeUpTitle();
    ShowSeriesResult(stage);
});

const bool showsMissed = ClubGallery::Add("SeasonMissed", [](const Ref<SceneObject>& stage) {
    MakeUpMissedPostSeason();
    ShowSeriesResult(stage);
});

const bool showsSeasonEnd = ClubGallery::Add("SeasonEnd", [](const Ref<SceneObject>&) {
    MakeUpTitle();
    MyClubSeasonEndResultBoxUI::Open({});
});

const bool showsResultBox = ClubGallery::Add("SeasonResultBox", [](const Ref<SceneObject>& stage) {
    MakeUpSeason(1, 18);
    auto box = UIBase::MakeUI<MyClubSeasonResultBoxUI>(stage, UIResc("Season", "MyClubSeasonResultBoxUI"));
    box->Apply({[box] { box->Shuts(); }});
});
}  // namespace
