#include "foundation/tables/TableRegister.h"
#include "lobby/account/NewAccountCreateGiftTBL.h"
#include "lobby/account/UserEmblemListTBL.h"
#include "lobby/account/UserSettingDefineTBL.h"

TABLE(NewAccountCreateGiftTBL)
TABLE(UserEmblemListTBL)
TABLE(UserSettingDefineTBL)
