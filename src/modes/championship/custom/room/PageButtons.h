#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Text;

// Turns the pages of a list that has no end of its own. Unseen while there is only one.
class PageButtons : public UIBase {
public:
    void SetCount(int items, int itemsOfPage);  // the page stays, as far as there still is one
    void SetPage(int page);                     // counted from 1
    int first() const { return (curPageNo - 1) * itemsOfPage; }

    Action<> onChangePage;

private:
    void OnClickNextPage() { Turn(1); }
    void OnClickPrevPage() { Turn(-1); }
    void Turn(int by);

    Ref<Button> button_PrevPage, button_NextPage;
    Ref<Text> label_Page;
    int curPageNo = 1, maxPageNo = 1, itemsOfPage = 1;

    FIELDS(UIBase, button_PrevPage, button_NextPage, label_Page)
    METHODS(OnClickNextPage, OnClickPrevPage)
};
