#include "foundation/tables/TableRegister.h"
#include "match/rules/DefaultCommonTBL.h"
#include "match/rules/DefaultPitcherTBL.h"

TABLE(DefaultCommonTBL)
TABLE(DefaultPitcherTBL)
