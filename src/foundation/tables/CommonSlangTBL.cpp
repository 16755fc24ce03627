#include "foundation/tables/CommonSlangTBL.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Utf.h"

TABLE(CommonSlangTBL)

bool CommonSlangTBL::IsContain(std::string_view text) {
    std::string folded = Utf::Fold(text);
    return std::ranges::any_of(
        GetDatas(), [&](const CommonSlangData& row) { return folded.find(Utf::Fold(row.value)) != folded.npos; });
}
