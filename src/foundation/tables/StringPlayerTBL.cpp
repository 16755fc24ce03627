#include "foundation/tables/StringPlayerTBL.h"

#include "foundation/tables/TableRegister.h"

REGISTER_TABLE(StringPlayerTBL)

bool StringPlayerTBL::Initialize() {
    Destroy();
    return lstString.Load("StringPlayer");
}
