#pragma once
#include "foundation/base/TStateManager.h"
#include "runtime/object/Action.h"
#include "runtime/object/Routine.h"

class AssetDownloader;

// A step of the patch. It begins in Enter, and ends in onFinish or in the downloader's Fail.
class AssetBundlePatchState : public IState {
public:
    AssetBundlePatchState(AssetDownloader& downloader, Action<> onFinish)
        : downloader(downloader), onFinish(std::move(onFinish)) {}

protected:
    // Fetches the patch list and one more document, and goes on once both are read.
    Routine ReadPatchListWith(const char* document, Action<std::string_view> read, Action<> then);

    AssetDownloader& downloader;
    Action<> onFinish;
};

// Which packages are there, and how many may travel at once?
class AnalysisPatchList : public AssetBundlePatchState {
public:
    using AssetBundlePatchState::AssetBundlePatchState;
    void Enter() override;
};

// Which of them are here already?
class AnalysisCacheList : public AssetBundlePatchState {
public:
    using AssetBundlePatchState::AssetBundlePatchState;
    void Enter() override;
};

// Opens those.
class CatchingPatch : public AssetBundlePatchState {
public:
    using AssetBundlePatchState::AssetBundlePatchState;
    void Enter() override;
};

// All three once more, with what the host says now.
class FileCheck : public AssetBundlePatchState {
public:
    using AssetBundlePatchState::AssetBundlePatchState;
    void Enter() override;
};
