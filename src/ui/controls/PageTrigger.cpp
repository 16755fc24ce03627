/*
 * Switches pages by activating one, deactivating the others and calling Apply on the one shown.
 * Init has to run first, for it links each tab to the page of the same index.
 */
#include "ui/controls/PageTrigger.h"

#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(PageUnit)
COMPONENT(PageTrigger)

void PageTrigger::Init() {
    for (auto& page : pages)
        if (page) page->Init();
    for (int i = 0; auto& tab : tabs) {
        // i is captured by value, so each tab keeps its own number.
        tab->onChange.Add(Bind(this, [this, i](bool isOn) {
            if (isOn) ChangePage(i);
        }));
        ++i;
    }
}

void PageTrigger::SelectTab(int tab) {
    auto& toggle = tabs[size_t(tab)];
    // Setting a toggle that is already on can't be relied on to raise onChange, so the page is
    // applied directly.
    if (toggle->isOn()) return ChangePage(tab);
    toggle->SetOn(true);
}

void PageTrigger::ChangePageBase(int page) {
    for (int i = 0; i < int(pages.size()); ++i) UIUtil::SetActive(pages[size_t(i)], i == page);
    currPage = page;
}

void PageTrigger::ChangePage(int page) {
    ChangePageBase(page);
    if (auto current = currPageUnit()) current->Apply();
}

void PageTrigger::ChangePage(int page, const PageUnit::Datas& datas) {
    ChangePageBase(page);
    if (auto current = currPageUnit()) current->Apply(datas);
}

Ref<PageUnit> PageTrigger::currPageUnit() const {
    return currPage >= 0 && size_t(currPage) < pages.size() ? pages[size_t(currPage)] : Ref<PageUnit>();
}
