#include "engine/core/GameGlobal.h"

#include "engine/tables/DefaultCommonTBL.h"

int GameGlobal::minStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min)); }
int GameGlobal::maxStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Max)); }
int GameGlobal::overStatLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over)); }

int GameGlobal::LimitStat(int stat) { return std::max(minStatusLimit(), std::min(stat, overStatLimit())); }

float GameGlobal::LimitStat(float stat) {
    return std::max(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min),
                    std::min(stat, DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over)));
}

float GameGlobal::swingHitTiming() { return DefaultCommonTBL::GetData(DefaultCommonData::Swing_Time_Variable); }
