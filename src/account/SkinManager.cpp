/*
 * Gives the shared equipment logic its skin event and turns its change hook into a signal.
 */
#include "account/SkinManager.h"

#include "foundation/timers/EventTimer.h"

namespace User {
SkinManager::SkinManager() : EquipManager(EventTimer::EVENTID_SKIN) {}

void SkinManager::OnCurrentChanged() { changed.Raise(); }
}  // namespace User
