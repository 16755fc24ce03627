#pragma once
#include "account/EquipManager.h"
#include "foundation/tables/UserSkinListTBL.h"

namespace User {
using SkinBase = EquipItem<UserSkinListTBL>;

class SkinManager : public EquipManager<SkinBase> {
public:
    SkinManager();

private:
    void OnCurrentChanged() override;
};
}  // namespace User
