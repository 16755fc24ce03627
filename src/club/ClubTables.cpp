#include "club/MyClubPlayerSkillListTBL.h"
#include "club/market/MyClubAuctionKindSearchTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubPlayerSkillListTBL)
TABLE(MyClubAuctionKindSearchTBL)
