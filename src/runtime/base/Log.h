#pragma once
#include <string_view>

// One line for each event worth knowing, on the terminal and in the log file. Never throws.
namespace Log {
enum class Level { Note, Warning, Error };

void Write(Level level, std::string_view text) noexcept;
inline void Note(std::string_view text) noexcept { Write(Level::Note, text); }
inline void Warning(std::string_view text) noexcept { Write(Level::Warning, text); }
inline void Error(std::string_view text) noexcept { Write(Level::Error, text); }

int errorCount();  // since the program began

// Hears every line too, after it was written: the in-game viewer, tests.
using Listener = void (*)(Level level, std::string_view text);
void Listen(Listener listener);
// Lines go to this file as well; an empty path ends that.
void ToFile(std::string_view path);
}  // namespace Log
