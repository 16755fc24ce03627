/*
 * Opens the bracket box for a custom room and has it draw through the inherited ApplySchedule;
 * when no box comes back, nothing is drawn.
 */
#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"

#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipCustomScheduleBoxUI)
POPUP(ChampionshipCustomScheduleBoxUI, 131, Popup::Page, 920,
      UIResc("Championship", "Custom/ChampionshipCustomScheduleBoxUI"))

void ChampionshipCustomScheduleBoxUI::Open() {
    auto box = MainUI::Open<ChampionshipCustomScheduleBoxUI>(UI::ChampionshipCustomScheduleBoxUI);
    if (box) box->ApplySchedule();
}
