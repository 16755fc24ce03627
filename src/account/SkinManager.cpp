#include "account/SkinManager.h"

#include "facts/lobby/DashBoardManager.h"
#include "foundation/timers/EventTimer.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "ui/RefreshUI.h"
#include "ui/topbar/MainTopUI.h"

namespace User {
SkinManager::SkinManager() : EquipManager(EventTimer::EVENTID_SKIN) {}

void SkinManager::OnCurrentChanged() {
    if (auto* mine = DashBoardManager::MyAccount()) {
        mine->skinTID = GetCurrentTID();
        DashBoardUI::Refresh();
    }
    UserInfoBoxUI::Refresh();
    MainTopUI::Refresh();
    RefreshUI::Refresh(RefreshKey::Skin);
}
}  // namespace User
