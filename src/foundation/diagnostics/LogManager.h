#pragma once
#include <atomic>
#include <deque>
#include <exception>
#include <mutex>
#include <string>

#include "foundation/Singleton.h"
#include "runtime/base/Dates.h"
#include "runtime/base/Enum.h"
#include "runtime/base/Format.h"

ENUM(GLogType, None, Normal, Warning, Error, Exception)

struct GLog {
    DateTime time;
    GLogType logType = GLogType::None;
    std::string message;

    std::string ToString() const;  // "[ Warning ][ 9:5:3 ] the message"
};

// The last hundred or so lines of the log, for the viewer within the game. What the game logs arrives here by itself.
class LogManager : public Singleton<LogManager> {
public:
    static constexpr size_t stackLimitCount = 100;

    LogManager();
    void Initialize() { Clear(); }
    void Clear();

    void Log(const FormatArg& message) { Add(message, GLogType::Normal); }
    void LogWarning(const FormatArg& message) { Add(message, GLogType::Warning); }
    void LogError(const FormatArg& message) { Add(message, GLogType::Error); }
    void LogException(const std::exception& ex) { Add(ex.what(), GLogType::Exception); }
    void Add(const FormatArg& msg, GLogType type);

    std::deque<GLog> list() const;            // the oldest first
    int revision() const { return changes; }  // another one whenever the list has changed

private:
    mutable std::mutex mutex;  // worker threads log too
    std::deque<GLog> entries;
    std::atomic<int> changes = 0;
};
