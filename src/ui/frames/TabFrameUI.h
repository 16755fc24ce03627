#pragma once
#include "ui/widgets/UnitTabUI.h"

class TabFrameRC;

// The tabs of a screen: main ones, each with its own sub tabs or none. A screen describes them, shows them with Apply,
// and calls Refresh from their actions, which makes the chosen ones look so:
//
//     tabFrameUI->Init();
//     tabFrameUI->SetTab(0, {.titleStringTID = Texts::sound, .onClickAction = Bind(this, &OptionBoxUI::OnSound)});
//     tabFrameUI->Apply();
//     tabFrameUI->SelectTab(0);
class TabFrameUI : public Component {
public:
    static constexpr int MAIN_TAB_MAX = 5, SUB_TAB_MAX = 5;
    using SubTabUI = UnitTabUI::SetInfo;
    class MainTabUI : public SubTabUI {
    public:
        std::vector<SubTabUI> subTabUIs;

        FIELDS(SubTabUI, subTabUIs)
    };

    void Init();  // once

    // Up to four are added as they are set; a fifth must stand in the template. What isn't given stays as it is:
    // title, icon, lock and actions.
    void SetTab(int mainTab, SubTabUI tab);
    void SetTab(int mainTab, int subTab, SubTabUI tab);
    SubTabUI* Tab(int mainTab, int subTab = -1);        // to change one; none when there is none
    void SetActiveNotiForce(int mainTab, bool enable);  // after Apply

    void Apply();    // after the tabs changed
    void Refresh();  // after others were chosen

    // Chooses a tab and calls its action, then the same for a sub tab. One that can't be had gives way to the first
    // that can.
    void SelectTab(int mainTab, int subTab = -1, bool refreshImmediate = false);
    // By the screen's own numbers, and whatever is locked.
    void SelectTabByIndex(int mainTabIndex, bool refreshImmediate = false);
    void SelectTabByIndex(int mainTabIndex, int subTabIndex, bool refreshImmediate = false);  // unknown: the first
    int currMainTab() const { return currMain; }                                              // -1: none
    int currSubTab() const { return currSub; }

    void SetActive(bool active) { object().SetActive(active); }
    void SetAsLastSibling() { object().SetLast(); }

private:
    static bool isSelectable(const SubTabUI& tab);
    template <class Tabs>
    static int FirstSelectable(const Tabs& tabs, int wanted);
    int GetMinSubTab(int mainTab, int subTab = 0) const;
    void Choose(int mainTab, int subTab, bool refreshImmediate);
    void RefreshSubTabs();
    void OnSelectMainTab(int mainTab);
    void OnSelectSubTab(int subTab);

    std::vector<MainTabUI> mainTabUIs;
    Ref<TabFrameRC> frameTemplate, frameRc;
    int currMain = -1, currSub = -1;

    FIELDS(Component, mainTabUIs, frameTemplate)
};
