#include "match/data/GameGlobal.h"

#include "match/rules/DefaultCommonTBL.h"

int GameGlobal::LimitStat(int stat) {
    int min = int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min));
    int over = int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over));
    return std::max(min, std::min(stat, over));
}
