#include "foundation/tables/StringTipTBL.h"

#include "foundation/tables/TableRegister.h"
#include "runtime/base/Random.h"

TABLE(StringTipTBL)

Row<StringTipData> StringTipTBL::GetRandom() {
    auto tips = GetDatas();
    return tips.empty() ? nullptr : &tips[size_t(Random::Stream("tips").Int(0, int(tips.size())))];
}

std::string StringTipTBL::GetRandomTip() {
    auto tip = GetRandom();
    return tip ? tip->szString : "";
}
