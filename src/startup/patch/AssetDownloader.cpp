#include "startup/patch/AssetDownloader.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "runtime/base/Log.h"
#include "runtime/device/Device.h"
#include "runtime/object/Reflect.h"
#include "startup/AssetManager.h"
#include "startup/patch/PackageCache.h"

COMPONENT(AssetDownloader)

using enum PatchPhase;

namespace {
constexpr uint64_t longestDocument = 16 * 1024 * 1024;
constexpr int textOffline = 999087, textNoRoom = 999092;

std::string Root() { return Config::serverConfig().downloadHost + "/"; }

std::string ProjectName() {
    constexpr const char* names[] = {"RLX3_DEV", "RLX3_QA", "RLX3_SM", "RLX3_LIVE"};
    return names[+AppConfig::appConfigData().project];
}
}  // namespace

std::string AssetDownloader::GetURL(const std::string& file) {
    std::string version = AppConfigData::gameVersion();
    std::erase(version, '.');
    return GetURL_Project(version + "/" + NameOf(AppConfig::appConfigData().market) + "/" + file);
}

std::string AssetDownloader::GetURL_Project(const std::string& file) { return Root() + ProjectName() + "/" + file; }

std::unique_ptr<Transfer> AssetDownloader::Fetch(const std::string& url) {
    return std::make_unique<Transfer>([url](Transfer& transfer) { return transfer.Get(url, longestDocument); });
}

void AssetDownloader::ExecutePatch(PatchState state, Action<> complete, PatchPhase phase) {
    if (!AssetManager::isPatchMode()) return complete();
    requests.clear();
    if (state == PatchState::AnalisysPatchList)
        StartRoutine(Analyse(complete));
    else if (state == PatchState::DownloadPatch)
        DownloadPatch(phase, complete);
    else if (state == PatchState::CachingPatch)
        CachingPatch(complete);
    else if (state == PatchState::FileCheck)
        StartRoutine(Analyse([this, complete] { CachingPatch(complete); }));
}

Routine AssetDownloader::Analyse(Action<> complete) {
    auto list = Fetch(GetURL("PatchList.json")), bandWidth = Fetch(GetURL("PatchBandWidth.json"));
    co_await Until([&] { return list->isDone() && bandWidth->isDone(); });
    try {
        patchData = AssetBundlePatchList::Read(list->Take());
        patchBandWidthConfig = PatchBandWidthConfig::Read(bandWidth->Take());
    } catch (const std::exception& error) {
        Log::Error(error.what());
        Fail(textOffline);
        co_return;
    }
    // Packages come from where the list does, and from nowhere else.
    std::erase_if(patchData.patchList, [](auto& entry) { return !entry.url.starts_with(Root()); });
    analysis.Sort(patchData);
    complete();
}

void AssetDownloader::DownloadPatch(PatchPhase phase, Action<> complete) {
    bool goesOn = phase == Base && isDownloading;
    if (!goesOn) {
        currDownloadSize = 0;
        totalDownloadSize = phase == Essential || phase == Base ? analysis.GetPatchFileSize({Essential, Base})
                                                                : analysis.GetPatchFileSize({phase});
    }
    isDownloading = true;
    auto finish = [this, phase, complete] {
        isDownloading = phase == Essential;  // the base follows at once
        complete();
    };
    StartRoutine(Process(std::exchange(analysis.Resources(phase), {}), patchBandWidthConfig.patchBandWidth,
                         PackageCache::Download, &AssetDownloader::OnDownloaded, finish));
}

void AssetDownloader::CachingPatch(Action<> complete) {
    AssetManager::UnLoadAll();
    analysis.Sort(patchData);  // also those that were downloaded since
    cachingTargetCount = analysis.cachedResc.size();
    openedCount = 0;
    auto finish = [this, complete] {
        PackageCache::RemoveOthers(patchData);
        complete();
    };
    StartRoutine(Process(
        std::exchange(analysis.cachedResc, {}), patchBandWidthConfig.cachingBandWidth,
        [](auto& entry, Transfer&) { PackageCache::Check(entry); }, &AssetDownloader::OnOpened, finish));
}

Routine AssetDownloader::Process(Packages packages, int most, Work work, Finish finish, Action<> complete) {
    size_t next = 0;
    while (next < packages.size() || !requests.empty()) {
        for (; next < packages.size() && requests.size() < size_t(most); ++next) {
            auto run = [entry = packages[next], work](Transfer& transfer) { return work(entry, transfer), ""; };
            requests.push_back({packages[next], std::make_unique<Transfer>(run)});
        }
        for (size_t i = requests.size(); i--;) {
            uint64_t received = requests[i].transfer->received;
            currDownloadSize += received - std::exchange(requests[i].counted, received);
            if (!requests[i].transfer->isDone()) continue;
            Request done = std::move(requests[i]);
            requests.erase(requests.begin() + ptrdiff_t(i));
            if (!(this->*finish)(done)) co_return;
        }
        if (isDownloading) onDownLoading(currDownloadSize, totalDownloadSize);
        co_await NextFrame();
    }
    complete();
}

bool AssetDownloader::OnDownloaded(const Request& request) {
    try {
        request.transfer->Take();
        AssetManager::Add(PackageCache::PathOf(request.entry));
        return true;
    } catch (const OfflineError& error) {
        Log::Error(error.what());
        return Fail(textOffline), false;
    } catch (const std::exception& error) {
        Log::Error(error.what());
        if (Device::FreeSpace() < request.entry.bytes) return Fail(textNoRoom), false;
        analysis.AddDamgedList(request.entry);
        return true;
    }
}

bool AssetDownloader::OnOpened(const Request& request) {
    try {
        request.transfer->Take();
        AssetManager::Add(PackageCache::PathOf(request.entry));
    } catch (const std::exception& error) {
        Log::Error(error.what());
        analysis.Add(request.entry);  // to be downloaded again
    }
    onCachedAssetLoading(float(++openedCount) / float(cachingTargetCount));
    return true;
}

void AssetDownloader::Fail(int text) {
    requests.clear();
    isDownloading = false;
    onFailed(text);
}
