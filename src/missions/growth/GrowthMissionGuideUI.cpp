#include "missions/growth/GrowthMissionGuideUI.h"

#include "facts/missions/MissionTables.h"
#include "runtime/asset/Assets.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"

COMPONENT(GrowthMissionGuideUI)
POPUP(GrowthMissionGuideUI, 11, Popup::Show, 1000, UIResc(1031), true)

static std::string ShownKey(const MissionGrowData& mission) {
    return Format("GrowthMissionTutorial : {0}", mission.descKey());
}

void GrowthMissionGuideUI::LeadTo(const Mission::Growth::GrowthBase& data) {
    AppMove::Action(data.mission->sceneType);
    On(data);
}

void GrowthMissionGuideUI::On(const Mission::Growth::GrowthBase& data) {
    auto popup = MainUI::InactiveUI<GrowthMissionGuideUI>(UI::GrowthMissionGuideUI);
    if (popup && data.mission->descResc != "-" && !IsLoaded(*data.mission)) popup->Apply(*data.mission);
}

bool GrowthMissionGuideUI::IsLoaded(const MissionGrowData& mission) {
    return KeyValueStore::Settings().GetInt(ShownKey(mission)) == mission.descKey();
}

void GrowthMissionGuideUI::Apply(const MissionGrowData& mission) {
    auto picture = Assets::Load<Sprite>("Tutorial/" + mission.descResc);
    if (!picture) return;
    UIUtil::SetImage(sprite_Desc, picture);
    UIUtil::SetText(label_Name, Mission::Growth::Utility::GetGrowthNameString(mission));
    UIUtil::SetText(label_Desc, mission.descID);
    SetActive(true);
    object().SetLast();
    KeyValueStore::Settings().SetInt(ShownKey(mission), mission.descKey());
}
