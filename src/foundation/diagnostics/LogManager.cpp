#include "foundation/diagnostics/LogManager.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"

namespace {
void Hear(::Log::Level level, std::string_view text) {
    constexpr GLogType types[] = {GLogType::Normal, GLogType::Warning, GLogType::Error};
    LogManager::Inst().Add(text, types[int(level)]);
}
}  // namespace

std::string GLog::ToString() const {
    return Format("[ {0} ][ {1}:{2}:{3} ] {4}", logType, time.hour(), time.minute(), time.second(), message);
}

LogManager::LogManager() { ::Log::Listen(Hear); }

void LogManager::Clear() {
    std::lock_guard lock(mutex);
    entries.clear();
    ++changes;
}

void LogManager::Add(const FormatArg& msg, GLogType type) {
    std::lock_guard lock(mutex);
    if (entries.size() > stackLimitCount) entries.pop_front();
    entries.push_back({Clock::Now(), type, FormatList("{0}", {&msg, 1})});
    ++changes;
}

std::deque<GLog> LogManager::list() const {
    std::lock_guard lock(mutex);
    return entries;
}
