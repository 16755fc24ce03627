#include "account/SkinManager.h"

#include "foundation/app/RefreshUI.h"
#include "foundation/timers/EventTimer.h"

namespace User {
SkinManager::SkinManager() : EquipManager(EventTimer::EVENTID_SKIN) {}

void SkinManager::OnCurrentChanged() {
    changed.Raise();
    RefreshUI::Refresh(RefreshKey::Skin);
}
}  // namespace User
