#include "match/data/GameGlobal.h"

#include "match/rules/DefaultCommonTBL.h"
#include "platform/TPSDK.h"
#include "runtime/device/KeyValueStore.h"

int GameGlobal::LimitStat(int stat) {
    int min = int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min));
    int over = int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over));
    return std::max(min, std::min(stat, over));
}

std::string GameGlobal::GetDeviceID() { return TPSDK::getUser().value_or(TPUser()).platformUID; }

void GameGlobal::AttributionEvent(const std::string& name) {
    auto& settings = KeyValueStore::Settings();
    if (settings.Has(name)) return;
    settings.SetInt(name, 1);
    TPSDK::PushLog("[Attribution] " + name);
}
