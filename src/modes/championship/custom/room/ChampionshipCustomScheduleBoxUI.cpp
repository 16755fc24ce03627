#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"

#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/RefreshUI.h"

COMPONENT(ChampionshipCustomScheduleBoxUI)

static constexpr int scheduleListener = +UI::ChampionshipCustomScheduleBoxUI;

void ChampionshipCustomScheduleBoxUI::Open() {
    constexpr int depth = 920;
    auto box = MainUI::ActiveUI<ChampionshipCustomScheduleBoxUI>(
        UI::ChampionshipCustomScheduleBoxUI, UIResc("Championship", "Custom/ChampionshipCustomScheduleBoxUI"), depth);
    if (box) box->Refresh();
}

void ChampionshipCustomScheduleBoxUI::Init() {
    scheduleUI = ChampionshipScheduleUI::Load(go_Board);
    RefreshUI::Add(Bind(this, &ChampionshipCustomScheduleBoxUI::Refresh), RefreshKey::Championship, scheduleListener);
}
void ChampionshipCustomScheduleBoxUI::Clear() { RefreshUI::Remove(RefreshKey::Championship, scheduleListener); }

void ChampionshipCustomScheduleBoxUI::Refresh() {
    const auto& championship = ChampionshipManager::Inst();
    if (isActive()) scheduleUI->Apply({championship.roomInfo, championship.schedule, championship.memberList});
}

bool ChampionshipCustomScheduleBoxUI::Shuts() {
    OnClickClose();
    return true;
}
