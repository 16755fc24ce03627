#include "lobby/profile/UserInfoGroupUI.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/widgets/UserRankListItemUI.h"

static const bool areAccountRowsShown[] = {
    ClubGallery::Add("RankedAccount",
                     [](const Ref<SceneObject>& stage) {
                         UIBase::MakeUI<UserRankListItemUI>(stage, UIResc("MainMenu", "UserRankListItemUI"))
                             ->Apply(1, {.emblemTID = 5, .name = "OldGlove", .value = "3,240", .rank = 1});
                     }),
    ClubGallery::Add("AccountLevel", [](const Ref<SceneObject>& stage) {
        UIBase::MakeUI<UserInfoGroupUI>(stage, UIResc("MainMenu", "UserInfoGroupUI"))
            ->Apply({0, 8, "NadiaF", 220, 760});
    })};
