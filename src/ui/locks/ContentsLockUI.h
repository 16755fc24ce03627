#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class ContentsLockRC;

namespace ContentsLock {
ENUM(LockUIType, Panel, Tag)  // over a whole panel, or a small one for buttons and tabs
ENUM(LockUIAlignment, Default, UpperRight, MiddleRight, LowerRight, LowerCenter)
}  // namespace ContentsLock

// Stands on a button, tab or panel with the number of a part of the game. While that part is closed a lock lies over it
// and says when it opens:
//
//     <Button onClick="OnClickTrade">
//       <add class="ContentsLockUI" contentsID="10050000" lockUIType="Tag"/>
class ContentsLockUI : public UIBase {
public:
    void Initialize();
    void Initialize(int contentsID, bool raycastTarget);
    void Refresh();

    // Closes it whatever the player has reached. The lock shows only with includeSystemLock.
    void ForceLock(bool isLock);
    bool IsLockWithForce() const;

    int contentsID = 0;  // 0 is never locked
    bool InitAtStart = true;
    ContentsLock::LockUIType lockUIType = ContentsLock::LockUIType::Panel;
    ContentsLock::LockUIAlignment lockUIAlignment = ContentsLock::LockUIAlignment::Default;
    bool iconOnly = false;
    float iconSizeRate = 1;
    float horizontalSpacing = 0;
    bool includeSystemLock = false;
    bool raycastTarget = true;  // the lock takes the touches

protected:
    void OnCreated() override;
    void OnRemoved() override;

private:
    Ref<ContentsLockRC> contentsLockRC;

    FIELDS(UIBase, contentsID, InitAtStart, lockUIType, lockUIAlignment, iconOnly, iconSizeRate, horizontalSpacing,
           includeSystemLock, raycastTarget)
};
