#include "runtime/base/Log.h"

#include <cstdio>
#include <mutex>
#include <string>

namespace {
std::mutex mutex;
Log::Listener listener = nullptr;
std::FILE* file = nullptr;
int errors = 0;

const char* Mark(Log::Level level) {
    switch (level) {
        case Log::Level::Warning: return "warning: ";
        case Log::Level::Error: return "error: ";
        default: return "";
    }
}

void Print(std::FILE* out, Log::Level level, std::string_view text) {
    std::fprintf(out, "%s%.*s\n", Mark(level), int(text.size()), text.data());
    std::fflush(out);
}
}  // namespace

void Log::Write(Level level, std::string_view text) noexcept {
    Listener hears;
    {
        std::lock_guard lock(mutex);
        Print(stderr, level, text);
        if (file) Print(file, level, text);
        errors += level == Level::Error;
        hears = listener;
    }
    try {
        if (hears) hears(level, text);
    } catch (...) {
        // The line is written; a viewer that can't show it must not stop the game.
    }
}

int Log::errorCount() {
    std::lock_guard lock(mutex);
    return errors;
}

void Log::Listen(Listener newListener) {
    std::lock_guard lock(mutex);
    listener = newListener;
}

void Log::ToFile(std::string_view path) {
    std::lock_guard lock(mutex);
    if (file) std::fclose(file);
    file = path.empty() ? nullptr : std::fopen(std::string(path).c_str(), "a");
}
