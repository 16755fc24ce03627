#pragma once
#include "foundation/tables/Table.h"

struct GameURLData {
    int index = 0;
    bool isFull = false;  // the page takes the whole screen
    std::string url, desc;

    COLUMNS(index, isFull, url, desc)
};

// The web pages that the game opens.
class GameURLTBL : public KeyedTable<GameURLTBL, GameURLData, &GameURLData::index> {
public:
    static std::string GetStoreURL(int market);  // empty when there is none
};
