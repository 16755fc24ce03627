#pragma once
#include "ui/RefreshEach.h"
#include "ui/locks/ContentsLockRC.h"
#include "ui/locks/ContentsLockUI.h"

// The locks over closed parts of the game. Whoever changes a lock calls Refresh.
class ContentsLockUIManager {
public:
    static Ref<ContentsLockRC> Add(ContentsLockUI& ui);  // none before the lobby
    static void Remove(const Ref<ContentsLockRC>& lockRC);
    static void Refresh();

private:
    static inline RefreshEach<ContentsLockRC> lockRcs;
};
