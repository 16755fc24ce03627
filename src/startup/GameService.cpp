#include "startup/GameService.h"

#include <memory>

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "net/LocalService.h"
#include "runtime/base/Log.h"
#include "runtime/driver/App.h"

namespace {
std::unique_ptr<LocalService> own;

void StartOwn() {
    if (own && own->isRunning()) return;
    own = nullptr;
    own = std::make_unique<LocalService>(AppConfig::dataPath());
}
}  // namespace

std::optional<ConnectAddress> GameService::Given() {
    const std::string& text = App::options().service;
    size_t colon = text.rfind(':');
    if (colon == text.npos) return {};
    return ConnectAddress{text.substr(0, colon), uint16_t(std::atoi(text.c_str() + colon + 1))};
}

bool GameService::Start() {
    if (Given()) return true;
    try {
        StartOwn();
        return true;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return false;
    }
}
