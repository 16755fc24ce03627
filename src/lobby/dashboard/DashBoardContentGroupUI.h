#pragma once
#include "lobby/dashboard/DashBoardContentUI.h"

// The contents of the dashboard, in the order of its menu. One of them is shown.
class DashBoardContentGroupUI : public UIBase {
public:
    void Init() override;
    void ChangeContent(int content);  // shows and fills it; one that isn't there hides them all

    Ref<DashBoardContentUI> currentContents;
    Action<int> onCenterOn;

private:
    std::vector<Ref<DashBoardContentUI>> contents;

    FIELDS(UIBase, contents)
};
