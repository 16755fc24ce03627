#include "missions/growth/MissionGuideTutorialUI.h"

#include "facts/missions/MissionTables.h"
#include "missions/growth/MissionGuideUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(MissionGuideTutorialUI)

void MissionGuideTutorialUI::Open(const Mission::Growth::GrowthSeason& season) {
    UIUtil::SetImage(image_Mission, UIUtil::GetAtlas("MainMenu"), season.tblData->rescName_l);
    SetActive(true);
}

void MissionGuideTutorialUI::OnTutorialClose() {
    AppSound::PlayUISound(UIEffectSound::SceneTouch);
    SetActive(false);
    MissionGuideUI::EffectRefresh();
}
