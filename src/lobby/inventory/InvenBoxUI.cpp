/*
 * Shows the items of one tab and one filter in rows, and the chosen one beside them. Tab, filter
 * and choice are shared state: the handlers change them and then call ApplyItems, which fetches
 * the list, checks the choice and has the rows filled through ApplyRow. Choosing an item only
 * moves the mark, without fetching anything.
 */
#include "lobby/inventory/InvenBoxUI.h"

#include "facts/mail/InvenTables.h"
#include "lobby/inventory/InvenBoxItemUI.h"
#include "lobby/inventory/InvenListItemGroupUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(InvenBoxUI)

void InvenBoxUI::Init() {
    std::vector<std::string> kinds;
    for (auto& filter : InvenFilterTBL::GetDatas()) kinds.push_back(filter.kindName);
    dropdown_Filter->SetOptions(kinds);
}

// Nothing is drawn here; the next Apply shows the result.
void InvenBoxUI::Reset() {
    curTab = filterIndex = 0;
    curItemBase = nullptr;
}

void InvenBoxUI::Apply(int tab) {
    curTab = tab;
    curItemBase = nullptr;
    dropdown_Filter->SetValue(filterIndex);
    ApplyItems();
}

// The choice isn't cleared as it is in Apply, so it survives as long as the item is still in the
// list.
void InvenBoxUI::Refresh() { unit_Scroll->FillAgain(Bind(this, &InvenBoxUI::ApplyItems)); }

std::vector<Shared<ItemBase>> InvenBoxUI::GetItems() const {
    ItemManager::Filter filter;
    // A negative index becomes a huge size_t, so one check covers both ends. Out of range, that
    // part of the filter stays at its default.
    if (auto tabs = InvenCategoryTBL::GetList(); size_t(curTab) < tabs.size())
        filter.gameMode = tabs[size_t(curTab)]->itemCategory;
    if (auto kinds = InvenFilterTBL::GetDatas(); size_t(filterIndex) < kinds.size())
        filter.kind = kinds[size_t(filterIndex)].itemKind;
    return ItemManager::Inst().GetItems(filter);
}

void InvenBoxUI::ApplyItems() {
    constexpr int perRow = InvenListItemGroupUI::CELL_COUNT;
    currItemList = GetItems();
    if (!std::ranges::count(currItemList, curItemBase)) curItemBase = nullptr;  // used up, or run out
    // Rounds up, so a part-filled row counts: with five to a row, 11 items give 15 / 5 = 3 rows,
    // and none give 4 / 5 = 0, which shows go_Empty.
    const int rows = (int(currItemList.size()) + perRow - 1) / perRow;
    UIUtil::SetActive(go_Empty, !rows);
    unit_Scroll->ShowList<InvenListItemGroupUI>(rows, Bind(this, &InvenBoxUI::ApplyRow));
    ui_Item->Apply(curItemBase);
}

void InvenBoxUI::ApplyRow(InvenListItemGroupUI& row, int index) {
    row.Apply(currItemList, index, Bind(this, &InvenBoxUI::OnSelectItem));
    // A row filled afresh has to be told the choice again, or the mark could be missing or left on
    // the wrong cell.
    row.SetSelect(curItemBase);
}

void InvenBoxUI::OnSelectItem(const Shared<ItemBase>& item) {
    curItemBase = item;
    ui_Item->Apply(item);
    // An index may have no row to find, so each is checked before it is marked.
    for (int i = 0; i < unit_Scroll->count(); ++i)
        if (auto row = unit_Scroll->FindItem<InvenListItemGroupUI>(i)) row->SetSelect(item);
}

void InvenBoxUI::OnSelectSubTab(int tab) {
    if (tab == curTab) return;
    curTab = tab;
    curItemBase = nullptr;
    ApplyItems();
    // The owner hears of a new tab only; a new filter stays within the page.
    onRefresh();
}

void InvenBoxUI::OnDropdownFiltering(int index) {
    // Apply sets the dropdown to filterIndex itself, and this check keeps such a value from
    // fetching the list twice or making a sound.
    if (index == filterIndex) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    filterIndex = index;
    curItemBase = nullptr;
    ApplyItems();
}

void InvenBoxUI::OnClickUseItem() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onUseItem(curItemBase);
}
