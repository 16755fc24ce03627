#include "runtime/base/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>

namespace {
constexpr int maxPlaces = 99;

// A number as decimal digits, so that 2.675 rounds as it reads and not as a processor holds it.
struct Decimal {
    std::string digits;  // without leading zeros
    int point = 0;       // how many of them stand before the point; may be negative
    bool negative = false;

    char At(int i) const { return i >= 0 && i < int(digits.size()) ? digits[i] : '0'; }

    void Round(int places) {
        int keep = point + places;
        if (keep >= int(digits.size())) return;
        bool up = keep >= 0 && digits[keep] >= '5';
        digits.resize(std::max(keep, 0));
        if (!up) return;
        int i = keep - 1;
        while (i >= 0 && digits[i] == '9') digits[i--] = '0';
        if (i >= 0) {
            ++digits[i];
        } else {
            digits.insert(0, 1, '1');
            ++point;
        }
    }

    bool isZero() const { return digits.find_first_not_of('0') == std::string::npos; }
};

uint64_t Magnitude(const FormatArg& v) { return v.isSigned && int64_t(v.integer) < 0 ? 0 - v.integer : v.integer; }

Decimal FromInteger(const FormatArg& v) {
    Decimal d;
    d.negative = v.isSigned && int64_t(v.integer) < 0;
    if (uint64_t magnitude = Magnitude(v)) d.digits = std::to_string(magnitude);
    d.point = int(d.digits.size());
    return d;
}

// A float is good for 7 digits and a double for 15: what lies behind them is the noise of earlier sums.
Decimal FromReal(double value, int goodDigits) {
    Decimal d;
    d.negative = std::signbit(value);
    value = std::fabs(value);
    if (value == 0) return d;
    char buffer[400];
    if (value >= std::pow(10.0, goodDigits)) {
        auto end = std::to_chars(buffer, std::end(buffer), value, std::chars_format::fixed, 0).ptr;
        d.digits.assign(buffer, end);
        d.point = int(d.digits.size());
        return d;
    }
    auto end = std::to_chars(buffer, std::end(buffer), value, std::chars_format::scientific, goodDigits - 1).ptr;
    char* exponent = std::find(buffer, end, 'e');
    d.digits = buffer[0];
    d.digits.append(buffer + 2, exponent);
    int power = 0;
    std::from_chars(exponent + (exponent[1] == '+' ? 2 : 1), end, power);
    d.point = power + 1;
    return d;
}

struct Shape {
    int leastWhole = 1;                   // digits before the point, zeros where the number has none
    int leastPlaces = 0, mostPlaces = 0;  // behind it
    bool groups = false;                  // 1,234,567
};

std::string Print(Decimal d, const Shape& shape) {
    d.Round(shape.mostPlaces);
    std::string out;
    if (d.negative && !d.isZero()) out += '-';
    int whole = std::max(d.point, shape.leastWhole);
    for (int i = 0; i < whole; ++i) {
        if (shape.groups && i && (whole - i) % 3 == 0) out += ',';
        out += d.At(d.point - whole + i);
    }
    int places = shape.mostPlaces;
    while (places > shape.leastPlaces && d.At(d.point + places - 1) == '0') --places;
    if (places) out += '.';
    for (int i = 0; i < places; ++i) out += d.At(d.point + i);
    return out;
}

// "00", "0.0", "0.", "#,##0.##"
std::optional<Shape> ReadPattern(std::string_view pattern) {
    if (pattern.size() > maxPlaces) return {};
    Shape shape{.leastWhole = 0};
    bool behindPoint = false;
    for (char c : pattern) {
        if (c == '.' && !behindPoint) {
            behindPoint = true;
        } else if (c == ',' && !behindPoint) {
            shape.groups = true;
        } else if (c == '0' || c == '#') {
            if (behindPoint) {
                ++shape.mostPlaces;
                if (c == '0') shape.leastPlaces = shape.mostPlaces;
            } else if (c == '0' || shape.leastWhole) {
                ++shape.leastWhole;
            }
        } else {
            return {};
        }
    }
    return shape;
}

std::string Hex(const FormatArg& v, int digits, bool upper) {
    uint64_t bits = v.bytes < 8 ? v.integer & ((uint64_t(1) << v.bytes * 8) - 1) : v.integer;
    char buffer[16];
    std::string text(buffer, std::to_chars(buffer, std::end(buffer), bits, 16).ptr);
    if (upper) std::transform(text.begin(), text.end(), text.begin(), [](char c) { return c >= 'a' ? c - 32 : c; });
    return std::string(std::max(0, digits - int(text.size())), '0') + text;
}

std::string Plain(const FormatArg& v) {
    switch (v.kind) {
        case FormatArg::Kind::Integer:
            if (!v.text.empty()) return std::string(v.text);
            return v.isSigned ? ToText(int64_t(v.integer)) : ToText(v.integer);
        case FormatArg::Kind::Float: return ToText(float(v.real));
        case FormatArg::Kind::Double: return ToText(v.real);
        case FormatArg::Kind::Character: return std::string(1, char(v.integer));
        case FormatArg::Kind::Bool: return ToText(v.integer != 0);
        case FormatArg::Kind::Text: return std::string(v.text);
    }
    return {};
}

std::optional<int> ReadPlaces(std::string_view text) {
    int places = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), places);
    if (error != std::errc() || end != text.data() + text.size() || places < 0 || places > maxPlaces) return {};
    return places;
}

