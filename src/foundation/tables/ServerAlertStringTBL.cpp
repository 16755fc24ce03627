#include "foundation/tables/ServerAlertStringTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(ServerAlertStringTBL)

std::string ServerAlertStringTBL::GetString(int code) {
    auto row = GetData(code);
    return row ? row->value : "";
}
