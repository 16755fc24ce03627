#pragma once
#include "ui/UIBase.h"

class PaginationParentUI;
class UnitLoopScrollItem;
class UnitLoopScrollUI;

// Numbers the pages of the carousel on its object, and shows a mark for each. The screen makes the pages:
//
//     uiRollingPage->ClearPage();
//     uiRollingPage->Init_Add(count);
//     for (int i = 0; i < count; ++i) uiRollingPage->Add(i, uiScrollRect->AddItem<ShopBannerUI>());
//     uiRollingPage->Init();
//     uiRollingPage->Apply();
class RollingScrollTrigger : public UIBase {
public:
    void ClearPage();
    void Init_Add(int maxCount);
    void Add(int index, const Ref<UnitLoopScrollItem>& item);
    void Init() override;
    void Apply();
    void Sorting();  // the pages stand in their order again
    void OnChangeItem(int index);
    int currIndex() const { return marked; }

private:
    std::vector<Ref<UnitLoopScrollItem>> pages;
    Ref<UnitLoopScrollUI> loopScrollUI;
    Ref<PaginationParentUI> paginationParentUI, marks;
    Ref<SceneObject> paginationPivot;
    bool scrollLock = false, usePagination = true;
    int marked = 0;

    FIELDS(UIBase, paginationParentUI, paginationPivot, scrollLock, usePagination)
};
