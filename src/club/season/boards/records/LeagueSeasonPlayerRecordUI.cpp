#include "club/season/boards/records/LeagueSeasonPlayerRecordUI.h"

#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "texts/SeasonBoards.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"

COMPONENT(LeagueSeasonPlayerRecordUI)

void LeagueSeasonPlayerRecordUI::Apply(const MyClub::Season::ScheduleManager& league, RecordType kind) {
    list = {league, kind};
    dropDown_Filter->SetOptions(
        {Manage::Utility::GetString(Texts::onlyYourClub), Manage::Utility::GetString(Texts::allClubs)});
    dropDown_Filter->SetValue(0);
    toggle_Regulation->SetOn(isQualifiedOnly());
    UIUtil::SetButtonName(toggle_Regulation,
                          list.isBatter ? Texts::qualifiedBattersOnly : Texts::qualifiedPitchersOnly);
    ui_ToolTip->Apply(list.isBatter ? Texts::howBattersQualify : Texts::howPitchersQualify, ToolTipUI::Pivot::LeftTop);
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
