#include "club/season/boards/records/LeagueSeasonPlayerRecordUI.h"

#include "cards/records/RecordUtility.h"
#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonPlayerRecItemUI)
COMPONENT(LeagueSeasonPlayerRecordUI)

static ColorUnit::State SortLook(bool isSorted) {
    return isSorted ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
}

void LeagueSeasonPlayerRecItemUI::Apply(int index, const List::Entry& entry, const List& list) {
    go_Stripe->SetActive(index % 2 == 1);
    go_MyPlayer->SetActive(entry.isOwn && list.isAllTeams);
    unit_Player->Apply(entry.pBase);
    unit_Team->Apply(entry.teamTID);
    auto columns = list.columns();
    for (size_t i = 0; i < text_Values.size(); ++i) {
        UIUtil::SetActive(text_Values[i], i < columns.size());
        if (i >= columns.size()) continue;
        UIUtil::SetText(text_Values[i], Manage::Record::Utility::GetRecordValueString(columns[i], entry.record.get()));
        text_Values[i]->SetColorOption(SortLook(columns[i] == list.sortColumn));
    }
}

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

void LeagueSeasonPlayerRecordUI::Refresh() {
    constexpr int moreFigures = 939053, mainFigures = 939054;
    ShowHeads();
    filterList = list.Select(isQualifiedOnly());
    unit_Scroll->ShowList<LeagueSeasonPlayerRecItemUI>(int(filterList.size()),
                                                       Bind(this, &LeagueSeasonPlayerRecordUI::UpdateItem));
    go_Empty->SetActive(filterList.empty());
    UIUtil::SetText(text_ChangePage, list.isSecondPage ? mainFigures : moreFigures);
}

void LeagueSeasonPlayerRecordUI::ShowHeads() {
    constexpr int usualOrder = 939051, reversed = 939052;
    auto columns = list.columns();
    for (size_t i = 0; i < text_RecNames.size(); ++i) {
        text_RecNames[i]->object().parent()->SetActive(i < columns.size());
        if (i >= columns.size()) continue;
        bool isSorted = columns[i] == list.sortColumn;
        UIUtil::SetText(text_RecNames[i], isSorted ? "{0} {1}" : "{0}",
                        Manage::Record::Utility::GetRecordName(columns[i]),
                        Manage::Utility::GetString(list.isReversed ? reversed : usualOrder));
        text_RecNames[i]->SetColorOption(SortLook(isSorted));
    }
}

void LeagueSeasonPlayerRecordUI::OnClickSort(int column) {
    list.ChangeSort(list.columns()[size_t(column)]);
    AppSound::PlayUISound(UIEffectSound::Ok);
    Refresh();
}

void LeagueSeasonPlayerRecordUI::OnClickChangePage() {
    list.isSecondPage = !list.isSecondPage;
    AppSound::PlayUISound(UIEffectSound::Ok);
    Refresh();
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
