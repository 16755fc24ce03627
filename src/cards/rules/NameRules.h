#pragma once
#include <string_view>

// What players may type as a name, and how long it looks: a Hangul syllable counts as much as two Latin letters.
namespace Manage::Utility {
int GetTextLength(std::string_view text);
int IsCheckTextLength(std::string_view text, int min, int max);  // -1 too short, 0 fine, 1 too long

// Holds something else than letters, digits and Hangul syllables; the longer one also lets spaces and "-" pass.
bool IsCheckSpecialText(std::string_view text);
bool IsCheckSpecialTextWithoutBlank(std::string_view text);
bool IsBlank(std::string_view text);         // there is nothing to see
bool HasControls(std::string_view text);     // tabs, line breaks and the like
bool IsNumberString(std::string_view text);  // holds a digit
bool IsKorean(std::string_view text);        // holds nothing else
bool IsKoreanChar(char32_t character);

// 0 Korean, 1 empty, 2 one character, 3 with something special, 4 with letters or digits, 5 Korean and too long
int OnCheckName(std::string_view text);
}  // namespace Manage::Utility
