#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class PageSnap;

// One content of the dashboard: pages one below another. Those of closed parts of the game are left out, so that
// neither a button nor a swipe reaches them.
class DashBoardContentUI : public UIBase {
public:
    void Init() override;
    virtual void Apply() { SetContents(); }  // what the dashboard manager knows

    int ChangePage(int page, int destination);  // the page it goes to: the next open one that way
    void ResetPage();                           // the first open one, at once
    bool isOpenBefore(int page) const { return NextOpen(page - 1, -1) != none; }
    bool isOpenAfter(int page) const { return NextOpen(page + 1, 1) != none; }

    Action<int> onCenterOn;  // a page has come to rest

protected:
    void OnFrame() override;  // the window may have changed
    void SetContents();

private:
    static constexpr int none = -1;

    bool isPage(int page) const { return page >= 0 && page < int(pageObjects.size()); }
    int NextOpen(int page, int step) const;
    int PlaceOf(int page) const;
    bool FitPages();  // each is as high as the view; false when all were
    void OnPlaceChanged(int place);

    Ref<PageSnap> scrollSnap;  // counts only the pages that are there
    std::vector<Ref<SceneObject>> pageObjects;
    std::vector<int> contentsIDs;  // the part of the game that each page is about
    float pageHeight = 0;

    FIELDS(UIBase, scrollSnap, pageObjects, contentsIDs)
};
