#include "tools/pack/Atlases.h"

#include <algorithm>
#include <cstring>
#include <nlohmann/json.hpp>

#include "runtime/asset/Atlas.h"
#include "runtime/base/Error.h"
#include "tools/pack/Drawing.h"
#include "tools/pack/Pages.h"

using nlohmann::json;

namespace {
constexpr std::string_view artFolder = "art/";
constexpr int margin = 1;  // around each sprite on a page: its own edge once more, so that no neighbour shines in

bool IsPicture(const std::string& file) { return file.ends_with(".svg") || file.ends_with(".png"); }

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

std::string LineOf(const std::string& name, const std::string& page, std::initializer_list<float> numbers) {
    std::string line = name + " " + page;
    for (float number : numbers) line += " " + json(number).dump();
    return line + "\n";
}
}  // namespace

struct Atlases::Sprite {
    const Part* part;
    Drawing drawing;

    IntPair pixels() const { return {drawing.picture.width, drawing.picture.height}; }
    std::string Line(const std::string& page, IntPair at, IntPair pageSize) const {
        Vec2 from = Vec2(at) / Vec2(pageSize), to = Vec2(at + pixels()) / Vec2(pageSize);
        auto& border = part->border;
        return LineOf(part->name, page, {from.x, from.y, to.x, to.y, drawing.width, drawing.height, border.x, border.y,
                                         border.z, border.w});
    }
};

Atlases::Atlases(const Sources& sources, const Cache& cache, Mistakes& mistakes) : cache_(cache), mistakes_(mistakes) {
    std::map<std::string, std::string> settings;
    for (auto& [path, file] : sources.files()) {
        if (!path.starts_with(artFolder)) continue;
        std::filesystem::path inside = path.substr(artFolder.size());
        std::string folder = inside.parent_path(), name = inside.stem();
        if (inside.filename() == "atlas.json") {
            settings[folder] = file;
        } else if (!IsPicture(file)) {
            mistakes.Add(file, "is no picture. Pictures are .svg or .png; an atlas has its settings in atlas.json.");
        } else if (folder.empty()) {
            mistakes.Add(file, "lies in no atlas. Put it into a folder of art/.");
        } else if (name.find_first_of(" .") != name.npos || folder.find(' ') != folder.npos) {
            mistakes.Add(file, "has a space or a dot in its name. Use letters, digits, _ and -.");
        } else if (auto [known, isNew] = folders_[folder].parts.try_emplace(name, Part{name, file}); !isNew) {
            mistakes.Add(file, "has the name of " + known->second.file + ". Remove or rename one of them.");
        }
    }
    for (auto& [folder, file] : settings) ReadSettings(file, folders_[folder]);
}

void Atlases::ReadSettings(const std::string& file, Folder& folder) const try {
    auto settings = json::parse(ReadFile(file));
    for (auto& [key, value] : settings.items()) {
        if (key == "scale") {
            folder.scale = value.get<float>();
            if (!(folder.scale > 0 && folder.scale <= 8)) mistakes_.Add(file, "scale is not between 0 and 8.");
        } else if (key == "separate") {
            folder.separate = value.get<bool>();
        } else if (key == "sprites") {
            for (auto& [name, look] : value.items()) {
                auto part = folder.parts.find(name);
                if (part == folder.parts.end()) {
                    mistakes_.Add(file, "names the sprite \"" + name + "\", but there is no such picture beside it.");
                    continue;
                }
                auto border = look.at("border").get<std::array<float, 4>>();
                part->second.border = {border[0], border[1], border[2], border[3]};
            }
        } else {
            mistakes_.Add(file, "has an unknown setting \"" + key + "\". There are scale, separate and sprites.");
        }
    }
} catch (const json::exception& error) {
    mistakes_.Add(file, error.what());
}

bool Atlases::Has(const std::string& sprite) const {
    size_t slash = sprite.rfind('/');
    auto folder = slash == sprite.npos ? folders_.end() : folders_.find(sprite.substr(0, slash));
    return folder != folders_.end() && folder->second.parts.contains(sprite.substr(slash + 1));
}

std::vector<Package::Item> Atlases::Make() const {
    std::vector<Work> work;
    std::vector<const Part*> undrawn;
    std::vector<float> scales;
    for (auto& [name, folder] : folders_) {
        work.push_back({name, &folder, InputOf(name, folder)});
        if (cache_.Has(work.back().input)) continue;
        for (auto& [key, part] : folder.parts) undrawn.push_back(&part), scales.push_back(folder.scale);
    }
    InParallel(undrawn.size(), [&](size_t i) {
        try {
            DrawingOf(*undrawn[i], scales[i]);
        } catch (const Error& error) {
            mistakes_.Add(undrawn[i]->file, error.what());
        }
    });
    if (!mistakes_.empty()) return {};

    std::vector<std::vector<Package::Item>> made(work.size());
    InParallel(work.size(), [&](size_t i) {
        Package atlas(cache_.File(work[i].input, [&] { return MakeAtlas(work[i].name, *work[i].folder); }));
        for (auto path : atlas.paths()) made[i].push_back({std::string(path), std::string(*atlas.Find(path))});
    });
    std::vector<Package::Item> items;
    for (auto& some : made) std::ranges::move(some, std::back_inserter(items));
    return items;
}

std::string Atlases::InputOf(const std::string& name, const Folder& folder) {
    std::string input = LineOf(name, folder.separate ? "separate" : "together", {folder.scale});
    for (auto& [key, part] : folder.parts) {
        auto& border = part.border;
        input += LineOf(key, HashOf(ReadFile(part.file)), {border.x, border.y, border.z, border.w});
    }
    return input;
}

Drawing Atlases::DrawingOf(const Part& part, float scale) const {
    auto bytes = ReadFile(part.file);
    auto file = cache_.File(LineOf("picture", HashOf(bytes), {scale}), [&] { return Draw(part.file, bytes, scale).Pack(); });
    return Drawing::Unpack(ReadFile(file));
}

std::string Atlases::MakeAtlas(const std::string& name, const Folder& folder) const {
    std::vector<Package::Item> items;
    std::string lines;
    auto add = [&](const std::string& page, const Picture& picture) {
        items.push_back({std::string(artFolder).append(page).append(Picture::ending), picture.Pack()});
    };

    std::vector<Sprite> together;
    std::vector<IntPair> cells;
    for (auto& [key, part] : folder.parts) {
        Sprite sprite{&part, DrawingOf(part, folder.scale)};
        IntPair cell = sprite.pixels() + 2 * margin;
        if (folder.separate || std::max(cell.x, cell.y) > Pages::longestSide) {
            std::string page = name + "/" + key;
            add(page, sprite.drawing.picture);
            lines += sprite.Line(page, {0, 0}, sprite.pixels());
        } else {
            cells.push_back(cell);
            together.push_back(std::move(sprite));
        }
    }

    Pages pages(cells);
    std::vector<Picture> pictures;
    for (auto size : pages.sizes) pictures.emplace_back(size.x, size.y);
    for (size_t i = 0; i < together.size(); ++i) {
        auto& [page, cell] = pages.spots[i];
        Lay(together[i].drawing.picture, pictures[page], cell + margin);
        lines += together[i].Line(name + "." + std::to_string(page), cell + margin, pages.sizes[page]);
    }
    for (size_t i = 0; i < pictures.size(); ++i) add(name + "." + std::to_string(i), pictures[i]);
    items.push_back({std::string(artFolder).append(name).append(Atlas::ending), lines});
    return Package::Build(std::move(items));
}
