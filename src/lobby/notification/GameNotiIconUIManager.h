#pragma once
#include "lobby/notification/GameNotiIconUI.h"
#include "ui/RefreshEach.h"

// The dots on all buttons. They follow the news by themselves.
class GameNotiIconUIManager : public RefreshEach<GameNotiIconUI> {};
