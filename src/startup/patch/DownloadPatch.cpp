/*
 * Downloads the packages of the current phase in a routine, with one request manager that works
 * its list down to nothing. Enter settles what can end the step early: nothing to load, or too
 * little room. Progress is counted in the downloader, not here, so that it can run on over two
 * phases.
 */
#include "startup/patch/DownloadPatch.h"

#include "runtime/device/Device.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/DownloadRequestManager.h"
#include "startup/patch/PackageCache.h"

void DownloadPatch::Enter() {
    auto& packages = PatchAnalysisManager::Resources(downloader.downLoadPhase);
    if (packages.empty()) return onFinish();
    if (uint64_t(Device::FreeSpace()) < PatchAnalysisManager::GetPatchFileSize({downloader.downLoadPhase}))
        return downloader.Fail(PatchFailure::NoRoom);
    // Still set when the base phase follows the essential one. With 30 MB and 70 MB the total is
    // 100 MB from the start, and the base phase goes on from 30.
    if (!downloader.isDownloading) BeginRun(downloader.downLoadPhase);
    // The routine gets a list of its own, and the shared one is left empty.
    downloader.StartTask(Download(std::exchange(packages, {})));
}

// The player agreed to the essential and the base phase as one, and sees one bar for both.
void DownloadPatch::BeginRun(PatchPhase phase) {
    using enum PatchPhase;
    downloader.isDownloading = true;
    downloader.currDownloadSize = 0;
    downloader.totalDownloadSize = phase == Essential ? PatchAnalysisManager::GetPatchFileSize({Essential, Base})
                                                      : PatchAnalysisManager::GetPatchFileSize({phase});
}

Routine DownloadPatch::Download(PatchAnalysisManager::Packages downList) {
    auto& assets = AssetPatcher::Inst();
    DownloadRequestManager requests(downList, assets.patchBandWidthConfig.patchBandWidth, PackageCache::Download);
    requests.onError = PatchAnalysisManager::AddDamagedList;
    assets.onDownLoading(downloader.currDownloadSize, downloader.totalDownloadSize);
    while (!downList.empty()) {
        // Update goes before PostUpdate, which drops the finished requests; their last bytes are
        // counted by then.
        if (uint64_t bytes = requests.Update())
            assets.onDownLoading(downloader.currDownloadSize += bytes, downloader.totalDownloadSize);
        if (auto failure = requests.PostUpdate()) {
            downloader.Fail(*failure);
            // Leaves without onFinish, since a failed step must not report its end as well.
            co_return;
        }
        // No frame is waited for after the last package, so the step ends in the same frame.
        if (!downList.empty()) co_await NextFrame();
    }
    onFinish();
}
