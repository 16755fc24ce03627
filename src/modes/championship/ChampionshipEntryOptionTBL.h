#pragma once
#include "foundation/tables/Table.h"

struct ChampionshipEntryOptionData {
    int TID = 0;
    int entryMin = 0, entryMax = 0;
    int maxRound = 0;
    int align = 0;
    bool isOnlyOfficial = false;

    COLUMNS(TID, entryMin, entryMax, maxRound, align, isOnlyOfficial)
};

// How many may take part in a championship.
class ChampionshipEntryOptionTBL
    : public KeyedTable<ChampionshipEntryOptionTBL, ChampionshipEntryOptionData, &ChampionshipEntryOptionData::TID> {};
