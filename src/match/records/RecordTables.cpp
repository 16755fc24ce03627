#include "foundation/tables/TableRegister.h"
#include "match/records/PlayerBaseRecordTBL.h"

TABLE(PlayerBaseRecordTBL)
