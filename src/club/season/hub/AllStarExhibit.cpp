#include "club/scene/MyClubSceneUI.h"
#include "club/season/boards/SeasonGallery.h"
#include "club/season/hub/MyClubSeasonMatchMainSceneUI.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "ui/gallery/ClubGallery.h"

// The hub before the all-star game, which takes half a season to reach.
static const bool showsAllStars = ClubGallery::Add("SeasonAllStars", [](const Ref<SceneObject>& stage) {
    using namespace MyClub::Season;
    constexpr int level = 3, rounds = 8, marked = 37;
    ScheduleManager& league = MakeUpSeason(level, rounds);
    league.Reset(SeriesType::PennantRace, marked, MatchState::Waiting);
    league.ApplyNextRound();
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::SeasonMatchMain));
    UIBase::MakeUI<MyClubSeasonMatchMainSceneUI>(stage, screen)->Apply();
});
