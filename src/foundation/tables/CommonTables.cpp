#include "foundation/AppString.h"
#include "foundation/tables/AssetBundleLoadTBL.h"
#include "foundation/tables/CommonBroadCastTBL.h"
#include "foundation/tables/CommonDefineTBL.h"
#include "foundation/tables/CommonMessageTBL.h"
#include "foundation/tables/GlobalDefineTBL.h"
#include "foundation/tables/PowerSavingModeTBL.h"
#include "foundation/tables/TableRegister.h"
#include "foundation/tables/UserSkinListTBL.h"

TABLE(AssetBundleLoadTBL)
TABLE(CommonBroadCastTBL)
TABLE(CommonDefineTBL)
TABLE(CommonMessageTBL)
TABLE(GlobalDefineTBL)
TABLE(PowerSavingModeTBL)
TABLE(UserSkinListTBL)

std::string UserSkinListData::name() const { return AppString::GetString(skinNameTID); }
