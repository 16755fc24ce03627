#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "foundation/Singleton.h"
#include "runtime/object/Action.h"
#include "startup/patch/AssetBundleLoader.h"
#include "startup/patch/PatchList.h"

class AssetDownloader;

// Keeps the downloaded packages up to date.
class AssetPatcher : public Singleton<AssetPatcher> {
public:
    using DownloadCompleteSign = Action<>;

    // Some packages are downloaded; else, and where no host gives them out, all of them are built in.
    static bool isPatchMode();

    // Does one step of the patch and calls back, once: at once when everything is built in, never after onFailed.
    void ExecutePatch(PatchState patchState, DownloadCompleteSign complete, PatchPhase phase = PatchPhase::None);
    void OnDownloadFinish() { delComplete.Take()(); }
    bool isDownloading() const;
    static bool existOptionalPatch();

    // Documents of the download host. They throw when the text is no such document.
    void ReadPatchList(std::string_view json);
    void ReadPatchBandWidth(std::string_view json) { patchBandWidthConfig = PatchBandWidthConfig::Read(json); }
    static void ReadServerConfig(std::string_view json);

    const std::unique_ptr<AssetDownloader> downloader;
    AssetBundleLoader assetloader;
    AssetBundlePatchList patchData;
    PatchBandWidthConfig patchBandWidthConfig;

    Action<uint64_t, uint64_t> onDownLoading;  // bytes, of so many
    Action<float> onCachedAssetLoading;        // 0 to 1
    Action<PatchFailure> onFailed;             // the step is over, and so is this login

private:
    friend Singleton;
    AssetPatcher();
    ~AssetPatcher();

    DownloadCompleteSign delComplete;
};
