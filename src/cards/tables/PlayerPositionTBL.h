#pragma once
#include "cards/PlayerPosition.h"
#include "foundation/tables/Table.h"

struct PlayerPositionData {
    int TID = 0;                                       // the card
    std::array<int, +PlayerPosition::Max> position{};  // how well he plays each; the file begins with the catcher

    COLUMNS(TID, std::span(position).subspan(2))
};

class PlayerPositionTBL : public KeyedTable<PlayerPositionTBL, PlayerPositionData, &PlayerPositionData::TID> {};
