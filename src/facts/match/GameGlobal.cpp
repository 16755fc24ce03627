/*
 * Reads rating limits and swing timing from DefaultCommonTBL at each call, and sends attribution
 * events to the log of TPSDK.
 */
#include "facts/match/GameGlobal.h"

#include "engine/tables/DefaultCommonTBL.h"
#include "platform/sdk/TPSDK.h"
#include "runtime/base/Format.h"
#include "runtime/device/KeyValueStore.h"

int GameGlobal::minStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min)); }
int GameGlobal::maxStatusLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Max)); }
int GameGlobal::overStatLimit() { return int(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over)); }

// The upper bound is overStatLimit, not maxStatusLimit. With limits of 1 and 150, 200 gives 150
// and -5 gives 1.
int GameGlobal::LimitStat(int stat) { return std::max(minStatusLimit(), std::min(stat, overStatLimit())); }

// Compares with the table's values as they are, while the int form cuts off their fractions first.
float GameGlobal::LimitStat(float stat) {
    return std::max(DefaultCommonTBL::GetData(DefaultCommonData::Stat_Min),
                    std::min(stat, DefaultCommonTBL::GetData(DefaultCommonData::Stat_Over)));
}

float GameGlobal::swingHitTiming() { return DefaultCommonTBL::GetData(DefaultCommonData::Swing_Time_Variable); }

std::string GameGlobal::GetDeviceID() { return TPSDK::getUser().value_or(TPUser()).platformUID; }

void GameGlobal::AttributionEvent(const std::string& name) {
    auto& settings = KeyValueStore::Settings();
    // The event's name is itself the key in the settings, so it must not equal the key of another
    // setting.
    if (settings.Has(name)) return;
    settings.SetInt(name, 1);
    TPSDK::PushLog("[Attribution] " + name);
}

void GameGlobal::AttributionEvent_Buy(const std::string& name, const std::string& itemName, int price) {
    TPSDK::PushLog(Format("[Attribution] {0}: {1}, {2} KRW", name, itemName, price));
}
