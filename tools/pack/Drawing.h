#pragma once
#include <string>

#include "runtime/asset/Picture.h"

// A picture as its file says, and how large it stands on the 1280×720 screen.
struct Drawing {
    std::string Pack() const;
    static Drawing Unpack(const std::string& bytes);

    Picture picture;
    float width = 0, height = 0;
};

// Draws SVG or takes PNG, with `scale` pixels for each unit. Throws an Error that says what is wrong with it.
Drawing Draw(const std::string& file, const std::string& bytes, float scale);
