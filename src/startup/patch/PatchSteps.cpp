#include "startup/patch/PatchSteps.h"

#include "runtime/base/Log.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/CachingModule.h"
#include "startup/patch/PatchAnalysisManager.h"

Routine AssetBundlePatchState::ReadPatchListWith(const char* document, Action<std::string_view> read, Action<> then) {
    auto list = AssetDownloader::Fetch(AssetDownloader::GetURL(AssetDownloader::patchFile));
    auto other = AssetDownloader::Fetch(AssetDownloader::GetURL(document));
    co_await Until([&] { return list->isDone() && other->isDone(); });
    try {
        AssetPatcher::Inst().ReadPatchList(list->Take());
        read(other->Take());
    } catch (const std::exception& error) {
        Log::Error(error.what());
        downloader.Fail(PatchFailure::Offline);
        co_return;
    }
    then();
}

void AnalysisPatchList::Enter() {
    auto read = [](std::string_view json) { AssetPatcher::Inst().ReadPatchBandWidth(json); };
    downloader.StartTask(ReadPatchListWith(AssetDownloader::patchBandWidthConfig, read, onFinish));
}

void AnalysisCacheList::Enter() {
    PatchAnalysisManager::Sort(AssetPatcher::Inst().patchData);
    onFinish();
}

void CatchingPatch::Enter() { downloader.StartTask(CachingModule::CachingAsset(onFinish)); }

void FileCheck::Enter() {
    auto open = [this] { downloader.StartTask(CachingModule::CachingAsset(onFinish)); };
    downloader.StartTask(ReadPatchListWith(AssetDownloader::serverConfig, AssetPatcher::ReadServerConfig, open));
}
