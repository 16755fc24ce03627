#include "missions/growth/GrowthMissionUI.h"

#include "facts/locks/ContentsID.h"
#include "facts/missions/MissionManager.h"
#include "facts/missions/MissionTables.h"
#include "missions/box/MissionBoxUI.h"
#include "missions/growth/GrowthMissionGuideUI.h"
#include "missions/growth/GrowthMissionSeasonTabUI.h"
#include "missions/growth/GrowthMissionSlotUI.h"
#include "protocol/lobby/ContentsLocks.h"
#include "protocol/missions/Growth.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/GrowthMissions.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(GrowthMissionUI)
RECORD(GrowthMissionUI::GrowthSeasonTabsUI)
RECORD(GrowthMissionUI::GrowthSeasonUI)

using Mission::Growth::GrowthState;

namespace {
const bool isGrowthTabAdded = MissionBoxUI::AddTab(MissionBoxUI::MissionTab::Growth,
                                                   {"GrowthMissionUI", &Mission::Growth::GrowthMission::changed});

void OnClickGrowthAction(const Mission::Growth::GrowthBase& data) {
    if (data.state == GrowthState::Reward) Net::GProtocol::OnSend_R_MISSION_GROW_REWARD(data.mission->seasonTID);
    if (data.state == GrowthState::Doing) GrowthMissionGuideUI::LeadTo(data);
}
}  // namespace

void GrowthMissionUI::Apply(int subTab) {
    auto& book = MissionManager::Inst().growthMission;
    uiTabs.Apply(Bind(this, &GrowthMissionUI::OnClickSeasonTab));
    currSeason = book.Find(subTab) || book.Missions.empty() ? subTab : book.Missions.front().tblData->tID;
}

void GrowthMissionUI::Refresh() {
    OnClickSeasonTab(currSeason);
    Net::GProtocol::OnSend_R_MOVE_CONTENTS(ContentsID::missions);
}

void GrowthMissionUI::OnClickSeasonTab(int seasonTID) {
    currSeason = seasonTID;
    uiSeason.Apply(seasonTID, Bind(this, &GrowthMissionUI::OnClickSlot));
    uiTabs.Adjust(seasonTID);
}

void GrowthMissionUI::GrowthSeasonTabsUI::Apply(const Action<int>& onClickSeason) {
    constexpr size_t seenAtOnce = 6;
    uiScrollRect->RemoveAll();
    lstItem.clear();
    for (auto& season : MissionManager::Inst().growthMission.Missions) {
        auto tab = uiScrollRect->AddItem<GrowthMissionSeasonTabUI>();
        if (!tab) continue;
        tab->onClickSeason = onClickSeason;
        tab->Apply(season.tblData);
        lstItem.push_back(tab);
    }
    UIUtil::SetActive(sprite_Next, lstItem.size() > seenAtOnce);
    uiScrollRect->SetEnable(lstItem.size() > seenAtOnce);
}

void GrowthMissionUI::GrowthSeasonTabsUI::Adjust(int shownSeasonTID) {
    for (auto& tab : lstItem) tab->Adjust(shownSeasonTID);
}

void GrowthMissionUI::GrowthSeasonUI::Apply(int seasonTID, const Action<const GrowthBase&>& onClickSlot) {
    uiScrollRect->RemoveAll();
    lstItem.clear();
    auto* season = MissionManager::Inst().growthMission.Find(seasonTID);
    if (!season) return;
    seasonData = season->tblData;
    float position = 1;
    for (auto& mission : season->lst) {
        auto slot = uiScrollRect->AddItem<GrowthMissionSlotUI>();
        if (!slot) continue;
        slot->onClickSlot = onClickSlot;
        slot->onClickAction = OnClickGrowthAction;
        slot->Apply(mission, &mission == &season->lst.back());
        if (mission.isCurrent()) position = float(lstItem.size()) / float(season->lst.size());
        lstItem.push_back(slot);
    }
    if (!lstItem.empty()) uiScrollRect->scrollRect()->SetNormalizedPosition({position, 0});
    UIUtil::SetImage(image_Season, UIUtil::GetAtlas("MainMenu"), seasonData->rescName_l);
    UIUtil::SetText(label_SeasonName, seasonData->titleID);
    UIUtil::SetText(label_SeasonDesc, seasonData->descID);
    Describe(nullptr);
}

void GrowthMissionUI::GrowthSeasonUI::Adjust(const GrowthBase& touched) {
    Describe(touched.mission->tID == selMissionTID ? nullptr : &touched);
}

void GrowthMissionUI::GrowthSeasonUI::Describe(const GrowthBase* selected) {
    selMissionTID = selected ? selected->mission->tID : 0;
    for (auto& slot : lstItem) slot->Adjust(selMissionTID);
    UIUtil::SetActive(go_Season, !selected);
    UIUtil::SetActive(go_Mission, selected != nullptr);
    if (!selected)
        return SetSlider(MissionManager::Inst().growthMission.GetDoingNo(seasonData->tID), int(lstItem.size()));
    UIUtil::SetText(label_MissionNo, Texts::growthStep, selected->mission->orderBy);
    UIUtil::SetText(label_MissionDesc, selected->mission->descID);
    SetSlider(selected->count, selected->mission->count);
}

void GrowthMissionUI::GrowthSeasonUI::SetSlider(int count, int target) {
    UIUtil::SetSlider(slider_Rate, count > 0 && target > 0 ? float(count) / float(target) : 0);
    UIUtil::SetText(label_Rate, Texts::growthProgress, count, target);
}
