#include "runtime/base/Utf.h"

#include <cstring>

namespace {
constexpr char32_t damaged = 0xFFFD;

// How many bytes the character at the front has, or 0 when it is damaged.
size_t Read(std::string_view text, char32_t& character) {
    auto byte = [&](size_t i) { return i < text.size() ? uint8_t(text[i]) : 0; };
    uint8_t first = byte(0);
    size_t size = first < 0x80                    ? 1
                  : first >= 0xC2 && first < 0xE0 ? 2
                  : first >= 0xE0 && first < 0xF0 ? 3
                  : first >= 0xF0 && first < 0xF5 ? 4
                                                  : 0;
    if (size < 2) {
        character = first;
        return size;
    }
    character = first & (0x7F >> size);
    for (size_t i = 1; i < size; ++i) {
        if ((byte(i) & 0xC0) != 0x80) return 0;
        character = character << 6 | (byte(i) & 0x3F);
    }
    bool tooLong = character < (size == 3 ? 0x800u : size == 4 ? 0x10000u : 0);
    bool surrogate = character >= 0xD800 && character < 0xE000;
    return tooLong || surrogate || character > 0x10FFFF ? 0 : size;
}

// U+00C0 to U+017F without case and accent; a capital stands for two letters.
constexpr char plainLetters[] =
    "aaaaaaAceeeeiiiidnooooo*ouuuuyTSaaaaaaAceeeeiiiidnooooo*ouuuuyTy"
    "aaaaaaccccccccddddeeeeeeeeeegggggggghhhhiiiiiiiiiiIIjjkkklllllll"
    "lllnnnnnnnnnooooooOOrrrrrrssssssssttttttuuuuuuuuuuuuwwyyyzzzzzzs";

void AppendFolded(std::string& out, char32_t c) {
    if (c >= 'A' && c <= 'Z') {
        out += char(c + 32);
    } else if (c >= 0xC0 && c < 0x180) {
        switch (char plain = plainLetters[c - 0xC0]) {
            case 'A': out += "ae"; break;
            case 'O': out += "oe"; break;
            case 'I': out += "ij"; break;
            case 'S': out += "ss"; break;
            case 'T': out += "th"; break;
            case '*': Utf::Append(out, c); break;
            default: out += plain;
        }
    } else if (c < 0x300 || c >= 0x370) {  // between them lie accents that follow their letter
        Utf::Append(out, c);
    }
}
}  // namespace

char32_t Utf::Next(std::string_view text, size_t& at) {
    char32_t character;
    size_t size = Read(text.substr(at), character);
    at += size ? size : 1;
    return size ? character : damaged;
}

void Utf::Append(std::string& text, char32_t c) {
    if (c < 0x80) {
        text += char(c);
    } else if (c < 0x800) {
        text += {char(0xC0 | c >> 6), char(0x80 | (c & 0x3F))};
    } else if (c < 0x10000) {
        text += {char(0xE0 | c >> 12), char(0x80 | (c >> 6 & 0x3F)), char(0x80 | (c & 0x3F))};
    } else {
        text += {char(0xF0 | c >> 18), char(0x80 | (c >> 12 & 0x3F)), char(0x80 | (c >> 6 & 0x3F)),
                 char(0x80 | (c & 0x3F))};
    }
}

std::u16string Utf::ToUtf16(std::string_view text) {
    std::u16string out;
    out.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        char32_t c = Next(text, at);
        if (c >= 0x10000) {
            out += char16_t(0xD7C0 + (c >> 10));
            c = 0xDC00 | (c & 0x3FF);
        }
        out += char16_t(c);
    }
    return out;
}

std::string Utf::FromUtf16(std::u16string_view units) {
    std::string out;
    out.reserve(units.size());
    for (size_t i = 0; i < units.size(); ++i) {
        char32_t c = units[i];
        bool high = c >= 0xD800 && c < 0xDC00;
        if (high && i + 1 < units.size() && (units[i + 1] & 0xFC00) == 0xDC00)
            c = 0x10000 + ((c & 0x3FF) << 10 | (units[++i] & 0x3FF));
        else if (c >= 0xD800 && c < 0xE000)
            c = damaged;
        Append(out, c);
    }
    return out;
}

std::string Utf::FromUtf16Bytes(std::span<const uint8_t> bytes) {
    std::u16string units(bytes.size() / 2, u'\0');
    if (!units.empty()) std::memcpy(units.data(), bytes.data(), units.size() * 2);
    return FromUtf16(units);
}

size_t Utf::Count(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) Next(text, at);
    return count;
}

size_t Utf::CountUnits(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size();) count += Next(text, at) >= 0x10000 ? 2 : 1;
    return count;
}

bool Utf::IsValid(std::string_view text) {
    char32_t c;
    while (!text.empty()) {
        size_t size = Read(text, c);
        if (!size) return false;
        text.remove_prefix(size);
    }
    return true;
}

std::string_view Utf::First(std::string_view text, size_t characters) {
    size_t at = 0;
    while (characters-- && at < text.size()) Next(text, at);
    return text.substr(0, at);
}

std::string Utf::Fold(std::string_view text) {
    std::string out;
    out.reserve(text.size());
    for (size_t at = 0; at < text.size();) AppendFolded(out, Next(text, at));
    return out;
}

int Utf::Compare(std::string_view a, std::string_view b) {
    int order = Fold(a).compare(Fold(b));
    return order ? order : a.compare(b);
}
