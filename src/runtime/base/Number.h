#pragma once
#include <charconv>
#include <optional>
#include <string_view>

// The decimal number that a text is, with nothing around it.
inline std::optional<int> ToInt(std::string_view text) {
    int number = 0;
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size() ? std::optional(number) : std::nullopt;
}
