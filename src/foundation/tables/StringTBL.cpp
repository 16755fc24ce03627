#include "foundation/tables/StringTBL.h"

#include "foundation/tables/TableRegister.h"

REGISTER_TABLE(StringTBL)

bool StringTBL::Initialize() {
    Destroy();
    return lstString.Load("String") && lstString.Load("UIString");
}
