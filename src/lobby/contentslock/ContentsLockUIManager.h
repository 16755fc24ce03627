#pragma once
#include "lobby/contentslock/ContentsLockUI.h"
#include "ui/RefreshEach.h"

// The locks over closed parts of the game. Whoever changes a lock calls Refresh.
class ContentsLockUIManager : public RefreshEach<ContentsLockUI> {};
