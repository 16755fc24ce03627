#include "cards/rules/NameRules.h"

#include "runtime/base/Utf.h"

namespace {
bool IsLetterOrDigit(char32_t c) { return c < 128 && std::isalnum(int(c)); }
bool IsSyllable(char32_t c) { return c >= U'가' && c <= U'힣'; }
bool IsGap(char32_t c) {
    return (c >= 9 && c <= 13) || c == ' ' || c == 0x85 || c == 0xA0 || c == 0x1680 || (c >= 0x2000 && c <= 0x200A) ||
           c == 0x2028 || c == 0x2029 || c == 0x202F || c == 0x205F || c == 0x3000;
}
bool IsPlain(char32_t c) { return IsLetterOrDigit(c) || IsSyllable(c); }
bool IsPlainOrGap(char32_t c) { return IsPlain(c) || c == '-' || IsGap(c); }
bool IsControl(char32_t c) { return c < ' ' || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029; }

template <class Test>
bool All(std::string_view text, Test test) {
    for (size_t at = 0; at < text.size();)
        if (!test(Utf::Next(text, at))) return false;
    return true;
}
}  // namespace

namespace Manage {
int Utility::GetTextLength(std::string_view text) {
    int length = 0;
    for (size_t at = 0; at < text.size();) {
        char32_t c = Utf::Next(text, at);
        if (IsLetterOrDigit(c) || c == ' ')
            length += 1;
        else if (IsSyllable(c) || !IsPlainOrGap(c))
            length += c > 0xFFFF ? 4 : 2;
    }
    return length;
}

int Utility::IsCheckTextLength(std::string_view text, int min, int max) {
    int length = GetTextLength(text);
    return length < min ? -1 : length > max ? 1 : 0;
}

bool Utility::IsCheckSpecialText(std::string_view text) { return !All(text, IsPlain); }

bool Utility::IsCheckSpecialTextWithoutBlank(std::string_view text) { return !All(text, IsPlainOrGap); }

bool Utility::IsBlank(std::string_view text) { return All(text, IsGap); }

bool Utility::HasControls(std::string_view text) {
    return !All(text, [](char32_t c) { return !IsControl(c); });
}

bool Utility::IsNumberString(std::string_view text) {
    return std::ranges::any_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

bool Utility::IsKorean(std::string_view text) { return All(text, IsKoreanChar); }

bool Utility::IsKoreanChar(char32_t c) { return IsSyllable(c) || (c >= 0x3131 && c <= 0x318E); }

int Utility::OnCheckName(std::string_view text) {
    size_t length = Utf::CountUnits(text);
    if (length < 2) return int(length) + 1;
    if (IsCheckSpecialText(text)) return 3;
    if (!IsKorean(text)) return 4;
    return length < 8 ? 0 : 5;
}
}  // namespace Manage
