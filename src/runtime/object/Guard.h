#pragma once
#include <exception>
#include <string_view>

// Logs what the current exception says, where it came from, and whose call it ended.
void LogCaught(std::string_view who, std::string_view what) noexcept;

// An error ends this one call and nothing else. Tells whether it went well.
template <class F>
bool Guarded(std::string_view who, std::string_view what, F&& call) noexcept {
    try {
        call();
        return true;
    } catch (...) {
        LogCaught(who, what);
        return false;
    }
}
