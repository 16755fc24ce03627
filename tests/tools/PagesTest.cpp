/*
 * Packs random rectangles and checks that each lies inside its page, that no two overlap and that
 * pages are well filled. The fixed seed gives the same rectangles at each run, so a failure can be
 * repeated.
 */
#include "tools/pack/Pages.h"

#include <gtest/gtest.h>

#include <random>

TEST(Pages, NothingOverlapsAndLittleIsWasted) {
    std::mt19937 chance(3);
    for (int round = 0; round < 40; ++round) {
        // The longest side goes from 8 << 0 = 8 to 8 << 8 = 2048.
        int longest = 8 << chance() % 9;
        std::vector<IntPair> rectangles(1 + chance() % 300);
        for (auto& size : rectangles) size = {1 + chance() % longest, 1 + chance() % longest};
        Pages pages(rectangles);

        double used = 0, all = 0;
        for (auto size : pages.sizes) {
            EXPECT_LE(std::max(size.x, size.y), Pages::longestSide);
            all += double(size.x) * size.y;
        }
        for (size_t i = 0; i < rectangles.size(); ++i) {
            auto& [page, at] = pages.spots[i];
            IntPair end = at + rectangles[i];
            used += double(rectangles[i].x) * rectangles[i].y;
            EXPECT_TRUE(at.x >= 0 && at.y >= 0 && end.x <= pages.sizes[page].x && end.y <= pages.sizes[page].y);
            for (size_t k = 0; k < i; ++k) {
                auto& [otherPage, other] = pages.spots[k];
                IntPair otherEnd = other + rectangles[k];
                // Two rectangles are apart when one ends before or where the other begins, on
                // either axis. Shared edges are allowed.
                EXPECT_TRUE(page != otherPage || at.x >= otherEnd.x || other.x >= end.x || at.y >= otherEnd.y ||
                            other.y >= end.y);
            }
        }
        // A few rectangles can't be expected to fill a page, so the share counts only above 50.
        if (rectangles.size() > 50) {
            EXPECT_GT(used / all, 0.7) << longest << " " << rectangles.size();
        }
    }
}
