#pragma once
#include "ui/UIBase.h"

class UnitLoopScrollUI;
class UnitPaginationUI;

// What the player said about today, page by page.
class MainMenuTodayUI : public UIBase {
public:
    void Init() override;
    void Apply();

private:
    void OnChangeItem(int index);

    Ref<UnitLoopScrollUI> unitLoopScroll;
    std::vector<Ref<SceneObject>> itemTodayInfos;
    std::vector<Ref<UnitPaginationUI>> itemPaginations;
    int curIndex = -1;

    FIELDS(UIBase, unitLoopScroll, itemTodayInfos, itemPaginations)
};
