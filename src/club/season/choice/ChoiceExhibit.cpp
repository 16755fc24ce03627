#include "club/season/boards/SeasonGallery.h"
#include "club/season/choice/MyClubSeasonMatchSelectBoxUI.h"
#include "ui/gallery/ClubGallery.h"

// The one level that opens this box hides its skip and its count.
static const bool showsMatchSelect = ClubGallery::Add("SeasonMatchSelect", [](const Ref<SceneObject>&) {
    MyClub::Season::MakeUpSeason(1, 3);
    MyClubSeasonMatchSelectBoxUI::Open({});
});
