#include "foundation/tables/TableRegister.h"
#include "lobby/shop/ShopKindTBL.h"
#include "lobby/shop/ShopPopUpTBL.h"

TABLE(ShopPopUpTBL)
TABLE(ShopKindTBL)
