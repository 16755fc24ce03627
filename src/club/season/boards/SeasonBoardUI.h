#pragma once
#include "ui/UIManager.h"
#include "ui/frames/TabFrameUI.h"

// Tabs over pages of the league. A page is made when it is first asked for, and kept.
class SeasonBoardUI : public UIManager {
protected:
    template <class Page>
    Ref<Page> ShowPage(int slot, const char* name) {
        auto page = Active<Page>(slot, UIResc("LeagueSeason", name), go_MainRoot, false);
        SetActiveAll(false, page);
        tabFrameUI->Refresh();
        return page;
    }

    Ref<TabFrameUI> tabFrameUI;
    Ref<SceneObject> go_MainRoot;

    FIELDS(UIManager, tabFrameUI, go_MainRoot)
};
