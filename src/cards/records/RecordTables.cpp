/*
 * Registers the table of players' real seasons with the other tables.
 */
#include "cards/records/PlayerBaseRecordTBL.h"
#include "foundation/tables/TableRegister.h"

TABLE(PlayerBaseRecordTBL)
