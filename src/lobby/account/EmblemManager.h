#pragma once
#include "lobby/account/EquipManager.h"
#include "lobby/account/UserEmblemListTBL.h"

namespace User {
struct EmblemBase : EquipBase {
    EmblemBase(int TID, bool isUsed, bool isPeriod, int expireHour = 0, int remainExpireSecond = 0)
        : EquipBase(TID, isUsed, isPeriod, expireHour, remainExpireSecond), tblData(UserEmblemListTBL::GetData(TID)) {}

    Row<UserEmblemData> tblData;  // none for one that this game doesn't know
};

class EmblemManager : public EquipManager<EmblemBase> {
public:
    EmblemManager() : EquipManager(EventTimer::EVENTID_EMBLEM, RefreshKey::UserInfo) {}

    // Emblems that have to be earned are locked until the service lists them.
    void ApplyUnLockEmblemList(std::vector<int> TIDs) { unLockEmblems = std::move(TIDs); }
    bool GetUnLockState(int TID) const;

private:
    std::vector<int> unLockEmblems;
};
}  // namespace User
