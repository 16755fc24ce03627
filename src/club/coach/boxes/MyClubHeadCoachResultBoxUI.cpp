/*
 * Opens the candidate's result box at the unpacking page and switches its pages.
 */
#include "club/coach/boxes/MyClubHeadCoachResultBoxUI.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/controls/PageTrigger.h"

COMPONENT(MyClubHeadCoachResultBoxUI)
POPUP(MyClubHeadCoachResultBoxUI, 120, Popup::Page, 920, UIResc(10070))

void MyClubHeadCoachResultBoxUI::Open() {
    // Without a waiting candidate there is nothing to decide, and the back key wouldn't close the
    // box.
    if (!MyClub::HeadCoachController::keptHeadCoach().isValid()) return;
    MainUI::Open<MyClubHeadCoachResultBoxUI>(UI::MyClubHeadCoachResultBoxUI)->ChangePage(Page::Unpack);
}

void MyClubHeadCoachResultBoxUI::ClosePopup() { MainUI::InactiveUI(UI::MyClubHeadCoachResultBoxUI); }

// Page values serve as indices into the trigger's pages.
void MyClubHeadCoachResultBoxUI::ChangePage(Page page) { pageTrigger->ChangePage(int(page)); }
