#pragma once
#include <string_view>

// One line for each event worth knowing, in the log file; warnings and errors on the terminal too. Never throws.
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
// Lines go to this file, with their date; an empty path ends that. Beyond a megabyte it becomes PATH.old, and a new one
// begins.
void ToFile(std::string_view path);
}  // namespace Log
