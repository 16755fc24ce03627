#pragma once
#include "foundation/tables/Table.h"

struct ContentsLevelingTBLData {
    int contentsID = 0;
    int unlockLevel = 0;
    int unlockTitleStringID = 0, unlockDescStringID = 0;

    COLUMNS(contentsID, unlockLevel, unlockTitleStringID, unlockDescStringID)
};

// The level at which each part of the game opens.
class ContentsLevelingTBL
    : public KeyedTable<ContentsLevelingTBL, ContentsLevelingTBLData, &ContentsLevelingTBLData::contentsID> {};
