#include "club/MyClubCreateTeamLineupTBL.h"
#include "club/MyClubPlayerSkillListTBL.h"
#include "club/market/MyClubAuctionKindSearchTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubCreateTeamLineupTBL)
TABLE(MyClubPlayerSkillListTBL)
TABLE(MyClubAuctionKindSearchTBL)
