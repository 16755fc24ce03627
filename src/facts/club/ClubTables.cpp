#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "facts/ladder/MyClubVersusGroupTBL.h"
#include "facts/ladder/MyClubVersusKindInningTBL.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubCommonDefineTBL)
TABLE(MyClubCreateTeamLineupTBL)
TABLE(MyClubInventoryTBL)
TABLE(MyClubAuctionKindSearchTBL)
TABLE(MyClubVersusGradePointTBL)
TABLE(MyClubVersusGroupTBL)
TABLE(MyClubVersusKindInningTBL)
TABLE(MyClubVersusWeeklyResultGradeTBL)
TABLE(MyClubVersusWeeklyResultRankTBL)
TABLE(MyClubPlacementMatchTeamTBL)
