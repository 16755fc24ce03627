/*
 * Finds a deck row by level and team together, packed into one integer key.
 */
#pragma once
#include "foundation/tables/Table.h"

struct SeasonTeamDeckTBLData {
    // Team 12 at level 3 gives 1203. A level of 100 or more would run into another team's keys.
    static int KeyOf(int level, int teamTID) { return teamTID * 100 + level; }
    int key() const { return KeyOf(difficult, teamListID); }

    int difficult = 0;
    int teamListID = 0;
    std::array<int, 3> teamDeckTIDs{};

    COLUMNS(difficult, teamListID, Skip(1), teamDeckTIDs)
};

// The decks that the computer's teams use at each level.
class SeasonTeamDeckTBL : public KeyedTable<SeasonTeamDeckTBL, SeasonTeamDeckTBLData, &SeasonTeamDeckTBLData::key> {
public:
    static Row<Data> GetData(int level, int teamTID) { return KeyedTable::GetData(Data::KeyOf(level, teamTID)); }
};
