/*
 * Registers four tables of cards whose rows and lookups are defined wholly in their headers.
 */
#include "cards/tables/PlayerAbleSeaonableTBL.h"
#include "cards/tables/PlayerBallStatTBL.h"
#include "cards/tables/PlayerPositionTBL.h"
#include "cards/tables/PlayerStatTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(PlayerAbleSeaonableTBL)
TABLE(PlayerBallStatTBL)
TABLE(PlayerPositionTBL)
TABLE(PlayerStatTBL)
