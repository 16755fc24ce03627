/*
 * Checks the pictures that RenderTextureManager draws from names. Written reads the alpha bytes to
 * find where ink stands, and the tests compare that place, or the raw pixels, with what Build
 * gives for the same name.
 */
#include "presentation/graphics/RenderTextureManager.h"

#include <gtest/gtest.h>

namespace {
// The columns that hold ink, from the first to the last.
std::pair<int, int> Written(const Texture& texture) {
    // Both start outside the picture, so one without ink returns last as -1, which the empty name
    // relies on.
    int first = texture.width, last = -1;
    for (int y = 0; y < texture.height; ++y)
        for (int x = 0; x < texture.width; ++x)
            if (texture.pixels[size_t(y * texture.width + x) * 4 + 3] > 127) {
                first = std::min(first, x);
                last = std::max(last, x);
            }
    return {first, last};
}
}  // namespace

TEST(RenderTextureManager, NamesStandInTheMiddleHoweverLong) {
    auto& manager = RenderTextureManager::Inst();
    int middle = RenderTextureManager::width / 2;
    for (std::string name : {"KIM", "Corvane", "van der Halloway-Okoro", "김하늘"}) {
        auto [first, last] = Written(*manager.GetTexture(name));
        EXPECT_GT(first, 0) << name;
        EXPECT_LT(last, RenderTextureManager::width - 1) << name;
        EXPECT_NEAR((first + last) / 2, middle, 12) << name;
    }
    EXPECT_EQ(manager.GetTexture("KIM"), manager.GetTexture("KIM"));
    EXPECT_EQ(Written(*manager.GetTexture("")).second, -1);
}

TEST(RenderTextureManager, FromSevenCharactersOnANameIsSmaller) {
    auto& manager = RenderTextureManager::Inst();
    // MÜLLER takes seven bytes in UTF-8 but has six characters, so it proves that characters are
    // counted. MUELLER has seven and gets the scale 0.8.
    EXPECT_EQ(manager.GetTexture("MÜLLER")->pixels, manager.Build("MÜLLER")->pixels);
    EXPECT_EQ(manager.GetTexture("MUELLER")->pixels, manager.Build("MUELLER", 0.8f, {})->pixels);
    EXPECT_NE(manager.GetTexture("MUELLER")->pixels, manager.Build("MUELLER")->pixels);
    manager.AddRenderTexture("Lee", Font::Find("Lato"));
    EXPECT_NE(manager.GetTexture("Lee")->pixels, manager.Build("Lee")->pixels) << "it keeps its font";
}
