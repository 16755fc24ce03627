#include "club/coach/boxes/MyClubHeadCoachResultBoxUI.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/controls/PageTrigger.h"

COMPONENT(MyClubHeadCoachResultBoxUI)

void MyClubHeadCoachResultBoxUI::Open() {
    if (!MyClub::HeadCoachController::keptHeadCoach().isVaild()) return;
    MainUI::ActiveUI<MyClubHeadCoachResultBoxUI>(UI::MyClubHeadCoachResultBoxUI, UIResc(10070), 920)
        ->ChangePage(Page::Unpack);
}

void MyClubHeadCoachResultBoxUI::ClosePopup() { MainUI::InactiveUI(UI::MyClubHeadCoachResultBoxUI); }

void MyClubHeadCoachResultBoxUI::ChangePage(Page page) { pageTrigger->ChangePage(int(page)); }
