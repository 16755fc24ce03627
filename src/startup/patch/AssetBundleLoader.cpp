#include "startup/patch/AssetBundleLoader.h"

#include <filesystem>
#include <nlohmann/json.hpp>

#include "runtime/asset/Assets.h"
#include "runtime/base/Files.h"

namespace {
// The packages that lie beside the game for its download host. They are built in only where nothing is downloaded.
std::vector<std::string> PackagesToGive() {
    auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "content";
    auto list = Files::Read(folder / "packages.json");
    std::vector<std::string> packages;
    for (auto& entry : nlohmann::json::parse(list.value_or("[]")))
        packages.push_back(folder / (entry.at("name").get<std::string>() + ".pack"));
    return packages;
}
}  // namespace

bool AssetBundleLoader::Add(const std::string& name, const std::string& file) {
    if (hashBundle.contains(name)) return true;
    if (!Assets::Mount(file)) return false;
    hashBundle[name] = file;
    return true;
}

void AssetBundleLoader::UnLoadAll() {
    for (auto& [name, file] : std::exchange(hashBundle, {})) Assets::Unmount(file);
    for (auto& file : PackagesToGive()) Assets::Unmount(file);
}
