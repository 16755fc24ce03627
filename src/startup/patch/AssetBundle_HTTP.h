#pragma once
#include "foundation/base/TStateManager.h"
#include "startup/patch/PatchList.h"

class AssetDownloader;

// The steps of a patch from a web server, and which follows which.
class AssetBundle_HTTP {
public:
    explicit AssetBundle_HTTP(AssetDownloader& downloader);

    // Always from the step's beginning: the last time it may have failed half way.
    void Execute(PatchState state) { stateMgr.ChangeState(state, true); }

private:
    template <class Step>
    void Add(PatchState state);
    void Next();

    AssetDownloader& downloader;
    TStateManager<PatchState> stateMgr;
};
