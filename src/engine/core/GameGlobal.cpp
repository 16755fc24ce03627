#include "engine/core/GameGlobal.h"

#include "engine/tables/DefaultCommonTBL.h"

namespace {
// The table has all of its rows, or none.
template <class Number>
Number Limited(Number stat) {
    const auto rows = DefaultCommonTBL::GetDatas();
    if (rows.empty()) return 0;
    return std::max(Number(rows[+DefaultCommonData::Stat_Min].value),
                    std::min(stat, Number(rows[+DefaultCommonData::Stat_Over].value)));
}
}  // namespace

int GameGlobal::minStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min)); }
int GameGlobal::maxStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Max)); }
int GameGlobal::overStatLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over)); }

int GameGlobal::LimitStat(int stat) { return Limited(stat); }
float GameGlobal::LimitStat(float stat) { return Limited(stat); }

float GameGlobal::swingHitTiming() { return DefaultCommonTBL::GetData(DefaultCommonData::Swing_Time_Variable); }
