#include "club/MyClubCommonDefineTBL.h"
#include "club/MyClubCreateTeamLineupTBL.h"
#include "club/MyClubEnhanceEffectTBL.h"
#include "club/MyClubPlayerSkillListTBL.h"
#include "club/market/MyClubAuctionKindSearchTBL.h"
#include "club/versus/MyClubVersusGradePointTBL.h"
#include "club/versus/MyClubVersusGroupTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(MyClubCommonDefineTBL)
TABLE(MyClubCreateTeamLineupTBL)
TABLE(MyClubPlayerSkillListTBL)
TABLE(MyClubAuctionKindSearchTBL)
TABLE(MyClubVersusGradePointTBL)
TABLE(MyClubVersusGroupTBL)
TABLE(MyClubEnhanceEffectTBL)
