#include "club/season/boards/records/PlayerRecordTableUI.h"

#include "cards/records/RecordUtility.h"
#include "cards/utility/TextUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "texts/SeasonBoards.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/UnitScrollRectUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(LeagueSeasonPlayerRecItemUI)
COMPONENT(PlayerRecordTableUI)

static ColorUnit::State SortLook(bool isSorted) {
    return isSorted ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0;
}

void LeagueSeasonPlayerRecItemUI::Apply(int index, const List::Entry& entry, const List& list) {
    go_Stripe->SetActive(index % 2 == 1);
    UIUtil::SetActive(go_MyPlayer, entry.isOwn && list.isAllTeams);
    unit_Player->Apply(entry.pBase);
    if (unit_Team) unit_Team->Apply(entry.teamTID);
    auto columns = list.columns();
    for (size_t i = 0; i < text_Values.size(); ++i) {
        UIUtil::SetActive(text_Values[i], i < columns.size());
        if (i >= columns.size()) continue;
        UIUtil::SetText(text_Values[i], Manage::Record::Utility::GetRecordValueString(columns[i], entry.record.get()));
        text_Values[i]->SetColorOption(SortLook(columns[i] == list.sortColumn));
    }
}

void PlayerRecordTableUI::Show(bool isQualifiedOnly) {
    ShowHeads();
    filterList = list.Select(isQualifiedOnly);
    unit_Scroll->ShowList<LeagueSeasonPlayerRecItemUI>(int(filterList.size()),
                                                       Bind(this, &PlayerRecordTableUI::UpdateItem));
    go_Empty->SetActive(filterList.empty());
    UIUtil::SetText(text_ChangePage, list.isSecondPage ? Texts::mainFigures : Texts::moreFigures);
}

void PlayerRecordTableUI::ShowHeads() {
    auto columns = list.columns();
    for (size_t i = 0; i < text_RecNames.size(); ++i) {
        text_RecNames[i]->object().parent()->SetActive(i < columns.size());
        if (i >= columns.size()) continue;
        bool isSorted = columns[i] == list.sortColumn;
        UIUtil::SetText(text_RecNames[i], isSorted ? "{0}{1}" : "{0}",
                        Manage::Record::Utility::GetRecordName(columns[i]),
                        Manage::Utility::GetString(list.isReversed ? Texts::sortedUp : Texts::sortedDown));
        text_RecNames[i]->SetColorOption(SortLook(isSorted));
    }
}

void PlayerRecordTableUI::OnClickSort(int column) {
    list.ChangeSort(list.columns()[size_t(column)]);
    AppSound::PlayUISound(UIEffectSound::Ok);
    Refresh();
}

void PlayerRecordTableUI::OnClickChangePage() {
    list.isSecondPage = !list.isSecondPage;
    AppSound::PlayUISound(UIEffectSound::Ok);
    Refresh();
}
