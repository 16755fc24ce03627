#include "presentation/graphics/RenderTextureBuilder.h"

#include "runtime/base/Utf.h"

namespace {
constexpr float margin = 8;

void Put(const FontFace::Picture& glyph, int x, int y, Texture& onto) {
    for (int row = std::max(0, -y); row < glyph.height && y + row < onto.height; ++row)
        for (int column = std::max(0, -x); column < glyph.width && x + column < onto.width; ++column) {
            uint8_t* pixel = &onto.pixels[size_t((y + row) * onto.width + x + column) * 4];
            std::fill_n(pixel, 4, std::max(pixel[3], glyph.pixels[size_t(row * glyph.width + column)]));
        }
}
}  // namespace

Shared<Texture> RenderTextureBuilder::Build(const std::string& text, float scale, Shared<Font> font) const {
    auto texture = MakeShared<Texture>(text, width, height);
    if (!font) font = defaultFont;
    std::vector<Font::Glyph> glyphs;
    float ems = 0;
    for (size_t at = 0; at < text.size();) {
        glyphs.push_back(font->GlyphFor(Utf::Next(text, at)));
        ems += glyphs.back().advance;
    }
    float size = float(texture->height) * scale;
    if (ems > 0) size = std::min(size, (float(texture->width) - 2 * margin) / ems);
    float pen = (float(texture->width) - ems * size) / 2;
    int baseline = int((float(texture->height) + font->capHeight * size) / 2);
    for (auto& glyph : glyphs) {
        if (glyph.face) {
            auto picture = glyph.face->Draw(glyph.index, {.size = uint32_t(size * 64)}, 0);
            Put(picture, int(pen) + picture.left, baseline - picture.top, *texture);
        }
        pen += glyph.advance * size;
    }
    texture->Changed();
    return texture;
}
