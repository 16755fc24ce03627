#include "runtime/text/GlyphAtlas.h"

GlyphAtlas::Shelf& GlyphAtlas::ShelfFor(int width, int height) {
    int tallest = height + height / 4 + 2;  // a taller shelf would be wasted on it
    for (Shelf& shelf : shelves)
        if (shelf.height >= height && shelf.height <= tallest && shelf.used + width <= pageSize) return shelf;
    height = std::min((height + 3) / 4 * 4, pageSize);
    if (free + height > pageSize) {
        pages.push_back(MakeShared<Texture>("text", pageSize, pageSize, Texture::Format::Alpha));
        free = 0;
    }
    shelves.push_back({int(pages.size()) - 1, free, height, 0});
    free += height;
    return shelves.back();
}

GlyphAtlas::Spot GlyphAtlas::Add(int width, int height, const uint8_t* pixels) {
    Shelf& shelf = ShelfFor(width, height);
    Spot spot{pages[shelf.page].get(), shelf.used, shelf.top};
    shelf.used += width;
    for (int row = 0; row < height; ++row)
        std::copy_n(pixels + size_t(row) * width, width, &spot.page->pixels[size_t(spot.y + row) * pageSize + spot.x]);
    spot.page->Changed(spot.y, spot.y + height);
    return spot;
}

void GlyphAtlas::Clear() {
    pages.clear();
    shelves.clear();
    free = pageSize;
}
