#include "tools/pack/Atlases.h"

#include <algorithm>
#include <nlohmann/json.hpp>

#include "runtime/base/Error.h"
#include "tools/pack/AtlasBuilder.h"

using nlohmann::json;

namespace {
constexpr std::string_view artFolder = "art/";
bool IsPicture(const std::string& file) { return file.ends_with(".svg") || file.ends_with(".png"); }
}  // namespace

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

// Everything that the atlas depends on.
std::string Atlases::InputOf(const std::string& name, const Folder& folder) {
    json input{name, folder.separate, folder.scale};
    for (auto& [key, part] : folder.parts) {
        auto& border = part.border;
        input.push_back({key, HashOf(ReadFile(part.file)), border.x, border.y, border.z, border.w});
    }
    return input.dump();
}

Drawing Atlases::DrawingOf(const Part& part, float scale) const {
    auto bytes = ReadFile(part.file);
    auto drawn = cache_.File(json{HashOf(bytes), scale}.dump(),
                             [&] { return Drawing::Make(part.file, bytes, scale).ToBytes(); });
    return Drawing::FromBytes(ReadFile(drawn));
}

std::string Atlases::MakeAtlas(const std::string& name, const Folder& folder) const {
    AtlasBuilder atlas(name);
    for (auto& [key, part] : folder.parts) {
        if (folder.separate)
            atlas.AddAlone(key, part.border, DrawingOf(part, folder.scale));
        else
            atlas.Add(key, part.border, DrawingOf(part, folder.scale));
    }
    return Package::Build(atlas.Finish());
}
