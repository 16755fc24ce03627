/*
 * Creates the steps of a patch and decides what happens when one is done. All of them share the
 * downloader and report to the same Next, so no step needs to know its successor.
 */
#include "startup/patch/AssetBundle_HTTP.h"

#include "startup/patch/AssetDownloader.h"
#include "startup/patch/DownloadPatch.h"
#include "startup/patch/PatchSteps.h"

template <class Step>
void AssetBundle_HTTP::Add(PatchState state) {
    stateMgr.Add(state, std::make_shared<Step>(downloader, [this] { Next(); }));
}

AssetBundle_HTTP::AssetBundle_HTTP(AssetDownloader& downloader) : downloader(downloader) {
    Add<AnalysisPatchList>(PatchState::AnalysisPatchList);
    Add<AnalysisCacheList>(PatchState::AnalysisCacheList);
    Add<DownloadPatch>(PatchState::DownloadPatch);
    Add<CatchingPatch>(PatchState::CachingPatch);
    Add<FileCheck>(PatchState::FileCheck);
}

void AssetBundle_HTTP::Next() {
    // Only the analysis of the patch list leads straight on to another step. After the others the
    // downloader reports the end, and its caller chooses what to run next.
    if (stateMgr.IsState(PatchState::AnalysisPatchList))
        Execute(PatchState::AnalysisCacheList);
    else
        downloader.OnFinish();
}
