/*
 * Keeps a page number between 1 and the last page, and the label and buttons in step with it. Only
 * Turn raises onChangePage, so owners redraw on their own after SetCount or SetPage.
 */
#include "modes/championship/custom/room/PageButtons.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PageButtons)

void PageButtons::SetCount(int items, int ofPage) {
    itemsOfPage = std::max(ofPage, 1);
    // 21 items at 10 to a page make (21 + 9) / 10 = 3; no items still make one page, which keeps
    // the clamp's range valid.
    maxPageNo = std::max((items + itemsOfPage - 1) / itemsOfPage, 1);
    SetPage(curPageNo);
}

void PageButtons::SetPage(int page) {
    curPageNo = std::clamp(page, 1, maxPageNo);
    SetActive(maxPageNo > 1);
    UIUtil::SetText(label_Page, "{0}/{1}", curPageNo, maxPageNo);
    UIUtil::SetButtonEnabled(button_PrevPage, curPageNo > 1);
    UIUtil::SetButtonEnabled(button_NextPage, curPageNo < maxPageNo);
}

void PageButtons::Turn(int by) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetPage(curPageNo + by);
    onChangePage();
}
