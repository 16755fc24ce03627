#pragma once
#include "ui/UIBase.h"

class LoopScrollRect;
class PageSnap;
class UnitLoopScrollItem;

// Pages in a ring that stop one at a time. They turn by themselves while no finger holds them: whoever presses
// something gets what he saw.
class LoopPager : public UIBase {
public:
    int viewCount() const;               // pages to be seen at once
    int GetCenterIndex(int page) const;  // the entry that stands on that page; -1 for none
    void ChangePage(int page, bool immediate);
    void ChangeIndex(int index);  // the item that shows that entry comes first, at once
    void ResetPage();             // to the start page
    void NextScreen();            // round and round
    void PreviousScreen();
    // In place of those it has.
    void SetupItem(const std::vector<Ref<UnitLoopScrollItem>>& templates);

protected:
    void OnFrame() override;
    void Restart();                                 // after its items changed
    virtual void OnPage(int page, bool isThere) {}  // it sets out for that page, or has arrived
    Ref<SceneObject> content() const;

    Ref<LoopScrollRect> uiLoopScroll;  // by itself, these two are looked for below
    Ref<PageSnap> uiSnap;
    bool isAnimation = true;
    float animationTime = 2, deltaTime = 0;  // since a page turned, or the player let go

private:
    void Find();

    bool isFound = false, isRestarting = false;

    FIELDS(UIBase, uiLoopScroll, uiSnap, isAnimation, animationTime)
};
