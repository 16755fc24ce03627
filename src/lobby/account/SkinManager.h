#pragma once
#include "foundation/tables/UserSkinListTBL.h"
#include "lobby/account/EquipManager.h"

namespace User {
using SkinBase = EquipItem<UserSkinListTBL>;

class SkinManager : public EquipManager<SkinBase> {
public:
    SkinManager();

private:
    void OnCurrentChanged() override;
};
}  // namespace User
