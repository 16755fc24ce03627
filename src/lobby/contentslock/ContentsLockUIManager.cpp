#include "lobby/contentslock/ContentsLockUIManager.h"

#include "foundation/app/DataCenter.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/contentslock/ContentsLockRC.h"
#include "lobby/contentslock/ContentsLockUI.h"

Ref<ContentsLockRC> ContentsLockUIManager::Add(ContentsLockUI& owner) {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    if (!locks || !locks->useUI) return {};
    UIResc resc("Common", "Base", "ContentsLockRC_" + std::string(NameOf(owner.lockUIType)));
    auto lock = UIBase::MakeUI<ContentsLockRC>(&owner.object(), resc);
    if (!lock) return {};
    lock->Apply(owner);
    lockRcs.push_back(lock);
    return lock;
}

void ContentsLockUIManager::Refresh() {
    auto& all = Inst().lockRcs;
    std::erase_if(all, [](auto& lock) { return !lock; });
    for (auto& lock : std::vector(all))
        if (lock) lock->Refresh();
}
