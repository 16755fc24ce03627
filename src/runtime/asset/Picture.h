#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/base/Math.h"

// Pixels as a package keeps them: rows from the top, premultiplied RGBA, packed so that they unpack fast. Reading
// damaged ones throws an Error.
struct Picture {
    static constexpr std::string_view ending = ".texture";
    static constexpr int longestSide = 8192;

    Picture() = default;
    Picture(int width, int height) : width(width), height(height), pixels(size_t(width) * height * 4) {}

    std::string Pack() const;
    static IntPair SizeOf(std::string_view packed);
    // Some rows at a time, so that a large picture never stands in memory whole: fresh memory costs more than
    // unpacking.
    using TakeRows = std::function<void(int top, int rows, const uint8_t* pixels)>;
    static void Unpack(std::string_view packed, const TakeRows& take);
    static Picture Unpack(std::string_view packed);

    int width = 0, height = 0;
    std::vector<uint8_t> pixels;
};
