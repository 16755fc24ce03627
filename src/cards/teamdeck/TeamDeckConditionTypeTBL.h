#pragma once
#include "foundation/tables/Table.h"

struct TeamDeckConditionTypeTBLData {
    int TID = 0;              // a TeamDeck::ConditionType
    int conditionStrTID = 0;  // what the lineup needs
    int appliedStrTID = 0;    // who gets the bonus

    COLUMNS(TID, conditionStrTID, appliedStrTID, Skip(1))
};

class TeamDeckConditionTypeTBL : public KeyedTable<TeamDeckConditionTypeTBL, TeamDeckConditionTypeTBLData,
                                                   &TeamDeckConditionTypeTBLData::TID, Repeats::Allowed> {};
