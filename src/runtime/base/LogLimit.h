#pragma once
#include "runtime/base/Log.h"

// While it lives, this thread does what a friend or a stranger wants, who may want it as often as he likes. So the log
// takes each line once a minute, and only a few of each level: an error still finds its place among warnings.
class LogLimit {
public:
    explicit LogLimit(bool isOn) { isLimited = isOn; }
    ~LogLimit() { isLimited = false; }
    LogLimit(const LogLimit&) = delete;
    LogLimit& operator=(const LogLimit&) = delete;

    static bool Allows(Log::Level level, std::string_view text);  // for the log, one thread at a time

private:
    static inline thread_local bool isLimited = false;
};
