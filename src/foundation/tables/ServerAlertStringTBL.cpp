#include "foundation/tables/ServerAlertStringTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(ServerAlertStringTBL)

const std::string& ServerAlertStringTBL::GetString(int code) {
    static const std::string none;
    auto row = GetData(code);
    return row ? row->value : none;
}
