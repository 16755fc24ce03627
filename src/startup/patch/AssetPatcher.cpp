/*
 * Stands between the login and the downloader: it starts steps, passes on their end and takes in
 * the documents of the download host. Without patch mode a step is finished as soon as it is asked
 * for.
 */
#include "startup/patch/AssetPatcher.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/PatchAnalysisManager.h"

AssetPatcher::AssetPatcher() : downloader(std::make_unique<AssetDownloader>()) {}
// Defined here because the header only declares AssetDownloader, and unique_ptr needs the whole
// type to delete it.
AssetPatcher::~AssetPatcher() = default;

bool AssetPatcher::isPatchMode() {
    return AppConfig::appConfigData().bundleMode == AppConfigData::BundleMode::patch &&
           !Config::serverConfig().downloadHost.empty();
}

void AssetPatcher::ExecutePatch(PatchState patchState, DownloadCompleteSign complete, PatchPhase phase) {
    // Has to be stored first: a step with nothing to do calls OnDownloadFinish before Execute
    // returns.
    delComplete = std::move(complete);
    if (isPatchMode())
        downloader->Execute(patchState, phase);
    else
        OnDownloadFinish();
}

bool AssetPatcher::isDownloading() const { return downloader->isDownloading; }
bool AssetPatcher::existOptionalPatch() { return PatchAnalysisManager::isValidOptionalDownLoad(); }

void AssetPatcher::ReadPatchList(std::string_view json) {
    auto list = AssetBundlePatchList::Read(json);
    // The slash keeps out a host whose name merely begins with ours. One wrong entry rejects the
    // whole list, and patchData stays as it was.
    for (auto& entry : list.patchList)
        if (!entry.url.starts_with(AssetDownloader::rootURL() + "/"))
            throw Error("the package " + entry.name + " doesn't lie on the download host");
    patchData = std::move(list);
}

void AssetPatcher::ReadServerConfig(std::string_view json) {
    // The servers may change. Whom we trust doesn't, nor how we introduce ourselves: the host tells that to nobody.
    const ServerConfig before = Config::serverConfig();
    // A copy, as rootURL refers into the very configuration that is loaded next.
    const std::string host = AssetDownloader::rootURL();
    ServerConfig& config = Config::LoadServerConfig(json);
    config.downloadHost = host;
    config.certificate = before.certificate;
    // Only an empty connectUUID is filled from the known server of the same type; one that the
    // document brings along is kept.
    for (auto& server : config.serverList)
        if (auto* known = before.GetServer(server.type); known && server.connectUUID.empty())
            server.connectUUID = known->connectUUID;
}
