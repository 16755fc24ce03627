/*
 * Makes a row of tabs once from a template, hands each its record and remembers the chosen one in
 * prevTabUI. Select only makes a tab act as if touched; the chosen look moves in Adjust, which
 * takes it from the former tab, gives it to the new one and then calls onSelect.
 */
#include "ui/widgets/UnitTabListUI.h"

#include "runtime/base/Format.h"
#include "runtime/object/Reflect.h"

COMPONENT(UnitTabListUI)

void UnitTabListUI::MakeTabs(int count) {
    if (!tabUIs.empty() || !tabUITemplate) return;
    for (int i = 0; i < count; ++i) {
        tabUIs.push_back(MakeUIWithPrefab<UnitTabUI>(&object(), &tabUITemplate->object()));
        tabUIs.back()->object().name = Format("Tab{0}", i);
    }
}

void UnitTabListUI::Init(int count, const std::vector<UnitTabUI::SetInfo>& setInfos) {
    displayCount = count;
    MakeTabs(count);
    SetData(setInfos);
}

void UnitTabListUI::SetData(const std::vector<UnitTabUI::SetInfo>& setInfos) {
    // Apply leaves each tab unchosen, so Adjust must not take the former one for chosen and return
    // early.
    prevTabUI = {};
    for (size_t i = 0; i < tabUIs.size(); ++i) {
        if (i < setInfos.size())
            tabUIs[i]->Apply(setInfos[i]);
        else
            tabUIs[i]->SetActive(false);
    }
}

void UnitTabListUI::Apply() {
    if (tabUIs.empty()) return;
    for (auto& tab : tabUIs) tab->Adjust(tab == tabUIs[0]);
    prevTabUI = tabUIs[0];
}

void UnitTabListUI::Adjust(int index) {
    if (index < 0 || size_t(index) >= tabUIs.size() || tabUIs[size_t(index)] == prevTabUI) return;
    if (prevTabUI) prevTabUI->Adjust(false);
    prevTabUI = tabUIs[size_t(index)];
    prevTabUI->Adjust(true);
    selectedSlot = index;
    onSelect(index);
}

void UnitTabListUI::Select(int index) {
    if (index < 0 || size_t(index) >= tabUIs.size()) return;
    // Without this the chosen tab would ignore the Select below, and its click couldn't run again.
    if (prevTabUI) prevTabUI->UnSelect();
    tabUIs[size_t(index)]->Select();
}

void UnitTabListUI::SelectByIndex(int index) {
    // Walks over a copy, so a click that changes tabUIs can't upset the loop.
    for (auto& tab : std::vector(tabUIs)) {
        if (tab->index() != index) continue;
        if (tab == prevTabUI) return;
        tab->Select();
    }
}

void UnitTabListUI::Reset() {
    prevTabUI = {};
    for (auto& tab : tabUIs) {
        tab->Reset();
        tab->SetActive(false);
    }
}
