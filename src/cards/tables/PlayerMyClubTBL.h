#pragma once
#include "foundation/tables/Table.h"

struct PlayerMyClubData {
    int cardTID = 0;
    int expTID = 0;  // a row of PlayerExpTBL
    int getTP = 0;
    int maxTrainingCount = 0;
    std::array<int, 3> skillSlotPer{};
    int isFarm = 0;

    COLUMNS(cardTID, expTID, getTP, maxTrainingCount, skillSlotPer, isFarm)
};

// What a card can become in a club.
class PlayerMyClubTBL : public KeyedTable<PlayerMyClubTBL, PlayerMyClubData, &PlayerMyClubData::cardTID> {};
