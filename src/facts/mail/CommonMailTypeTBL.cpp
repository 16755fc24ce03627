#include "facts/mail/CommonMailTypeTBL.h"

#include "foundation/AppString.h"
#include "foundation/tables/TableRegister.h"

TABLE(CommonMailTypeTBL)

std::string CommonMailTypeTBL::GetName(int mailTypeTID) {
    auto type = GetData(mailTypeTID);
    return type ? AppString::GetString(type->nameNo) : std::string();
}
