#include "runtime/base/Log.h"

#include <fcntl.h>

#include <cstdio>
#include <mutex>
#include <string>

#include "runtime/base/Clock.h"
#include "runtime/base/LogLimit.h"

namespace {
std::mutex logMutex;
Log::Listener listener = nullptr;
std::FILE* file = nullptr;
std::string filePath;
constexpr long mostBytes = 1 << 20;
int errors = 0;

const char* Mark(Log::Level level) {
    switch (level) {
        case Log::Level::Warning: return "warning: ";
        case Log::Level::Error: return "error: ";
        default: return "";
    }
}

void Print(std::FILE* out, const std::string& before, Log::Level level, std::string_view text) {
    std::fprintf(out, "%s%s%.*s\n", before.c_str(), Mark(level), int(text.size()), text.data());
    std::fflush(out);
}

void OpenLog() {
    if (file) std::fclose(file);
    file = filePath.empty() ? nullptr
                            : fdopen(open(filePath.c_str(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600), "a");
}

void PrintToFile(Log::Level level, std::string_view text) {
    Print(file, Clock::Now().Text("yyyy-MM-dd HH:mm:ss") + ", ", level, text);
    if (std::ftell(file) < mostBytes) return;
    std::rename(filePath.c_str(), (filePath + ".old").c_str());
    OpenLog();
}
}  // namespace

void Log::Write(Level level, std::string_view text) noexcept {
    Listener hears;
    {
        std::lock_guard lock(logMutex);
        errors += level == Level::Error;
        if (!LogLimit::Allows(level, text)) return;
        if (level != Level::Note) Print(stderr, "", level, text);
        if (file) PrintToFile(level, text);
        hears = listener;
    }
    try {
        if (hears) hears(level, text);
    } catch (...) {
        // The line is written; a viewer that can't show it must not stop the game.
    }
}

int Log::errorCount() {
    std::lock_guard lock(logMutex);
    return errors;
}

void Log::Listen(Listener newListener) {
    std::lock_guard lock(logMutex);
    listener = newListener;
}

void Log::ToFile(std::string_view path) {
    std::lock_guard lock(logMutex);
    filePath = path;
    OpenLog();
}
