// The league's pages at stages that take long to reach, and a panel to which no road leads.
#include "club/scene/MyClubSceneUI.h"
#include "club/season/boards/MyClubSeasonInfoSceneUI.h"
#include "club/season/boards/MyClubSeasonRecordSceneUI.h"
#include "club/season/boards/SeasonGallery.h"
#include "club/season/boards/awards/LeagueSeasonAwardRacePageUI.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "ui/gallery/ClubGallery.h"

namespace MyClub::Season {
namespace {
constexpr int exhibitLevel = 1, exhibitRounds = 12;

void ShowLeague(const Ref<SceneObject>& stage) {
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::SeasonInfo));
    UIBase::MakeUI<MyClubSeasonInfoSceneUI>(stage, screen)->Apply();
}

const bool showsOpeningDay = ClubGallery::Add("LeagueOpeningDay", [](const Ref<SceneObject>& stage) {
    MakeUpSeason(exhibitLevel, 0);
    ShowLeague(stage);
});

const bool showsPennantRace = ClubGallery::Add("LeaguePennantRace", [](const Ref<SceneObject>& stage) {
    MakeUpSeason(exhibitLevel, exhibitRounds);
    ShowLeague(stage);
});

const bool showsBracket = ClubGallery::Add("LeaguePostSeason", [](const Ref<SceneObject>& stage) {
    MakeUpPostSeason(SeriesType::PostSeason_A, 2, 2);
    ShowLeague(stage);
});

const bool showsBracketOnly = ClubGallery::Add("LeagueOctober", [](const Ref<SceneObject>& stage) {
    constexpr int postSeasonOnly = 7;
    ScheduleManager& league = MakeUpSeason(postSeasonOnly, 0);
    league.SeedByStandings();
    league.Reset(SeriesType::PostSeason_C, 1, MatchState::Waiting);
    ShowLeague(stage);
});

const bool showsRecords = ClubGallery::Add("LeagueRecords", [](const Ref<SceneObject>& stage) {
    MakeUpSeason(exhibitLevel, exhibitRounds);
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::SeasonRecord));
    UIBase::MakeUI<MyClubSeasonRecordSceneUI>(stage, screen)->Apply();
});

template <AwardPage page>
void ShowAwardPages(const Ref<SceneObject>& stage) {
    UIBase::MakeUI<LeagueSeasonAwardRacePageUI>(stage, UIResc("LeagueSeason", "LeagueSeasonAwardRacePageUI"))
        ->Apply(MakeUpSeason(exhibitLevel, exhibitRounds), page);
}

const bool showsAwardPages = ClubGallery::Add("LeaguePitcherPages", ShowAwardPages<AwardPage::Pitcher>) &&
                             ClubGallery::Add("LeagueBatterPages", ShowAwardPages<AwardPage::Batter>) &&
                             ClubGallery::Add("LeagueGlovePages", ShowAwardPages<AwardPage::GoldenGloves>);
}  // namespace
}  // namespace MyClub::Season
