#pragma once
#include <algorithm>

#include "foundation/tables/Table.h"

struct TeamDeckCardKindTBLData {
    int playerKind = 0;
    int isOn = 0;

    bool isActive() const { return isOn == 1; }

    COLUMNS(playerKind, isOn)
};

// The kinds of cards that share in the bonus of every deck, without counting for it.
class TeamDeckCardKindTBL : public ListTable<TeamDeckCardKindTBL, TeamDeckCardKindTBLData> {
public:
    static bool Contains(int cardKindTID) {
        return std::ranges::any_of(GetDatas(),
                                   [&](auto& row) { return row.playerKind == cardKindTID && row.isActive(); });
    }
    static bool isAnyOn() { return std::ranges::any_of(GetDatas(), &Data::isActive); }
};
