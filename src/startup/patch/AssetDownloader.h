#pragma once
#include "runtime/object/Component.h"
#include "startup/patch/AssetBundle_HTTP.h"
#include "startup/patch/Transfer.h"

// Stands on "[AssetDownLoader]", which outlives scenes, and carries the downloader's routines.
class AssetDownloaderUI : public Component {
    FIELDS(Component)
};

// Knows where things lie on the download host, and runs one step of the patch at a time.
class AssetDownloader {
public:
    static constexpr const char* patchFile = "PatchList.json";
    static constexpr const char* serverConfig = "server_config.json";
    static constexpr const char* patchBandWidthConfig = "PatchBandWidth.json";
    static constexpr const char* tpsdkConfig = "TPSDKConfig.json";
    static constexpr const char* whiteListConfig = "whitelist.json";
    static constexpr const char* buildVersionConfig = "buildVersion.json";

    static const std::string& rootURL();
    static std::string GetURL(const std::string& file);              // for this version of the game and its store
    static std::string GetURL_Project(const std::string& file);      // for all of them
    static std::unique_ptr<Transfer> Fetch(const std::string& url);  // a small document

    void Execute(PatchState patchState, PatchPhase phase);  // not the phase that is under way
    void Cancel();                                          // whatever runs ends without a word

    // For the steps
    void StartTask(Routine task);
    void OnFinish();
    void Fail(PatchFailure why);

    bool isDownloading = false;  // also between the essential and the base phase
    uint64_t currDownloadSize = 0, totalDownloadSize = 0;
    PatchPhase downLoadPhase = PatchPhase::None;

private:
    static std::string GetProjectName();

    Ref<AssetDownloaderUI> downloaderUI;
    AssetBundle_HTTP downloadProtocol{*this};
};
