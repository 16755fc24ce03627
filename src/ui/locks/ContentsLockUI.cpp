#include "ui/locks/ContentsLockUI.h"

#include "facts/locks/ContentsLock.h"
#include "runtime/object/Reflect.h"
#include "ui/locks/ContentsLockRC.h"
#include "ui/locks/ContentsLockUIManager.h"

COMPONENT(ContentsLockUI)

void ContentsLockUI::OnCreated() {
    if (InitAtStart) Initialize();
}

void ContentsLockUI::OnRemoved() { ContentsLockUIManager::Remove(contentsLockRC); }

void ContentsLockUI::Initialize() {
    if (!contentsLockRC && contentsID > 0) contentsLockRC = ContentsLockUIManager::Add(*this);
}

// Tabs are used again for other parts of the game: their lock follows.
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
