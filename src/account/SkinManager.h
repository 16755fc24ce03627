#pragma once
#include "account/EquipManager.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "runtime/object/Signal.h"

namespace User {
using SkinBase = EquipItem<UserSkinListTBL>;

class SkinManager : public EquipManager<SkinBase> {
public:
    static inline Signal changed;

    SkinManager();

private:
    void OnCurrentChanged() override;
};
}  // namespace User
