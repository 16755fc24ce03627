/*
 * Gives the names of positions and sorts positions into pitchers, defenders and batters. The first
 * cell of a row is a code such as "1B", which ReadColumns turns into the key by way of
 * ParsePosition. The sorting works on the bare number and needs no loaded rows.
 */
#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct PlayerDefinePositionIdData {
    PlayerPosition position = PlayerPosition::Max;
    int stringTID = 0, commonStrTID = 0;  // its name, and the short English one

    template <class AnyCells>
    void ReadColumns(AnyCells& cells);
};

class PlayerDefinePositionIdTBL
    : public KeyedTable<PlayerDefinePositionIdTBL, PlayerDefinePositionIdData, &PlayerDefinePositionIdData::position> {
public:
    static Row<Data> GetData(PlayerPosition position) { return KeyedTable::GetData(+position); }

    // "1B" is FB; Max for what is no position.
    static PlayerPosition ParsePosition(std::string_view code);
    // A plain cast that does not check the range.
    static PlayerPosition ParsePosition(int position) { return PlayerPosition(position); }

    // 1 is P, and 10 to 12 are SP, RP and CP; between them, 2 to 9 run from the catcher to the
    // right fielder.
    static bool IsPitcher(int position) { return position == 1 || (position >= 10 && position <= 12); }
    static bool IsDefender(int position) { return position >= 2 && position <= 9; }
    // Whatever is no pitcher counts, so DH, which is 0, is a batter but no defender.
    static bool IsBatter(int position) { return !IsPitcher(position); }
    static bool IsPitcher(PlayerPosition position) { return IsPitcher(+position); }
    static bool IsDefender(PlayerPosition position) { return IsDefender(+position); }
    static bool IsBatter(PlayerPosition position) { return IsBatter(+position); }
};

// Defined below the table class because it calls that class's ParsePosition.
template <class AnyCells>
void PlayerDefinePositionIdData::ReadColumns(AnyCells& cells) {
    position = PlayerDefinePositionIdTBL::ParsePosition(cells.Next());
    cells.Read(stringTID, commonStrTID);
}
