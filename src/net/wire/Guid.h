#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// Sixteen bytes in the order in which they travel: the first three groups of the text form are little-endian.
struct Guid {
    std::array<uint8_t, 16> bytes{};

    // "01234567-89ab-cdef-0123-456789abcdef", in either case; nothing for any other text.
    static std::optional<Guid> Parse(std::string_view text);
    static Guid Random();
    std::string ToString() const;
    bool operator==(const Guid&) const = default;
};
