#pragma once
#include <atomic>
#include <cstdint>
#include <string_view>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"

// For what strangers can cause as often as they like: one line a minute tells enough.
class SeldomLog {
public:
    void Warning(std::string_view text) noexcept {
        const auto minute = int64_t(Clock::RealTime() / 60);
        if (lastMinute.exchange(minute) != minute) Log::Warning(text);
    }

private:
    std::atomic<int64_t> lastMinute = -1;
};
