#pragma once
#include <string>
#include <string_view>

#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

// What the ball game tells about itself, under a tag. Thousands of lines a match: switched off, and then it costs
// nothing. Switch it on to follow a play.
namespace Tavo::Log {
inline constexpr bool isOn = false;

template <class... Args>
void Write(::Log::Level level, std::string_view group, std::string_view tag, std::string_view format,
           const Args&... args) {
    if constexpr (isOn) ::Log::Write(level, std::string(group) + std::string(tag) + " " + ::Format(format, args...));
}

void GameLog(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Note, "[RLX3]", tag, format, args...);
}
void GameLogWarning(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Warning, "[RLX3]", tag, format, args...);
}
void GameLogError(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Error, "[RLX3]", tag, format, args...);
}
void OnIngame(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Note, "[INGAME]", tag, format, args...);
}
void Output(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Note, "", tag, format, args...);
}
void Warning(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Warning, "", tag, format, args...);
}
void Error(std::string_view tag, std::string_view format, const auto&... args) {
    Write(::Log::Level::Error, "", tag, format, args...);
}
}  // namespace Tavo::Log
