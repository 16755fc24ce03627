#pragma once
#include "cards/rules/FilterManager.h"

// What the screens of cards remember between each other.
class CardManager {
public:
    void Initialize() { filterMgr = {}; }
    void Destroy() { filterMgr.Destroy(); }

    FilterManager filterMgr;
};
