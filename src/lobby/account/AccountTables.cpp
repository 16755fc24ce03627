#include "foundation/tables/TableRegister.h"
#include "lobby/account/NewAccountCreateGiftTBL.h"
#include "lobby/account/UserSettingDefineTBL.h"

TABLE(NewAccountCreateGiftTBL)
TABLE(UserSettingDefineTBL)
