#pragma once
#include <string>

#include "runtime/asset/Picture.h"
#include "runtime/base/Math.h"

// A picture as its file says, and how large it stands on the 1280×720 screen.
struct Drawing {
    // Draws SVG or takes PNG, with `scale` pixels for each unit. Throws an Error that says what is wrong with it.
    static Drawing Make(const std::string& file, const std::string& bytes, float scale);

    std::string ToBytes() const;
    static Drawing FromBytes(std::string bytes);

    std::string packed;  // a Picture
    Vec2 size{0};
};
