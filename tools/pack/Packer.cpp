/*
 * Checks content and writes it as packages. The constructor builds the atlases and tables from the
 * sources and reads which packages can be downloaded. Write then collects all items, gives each
 * download its share and leaves the rest for game.pack. The steps note mistakes in one shared
 * list, and Write looks at it only after its last check, so that one run reports as many as it can
 * before anything is written.
 */
#include "tools/pack/Packer.h"

#include <openssl/sha.h>
#include <zlib.h>

#include <algorithm>
#include <nlohmann/json.hpp>
#include <pugixml.hpp>

#include "runtime/base/Utf.h"

using nlohmann::json;
using nlohmann::ordered_json;

namespace {
constexpr const char* downloadsPath = "packages.json";

ordered_json EntryOf(const std::string& name, int phase, const std::string& bytes) {
    unsigned char hash[SHA256_DIGEST_LENGTH];
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
    // Only the first 16 of the 32 bytes of the SHA-256 go in, as 32 hex digits.
    return {{"name", name},
            {"bytes", bytes.size()},
            {"crc", crc32_z(0, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size())},
            {"fileHash", Hex({reinterpret_cast<const char*>(hash), 16})},
            {"phase", phase}};
}

// The game mounts all there are: none of another day may stay.
void RemovePackages(const std::filesystem::path& folder) {
    // A folder that isn't there yet sets this code instead of throwing, and the loop then has
    // nothing to do.
    std::error_code none;
    for (auto& entry : std::filesystem::directory_iterator(folder, none))
        if (entry.path().extension() == Package::ending) std::filesystem::remove(entry);
}
}  // namespace

// Members are made in the order of their declaration, not of this list, and later ones use earlier
// ones: atlases_ needs sources_ and cache_, tables_ needs sources_ and atlases_.
Packer::Packer(const std::vector<std::string>& roots, const std::string& cache, Mistakes& mistakes)
    : mistakes_(mistakes),
      cache_(cache),
      sources_(roots, mistakes),
      atlases_(sources_, cache_, mistakes),
      tables_(sources_, atlases_, mistakes) {
    ReadDownloads();
}

// Beginnings are compared as plain text, so "audio/a" holds "audio/a.ogg" and "audio/ab.ogg"
// alike. A match in `butNot` outweighs one in `holds`, and an empty `holds` takes nothing.
bool Packer::Download::Holds(const std::string& path) const {
    auto isBelow = [&](auto& start) { return path.starts_with(start); };
    return std::ranges::any_of(holds, isBelow) && std::ranges::none_of(butNot, isBelow);
}

void Packer::ReadDownloads() {
    auto file = sources_.files().find(downloadsPath);
    if (file == sources_.files().end()) return;
    try {
        // This kind of json sorts its keys, so downloads_ follows the names of the packages and
        // not their order in the file. Write serves them in that order.
        auto downloads = json::parse(ReadFile(file->second));
        for (auto& [name, download] : downloads.items())
            downloads_.push_back({name, download.at("phase"), download.at("holds"),
                                  download.value("butNot", std::vector<std::string>())});
    } catch (const json::exception& error) {
        mistakes_.Add(file->second, error.what());
    }
}

std::vector<Package::Item> Packer::Make() const {
    auto items = atlases_.Make();
    std::ranges::move(tables_.Make(), std::back_inserter(items));
    for (auto& [path, file] : sources_.files())
        if (!path.starts_with("art/") && !path.starts_with("tables/") && path != downloadsPath)
            items.push_back({path, Checked(path, file)});
    return items;
}

std::string Packer::Checked(const std::string& path, const std::string& file) const {
    auto bytes = ReadFile(file);
    if (path.ends_with(".xml")) {
        pugi::xml_document document;
        if (auto result = document.load_buffer(bytes.data(), bytes.size()); !result) {
            auto line = 1 + std::count(bytes.begin(), bytes.begin() + result.offset, '\n');
            mistakes_.Add(file, size_t(line), result.description());
        }
    } else if (path.ends_with(".json")) {
        try {
            std::ignore = json::parse(bytes);
        } catch (const json::exception& error) {
            mistakes_.Add(file, error.what());
        }
    } else if (path.ends_with(".txt") && !Utf::IsValid(bytes)) {
        mistakes_.Add(file, "is not in UTF-8. Save it in that encoding.");
    }
    return bytes;
}

// A downloaded package is asked for its things by their names alone.
void Packer::CheckNames(const Download& download, const std::vector<Package::Item>& items) const {
    std::map<std::string, std::string> known;
    for (auto& item : items) {
        // Without a "/" rfind gives npos, and npos + 1 is 0, so the whole path is the name.
        auto [other, isNew] = known.emplace(item.path.substr(item.path.rfind('/') + 1), item.path);
        if (!isNew)
            mistakes_.Add(sources_.files().at(downloadsPath), "The package " + download.name + " would hold both " +
                                                                  other->second + " and " + item.path +
                                                                  ". Rename one, or give it to another package.");
    }
}

bool Packer::Write(const std::filesystem::path& folder) const {
    auto items = Make();
    std::vector<std::vector<Package::Item>> parts;
    for (auto& download : downloads_) {
        // Moves what this package holds to the end of `items`, from where it is taken out. An item
        // that two downloads hold therefore goes to the first of them alone. Both groups keep
        // their order.
        auto rest = std::ranges::stable_partition(items, [&](auto& item) { return !download.Holds(item.path); });
        parts.emplace_back(std::move_iterator(rest.begin()), std::move_iterator(rest.end()));
        items.erase(rest.begin(), rest.end());
        CheckNames(download, parts.back());
    }
    if (!mistakes_.empty()) return false;

    RemovePackages(folder);
    auto list = ordered_json::array();
    for (size_t i = 0; i < downloads_.size(); ++i) {
        auto bytes = Package::Build(std::move(parts[i]));
        list.push_back(EntryOf(downloads_[i].name, downloads_[i].phase, bytes));
        WriteFile(folder / (downloads_[i].name + ".pack"), bytes);
    }
    WriteFile(folder / "packages.json", list.dump(1) + "\n");
    auto rest = folder / "game.pack";
    WriteFile(folder / "sources.d", sources_.Dependencies(rest));
    // Comes last, after the list and the dependencies: when an exception stops the writing
    // earlier, no new game.pack appears.
    WriteFile(rest, Package::Build(std::move(items)));
    return true;
}
