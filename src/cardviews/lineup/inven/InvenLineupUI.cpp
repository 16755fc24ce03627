#include "cardviews/lineup/inven/InvenLineupUI.h"

#include "cards/Roster.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/lineup/CardFilter.h"
#include "cardviews/lineup/inven/InvenLineupCardSetUI.h"
#include "cardviews/lineup/inven/InvenLineupTopUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(InvenLineupUI)

void InvenLineupUI::SetInfo::Reset() {
    *this = {.rosterType = rosterType,
             .isMultiSelect = rosterType == RosterType::Inven || isMultiSelect,
             .onSelectPlayer = onSelectPlayer,
             .onLongPressPlayer = onLongPressPlayer,
             .onSelPosSort = onSelPosSort,
             .onOpenRegistBox = onOpenRegistBox};
}

bool InvenLineupUI::SetInfo::IsSame(const PlayerBase& card) const {
    return std::ranges::count(selectedList, card.playerTID(), &PlayerBase::playerTID) > 1;
}

PlayerList InvenLineupUI::SetInfo::filterSelList() const {
    PlayerList single = selectedList;
    std::erase_if(single, [&](auto& card) { return IsSame(*card); });
    return single;
}

void InvenLineupUI::Apply(const Shared<SetInfo>& info) {
    mSetInfo = info;
    if (!info || !info->teamRoster) return;
    topUI->onFilter = Bind(this, &InvenLineupUI::OnFilter);
    topUI->onStatSort = Bind(this, &InvenLineupUI::OnStatSort);
    topUI->Apply(info->currentPosSort, info->currentStatSort);
    topUI->SetCount(info->teamRoster->GetCount(info->rosterType), capacity());

    cards = LineupUI::FilterAndSort(info->teamRoster->GetPlayers(info->rosterType), info->currentPosSort,
                                    info->currentStatSort);
    Card::Utility::InActiveNewCardState(cards);
    // Gifts and the automatic lineup can fill a list beyond its capacity.
    int places = std::max(capacity(), int(cards.size()));
    int perRow = unitScroll->itemObject()->Get<InvenLineupCardSetUI>()->childCount();
    unitScroll->ShowList<InvenLineupCardSetUI>((places + perRow - 1) / perRow, Bind(this, &InvenLineupUI::FillRow));
}

void InvenLineupUI::Refresh() {
    unitScroll->FillAgain([this] { Apply(mSetInfo); });
}

int InvenLineupUI::capacity() const {
    const Roster& roster = *mSetInfo->teamRoster;
    return mSetInfo->rosterType == RosterType::Storage ? roster.storageMaxCount() : roster.invenMaxCount();
}

void InvenLineupUI::FillRow(InvenLineupCardSetUI& row, int index) {
    if (!mSetInfo || !mSetInfo->teamRoster) return;
    if (!row.onSelectPlayer) {
        row.onSelectPlayer = Bind(this, &InvenLineupUI::OnSelectPlayer);
        row.onLongPress = Bind(this, &InvenLineupUI::OnLongPress);
    }
    row.onSelectEmpty = mSetInfo->onOpenRegistBox;
    row.Apply(cards, mSetInfo->selectedList, capacity(), index * row.childCount());
}

bool InvenLineupUI::IsSelected(const PlayerBase& card) const {
    return std::ranges::count(mSetInfo->selectedList, card.cardUID, &PlayerBase::cardUID) > 0;
}

void InvenLineupUI::Select(const Shared<PlayerBase>& card, bool isSelected) {
    PlayerList& selected = mSetInfo->selectedList;
    std::erase_if(selected, [&](auto& other) { return !mSetInfo->isMultiSelect || other->cardUID == card->cardUID; });
    if (isSelected) selected.push_back(card);
    for (int i = 0; i < unitScroll->count(); ++i) unitScroll->FindItem<InvenLineupCardSetUI>(i)->SetSelect(selected);
}

void InvenLineupUI::OnSelectPlayer(Shared<PlayerBase> card) {
    bool isChosen = !IsSelected(*card);
    Select(card, isChosen);
    AppSound::PlayUISound(isChosen ? UIEffectSound::Select : UIEffectSound::UnSelect);
    mSetInfo->onSelectPlayer(card);
}

void InvenLineupUI::OnLongPress(Shared<PlayerBase> card) {
    if (IsSelected(*card)) return mSetInfo->onLongPressPlayer(nullptr);
    Select(card, true);
    mSetInfo->onLongPressPlayer(card);
}

void InvenLineupUI::OnFilter(LineupUI::InvenFilter filter) {
    mSetInfo->currentPosSort = filter;
    mSetInfo->currentStatSort = 0;
    mSetInfo->ClearCardList();
    Apply(mSetInfo);
    mSetInfo->onSelPosSort();
}

void InvenLineupUI::OnStatSort(int sort) {
    mSetInfo->currentStatSort = sort;
    Apply(mSetInfo);
}
