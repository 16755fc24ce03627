/*
 * Goes through the cached packages of the patch list and opens them again, with one report of
 * progress for each that is finished. The request manager takes finished entries out of the shared
 * list, and the routine ends when that list is empty.
 */
#include "startup/patch/CachingModule.h"

#include "startup/patch/AssetPatcher.h"
#include "startup/patch/DownloadRequestManager.h"
#include "startup/patch/PackageCache.h"
#include "startup/patch/PatchAnalysisManager.h"

Routine CachingModule::CachingAsset(Action<> onFinish) {
    auto& assets = AssetPatcher::Inst();
    assets.onCachedAssetLoading(0);
    // Must come first: the loader keeps the first package of a name, so an older one still open
    // would hide the new.
    assets.assetloader.UnLoadAll();
    PatchAnalysisManager::Sort(assets.patchData);  // also those that were downloaded since the last pass
    PackageCache::RemoveOthers(assets.patchData);

    auto& cached = PatchAnalysisManager::cachedResc();
    float cachingTargetCount = float(cached.size());
    // With 4 packages at the start and 1 left this reports 0.75. An empty list never gets here, so
    // nothing is divided by zero.
    auto report = [&] { assets.onCachedAssetLoading(1 - float(cached.size()) / cachingTargetCount); };
    DownloadRequestManager requests(cached, assets.patchBandWidthConfig.cachingBandWidth,
                                    [](auto& entry, Transfer&) { PackageCache::Check(entry); });
    requests.onComplete = report;
    requests.onError = [&](const AssetBundlePatchData& entry) {
        PatchAnalysisManager::AddToDownloads(entry);
        report();
    };
    while (!cached.empty()) {
        requests.Update();
        co_await NextFrame();
        requests.PostUpdate();
    }
    onFinish();
}
