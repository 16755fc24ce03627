#include "ui/locks/ContentsLockUIManager.h"

#include "account/UserInfo.h"
#include "facts/locks/ContentsLock.h"
#include "foundation/app/DataCenter.h"

// The player may have reached a level that opens something.
static const bool followsLocks =
    FollowAlways(ContentsLockUIManager::Refresh, ContentsLock::Instance::changed, UserInfo::changed);

Ref<ContentsLockRC> ContentsLockUIManager::Add(ContentsLockUI& ui) {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    if (!locks || !locks->useUI) return {};
    UIResc resc("Common", "Base", "ContentsLockRC_" + std::string(NameOf(ui.lockUIType)));
    auto lockRC = UIBase::MakeUI<ContentsLockRC>(&ui.object(), resc);
    if (!lockRC) return {};
    lockRC->Apply(ui);
    lockRcs.Add(*lockRC);
    return lockRC;
}

void ContentsLockUIManager::Remove(const Ref<ContentsLockRC>& lockRC) {
    if (!lockRC) return;
    lockRcs.Remove(*lockRC);
    DestroyObject(&lockRC->object());
}

void ContentsLockUIManager::Refresh() { lockRcs.Refresh(); }
