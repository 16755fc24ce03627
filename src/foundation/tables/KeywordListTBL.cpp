#include "foundation/tables/KeywordListTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(KeywordListTBL)

std::string KeywordListTBL::GetKeyword(int TID) {
    auto row = TID ? GetData(TID) : nullptr;
    return row ? row->keyword : "";
}
