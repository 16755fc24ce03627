#include "runtime/text/GlyphCache.h"

GlyphCache& GlyphCache::Instance() {
    static auto* cache = new GlyphCache;
    return *cache;
}

size_t GlyphCache::Hash::operator()(const Key& key) const {
    const FontFace::Look& look = key.look;
    uint64_t bits = uint64_t(look.size) << 33 ^ uint64_t(look.outline) << 17 ^ uint64_t(look.soft) << 1 ^ look.slanted;
    return (bits ^ reinterpret_cast<uintptr_t>(key.face)) * 0x9E3779B97F4A7C15 >> 20;
}

GlyphCache::Sheet& GlyphCache::SheetFor(const FontFace& face, const FontFace::Look& look) {
    return sheets.try_emplace({&face, look}, atlas, face, look).first->second;
}

bool GlyphCache::Trim(size_t mostPages) {
    if (atlas.pageCount() <= mostPages) return false;
    sheets.clear();
    atlas.Clear();
    return true;
}

const GlyphCache::Glyph& GlyphCache::Sheet::Find(uint32_t index, int step) {
    auto [place, isNew] = glyphs.try_emplace(index * steps + step);
    if (isNew) place->second = Draw(index, step);
    return place->second;
}

GlyphCache::Glyph GlyphCache::Sheet::Draw(uint32_t index, int step) const {
    FontFace::Picture picture = face.Draw(index, look, step * 64 / steps);
    // One clear pixel around it keeps neighbours out when the text is scaled.
    int width = picture.width + 2, height = picture.height + 2;
    if (picture.pixels.empty() || std::max(width, height) > GlyphAtlas::largest) return {};
    std::vector<uint8_t> pixels(size_t(width) * height);
    for (int y = 0; y < picture.height; ++y)
        std::copy_n(&picture.pixels[size_t(y) * picture.width], picture.width, &pixels[size_t(y + 1) * width + 1]);
    GlyphAtlas::Spot spot = atlas.Add(width, height, pixels.data());

    constexpr float size = GlyphAtlas::pageSize;
    Glyph glyph{spot.page};
    glyph.uv = {Vec2(spot.x, spot.y) / size, Vec2(spot.x + width, spot.y + height) / size};
    glyph.place.min = Vec2(picture.left - 1, picture.top + 1 - height);
    glyph.place.max = glyph.place.min + Vec2(width, height);
    return glyph;
}
