/*
 * Registers the tables for ball physics and for curving batted balls.
 */
#include "engine/ball/BallTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(BallPhysicsConstantsTBL)
TABLE(SliceBattedBallTBL)
