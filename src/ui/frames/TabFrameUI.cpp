/*
 * Keeps a screen's main and sub tabs as descriptions, tracks which pair is chosen and gives copies
 * to the rows that show them. SetTab edits the descriptions, and Apply has to follow before the
 * main row knows of it. SelectTab settles on a pair that can be had, then Choose stores it in
 * currMain and currSub and clicks both. The rows report their own selections through onSelect,
 * which updates the same two numbers.
 */
#include "ui/frames/TabFrameUI.h"

#include "facts/locks/ContentsLock.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/TabFrameRC.h"
#include "ui/widgets/UnitTabListUI.h"

RECORD(TabFrameUI::MainTabUI)
COMPONENT(TabFrameUI)

namespace {
constexpr int mostAdded = 4;

// The tab of that number; the list grows as far as it may.
template <class Tabs>
typename Tabs::value_type* FindTab(Tabs& tabs, int number) {
    // Number 2 in an empty list makes three tabs, inactive until they are described. Number 4
    // makes none and gives null unless the list already holds it.
    if (number < 0) return nullptr;
    while (int(tabs.size()) <= number && number < mostAdded) tabs.emplace_back().active = false;
    // The pointer is good only until the list grows again.
    return number < int(tabs.size()) ? &tabs[size_t(number)] : nullptr;
}

void Describe(TabFrameUI::SubTabUI& tab, TabFrameUI::SubTabUI given) {
    // Title and id are replaced together, so a new literal title also clears an old id.
    if (given.titleStringTID > 0 || !given.title.empty()) {
        tab.titleStringTID = given.titleStringTID;
        tab.title = std::move(given.title);
    }
    if (given.icon) tab.icon = given.icon;
    if (given.contentsID) tab.contentsID = given.contentsID;
    if (given.onClickEvent.wired()) tab.onClickEvent = given.onClickEvent;
    if (given.onClickAction) tab.onClickAction = given.onClickAction;
    if (given.onClickIndex) tab.onClickIndex = given.onClickIndex;
    // An index of 0 looks the same as none given, so it is taken only when onClickIndex comes with
    // it.
    if (given.onClickIndex || given.index) tab.index = given.index;
    // These last four are replaced on each call, given or not, so a call meant to change just the
    // title also resets them.
    tab.notiTypes = std::move(given.notiTypes);
    tab.active = given.active;
    tab.buttonEnabled = given.buttonEnabled;
    tab.isSilent = given.isSilent;
}

// Turns a screen's own number into a position in the list. The first match wins, and an unknown
// number gives -1.
int WithIndex(const auto& tabs, int index) {
    auto found = std::ranges::find(tabs, index, &TabFrameUI::SubTabUI::index);
    return found == tabs.end() ? -1 : int(found - tabs.begin());
}

std::vector<TabFrameUI::SubTabUI> Shown(const auto& tabs, const Action<int>& onSelect) {
    // Main tabs lose their subTabUIs in this copy, and what is set below doesn't touch the stored
    // tabs.
    std::vector<TabFrameUI::SubTabUI> shown(tabs.begin(), tabs.end());
    for (size_t i = 0; i < shown.size(); ++i) {
        shown[i].order = int(i);
        shown[i].onSelect = onSelect;
        // A tab gets a division if an active one comes anywhere after it: for active, inactive,
        // active the first two get one and the last doesn't.
        shown[i].isViewDivision =
            std::any_of(shown.begin() + ptrdiff_t(i) + 1, shown.end(), [](auto& tab) { return tab.active; });
    }
    return shown;
}
}  // namespace

void TabFrameUI::Init() {
    if (!frameRc && frameTemplate) frameRc = UIBase::MakeUIWithPrefab<TabFrameRC>(&object(), &frameTemplate->object());
}

void TabFrameUI::SetTab(int mainTab, SubTabUI tab) {
    if (SubTabUI* place = FindTab(mainTabUIs, mainTab)) Describe(*place, std::move(tab));
}

void TabFrameUI::SetTab(int mainTab, int subTab, SubTabUI tab) {
    if (mainTab < 0 || mainTab >= int(mainTabUIs.size())) return;
    if (SubTabUI* place = FindTab(mainTabUIs[size_t(mainTab)].subTabUIs, subTab)) Describe(*place, std::move(tab));
}

