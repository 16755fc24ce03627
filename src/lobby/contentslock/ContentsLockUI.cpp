#include "lobby/contentslock/ContentsLockUI.h"

#include "foundation/app/DataCenter.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/contentslock/ContentsLockRC.h"
#include "lobby/contentslock/ContentsLockUIManager.h"
#include "runtime/object/Reflect.h"

COMPONENT(ContentsLockUI)

void ContentsLockUI::OnCreated() {
    ContentsLockUIManager::Add(this);
    if (InitAtStart) Initialize();
}

// There are no locks before the lobby.
void ContentsLockUI::Initialize() {
    auto& locks = DataCenter::Inst::contentsLockMgr;
    if (contentsLockRC || contentsID < 1 || !locks || !locks->useUI) return;
    UIResc resc("Common", "Base", "ContentsLockRC_" + std::string(NameOf(lockUIType)));
    contentsLockRC = MakeUI<ContentsLockRC>(&object(), resc);
    if (contentsLockRC) contentsLockRC->Apply(*this);
}

void ContentsLockUI::Initialize(int newContentsID, bool newRaycastTarget) {
    contentsID = newContentsID;
    raycastTarget = newRaycastTarget;
    if (contentsLockRC)
        contentsLockRC->Apply(*this);
    else
        Initialize();
}

void ContentsLockUI::Refresh() {
    if (contentsLockRC) contentsLockRC->Refresh();
}

void ContentsLockUI::ForceLock(bool isLock) {
    if (contentsLockRC) contentsLockRC->ForceLock(isLock);
}

bool ContentsLockUI::IsLockWithForce() const {
    return contentsLockRC ? contentsLockRC->IsLockWithForced() : ContentsLock::IsLock(contentsID);
}
