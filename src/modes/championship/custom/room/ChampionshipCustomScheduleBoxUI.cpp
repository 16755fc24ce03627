#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"

#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"

COMPONENT(ChampionshipCustomScheduleBoxUI)

void ChampionshipCustomScheduleBoxUI::Open() {
    constexpr int depth = 920;
    auto box = MainUI::ActiveUI<ChampionshipCustomScheduleBoxUI>(
        UI::ChampionshipCustomScheduleBoxUI, UIResc("Championship", "Custom/ChampionshipCustomScheduleBoxUI"), depth);
    if (box) box->Refresh();
}
