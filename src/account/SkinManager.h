/*
 * Ties the generic equipment logic to the skin table and announces a change of the current skin
 * through one static signal, so listeners need no instance.
 */
#pragma once
#include "account/EquipManager.h"
#include "runtime/object/Signal.h"

class UserSkinListTBL;

namespace User {
class SkinManager : public EquipManager<UserSkinListTBL> {
public:
    static inline Signal changed;

    SkinManager();

private:
    void OnCurrentChanged() override;
};
}  // namespace User
