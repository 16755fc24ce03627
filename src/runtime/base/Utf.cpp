#include "runtime/base/Utf.h"

namespace Utf {
namespace {
bool isHigh(char32_t unit) { return unit >= 0xD800 && unit < 0xDC00; }
bool isLow(char32_t unit) { return unit >= 0xDC00 && unit < 0xE000; }

template <class Put>
void EachUnit(std::string_view text, Put put) {
    for (size_t at = 0; at < text.size();) {
        char32_t character = Next(text, at);
        if (character < 0x10000) {
            put(char16_t(character));
        } else {
            put(char16_t(0xD7C0 + (character >> 10)));
            put(char16_t(0xDC00 + (character & 0x3FF)));
        }
    }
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
            case '*': Append(out, c); break;
            default: out += plain;
        }
    } else if (c < 0x300 || c >= 0x370) {  // between them lie accents that follow their letter
        Append(out, c);
    }
}
}  // namespace

char32_t NextBeyondAscii(std::string_view text, size_t& at) {
    auto first = uint8_t(text[at++]);
    if (first < 0xC2 || first > 0xF4) return broken;
    int more = first < 0xE0 ? 1 : first < 0xF0 ? 2 : 3;
    char32_t character = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        if (at == text.size() || (uint8_t(text[at]) & 0xC0) != 0x80) return broken;
        character = character << 6 | (uint8_t(text[at++]) & 0x3F);
    }
    constexpr char32_t smallest[] = {0, 0x80, 0x800, 0x10000};
    bool sound = character >= smallest[more] && character < 0x110000 && !isHigh(character) && !isLow(character);
    return sound ? character : broken;
}

void Append(std::string& text, char32_t character) {
    if (character >= 0x110000 || isHigh(character) || isLow(character)) character = broken;
    auto rest = [&](int shift) { text += char(0x80 | (character >> shift & 0x3F)); };
    if (character < 0x80) {
        text += char(character);
    } else if (character < 0x800) {
        text += char(0xC0 | character >> 6);
        rest(0);
    } else if (character < 0x10000) {
        text += char(0xE0 | character >> 12);
        rest(6), rest(0);
    } else {
        text += char(0xF0 | character >> 18);
        rest(12), rest(6), rest(0);
    }
}

size_t Count(std::string_view text) {
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) Next(text, at);
    return count;
}

std::string_view Start(std::string_view text, size_t characters) {
    size_t at = 0;
    for (; characters && at < text.size(); --characters) Next(text, at);
    return text.substr(0, at);
}

size_t CountUnits(std::string_view text) {
    size_t count = 0;
    EachUnit(text, [&](char16_t) { ++count; });
    return count;
}

std::string ToBytes16(std::string_view text) {
    std::string bytes;
    bytes.reserve(text.size() * 2);
    EachUnit(text, [&](char16_t unit) {
        bytes += char(unit & 255);
        bytes += char(unit >> 8);
    });
    return bytes;
}

std::string FromBytes16(std::string_view bytes) {
    auto unitAt = [&](size_t i) { return char32_t(uint8_t(bytes[i * 2])) | char32_t(uint8_t(bytes[i * 2 + 1])) << 8; };
    const size_t count = bytes.size() / 2;
    std::string text;
    text.reserve(count);
    for (size_t i = 0; i < count; ++i) {
        char32_t unit = unitAt(i);
        if (isHigh(unit) && i + 1 < count && isLow(unitAt(i + 1)))
            Append(text, 0x10000 + ((unit - 0xD800) << 10) + (unitAt(++i) - 0xDC00));
        else
            Append(text, unit);
    }
    return text;
}

bool IsValid(std::string_view text) {
    for (size_t at = 0, start = 0; at < text.size(); start = at)
        if (Next(text, at) == broken && text.substr(start, at - start) != "\uFFFD") return false;
    return true;
}

std::string Fold(std::string_view text) {
    std::string out;
    out.reserve(text.size());
    for (size_t at = 0; at < text.size();) AppendFolded(out, Next(text, at));
    return out;
}

int Compare(std::string_view a, std::string_view b) {
    int order = Fold(a).compare(Fold(b));
    return order ? order : a.compare(b);
}
}  // namespace Utf
