#include "lobby/account/EmblemManager.h"

bool User::EmblemManager::GetUnLockState(int TID) const {
    auto emblem = UserEmblemListTBL::GetData(TID);
    if (!emblem || emblem->kind != UserEmblemData::condition) return true;
    return std::ranges::find(unLockEmblems, TID) != unLockEmblems.end();
}
