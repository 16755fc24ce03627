#include "cards/utility/TextUtility.h"
#include "texts/Market.h"
#include "ui/gallery/ClubGallery.h"
#include "ui/reward/RewardEffectBoxUI.h"

static const bool showsMissionReward = ClubGallery::Add("MissionReward", [](const Ref<SceneObject>&) {
    constexpr int gold = 1, scoutPack = 30;
    RewardEffectBoxUI::SetInfo show;
    show.SetExp(Texts::earnedExperience, 50, 0, 1, 1);
    show.missionSetInfo.titleID = Texts::missionComplete;
    show.missionSetInfo.desc = Manage::Utility::GetStringFormat(Texts::missionRewardInMail, "No. 1 Found your club");
    show.missionSetInfo.lst = {{gold, 1000}, {scoutPack, 1}};
    RewardEffectBoxUI::Open(show);
});
