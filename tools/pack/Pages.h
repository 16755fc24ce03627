#pragma once
#include <vector>

#include "runtime/base/Math.h"

// Where rectangles lie on as few pages as they need.
struct Pages {
    static constexpr int longestSide = 2048;

    struct Spot {
        size_t page;
        IntPair at;
    };

    explicit Pages(const std::vector<IntPair>& rectangles);  // none may be larger than a page

    std::vector<IntPair> sizes;  // of the pages
    std::vector<Spot> spots;     // of the rectangles
};
