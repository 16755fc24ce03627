#include "runtime/base/LogLimit.h"

#include <map>
#include <set>
#include <string>

#include "runtime/base/Clock.h"

bool LogLimit::Allows(Log::Level level, std::string_view text) {
    constexpr size_t mostLines = 20;
    static std::map<Log::Level, std::set<std::string, std::less<>>> written;
    static int lastMinute = 0;
    if (!isLimited) return true;
    const int minute = int(Clock::RealTime() / 60);
    if (std::exchange(lastMinute, minute) != minute) written.clear();
    auto& lines = written[level];
    return lines.size() < mostLines && lines.emplace(text).second;
}
