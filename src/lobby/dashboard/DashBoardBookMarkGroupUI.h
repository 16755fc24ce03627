#pragma once
#include "lobby/dashboard/DashBoardMenuItemUI.h"

// The menu of the dashboard: its contents, one of them unfolded.
class DashBoardBookMarkGroupUI : public UIBase {
public:
    void Init() override;
    void Apply();  // for another account: all folded
    void OnContent(int content);
    void Highlight(int content, int page);

    Action<int> onContent;
    Action<int, int> onBookMark;  // content, page

private:
    static constexpr int none = -1;

    std::vector<Ref<DashBoardMenuItemUI>> menuItems;
    int currentOrder = none;  // the unfolded one

    FIELDS(UIBase, menuItems)
};
