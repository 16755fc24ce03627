#pragma once
#include "lobby/dashboard/DashBoardBookMarkItemUI.h"

class Text;

// One content of the dashboard in its menu. It unfolds the bookmarks of its pages.
class DashBoardMenuItemUI : public UIBase {
public:
    void Init() override;
    void Apply();
    void Unfold(bool isUnfolded);
    void Highlight(int page);

    int order = 0;
    Action<int> onClick;          // with its order
    Action<int, int> onBookMark;  // and with the page

private:
    void OnClickContent();
    void OnClickBookMark(int page) { onBookMark(order, page); }

    Ref<Text> label_ExtendState;
    Ref<ColorSetter> colorSetter;
    Ref<SceneObject> secondMenuRoot;
    std::vector<Ref<DashBoardBookMarkItemUI>> bookMarks;

    FIELDS(UIBase, label_ExtendState, colorSetter, secondMenuRoot, bookMarks)
    METHODS(OnClickContent)
};
