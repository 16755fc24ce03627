#include "cardviews/lineup/list/LineupManageSubLitUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/lineup/CardFilter.h"
#include "cardviews/lineup/LineupPlace.h"
#include "cardviews/lineup/list/LineupManageCardUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(LineupManageSubLitUI)

namespace {
// A tab's filters are a part of those of all cards.
int SubFilterCount(bool isBatter) { return isBatter ? +LineupUI::BatterFilter::Max : +LineupUI::PitcherFilter::Max; }
LineupUI::InvenFilter SubFilter(int index, bool isBatter) {
    return LineupUI::InvenFilter(+(isBatter ? LineupUI::InvenFilter::C : LineupUI::InvenFilter::SP) + index - 1);
}
}  // namespace

void LineupManageSubLitUI::Apply(const Shared<LineupUI::SetInfo>& info) {
    setInfo = info;
    Refresh();
}

void LineupManageSubLitUI::FillAgain(const Action<>& fill) { unitScroll->FillAgain(fill); }

void LineupManageSubLitUI::Refresh() {
    if (!setInfo || !isActive()) return;
    ApplyScroll();
    ApplyFilter();
    ApplySorter();
}

bool LineupManageSubLitUI::isFilterLocked() const {
    auto& source = setInfo->changeInfo.changeSrcPlayer;
    return source && !source->isPitcher() && LineupUI::FieldPosition(*source) != PlayerPosition::DH;
}

PlayerPosition LineupManageSubLitUI::wantedPosition() const {
    return isFilterLocked() ? LineupUI::FieldPosition(*setInfo->changeInfo.changeSrcPlayer) : PlayerPosition::Max;
}

bool LineupManageSubLitUI::Filtering(const PlayerBase& card) const {
    if (isFilterLocked()) return card.IsPlayerablePosition(wantedPosition());
    int index = setInfo->currentFilter;
    bool isBatter = setInfo->isBatter();
    if (index == 0) return true;
    if (index < 0 || index >= SubFilterCount(isBatter)) return false;
    PlayerPosition position = LineupUI::PositionOf(SubFilter(index, isBatter));
    // No card has a grade as a designated hitter.
    return isBatter && position != PlayerPosition::DH ? card.IsPlayerablePosition(position) : card.IsMainPos(position);
}

void LineupManageSubLitUI::ApplyScroll() {
    cards = setInfo->GetSubPlayerList();
    size_t total = cards.size();
    std::erase_if(cards, [&](auto& card) { return !Filtering(*card); });
    LineupUI::SortByValue(cards, [&](const PlayerBase& card) {
        return LineupUI::GetGraphStat(setInfo->currentSort, card, setInfo->isBatter());
    });
    Card::Utility::InActiveNewCardState(cards);
    unitScroll->ShowList<LineupManageCardUI>(int(cards.size()), Bind(this, &LineupManageSubLitUI::UpdateItem));
    ShowCount(total);
}

void LineupManageSubLitUI::ShowCount(size_t total) {
    goNone->SetActive(cards.empty());
    bool isFarm = setInfo->subTab == LineupUI::SubTab::Storage;
    UIUtil::SetText(
        txtNoneDesc,
        total > 0 ? Texts::noPlayerMatchesFilter
        : isFarm  ? Texts::noneOnFarm
                  : Texts::noneInInventory,
        Manage::Utility::GetString(setInfo->isBatter() ? Texts::battersInSentence : Texts::pitchersInSentence));

    UIUtil::SetActive(txtCount, !cards.empty());
    PlayerPosition wanted = wantedPosition();
    UIUtil::SetText(txtCount, wanted == PlayerPosition::Max ? Texts::playersShown : Texts::playersAbleToPlay,
                    int(cards.size()), int(total), Manage::Utility::GetPositionNameENG(wanted));
}

void LineupManageSubLitUI::UpdateItem(LineupManageCardUI& item, int index) {
    if (!setInfo) return;
    item.Apply(*setInfo, cards[size_t(index)], false);
    if (!item.onSelectPlayer)
        item.onSelectPlayer = Bind(this, [this](Shared<PlayerBase> card) { onSelectPlayer(card); });
    ShowPicks(item, setInfo->srcUniqueID(), setInfo->dstUniqueID());
}

void LineupManageSubLitUI::ShowPicks(LineupManageCardUI& item, int srcUID, int dstUID) {
    item.SetSelect(item.cardUID() == srcUID, LineupUI::CardSelect::Main);
    item.SetSelect(item.cardUID() == dstUID, LineupUI::CardSelect::Sub);
}

void LineupManageSubLitUI::SetSelectCard(int srcUID, int dstUID) {
    for (int i = 0; i < unitScroll->count(); ++i)
        ShowPicks(*unitScroll->FindItem<LineupManageCardUI>(i), srcUID, dstUID);
}

void LineupManageSubLitUI::ApplyFilter() {
    using namespace Manage::Utility;
    std::vector<std::string> names;
    if (isFilterLocked()) {
        PlayerPosition wanted = wantedPosition();
        names = {GetStringFormat(wanted == PlayerPosition::Max ? Texts::anyPosition : Texts::canPlay,
                                 GetPositionNameENG(wanted))};
    } else {
        bool isBatter = setInfo->isBatter();
        names = {GetString(isBatter ? Texts::allBatters : Texts::allPitchers)};
        for (int i = 1; i < SubFilterCount(isBatter); ++i)
            names.push_back(LineupUI::FilterName(SubFilter(i, isBatter)));
    }
    dropdownFilter->SetOptions(names);
    dropdownFilter->SetInteractable(!isFilterLocked());
    if (!isFilterLocked()) dropdownFilter->SetValue(setInfo->currentFilter);
}

void LineupManageSubLitUI::ApplySorter() {
    std::vector<std::string> names;
    for (int sort = 0; sort < +LineupUI::PlayerSort::Max; ++sort)
        names.push_back(
            LineupUI::SortOption(LineupUI::GetGraphTypeName(LineupUI::PlayerSort(sort), setInfo->isBatter())));
    dropdownSorter->SetOptions(names);
    dropdownSorter->SetValue(+setInfo->currentSort);
}

void LineupManageSubLitUI::OnDropdownFiltering(int index) {
    if (setInfo && index != setInfo->currentFilter) onFiltering(index);
}

void LineupManageSubLitUI::OnDropdownSorting(int index) {
    if (setInfo && index != +setInfo->currentSort) onSorting(LineupUI::PlayerSort(index));
}
