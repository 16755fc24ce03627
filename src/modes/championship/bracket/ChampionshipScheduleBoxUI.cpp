#include "modes/championship/bracket/ChampionshipScheduleBoxUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "foundation/app/RefreshUI.h"
#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(ChampionshipScheduleBoxUI)

void ChampionshipScheduleBoxUI::Init() {
    scheduleUI = ChampionshipScheduleUI::Load(go_Board);
    RefreshUI::Add(Bind(this, &ChampionshipScheduleBoxUI::Refresh), RefreshKey::Championship, box->slot);
}
void ChampionshipScheduleBoxUI::Clear() { RefreshUI::Remove(RefreshKey::Championship, box->slot); }

void ChampionshipScheduleBoxUI::Refresh() {
    if (isActive()) ApplySchedule();
}

void ChampionshipScheduleBoxUI::ApplySchedule() {
    const auto& championship = ChampionshipManager::Inst();
    scheduleUI->Apply({championship.roomInfo, championship.schedule, championship.memberList}, curDivisionNo);
}

bool ChampionshipScheduleBoxUI::Shuts() {
    OnClickClose();
    return true;
}
