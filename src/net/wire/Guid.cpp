#include "net/wire/Guid.h"

#include "net/wire/SecureRandom.h"

namespace {
constexpr std::string_view form = "00000000-0000-0000-0000-000000000000";
constexpr int order[16] = {3, 2, 1, 0, 5, 4, 7, 6, 8, 9, 10, 11, 12, 13, 14, 15};

int Digit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    c |= 0x20;
    return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
}
}  // namespace

std::optional<Guid> Guid::Parse(std::string_view text) {
    if (text.size() != form.size()) return {};
    Guid guid;
    for (size_t at = 0, digit = 0; at < text.size(); ++at) {
        if (form[at] == '-') {
            if (text[at] != '-') return {};
            continue;
        }
        int value = Digit(text[at]);
        if (value < 0) return {};
        guid.bytes[order[digit / 2]] |= digit % 2 ? value : value << 4;
        ++digit;
    }
    return guid;
}

Guid Guid::Random() {
    Guid guid;
    FillRandom(guid.bytes);
    return guid;
}

std::string Guid::ToString() const {
    std::string text(form);
    size_t digit = 0;
    for (char& c : text) {
        if (c == '-') continue;
        int byte = bytes[order[digit / 2]];
        c = "0123456789abcdef"[digit % 2 ? byte & 15 : byte >> 4];
        ++digit;
    }
    return text;
}
