#pragma once
#include "lobby/notification/GameNotiIconUI.h"
#include "ui/RefreshEach.h"

// The dots on all buttons. Refresh follows by itself when the news are listed anew.
class GameNotiIconUIManager : public RefreshEach<GameNotiIconUI> {};
