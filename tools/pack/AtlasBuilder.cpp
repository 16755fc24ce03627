#include "tools/pack/AtlasBuilder.h"

#include <algorithm>
#include <cstring>
#include <nlohmann/json.hpp>

#include "runtime/asset/Atlas.h"
#include "tools/pack/Pages.h"

namespace {
constexpr int margin = 1;  // around each sprite on a page: its own edge once more, so that no neighbour shines in

// Copies a picture to its place on a page, and its outermost pixels into the margin.
void Lay(const Picture& from, Picture& page, IntPair at) {
    for (int y = -margin; y < from.height + margin; ++y) {
        const uint8_t* row = &from.pixels[size_t(std::clamp(y, 0, from.height - 1)) * from.width * 4];
        uint8_t* to = &page.pixels[(size_t(at.y + y) * page.width + at.x - margin) * 4];
        std::memcpy(to, row, 4);
        std::memcpy(to + margin * 4, row, size_t(from.width) * 4);
        std::memcpy(to + (margin + from.width) * 4, row + (from.width - 1) * 4, 4);
    }
}
}  // namespace

void AtlasBuilder::Add(const std::string& sprite, Vec4 border, Drawing drawing) {
    auto picture = Picture::Unpack(drawing.packed);
    if (std::max(picture.width, picture.height) + 2 * margin > Pages::longestSide)
        AddAlone(sprite, border, drawing);
    else
        sprites_.push_back({sprite, border, drawing.size, std::move(picture)});
}

void AtlasBuilder::AddAlone(const std::string& sprite, Vec4 border, const Drawing& drawing) {
    auto page = name_ + "/" + sprite;
    AddPage(page, drawing.packed);
    AddLine(sprite, page, {0, 0, 1, 1}, drawing.size, border);
}

std::vector<Package::Item> AtlasBuilder::Finish() {
    std::vector<IntPair> cells;
    for (auto& sprite : sprites_) cells.push_back(IntPair(sprite.picture.width, sprite.picture.height) + 2 * margin);
    Pages pages(cells);
    std::vector<Picture> pictures;
    for (auto size : pages.sizes) pictures.emplace_back(size.x, size.y);

    auto nameOf = [this](size_t page) { return name_ + "." + std::to_string(page); };
    for (size_t i = 0; i < sprites_.size(); ++i) {
        auto& sprite = sprites_[i];
        auto& [page, cell] = pages.spots[i];
        Lay(sprite.picture, pictures[page], cell + margin);
        Vec2 pageSize = pages.sizes[page], from = Vec2(cell + margin) / pageSize,
             to = Vec2(cell + cells[i] - margin) / pageSize;
        AddLine(sprite.name, nameOf(page), {from, to}, sprite.size, sprite.border);
    }
    for (size_t i = 0; i < pictures.size(); ++i) AddPage(nameOf(i), pictures[i].Pack());
    items_.push_back({Atlas::FileOf(name_, Atlas::ending), std::move(lines_)});
    return std::move(items_);
}

void AtlasBuilder::AddPage(const std::string& page, std::string packed) {
    items_.push_back({Atlas::FileOf(page, Picture::ending), std::move(packed)});
}

void AtlasBuilder::AddLine(const std::string& sprite, const std::string& page, Vec4 area, Vec2 size, Vec4 border) {
    lines_ += sprite + " " + page;
    for (float number : {area.x, area.y, area.z, area.w, size.x, size.y, border.x, border.y, border.z, border.w})
        lines_ += " " + nlohmann::json(number).dump();
    lines_ += "\n";
}
