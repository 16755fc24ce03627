#include "startup/GameService.h"

#include <memory>

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "net/LocalService.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/driver/App.h"
#include "runtime/driver/Driver.h"

namespace {
std::unique_ptr<LocalService> own;

void FollowDate(std::optional<TimeSpan> by) {
    if (own) by ? own->MoveDate(*by) : own->SetUtcNow(Clock::UtcNow());
}

void StartOwn() {
    Driver::onDate = FollowDate;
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

GameService::Started GameService::Start() {
    if (Given()) return Started::Yes;
    try {
        StartOwn();
        return Started::Yes;
    } catch (const LocalService::NewerSave&) {
        return Started::NewerSave;  // the service has told the log
    } catch (const std::exception& error) {
        Log::Error(error.what());
        return Started::No;
    }
}
