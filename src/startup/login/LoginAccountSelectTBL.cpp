#include "startup/login/LoginAccountSelectTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(LoginAccountSelectTBL)
