#include "startup/AssetManager.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/PatchAnalisysManager.h"

AssetManager::AssetManager() : downloader(std::make_unique<AssetDownloader>()) {}
AssetManager::~AssetManager() = default;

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

void AssetManager::ExecutePatch(PatchState patchState, DownloadCompleteSign complete, PatchPhase phase) {
    delComplete = std::move(complete);
    if (isPatchMode())
        downloader->Excute(patchState, phase);
    else
        OnDownloadFinish();
}

bool AssetManager::isDownloading() const { return downloader->isDownloading; }
bool AssetManager::existOptionalPatch() { return PatchAnalisysManager::isValidOptionalDownLoad(); }

void AssetManager::ReadPatchList(std::string_view json) {
    auto list = AssetBundlePatchList::Read(json);
    for (auto& entry : list.patchList)
        if (!entry.url.starts_with(AssetDownloader::rootURL() + "/"))
            throw Error("the package " + entry.name + " doesn't lie on the download host");
    patchData = std::move(list);
}

void AssetManager::ReadServerConfig(std::string_view json) {
    std::string host = AssetDownloader::rootURL();  // the servers may change, whom we trust doesn't
    Config::LoadServerConfig(json).downloadHost = host;
}
