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

void InvenBoxUI::Apply(int tab) {
    setInfo.SetTab(tab);
    dropdown_Filter->SetValue(setInfo.filterIndex);
    ApplyItems();
}

void InvenBoxUI::Refresh() { unit_Scroll->FillAgain(Bind(this, &InvenBoxUI::ApplyItems)); }

void InvenBoxUI::ApplyItems() {
    constexpr int perRow = InvenListItemGroupUI::CELL_COUNT;
    currItemList = setInfo.GetItems();
    if (!std::ranges::count(currItemList, setInfo.curItemBase)) setInfo.curItemBase = nullptr;  // used up, or run out
    const int rows = (int(currItemList.size()) + perRow - 1) / perRow;
    UIUtil::SetActive(go_Empty, !rows);
    unit_Scroll->ShowList<InvenListItemGroupUI>(rows, Bind(this, &InvenBoxUI::ApplyRow));
    ui_Item->Apply(setInfo.curItemBase);
}

void InvenBoxUI::ApplyRow(InvenListItemGroupUI& row, int index) {
    row.Apply(currItemList, index, Bind(this, &InvenBoxUI::OnSelectItem));
    row.SetSelect(setInfo.curItemBase);
}

void InvenBoxUI::OnSelectItem(const Shared<ItemBase>& item) {
    setInfo.curItemBase = item;
    ui_Item->Apply(item);
    for (int i = 0; i < unit_Scroll->count(); ++i)
        if (auto row = unit_Scroll->FindItem<InvenListItemGroupUI>(i)) row->SetSelect(item);
}

void InvenBoxUI::OnSelectSubTab(int tab) {
    if (tab == setInfo.curTab) return;
    setInfo.SetTab(tab);
    ApplyItems();
    onRefresh();
}

void InvenBoxUI::OnDropdownFiltering(int index) {
    if (index == setInfo.filterIndex) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    setInfo.SetFilter(index);
    ApplyItems();
}

void InvenBoxUI::OnClickUseItem() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onUseItem(setInfo.curItemBase);
}
