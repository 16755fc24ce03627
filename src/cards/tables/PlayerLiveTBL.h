#pragma once
#include "foundation/tables/Table.h"

struct PlayerLiveData {
    int cardKindTID = 0;
    int year = 0;
    bool IsLive = false;

    COLUMNS(cardKindTID, year, IfOne(IsLive))
};

// The kinds of cards that follow the real season, and which one.
class PlayerLiveTBL : public KeyedTable<PlayerLiveTBL, PlayerLiveData, &PlayerLiveData::cardKindTID> {
public:
    static bool IsLive(int cardKindTID, int year) {
        auto row = GetData(cardKindTID);
        return row && row->year == year;
    }
};
