#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "facts/club/MyClubCommonDefineTBL.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/versus/MyClubPlacementMatchTeamTBL.h"
#include "facts/versus/MyClubVersusGradePointTBL.h"
#include "facts/versus/MyClubVersusGroupTBL.h"
#include "facts/versus/MyClubVersusKindInningTBL.h"
#include "facts/versus/WeeklyResultTables.h"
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