TabFrameUI::SubTabUI* TabFrameUI::Tab(int mainTab, int subTab) {
    if (mainTab < 0 || mainTab >= int(mainTabUIs.size())) return nullptr;
    MainTabUI& tab = mainTabUIs[size_t(mainTab)];
    if (subTab < 0) return &tab;
    return subTab < int(tab.subTabUIs.size()) ? &tab.subTabUIs[size_t(subTab)] : nullptr;
}

void TabFrameUI::SetActiveNotiForce(int mainTab, bool enable) {
    if (!frameRc || !frameRc->mainTabListUI) return;
    if (auto tab = frameRc->mainTabListUI->GetTab(mainTab)) tab->SetActiveNotiForce(enable);
}

void TabFrameUI::Apply() {
    if (frameRc && frameRc->mainTabListUI)
        frameRc->mainTabListUI->Init(MAIN_TAB_MAX, Shown(mainTabUIs, Bind(this, &TabFrameUI::OnSelectMainTab)));
}

void TabFrameUI::Refresh() {
    if (!frameRc || !Tab(currMain)) return;
    if (auto& row = frameRc->mainTabListUI) row->Adjust(currMain);
    RefreshSubTabs();
}

void TabFrameUI::RefreshSubTabs() {
    // frameRc must exist here; the callers check it.
    if (auto& row = frameRc->subTabListUI; row && Tab(currMain)) {
        row->Init(SUB_TAB_MAX, Shown(mainTabUIs[size_t(currMain)].subTabUIs, Bind(this, &TabFrameUI::OnSelectSubTab)));
        row->Adjust(currSub);
    }
}

bool TabFrameUI::isSelectable(const SubTabUI& tab) { return tab.active && !ContentsLock::IsLock(tab.contentsID); }

// The wanted one if it can be had, else the first that can; -1 when there is none.
template <class Tabs>
int TabFrameUI::FirstSelectable(const Tabs& tabs, int wanted) {
    if (wanted >= 0 && wanted < int(tabs.size()) && isSelectable(tabs[size_t(wanted)])) return wanted;
    auto found = std::find_if(tabs.begin(), tabs.end(), isSelectable);
    return found == tabs.end() ? -1 : int(found - tabs.begin());
}

int TabFrameUI::GetMinSubTab(int mainTab, int subTab) const {
    // mainTab must be -1 or a position in mainTabUIs.
    return mainTab < 0 ? -1 : FirstSelectable(mainTabUIs[size_t(mainTab)].subTabUIs, subTab);
}

void TabFrameUI::SelectTab(int mainTab, int subTab, bool refreshImmediate) {
    if (!frameRc) return;
    int main = FirstSelectable(mainTabUIs, mainTab);
    Choose(main, GetMinSubTab(main, subTab), refreshImmediate);
}

void TabFrameUI::SelectTabByIndex(int mainTabIndex, bool refreshImmediate) {
    int main = WithIndex(mainTabUIs, mainTabIndex);
    // The main tab is taken even when locked, but its sub tab still goes through the check for a
    // selectable one.
    if (frameRc && main >= 0) Choose(main, GetMinSubTab(main), refreshImmediate);
}

void TabFrameUI::SelectTabByIndex(int mainTabIndex, int subTabIndex, bool refreshImmediate) {
    int main = WithIndex(mainTabUIs, mainTabIndex);
    if (!frameRc || main < 0) return;
    int sub = WithIndex(mainTabUIs[size_t(main)].subTabUIs, subTabIndex);
    Choose(main, sub < 0 ? GetMinSubTab(main) : sub, refreshImmediate);
    // Rebuilds the sub row whatever refreshImmediate says.
    RefreshSubTabs();
}

void TabFrameUI::Choose(int mainTab, int subTab, bool refreshImmediate) {
    // Both are stored before the click, because the tab's action may call Refresh or choose
    // another tab.
    currMain = mainTab;
    currSub = subTab;
    SubTabUI* tab = Tab(mainTab);
    if (!tab) return;
    tab->Click();
    // Going on would refresh and click a sub tab for a main tab that is no longer chosen.
    if (currMain != mainTab) return;  // it led on to another
    if (refreshImmediate) Refresh();
    if (currSub < 0) return;
    // Reads currSub again instead of subTab, since the main tab's action may have changed it.
    if (SubTabUI* sub = Tab(mainTab, currSub)) sub->Click();
}

void TabFrameUI::OnSelectMainTab(int mainTab) {
    currMain = mainTab;
    // A main tab selected in its row starts at its first selectable sub tab, not at the one used
    // last.
    currSub = GetMinSubTab(mainTab);
}

void TabFrameUI::OnSelectSubTab(int subTab) { currSub = subTab; }
