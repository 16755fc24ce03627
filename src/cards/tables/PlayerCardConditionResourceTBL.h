#pragma once
#include "foundation/tables/Table.h"

struct PlayerCardConditionResourceData {
    int state = 0;
    std::string rescID;

    COLUMNS(state, rescID)
};

// The signs of the conditions, from worst to best.
class PlayerCardConditionResourceTBL
    : public KeyedTable<PlayerCardConditionResourceTBL, PlayerCardConditionResourceData,
                        &PlayerCardConditionResourceData::state> {};
