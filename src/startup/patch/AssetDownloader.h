#pragma once
#include "runtime/object/Component.h"
#include "startup/patch/PatchAnalisysManager.h"
#include "startup/patch/Transfer.h"

// Brings the game's packages up to date from the download host. It lives as long as the login, and what it is doing
// ends with it.
class AssetDownloader : public Component {
public:
    static constexpr const char* serverConfig = "server_config.json";
    static constexpr const char* whiteListConfig = "whitelist.json";
    static constexpr const char* tpsdkConfig = "TPSDKConfig.json";
    static constexpr const char* buildVersionConfig = "buildVersion.json";

    static std::string GetURL(const std::string& file);              // for this version of the game and its store
    static std::string GetURL_Project(const std::string& file);      // for all of them
    static std::unique_ptr<Transfer> Fetch(const std::string& url);  // a small document

    // Does one step and calls back, once. With everything built in there is nothing to do.
    void ExecutePatch(PatchState state, Action<> complete, PatchPhase phase = PatchPhase::None);

    Action<uint64_t, uint64_t> onDownLoading;  // bytes, of so many
    Action<float> onCachedAssetLoading;        // 0 to 1
    Action<int> onFailed;                      // the number of a text; the step is over, and so is the login

    PatchAnalisysManager analysis;
    bool isDownloading = false;
    uint64_t currDownloadSize = 0, totalDownloadSize = 0;

private:
    using Packages = PatchAnalisysManager::Packages;
    struct Request {
        AssetBundlePatchData entry;
        std::unique_ptr<Transfer> transfer;
        uint64_t counted = 0;
    };
    // What is done with each package beside the game, and then here: false when all is over.
    using Work = void (*)(const AssetBundlePatchData&, Transfer&);
    using Finish = bool (AssetDownloader::*)(const Request&);

    Routine Analyse(Action<> complete);
    void DownloadPatch(PatchPhase phase, Action<> complete);
    void CachingPatch(Action<> complete);
    Routine Process(Packages packages, int most, Work work, Finish finish, Action<> complete);
    bool OnDownloaded(const Request& request);
    bool OnOpened(const Request& request);
    void Fail(int text);

    AssetBundlePatchList patchData;
    PatchBandWidthConfig patchBandWidthConfig;
    std::vector<Request> requests;
    size_t cachingTargetCount = 0, openedCount = 0;

    FIELDS(Component)
};