std::optional<std::string> PrintNumber(const FormatArg& v, std::string_view form) {
    bool real = v.kind != FormatArg::Kind::Integer;
    if (real && !std::isfinite(v.real)) return Plain(v);
    Decimal d = real ? FromReal(v.real, v.kind == FormatArg::Kind::Float ? 7 : 15) : FromInteger(v);

    char letter = form[0] | 32;
    if (letter < 'a' || letter > 'z') {
        auto shape = ReadPattern(form);
        return shape ? std::optional(Print(d, *shape)) : std::nullopt;
    }
    std::optional<int> places = form.size() > 1 ? ReadPlaces(form.substr(1)) : letter == 'f' || letter == 'n' ? 2 : 0;
    if (!places) return {};
    switch (letter) {
        case 'd': return Print(d, {.leastWhole = std::max(1, *places)});
        case 'f': return Print(d, {.leastPlaces = *places, .mostPlaces = *places});
        case 'n': return Print(d, {.leastPlaces = *places, .mostPlaces = *places, .groups = true});
        case 'x': return real ? std::nullopt : std::optional(Hex(v, *places, form[0] == 'X'));
        default: return {};
    }
}

size_t CountCharacters(std::string_view text) {
    return std::count_if(text.begin(), text.end(), [](char c) { return (c & 0xC0) != 0x80; });
}

// What stands between the braces: number[,width][:form]
std::optional<std::string> Fill(std::string_view part, std::span<const FormatArg> values) {
    std::string_view form;
    if (size_t colon = part.find(':'); colon != part.npos) {
        form = part.substr(colon + 1);
        part = part.substr(0, colon);
    }
    int width = 0;
    if (size_t comma = part.find(','); comma != part.npos) {
        auto text = part.substr(comma + 1);
        while (text.starts_with(' ')) text.remove_prefix(1);
        bool left = text.starts_with('-');
        auto read = ReadPlaces(text.substr(left));
        if (!read) return {};
        width = left ? -*read : *read;
        part = part.substr(0, comma);
    }
    auto index = ReadPlaces(part);
    if (!index || size_t(*index) >= values.size()) return {};

    const FormatArg& v = values[*index];
    bool number = v.kind <= FormatArg::Kind::Double;
    auto text = number && !form.empty() ? PrintNumber(v, form) : Plain(v);
    if (!text) return {};
    size_t length = CountCharacters(*text), wanted = std::abs(width);
    if (length < wanted) text->insert(width > 0 ? 0 : text->size(), wanted - length, ' ');
    return text;
}

template <class T>
std::string Shortest(T value) {
    if (std::isnan(value)) return "NaN";
    if (std::isinf(value)) return value < 0 ? "-Infinity" : "Infinity";
    T size = std::fabs(value);
    bool plain = size == 0 || (size >= T(1e-5) && size < T(1e15));
    char buffer[64];
    auto form = plain ? std::chars_format::fixed : std::chars_format::scientific;
    return std::string(buffer, std::to_chars(buffer, std::end(buffer), value == 0 ? T(0) : value, form).ptr);
}
}  // namespace

std::string ToText(float value) { return Shortest(value); }
std::string ToText(double value) { return Shortest(value); }
std::string ToText(bool value) { return value ? "True" : "False"; }

std::string FormatList(std::string_view format, std::span<const FormatArg> values) {
    std::string out;
    FormatInto(out, format, values);
    return out;
}

void FormatInto(std::string& out, std::string_view format, std::span<const FormatArg> values) {
    out.clear();
    while (!format.empty()) {
        size_t brace = format.find_first_of("{}");
        out += format.substr(0, brace);
        if (brace == format.npos) break;
        format.remove_prefix(brace);

        if (format.size() > 1 && format[1] == format[0]) {
            out += format[0];
            format.remove_prefix(2);
            continue;
        }
        size_t end = format[0] == '{' ? format.find_first_of("{}", 1) : format.npos;
        if (end != format.npos && format[end] == '}') {
            auto text = Fill(format.substr(1, end - 1), values);
            out += text ? std::string_view(*text) : format.substr(0, end + 1);
            format.remove_prefix(end + 1);
        } else {
            out += format[0];
            format.remove_prefix(1);
        }
    }
}
