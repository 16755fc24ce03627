#include "lobby/panels/MainMenuTodayUI.h"

#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitLoopScrollUI.h"
#include "ui/widgets/UnitPaginationUI.h"

COMPONENT(MainMenuTodayUI)

void MainMenuTodayUI::Init() {
    if (!unitLoopScroll) return;
    unitLoopScroll->onChangingItem.RemoveAll();
    unitLoopScroll->onChangingItem.Add(Bind(this, &MainMenuTodayUI::OnChangeItem));
    curIndex = -1;
}

void MainMenuTodayUI::Apply() {
    if (unitLoopScroll) unitLoopScroll->Apply(int(itemTodayInfos.size()));
}

void MainMenuTodayUI::OnChangeItem(int index) {
    if (curIndex == index) return;
    curIndex = index;
    for (size_t i = 0; i < itemPaginations.size(); ++i)
        if (itemPaginations[i]) itemPaginations[i]->SetSelect(int(i) == index);
}
