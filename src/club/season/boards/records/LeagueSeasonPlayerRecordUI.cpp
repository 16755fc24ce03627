#include "club/season/boards/records/LeagueSeasonPlayerRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"

COMPONENT(LeagueSeasonPlayerRecordUI)

void LeagueSeasonPlayerRecordUI::Apply(const MyClub::Season::ScheduleManager& league, RecordType kind) {
    constexpr int ownClub = 939049, allClubs = 939050;
    constexpr int pitcherRule = 939055, batterRule = 939057, qualifiedPitchers = 939073, qualifiedBatters = 939074;
    list = {league, kind};
    dropDown_Filter->SetOptions({Manage::Utility::GetString(ownClub), Manage::Utility::GetString(allClubs)});
    dropDown_Filter->SetValue(0);
    toggle_Regulation->SetOn(isQualifiedOnly());
    UIUtil::SetButtonName(toggle_Regulation, list.isBatter ? qualifiedBatters : qualifiedPitchers);
    ui_ToolTip->Apply(list.isBatter ? batterRule : pitcherRule, ToolTipUI::Pivot::LeftTop);
    Refresh();
}

bool LeagueSeasonPlayerRecordUI::isQualifiedOnly() const {
    return list.isBatter ? GameSetting::isSeasonRegulationBats : GameSetting::isSeasonRegulationOuts;
}

void LeagueSeasonPlayerRecordUI::OnChangeDropDown(int index) {
    if (list.isAllTeams == (index == 1)) return;
    list.isAllTeams = index == 1;
    Refresh();
}

void LeagueSeasonPlayerRecordUI::OnChangeRegulation(bool isOn) {
    if (isOn == isQualifiedOnly()) return;
    GameSetting::UpdateSetting(list.isBatter ? SettingType::SeasonRegulationBats : SettingType::SeasonRegulationOuts,
                               isOn);
    AppSound::PlayUISound(UIEffectSound::Ok);
    Refresh();
}
