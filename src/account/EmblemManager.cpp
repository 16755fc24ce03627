#include "account/EmblemManager.h"

#include <algorithm>

#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "foundation/timers/EventTimer.h"

namespace User {
EmblemManager::EmblemManager() : EquipManager(EventTimer::EVENTID_EMBLEM) {}

bool EmblemManager::GetUnLockState(int TID) const {
    auto emblem = UserEmblemListTBL::GetData(TID);
    return !emblem || emblem->kind != UserEmblemData::condition ||
           std::ranges::find(unLockEmblems, TID) != unLockEmblems.end();
}

void EmblemManager::OnCurrentChanged() { UserInfo::changed.Raise(); }
}  // namespace User
