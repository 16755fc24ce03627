#include "startup/AssetManager.h"

#include <filesystem>
#include <nlohmann/json.hpp>

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "runtime/base/Files.h"

namespace {
std::vector<std::string> added;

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

std::string AssetManager::PathOf(std::string_view path, std::string_view subPath, std::string_view file) {
    std::string whole;
    for (auto part : {path, subPath, file}) {
        if (part.empty() || part == "UIAtlas") continue;  // an atlas stands by its own name
        if (!whole.empty()) whole += '/';
        whole += part;
    }
    return whole;
}

bool AssetManager::isPatchMode() {
    return AppConfig::appConfigData().bundleMode == AppConfigData::BundleMode::patch &&
           !Config::serverConfig().downloadHost.empty();
}

void AssetManager::Add(const std::string& package) {
    if (Assets::Mount(package)) added.push_back(package);
}

void AssetManager::UnLoadAll() {
    for (auto& package : std::exchange(added, {})) Assets::Unmount(package);
    for (auto& package : PackagesToGive()) Assets::Unmount(package);
}
