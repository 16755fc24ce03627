#include "facts/club/MyClubCreateTeamTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(MyClubCreateTeamTBL)
