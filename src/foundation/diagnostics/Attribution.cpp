#include "foundation/diagnostics/Attribution.h"

#include "foundation/app/PlatformLink.h"
#include "runtime/device/KeyValueStore.h"

void GameGlobal::AttributionEvent(const std::string& name) {
    auto& settings = KeyValueStore::Settings();
    if (settings.Has(name)) return;
    settings.SetInt(name, 1);
    PlatformLink::log("[Attribution] " + name);
}
