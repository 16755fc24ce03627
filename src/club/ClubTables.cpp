#include "club/MyClubCommonDefineTBL.h"
#include "club/MyClubCreateTeamLineupTBL.h"
#include "club/MyClubInventoryTBL.h"
#include "club/market/MyClubAuctionKindSearchTBL.h"
#include "club/versus/MyClubPlacementMatchTeamTBL.h"
#include "club/versus/MyClubVersusGradePointTBL.h"
#include "club/versus/MyClubVersusGroupTBL.h"
#include "club/versus/MyClubVersusKindInningTBL.h"
#include "club/versus/WeeklyResultTables.h"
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
