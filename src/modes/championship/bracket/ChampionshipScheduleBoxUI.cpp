/*
 * Loads a bracket into the box and hands it the manager's room, schedule and members when the
 * manager reports a change.
 */
#include "modes/championship/bracket/ChampionshipScheduleBoxUI.h"

#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/bracket/ChampionshipScheduleUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Signal.h"

COMPONENT(ChampionshipScheduleBoxUI)

void ChampionshipScheduleBoxUI::Init() {
    // Has to exist before Follow is set up, since ApplySchedule uses it unchecked.
    scheduleUI = ChampionshipScheduleUI::Load(go_Board);
    Follow(
        this, [this] { ApplySchedule(); }, ChampionshipManager::changed);
}

void ChampionshipScheduleBoxUI::ApplySchedule() {
    const auto& championship = ChampionshipManager::Inst();
    scheduleUI->Apply({championship.roomInfo, championship.schedule, championship.memberList}, curDivisionNo);
}
