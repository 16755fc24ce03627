#pragma once
#include "ui/app/LogManagerUI.h"

// A match has the same viewer as the rest of the game: the widget LogView.
using InGameLogViewUI = LogManagerUI;
