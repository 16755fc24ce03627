#include "runtime/asset/Assets.h"

#include <algorithm>
#include <filesystem>
#include <list>
#include <unordered_map>
#include <unordered_set>
#include <variant>
#include <vector>

#include "runtime/asset/Atlas.h"
#include "runtime/asset/Package.h"
#include "runtime/asset/PlainFolder.h"
#include "runtime/base/Log.h"
#include "runtime/sound/AudioClip.h"
#include "runtime/video/VideoClip.h"

namespace {
struct TextHash : std::hash<std::string_view> {
    using is_transparent = void;
};
using Loaded = std::unordered_map<std::string, std::shared_ptr<void>, TextHash, std::equal_to<>>;
using Source = std::variant<Package, PlainFolder>;

const std::string& FileOf(const Source& source) {
    return std::visit(
        [](auto& one) -> auto& { return one.file(); }, source);
}

// Known before anything is looked for: others register theirs while the program starts.
auto& Loaders() {
    static auto* loaders = new std::unordered_map<std::type_index, Assets::Loader>;
    return *loaders;
}

struct Library {
    std::list<Source> sources;                           // the winner first
    std::list<Source> retired;                           // kept, since what was read from them may be in use
    std::unordered_map<std::type_index, Loaded> loaded;  // an empty one is known to be missing
    std::unordered_set<std::string, TextHash, std::equal_to<>> complained;

    void Complain(std::string_view about, const std::string& text) {
        if (complained.emplace(about).second) Log::Warning(text);
    }

    std::optional<std::string_view> Find(std::string_view path) {
        for (auto& source : sources) {
            try {
                if (auto bytes = std::visit([&](auto& one) { return one.Find(path); }, source)) return bytes;
            } catch (const Error& error) {
                Complain(path, error.what());
            }
        }
        return {};
    }

    bool Mount(const std::string& path) {
        try {
            if (std::filesystem::is_directory(path))
                sources.emplace_front(std::in_place_type<PlainFolder>, path);
            else
                sources.emplace_front(std::in_place_type<Package>, path);
        } catch (const std::exception& error) {
            Log::Error(error.what());
            return false;
        }
        Forget();
        return true;
    }

    // Other files may answer from now on.
    void Forget() {
        loaded.clear();
        complained.clear();
    }
};

// Tests and tools stand one folder below the game.
std::filesystem::path ContentFolder() {
    std::error_code none;
    auto beside = std::filesystem::read_symlink("/proc/self/exe", none).parent_path();
    for (auto& folder : {beside / "content", beside.parent_path() / "content"})
        if (std::filesystem::is_directory(folder, none)) return folder;
    return {};
}

void MountPackages(Library& library, const std::filesystem::path& folder) {
    std::vector<std::string> packages;
    std::error_code none;
    for (auto& entry : std::filesystem::directory_iterator(folder, none))
        if (entry.path().extension() == Package::ending) packages.push_back(entry.path());
    std::ranges::sort(packages);
    for (auto& package : packages) library.Mount(package);
    if (packages.empty()) Log::Error("There is no content beside the program: build the target \"content\"");
}

Library& TheLibrary() {
    static Library* library = nullptr;
    if (!library) {
        library = new Library;
        RegisterPictureLoaders();
        RegisterSoundLoader();
        RegisterVideoLoader();
        MountPackages(*library, ContentFolder());
    }
    return *library;
}
}  // namespace

void Assets::RegisterLoader(std::type_index type, Loader loader) { Loaders()[type] = loader; }

std::shared_ptr<void> Assets::LoadAny(std::type_index type, std::string_view path) {
    if (path.empty()) return {};
    auto& library = TheLibrary();
    auto& known = library.loaded[type];
    if (auto found = known.find(path); found != known.end()) return found->second;

    std::shared_ptr<void> asset;
    if (auto loader = Loaders().find(type); loader == Loaders().end()) {
        library.Complain(type.name(), std::string("No loader is registered for ") + type.name());
    } else {
        try {
            asset = loader->second(path);
        } catch (const std::exception& error) {
            library.Complain(path, std::string(path) + " can't be loaded: " + error.what());
        }
    }
    known.emplace(path, asset);
    return asset;
}

void Assets::FreeUnused() {
    auto unused = [](auto& entry) { return entry.second && entry.second.use_count() == 1; };
    size_t freed = 1;
    while (freed) {  // a sprite lets go of its texture
        freed = 0;
        for (auto& [type, known] : TheLibrary().loaded) freed += std::erase_if(known, unused);
    }
}

std::optional<std::string_view> Assets::Read(std::string_view path) {
    auto bytes = Find(path);
    if (!bytes) TheLibrary().Complain(path, "The content has no " + std::string(path));
    return bytes;
}

std::optional<std::string_view> Assets::Find(std::string_view path) { return TheLibrary().Find(path); }

bool Assets::Mount(const std::string& path) { return TheLibrary().Mount(path); }

void Assets::Unmount(const std::string& path) {
    auto& library = TheLibrary();
    auto source = std::ranges::find(library.sources, path, FileOf);
    if (source == library.sources.end()) return;
    library.retired.splice(library.retired.end(), library.sources, source);
    library.Forget();
}

void Assets::UnmountAll() {
    auto& library = TheLibrary();
    library.retired.splice(library.retired.end(), library.sources);
    library.Forget();
}
