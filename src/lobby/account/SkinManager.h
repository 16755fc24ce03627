#pragma once
#include "foundation/tables/UserSkinListTBL.h"
#include "lobby/account/EquipManager.h"

namespace User {
struct SkinBase : EquipBase {
    SkinBase(int TID, bool isUsed, bool isPeriod, int expireHour = 0, int remainExpireSecond = 0)
        : EquipBase(TID, isUsed, isPeriod, expireHour, remainExpireSecond), tblData(UserSkinListTBL::GetData(TID)) {}

    Row<UserSkinListData> tblData;
};

class SkinManager : public EquipManager<SkinBase> {
public:
    SkinManager() : EquipManager(EventTimer::EVENTID_SKIN, RefreshKey::Skin) {}
};
}  // namespace User
