#include "account/EmblemManager.h"

#include <algorithm>

#include "account/EmblemUtility.h"
#include "facts/lobby/DashBoardManager.h"
#include "foundation/timers/EventTimer.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "ui/RefreshUI.h"
#include "ui/topbar/MainTopUI.h"

namespace User {
EmblemManager::EmblemManager() : EquipManager(EventTimer::EVENTID_EMBLEM) {}

bool EmblemManager::GetUnLockState(int TID) const {
    return !Manage::Emblem::Utility::CheckConditionEmblem(TID) ||
           std::ranges::find(unLockEmblems, TID) != unLockEmblems.end();
}

void EmblemManager::OnCurrentChanged() {
    if (auto* mine = DashBoardManager::MyAccount()) {
        mine->emblemTID = GetCurrentTID();
        DashBoardUI::Refresh();
    }
    UserInfoBoxUI::Refresh();
    MainTopUI::Refresh();
    RefreshUI::Refresh(RefreshKey::UserInfo);
}
}  // namespace User
