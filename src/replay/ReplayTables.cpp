#include "foundation/tables/TableRegister.h"
#include "replay/HLDefineTBL.h"

TABLE(HLDefineTBL)
