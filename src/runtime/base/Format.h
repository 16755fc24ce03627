#pragma once
#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

#include "runtime/base/Enum.h"

// The shortest text that reads back as the same number: "0.1", "12", "1e+20". The same on every machine.
std::string ToText(float value);
std::string ToText(double value);
std::string ToText(bool value);  // "True" or "False"
template <class T>
requires std::integral<T> std::string ToText(T value) { return std::to_string(value); }

// One value for Format. It only looks at texts, so it must not outlive the call.
class FormatArg {
public:
    enum class Kind { Integer, Float, Double, Text, Character, Bool };

    FormatArg(bool v) : kind(Kind::Bool), integer(v) {}
    FormatArg(char v) : kind(Kind::Character), integer(v) {}
    template <class T>
    requires std::integral<T> FormatArg(T v)
        : kind(Kind::Integer), bytes(sizeof(T)), isSigned(std::is_signed_v<T>), integer(uint64_t(v)) {}
    FormatArg(float v) : kind(Kind::Float), real(v) {}
    FormatArg(double v) : kind(Kind::Double), real(v) {}
    FormatArg(std::string_view v) : kind(Kind::Text), text(v) {}
    FormatArg(const std::string& v) : FormatArg(std::string_view(v)) {}
    template <NamedEnum E>
    FormatArg(E v) : FormatArg(int(v)) {
        text = NameOf(v);
    }
    FormatArg(const char* v) : FormatArg(std::string_view(v ? v : "")) {}

    Kind kind;
    uint8_t bytes = 8;
    bool isSigned = true;
    uint64_t integer = 0;
    double real = 0;
    std::string_view text;  // beside a number: the name of an enum's member
};

std::string FormatList(std::string_view format, std::span<const FormatArg> values);
// Into a text that is used again: short values allocate nothing then.
void FormatInto(std::string& out, std::string_view format, std::span<const FormatArg> values);

// Format("{0} of {1:D2}", a, b). Knows {0}, a width {0,8} {0,-8}, and the forms D2 X2 F1 n0 0.0 00 0. #,##0; "{{" is
// a brace. Formats come from tables and servers, so it never throws: a part it can't fill stays as it stands.
// Halves round away from zero.
template <class... Values>
std::string Format(std::string_view format, const Values&... values) {
    if constexpr (sizeof...(Values) == 0) {
        return FormatList(format, {});
    } else {
        const FormatArg list[] = {FormatArg(values)...};
        return FormatList(format, list);
    }
}
