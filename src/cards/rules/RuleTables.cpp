#include "cards/rules/RuleTables.h"

#include "foundation/tables/TableRegister.h"

TABLE(RuleKindTBL)
TABLE(RuleFilterTBL)
