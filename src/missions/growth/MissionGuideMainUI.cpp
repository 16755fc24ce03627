#include "missions/growth/MissionGuideMainUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "foundation/diagnostics/Attribution.h"
#include "missions/growth/GrowthRewardUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/GrowthMissions.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(MissionGuideMainUI)

namespace {
Row<MissionGrowGroupData> UnfinishedSeason(int orderBy) {
    auto* season = MissionManager::Inst().growthMission.FindByOrderBy(orderBy);
    return season && !season->isSeasonClear ? season->tblData : Row<MissionGrowGroupData>();
}

void NoteMilestone(int step) {
    for (int milestone : {1, 5, 10, 15})
        if (step == milestone) GameGlobal::AttributionEvent(Format("misson_step_{0}", step));
}
}  // namespace

void MissionGuideMainUI::Apply(const Mission::Growth::GrowthSeason& season) {
    lData = UnfinishedSeason(season.tblData->orderBy - 1);
    rData = UnfinishedSeason(season.tblData->orderBy + 1);
    SeasonImage(*season.tblData);
    ArrowSetting();
    if (auto* mission = season.FindDoingBase()) UISetting(*mission);
}

void MissionGuideMainUI::SeasonImage(const MissionGrowGroupData& season) {
    auto atlas = UIUtil::GetAtlas("MainMenu");
    UIUtil::SetText(Label_Season, season.titleID);
    UIUtil::SetImage(image_Mission_M, atlas, season.rescName_l);
    for (auto& [image, neighbour] : {std::pair(image_Mission_L, lData), std::pair(image_Mission_R, rData)}) {
        UIUtil::SetActive(image, bool(neighbour));
        if (neighbour) UIUtil::SetImage(image, atlas, neighbour->rescName_l);
    }
}

void MissionGuideMainUI::ArrowSetting() {
    auto& book = MissionManager::Inst().growthMission;
    UIUtil::SetActive(group_Arrow, book.FindClearSeasonCount() != int(book.Missions.size()) - 1);
    UIUtil::SetButtonEnabled(button_Arrow_L, bool(lData));
    UIUtil::SetButtonEnabled(button_Arrow_R, bool(rData));
    UIUtil::SetActive(group_Notice_L, lData && book.IsNotice(lData->tID));
    UIUtil::SetActive(group_Notice_R, rData && book.IsNotice(rData->tID));
}

void MissionGuideMainUI::UISetting(const Mission::Growth::GrowthBase& mission) {
    using namespace Mission::Growth;
    auto& row = *mission.mission;
    bool waits = mission.state == GrowthState::Reward;
    UIUtil::SetText(Label_MissionNo, "{0:D2}", row.orderBy);
    UIUtil::SetText(Label_MissionName,
                    Utility::GetGrowthNumNameString(row) +
                        Manage::Utility::GetStringFormat(Texts::guideProgress, mission.count, row.count));
    UIUtil::SetText(Label_MissionDesc, row.descID);
    uiReward->Apply(mission.reward());
    UIUtil::SetActive(button_Move, mission.state == GrowthState::Doing);
    UIUtil::SetActive(button_Reward, waits);
    image_Noti->SetColorOption(waits ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    if (waits) NoteMilestone(row.orderBy);
}

void MissionGuideMainUI::SwapTo(const Row<MissionGrowGroupData>& neighbour) {
    if (!neighbour) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    onChangePage(neighbour->tID);
}
