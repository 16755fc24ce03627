/*
 * Draws pieces on a hidden screen and compares single pixels or whole pictures with what they
 * should be. Most tests follow one path: a DrawPiece is filled, added to a DrawList with a clip
 * box, shown, and read back with y counted upwards. Others draw onto a texture first, save a
 * picture, or use one texture with two windows in turn. The page tests play random changes and
 * compare a renderer that keeps its last page with a plain drawing of the whole list.
 */
#include "runtime/draw/Renderer.h"

#include <gtest/gtest.h>

#include "runtime/asset/Picture.h"
#include "runtime/base/Random.h"
#include "tests/runtime/draw/HiddenScreen.h"

namespace {
DrawPiece Filled(const Box& place, const DrawPiece::BoxLook& look) {
    DrawPiece piece;
    piece.RoundBox(place, look);
    return piece;
}
// Both colours of the gradient are the same, which gives an even surface.
DrawPiece::BoxLook Plain(uint32_t rgb, float alpha = 1) { return {Color::Hex(rgb, alpha), Color::Hex(rgb, alpha)}; }

// Pictures of different sizes count as 255, the largest difference there is, and the loop stops as
// soon as that is reached.
int LargestDifference(const std::vector<uint8_t>& a, const std::vector<uint8_t>& b) {
    int largest = a.size() == b.size() ? 0 : 255;
    for (size_t i = 0; largest < 255 && i < a.size(); ++i) largest = std::max(largest, std::abs(a[i] - b[i]));
    return largest;
}

struct Corners : Texture {  // red green above, blue white below
    Corners() : Texture("corners", 2, 2) {
        pixels = {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255};
        // Unsmoothed, each quarter keeps its pure colour however large it is drawn.
        smooth = false;
    }
};
}  // namespace

// The lower end belongs to the box and the upper one doesn't: from 10 to 30 it covers the pixels
// 10 to 29.
TEST(Renderer, BoxesEndExactlyAtTheirEdge) {
    HiddenScreen screen;
    DrawList list;
    list.Add(Filled({{10, 20}, {30, 40}}, Plain(0xFF8000)), {}, everywhere);
    screen.Show(list);
    for (auto [x, y] : {std::pair{10, 20}, {29, 39}, {10, 39}, {20, 30}}) EXPECT_EQ(screen.At(x, y), 0xFF8000u) << x;
    for (auto [x, y] : {std::pair{9, 30}, {30, 30}, {20, 19}, {20, 40}}) EXPECT_EQ(screen.At(x, y), 0u) << x;
}

TEST(Renderer, BoxesHaveRoundCornersAnEdgeAndAGradient) {
    HiddenScreen screen;
    DrawList list;
    // A gradient from red at the top to blue at the bottom, a green edge 2 wide and corners with a
    // radius of 8.
    DrawPiece::BoxLook look{Color::Hex(0xFF0000), Color::Hex(0x0000FF), Color::Hex(0x00FF00), 8, 2, 0};
    list.Add(Filled({{0, 0}, {40, 40}}, look), {}, everywhere);
    screen.Show(list);
    EXPECT_EQ(screen.At(0, 0), 0u);
    EXPECT_EQ(screen.At(20, 0), 0x00FF00u);
    EXPECT_EQ(screen.At(39, 20), 0x00FF00u);
    // The edge takes the rows 0, 1, 38 and 39, so 37 and 2 are the outermost rows that show the
    // gradient.
    uint32_t high = screen.At(20, 37), low = screen.At(20, 2);
    EXPECT_GT(high >> 16, 220u);
    EXPECT_GT(low & 255, 220u);
    EXPECT_NEAR(double(screen.At(20, 20) >> 16), 128, 8);
}

TEST(Renderer, ShadowsFadeOutwards) {
    HiddenScreen screen;
    DrawList list;
    DrawPiece::BoxLook look = Plain(0xFFFFFF);
    // The box starts at x 20 and the softness reaches 8 to either side, so pixel 11 is still
    // untouched and pixel 28 has full strength.
    look.soft = 8;
    list.Add(Filled({{20, 0}, {64, 48}}, look), {}, everywhere);
    screen.Show(list);
    uint32_t before = 0;
    for (int x : {11, 15, 19, 23, 28}) {
        uint32_t bright = screen.At(x, 24) & 255;
        EXPECT_TRUE(bright > before || x == 11) << x;
        before = bright;
    }
    EXPECT_EQ(screen.At(11, 24), 0u);
    EXPECT_EQ(before, 255u);
}

