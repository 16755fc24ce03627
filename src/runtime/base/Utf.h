#pragma once
#include <cstdint>
#include <string>
#include <string_view>

// Text is UTF-8 inside. Others count and send it in UTF-16 code units, so both are at hand. Broken input never
// fails: each broken piece reads as U+FFFD.
namespace Utf {
inline constexpr char32_t broken = 0xFFFD;

char32_t NextBeyondAscii(std::string_view text, size_t& at);
// The character at `at`, which moves behind it. `at` must be inside the text.
inline char32_t Next(std::string_view text, size_t& at) {
    auto first = uint8_t(text[at]);
    if (first >= 0x80) return NextBeyondAscii(text, at);
    ++at;
    return first;
}
void Append(std::string& text, char32_t character);
size_t Count(std::string_view text);                               // characters
std::string_view Start(std::string_view text, size_t characters);  // at most so many characters

bool IsValid(std::string_view text);

size_t CountUnits(std::string_view text);  // UTF-16 code units, without making them

// UTF-16LE as bytes, the way text travels and lies in files. An odd last byte is dropped.
std::string ToBytes16(std::string_view text);
std::string FromBytes16(std::string_view bytes);

// For searching: small letters without accents, "José" as "jose".
std::string Fold(std::string_view text);
// For sorting, as a person would: accents and capitals decide only between names that are otherwise equal.
int Compare(std::string_view a, std::string_view b);
}  // namespace Utf
