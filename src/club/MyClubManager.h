#pragma once
#include "cards/Roster.h"

// The player's club.
class MyClubManager {
public:
    Shared<Roster> roster = MakeShared<Roster>();
};