TEST(Renderer, ClipsAndBlendsInDrawingOrder) {
    HiddenScreen screen;
    DrawList list;
    list.Add(Filled({{0, 0}, {64, 48}}, Plain(0x204060)), {}, everywhere);
    // Half white over 204060 gives the mean of each part: (32 + 255) / 2 is 143.5, rounded to 144
    // or 90 in hex. The clip box leaves only the pixels 10 to 19 by 30 to 39.
    list.Add(Filled({{0, 0}, {64, 48}}, Plain(0xFFFFFF)), {}, {{10, 30}, {20, 40}}, 0.5f);
    screen.Show(list);
    EXPECT_EQ(screen.At(10, 30), 0x90A0B0u);
    EXPECT_EQ(screen.At(19, 39), 0x90A0B0u);
    for (auto [x, y] : {std::pair{9, 35}, {20, 35}, {15, 29}, {15, 40}}) EXPECT_EQ(screen.At(x, y), 0x204060u);
}

TEST(Renderer, TexturesStandUpright) {
    HiddenScreen screen;
    Corners texture;
    DrawPiece piece;
    // The first row of a texture's pixels is its top, while y counts upwards on the screen, so red
    // has to appear at the larger y.
    piece.Quad(&texture, {{0, 0}, {20, 20}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList list;
    list.Add(piece, {}, everywhere);
    screen.Show(list);
    EXPECT_EQ(screen.At(5, 15), 0xFF0000u);
    EXPECT_EQ(screen.At(15, 15), 0x00FF00u);
    EXPECT_EQ(screen.At(5, 5), 0x0000FFu);
    EXPECT_EQ(screen.At(15, 5), 0xFFFFFFu);
}

TEST(Renderer, APackedPictureIsWhole) {
    HiddenScreen screen;
    Picture picture(700, 900);  // unpacked in several strips
    for (int y = 0; y < picture.height; ++y)
        for (int x = 0; x < picture.width; ++x) {
            // Red tells the row and green the column. Divided by 4, the largest values are 224 and
            // 174, which fit a byte.
            uint8_t pixel[4] = {uint8_t(y / 4), uint8_t(x / 4), 128, 255};
            std::copy_n(pixel, 4, &picture.pixels[(size_t(y) * picture.width + x) * 4]);
        }
    auto bytes = picture.Pack();
    Texture texture;
    texture.width = picture.width;
    texture.height = picture.height;
    // Only the packed bytes are handed over, so the renderer has to unpack them itself.
    texture.packed = bytes;
    DrawPiece piece;
    piece.Quad(&texture, {{0, 0}, {35, 45}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList list;
    list.Add(piece, {}, everywhere);
    screen.Show(list);
    for (int y : {0, 10, 22, 33, 44})
        for (int x : {0, 17, 34}) {
            // One screen pixel covers 20 picture rows, or 5 steps of red, counted from the top. At
            // y 0 the middle of the pixel is 44.5 rows down, which gives 222.5.
            EXPECT_NEAR(double(screen.At(x, y) >> 16), (44.5 - y) * 5, 2) << x << " " << y;
            EXPECT_NEAR(double(screen.At(x, y) >> 8 & 255), (x + 0.5) * 5, 2) << x << " " << y;
        }
}

TEST(Renderer, ChangedRowsOfALetterTextureShowTinted) {
    HiddenScreen screen;
    Texture letters("letters", 4, 4, Texture::Format::Alpha);
    DrawPiece piece;
    piece.Quad(&letters, {{0, 0}, {40, 40}}, {{0, 0}, {1, 1}}, Color::Hex(0xFFB640));
    DrawList list;
    list.Add(piece, {}, everywhere);
    screen.Show(list);
    EXPECT_EQ(screen.At(20, 35), 0u);
    std::fill(letters.pixels.begin(), letters.pixels.end(), 255);
    // Rows 0 and 1 are the upper half of the texture and cover y 20 to 39. All pixels are 255 in
    // memory by now, but row 3, seen at y 5, must still show its old state.
    letters.Changed(0, 2);
    screen.Show(list);
    EXPECT_EQ(screen.At(20, 35), 0xFFB640u);
    EXPECT_EQ(screen.At(20, 5), 0u) << "a row nobody called changed";
}

TEST(Renderer, ManyTexturesKeepTheirPlaces) {
    HiddenScreen screen;
    std::vector<std::unique_ptr<Texture>> textures;
    DrawList list;
    for (int i = 0; i < 20; ++i) {
        Texture& texture = *textures.emplace_back(std::make_unique<Texture>("t", 1, 1));
        texture.pixels = {uint8_t(i * 10 + 5), 0, 0, 255};
        DrawPiece piece;
        piece.Quad(&texture, {{float(i * 3), 0}, {float(i * 3 + 3), 10}}, {{0, 0}, {1, 1}}, Color::White());
        list.Add(piece, {}, everywhere);
    }
    // Several textures share a batch, so each quad must also carry which of them is its own. The
    // different reds would reveal a mix-up.
    EXPECT_EQ(list.batches.size(), 3u);
    screen.Show(list);
    for (int i = 0; i < 20; ++i) EXPECT_EQ(screen.At(i * 3 + 1, 5) >> 16, uint32_t(i * 10 + 5));
}

TEST(Renderer, WhatIsDrawnOnATextureStandsUprightInItsPicture) {
    HiddenScreen screen;
    Corners corners;
    DrawPiece piece;
    piece.Quad(&corners, {{0, 0}, {8, 8}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList inner;
    inner.Add(piece, {}, {{0, 0}, {8, 6}});  // the top quarter is clipped away
    RenderTexture board("board", {8, 8});
    // The board has to be painted before the screen is begun, since the list shown later reads it
    // as a texture.
    screen.renderer.Begin(board);
    screen.renderer.Draw(inner);

    piece.Clear();
    piece.Quad(&board, {{0, 0}, {40, 40}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList outer;
    outer.Add(piece, {}, everywhere);
    screen.Show(outer);
    // Each board pixel covers 5 screen pixels, so the two clipped rows at the top lie at y 30 to
    // 39 and stay empty. Red begins just below them.
    EXPECT_EQ(screen.At(10, 38), 0u);
    EXPECT_EQ(screen.At(10, 24), 0xFF0000u);
    EXPECT_EQ(screen.At(30, 10), 0xFFFFFFu);
}

// Things come, go, move and change on a page, also over a field; what is kept of the last one must not be seen.
static void ExpectPagesAsIfDrawnWhole(bool isOverField) {
    constexpr IntPair size{200, 150};
    const Color grass = Color::Hex(0x2F7D4F);
    Window window({.place = {.size = size}, .hidden = true});
    // The first renderer shows each page on top of what it kept. The other draws whole pages for
    // comparison, unless the test is over a field.
    Renderer keeping, other;
    Renderer& plain = isOverField ? keeping : other;  // beginning anew makes it forget a page
    // A fixed seed makes a failing page come back on the next run.
    Random chance(7, "pages");
    Texture letters("letters", 16, 16, Texture::Format::Alpha);
    RenderTexture painted("painted", {16, 16});
    struct Thing {
        Box place;
        uint32_t color;
        int kind;
    };
    std::vector<Thing> things;
    auto changeOne = [&] {
        const Vec2 corner(chance.Int(-10, size.x), chance.Int(-10, size.y));
        const Thing thing{{corner, corner + Vec2(chance.Int(1, 60), chance.Int(1, 40))},
                          chance.Next() & 0xFFFFFF,
                          chance.Int(0, 4)};
        // The place may be one past the last thing. Then nothing is there to replace or erase, so
        // the change is an insertion, as it also is for an empty page.
        const size_t place = size_t(chance.Int(0, int(things.size()) + 1));
        switch (place < things.size() ? chance.Int(0, 3) : 0) {
            case 0: things.insert(things.begin() + ptrdiff_t(place), thing); break;
            case 1: things[place] = thing; break;
            case 2: things.erase(things.begin() + ptrdiff_t(place)); break;
        }
    };
    // Shows the list by the way under test. Over a field there is no answer whether anything
    // changed, so it returns false and the last check of each page means something only without a
    // field.
    auto show = [&](const DrawList& list) {
        if (!isOverField) return keeping.DrawPage(list, size);
        keeping.Begin(size, grass);
        keeping.DrawOver(list);
        return false;
    };
    for (int page = 0; page < 60; ++page) {
        changeOne();
        // Every seventh page also changes one row of the letter texture, so a page must be drawn
        // anew even where the list itself stays the same.
        if (page % 7 == 6) {
            const int row = chance.Int(0, letters.height);
            std::fill_n(letters.pixels.begin() + row * letters.width, letters.width, uint8_t(chance.Next()));
            letters.Changed(row, row + 1);
        }
        // The painted texture needs content before its first use. Over a field it is painted again
        // on every fifth page, in a new colour.
        if (page == 0 || (isOverField && page % 5 == 4)) keeping.Begin(painted, Color::Hex(chance.Next() & 0xFFFFFF));
        DrawList list;
        for (const Thing& thing : things) {
            DrawPiece piece;
            const Color color = Color::Hex(thing.color, 0.8f);
            // Kind 0 shows the painted texture, kind 1 the letters, and 2 and 3 are round boxes
            // with a white edge.
            if (thing.kind < 2)
                piece.Quad(thing.kind ? &letters : &painted, thing.place, {{0, 0}, {1, 1}}, color);
            else
                piece.RoundBox(thing.place, {color, color, Color::White(), 6, 1});
            // The clip box leaves out a strip of 4 at the left and the bottom, where things that
            // stick out must not appear.
            list.Add(piece, {}, {{4, 4}, Vec2(size)});
        }
        show(list);
        // The pixels have to be taken now, because over a field the plain drawing below uses the
        // same renderer and paints over them.
        const auto seen = keeping.Pixels();
        isOverField ? plain.Begin(size, grass) : plain.Begin(size);
        plain.Draw(list);
        ASSERT_LE(LargestDifference(seen, plain.Pixels()), 2) << page;  // sums are rounded in another order
        // The same list is shown a second time, and a page without changes must report that there
        // was nothing to draw.
        EXPECT_FALSE(show(list)) << "nothing has changed since";
    }
}

TEST(Renderer, APageLooksAsIfItWereDrawnWhole) { ExpectPagesAsIfDrawnWhole(false); }

TEST(Renderer, AnInterfaceOverAFieldLooksAsIfItWereDrawnWhole) { ExpectPagesAsIfDrawnWhole(true); }

TEST(Renderer, SavesPictures) {
    HiddenScreen screen;
    DrawList list;
    list.Add(Filled({{0, 0}, {64, 48}}, Plain(0xFFB640)), {}, everywhere);
    screen.Show(list);
    std::string path = testing::TempDir() + "picture.png";
    screen.renderer.SavePicture(path);
    std::FILE* file = std::fopen(path.c_str(), "rb");
    ASSERT_TRUE(file);
    char head[4];
    EXPECT_EQ(std::fread(head, 1, 4, file), 4u);
    std::fclose(file);
    // A PNG file has these three letters after its first byte.
    EXPECT_EQ(std::string(head + 1, 3), "PNG");
    // A picture that can't be written must be reported by an exception.
    EXPECT_ANY_THROW(screen.renderer.SavePicture("/no/such/folder/picture.png"));
}

TEST(Renderer, TexturesOutliveAWindow) {
    Corners texture;
    DrawPiece piece;
    piece.Quad(&texture, {{0, 0}, {20, 20}}, {{0, 0}, {1, 1}}, Color::White());
    DrawList list;
    list.Add(piece, {}, everywhere);
    // The texture and the list stay while the window and its renderer are destroyed and made
    // again, so nothing the first renderer kept for the texture may be relied on by the second.
    for (int i = 0; i < 2; ++i) {
        HiddenScreen screen;
        screen.Show(list);
        EXPECT_EQ(screen.At(5, 15), 0xFF0000u) << i;
    }
}
