#pragma once
#include "account/EquipManager.h"

class UserEmblemListTBL;

namespace User {
class EmblemManager : public EquipManager<UserEmblemListTBL> {
public:
    EmblemManager();

    // Emblems that have to be earned are locked until the service lists them.
    void ApplyUnLockEmblemList(std::vector<int> TIDs) { unLockEmblems = std::move(TIDs); }
    bool GetUnLockState(int TID) const;

private:
    void OnCurrentChanged() override;

    std::vector<int> unLockEmblems;
};
}  // namespace User
