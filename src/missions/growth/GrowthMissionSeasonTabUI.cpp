#include "missions/growth/GrowthMissionSeasonTabUI.h"

#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(GrowthMissionSeasonTabUI)

void GrowthMissionSeasonTabUI::Apply(const Row<MissionGrowGroupData>& data) {
    seasonData = data;
    object().name = Format("Season{0}", data->orderBy);
    UIUtil::SetText(label_Name, data->titleID);
}

void GrowthMissionSeasonTabUI::Adjust(int shownSeasonTID) {
    bool isShown = seasonData->tID == shownSeasonTID;
    label_Name->SetColorOption(isShown ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetActive(sprite_Line, isShown);
    UIUtil::SetActive(go_Noti, MissionManager::Inst().growthMission.IsNotice(seasonData->tID));
}

void GrowthMissionSeasonTabUI::OnClickSeason() {
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickSeason(seasonData->tID);
}
