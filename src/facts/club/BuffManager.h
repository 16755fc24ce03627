#pragma once
#include "facts/decks/TeamDeckManager.h"

// What makes a club's cards stronger together.
class BuffManager {
public:
    static TeamDeckManager& Decks();  // of the player's club

    void Initialize() { deckMgr.Initialize(); }

    TeamDeckManager deckMgr{TeamDeckManager::Owner::Account};
};
