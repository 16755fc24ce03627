#pragma once
#include "foundation/tables/Table.h"

struct SeasonHomerunTournament {
    int round = 0, index = 0;
    int player01 = 0, player02 = 0;  // entrants; from the second round on, the duels whose winners meet

    COLUMNS(round, index, player01, player02)
};

// Who meets whom in the home run derby.
class SeasonHomerunTournamentTBL : public ListTable<SeasonHomerunTournamentTBL, SeasonHomerunTournament> {};
