#include "ui/gallery/ClubGallery.h"
#include "ui/widgets/UserRankListItemUI.h"

static const bool isRowShown = ClubGallery::Add("RankedAccount", [](const Ref<SceneObject>& stage) {
    UIBase::MakeUI<UserRankListItemUI>(stage, UIResc("MainMenu", "UserRankListItemUI"))
        ->Apply(1, {.emblemTID = 5, .name = "OldGlove", .value = "3,240", .rank = 1});
});
