#pragma once
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/object/Ref.h"

class ContentsLockRC;
class ContentsLockUI;

// Makes the locks that lie over closed parts of the game, and brings them up to date once a lock has changed.
class ContentsLockUIManager : public Singleton<ContentsLockUIManager> {
public:
    Ref<ContentsLockRC> Add(ContentsLockUI& owner);  // none before the lobby was seen
    static void Refresh();

private:
    std::vector<Ref<ContentsLockRC>> lockRcs;
};
