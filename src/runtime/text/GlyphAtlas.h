#pragma once
#include <vector>

#include "runtime/draw/Texture.h"

// Packs small pictures into large pages, so that a whole screen of text draws at once.
class GlyphAtlas {
public:
    static constexpr int pageSize = 1024, largest = pageSize;

    struct Spot {
        Texture* page = nullptr;
        int x = 0, y = 0;
    };
    // Takes the pixels, rows from the top, at most `largest` wide and high.
    Spot Add(int width, int height, const uint8_t* pixels);
    size_t pageCount() const { return pages.size(); }
    void Clear();

private:
    struct Shelf {
        int page, top, height, used;
    };
    Shelf& ShelfFor(int width, int height);

    std::vector<Shared<Texture>> pages;
    std::vector<Shelf> shelves;
    int free = pageSize;  // the first row of the last page that no shelf has
};
