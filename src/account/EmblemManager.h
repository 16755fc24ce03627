#pragma once
#include "account/EquipManager.h"
#include "account/UserEmblemListTBL.h"

namespace User {
using EmblemBase = EquipItem<UserEmblemListTBL>;

class EmblemManager : public EquipManager<EmblemBase> {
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
