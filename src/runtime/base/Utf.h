#pragma once
#include <cstddef>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>

// Texts are UTF-8 in the game and UTF-16, low byte first, on the wire. What is damaged reads as U+FFFD.
namespace Utf {
// The character at `at`, which moves on to the next one.
char32_t Next(std::string_view text, size_t& at);
void Append(std::string& text, char32_t character);

std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view units);
std::string FromUtf16Bytes(std::span<const uint8_t> bytes);

size_t Count(std::string_view text);       // characters
size_t CountUnits(std::string_view text);  // UTF-16 code units: some rules for names count these
bool IsValid(std::string_view text);
std::string_view First(std::string_view text, size_t characters);

// For searching: small letters without accents, "José" as "jose".
std::string Fold(std::string_view text);
// For sorting, as a person would: accents and capitals decide only between names that are otherwise equal.
int Compare(std::string_view a, std::string_view b);
}  // namespace Utf
