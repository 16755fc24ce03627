#pragma once
#include <algorithm>

#include "runtime/base/Color.h"
#include "runtime/base/Format.h"

// A colour in bytes, as texts write it.
struct UIColor {
    uint8_t r = 0, g = 0, b = 0, a = 255;

    UIColor() = default;
    UIColor(int r, int g, int b, int a = 255) : r(Byte(r)), g(Byte(g)), b(Byte(b)), a(Byte(a)) {}
    UIColor(const Color& color)
        : UIColor(int(color.r * 255), int(color.g * 255), int(color.b * 255), int(color.a * 255)) {}
    operator Color() const { return {float(r) / 255, float(g) / 255, float(b) / 255, float(a) / 255}; }

    std::string ToString() const { return Format("{0:X2}{1:X2}{2:X2}", r, g, b); }
    std::string ToString(std::string_view contents) const {
        return "[" + ToString() + "]" + std::string(contents) + "[-]";
    }

private:
    static uint8_t Byte(int value) { return uint8_t(std::clamp(value, 0, 255)); }
};
