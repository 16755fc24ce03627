#include "foundation/tables/TableRegister.h"
#include "lobby/account/UserSettingDefineTBL.h"

TABLE(UserSettingDefineTBL)
