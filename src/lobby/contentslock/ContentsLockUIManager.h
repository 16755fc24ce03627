#pragma once
#include "lobby/contentslock/ContentsLockRC.h"
#include "lobby/contentslock/ContentsLockUI.h"
#include "ui/RefreshEach.h"

// The locks over closed parts of the game. Whoever changes a lock calls Refresh.
class ContentsLockUIManager {
public:
    static Ref<ContentsLockRC> Add(ContentsLockUI& ui);  // none before the lobby
    static void Remove(const Ref<ContentsLockRC>& lockRC);
    static void Refresh();

private:
    static inline RefreshEach<ContentsLockRC> lockRcs;
};
