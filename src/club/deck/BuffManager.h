#pragma once
#include "club/deck/TeamDeckManager.h"

// What makes a club's cards stronger together.
class BuffManager {
public:
    TeamDeckManager teamColorMgr;
};
