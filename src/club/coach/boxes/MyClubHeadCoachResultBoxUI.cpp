#include "club/coach/boxes/MyClubHeadCoachResultBoxUI.h"

#include "club/coach/boxes/HeadCoachController.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/controls/PageTrigger.h"

COMPONENT(MyClubHeadCoachResultBoxUI)

namespace {
constexpr int resultTemplate = 10070, resultDepth = 920;
}  // namespace

void MyClubHeadCoachResultBoxUI::Open() {
    if (!MyClub::HeadCoachController::keptHeadCoach().isValid()) return;
    MainUI::ActiveUI<MyClubHeadCoachResultBoxUI>(UI::MyClubHeadCoachResultBoxUI, UIResc(resultTemplate), resultDepth)
        ->ChangePage(Page::Unpack);
}

void MyClubHeadCoachResultBoxUI::ClosePopup() { MainUI::InactiveUI(UI::MyClubHeadCoachResultBoxUI); }

void MyClubHeadCoachResultBoxUI::ChangePage(Page page) { pageTrigger->ChangePage(int(page)); }
