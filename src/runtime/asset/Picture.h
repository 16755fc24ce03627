#pragma once
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Pixels as a package keeps them: rows from the top, premultiplied RGBA, packed so that they unpack fast.
struct Picture {
    static constexpr std::string_view ending = ".texture";
    static constexpr int longestSide = 8192;

    Picture() = default;
    Picture(int width, int height) : width(width), height(height), pixels(size_t(width) * height * 4) {}

    std::string Pack() const;
    static Picture Unpack(std::string_view bytes);  // throws an Error when they are damaged

    int width = 0, height = 0;
    std::vector<uint8_t> pixels;
};
