/*
 * Describes each deck slot: how it is opened and which pictures it is drawn with.
 */
#pragma once
#include "foundation/tables/Table.h"

struct TeamDeckSlotTBLData {
    int slotNum = 0;  // from 1
    int defaultOffer = 0;
    bool levelUnlock = false;
    int unlockLevel = 0;
    bool costUnlock = false;
    int costType = 0, costValue = 0;
    std::string resourceOuter, resourceInner, resourceBg, resourceBottom;

    // Locked when it is neither given from the start nor to be opened by level or cost.
    bool isContentsLock() const { return defaultOffer == 0 && !costUnlock && !levelUnlock; }  // not offered yet
    // With unlockLevel 10, level 9 is locked and level 10 is not; without levelUnlock the number
    // is ignored.
    bool IsLevelLock(int accountLevel) const { return levelUnlock && accountLevel < unlockLevel; }

    COLUMNS(slotNum, defaultOffer, levelUnlock, unlockLevel, costUnlock, costType, costValue, resourceOuter,
            resourceInner, resourceBg, resourceBottom)
};

// The places a team has for team decks.
class TeamDeckSlotTBL : public KeyedTable<TeamDeckSlotTBL, TeamDeckSlotTBLData, &TeamDeckSlotTBLData::slotNum> {};
