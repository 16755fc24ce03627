#pragma once
#include "runtime/base/Math.h"

#include <cstdint>
#include <optional>
#include <string_view>

// Red, green, blue and alpha from 0 to 1, not premultiplied.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    static constexpr Color White() { return {1, 1, 1, 1}; }
    static constexpr Color Clear() { return {0, 0, 0, 0}; }
    static constexpr Color Hex(uint32_t rgb, float alpha = 1) {
        return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
    }
    // "#RRGGBB" or "#RRGGBBAA"; nothing for any other text.
    static std::optional<Color> Parse(std::string_view text);

    constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    uint32_t Packed() const;  // bytes r, g, b, a in memory order
    static constexpr Color Unpacked(uint32_t bytes) {
        return {float(bytes & 255) / 255, float(bytes >> 8 & 255) / 255, float(bytes >> 16 & 255) / 255,
                float(bytes >> 24) / 255};
    }
    bool operator==(const Color&) const = default;
};

inline Color operator*(const Color& x, const Color& y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
inline Color Mix(const Color& x, const Color& y, float t) {
    return {x.r + (y.r - x.r) * t, x.g + (y.g - x.g) * t, x.b + (y.b - x.b) * t, x.a + (y.a - x.a) * t};
}
