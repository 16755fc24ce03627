#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class ColorSetter;
class ContentsLockUI;

// Leads to one page of the dashboard.
class DashBoardBookMarkItemUI : public UIBase {
public:
    void Apply();  // with or without a lock
    void SetSelected(bool isSelected);

    int order = 0;
    Action<int> onClickBookMark;

private:
    void OnClickBookMark();

    Ref<ColorSetter> colorSetter;
    Ref<ContentsLockUI> contentsLockUI;  // on pages that may be closed

    FIELDS(UIBase, colorSetter, contentsLockUI)
    METHODS(OnClickBookMark)
};
