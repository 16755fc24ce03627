/*
 * Fills the plan for a carry to a base. Setup translates a base play into role, times and
 * positions, and Setup_Detail stores them. Both clear the old plan first, so SetupDone is true
 * only when a carrier was found.
 */
#include "engine/defense/bases/DRunToBaseManager.h"

#include "engine/defense/DefenseManager.h"
#include "engine/defense/throwing/DBaseDefenseTimeInfo.h"
#include "engine/field/Utility.h"
#include "engine/fielders/DPlayer.h"

namespace Tavo::Mechanism {
void DRunToBaseManager::Reset() {
    SetupDone = PlayDone = false;
    Info = {};
}

void DRunToBaseManager::Setup(const DBaseDefenseTimeInfo& play) {
    if (!play.Player) return Reset();
    Setup_Detail(play.Player->DefenseRole(), play.Base, play.StartTime, play.GetReachTime(), play.Player->FootStepPos(),
                 Utility::GetBasePos(play.Base), play.RunForTag ? DRunToBaseInfo::toTag : DRunToBaseInfo::toStep);
}

void DRunToBaseManager::Setup_Detail(E_PLAYER_POSITION role, MBaseType base, float startTime, float endTime,
                                     Vec3 startPos, Vec3 endPos, int moveType) {
    Reset();
    DPlayer* carrier = dManager.GetDPlayer(role);
    if (!carrier) return;
    // The values follow the order in which DRunToBaseInfo declares its fields; reordering them
    // there means reordering them here.
    Info = {startTime, endTime, carrier, startPos, endPos, base, moveType};
    SetupDone = true;
}
}  // namespace Tavo::Mechanism
