#include "cards/utility/TextUtility.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/reward/RewardEffectBoxUI.h"

static const bool showsMissionReward = ClubGallery::Add("MissionReward", [](const Ref<SceneObject>&) {
    constexpr int expDesc = 990860, missionTitle = 990861, missionDesc = 990862, gold = 1, scoutPack = 30;
    RewardEffectBoxUI::SetInfo show;
    show.SetExp(expDesc, 50, 0, 1, 1);
    show.missionSetInfo.titleID = missionTitle;
    show.missionSetInfo.desc = Manage::Utility::GetStringFormat(missionDesc, "No. 1 Found your club");
    show.missionSetInfo.lst = {{gold, 1000}, {scoutPack, 1}};
    RewardEffectBoxUI::Open(show);
});
