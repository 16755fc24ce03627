/*
 * Keeps up to a set number of transfers going for the packages of a list that belongs to the
 * caller. Update fills free places and counts bytes; PostUpdate then opens what Update found done
 * and removes its request. An entry leaves the list only when it is finished, so an empty list
 * means that all work is over.
 */
#include "startup/patch/DownloadRequestManager.h"

#include <algorithm>

#include "runtime/base/Log.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/PackageCache.h"

void DownloadRequestManager::Request(const AssetBundlePatchData& entry) {
    // Entries on their way are still in the list, so Update meets them again in each frame.
    if (std::ranges::any_of(requests, [&](auto& request) { return request.patchData.name == entry.name; })) return;
    // The entry is copied, because the list shifts whenever a finished one is erased.
    auto run = [entry, work = work](Transfer& transfer) {
        work(entry, transfer);
        return "";
    };
    requests.push_back({entry, std::make_unique<Transfer>(run)});
}

uint64_t DownloadRequestManager::Update() {
    for (auto entry = list.begin(); entry != list.end() && !isFull(); ++entry) Request(*entry);
    uint64_t bytes = 0;
    for (auto& request : requests) {
        request.isDone = request.transfer->isDone();  // before the count, which is then the last
        uint64_t received = request.transfer->received;
        // Adds only what is new: 500 bytes last time and 800 now count as 300.
        bytes += received - std::exchange(request.prevDownLoadSize, received);
    }
    return bytes;
}

std::optional<PatchFailure> DownloadRequestManager::PostUpdate() {
    for (auto& request : requests)
        if (auto failure = request.isDone ? Finish(request) : std::nullopt) return failure;
    requests.remove_if([](auto& request) { return request.isDone; });
    return {};
}

std::optional<PatchFailure> DownloadRequestManager::Finish(const RequestObject& request) {
    auto& entry = request.patchData;
    // Erased before the callbacks, which may work out progress from the length of the list. The
    // entry used below is the request's own copy.
    list.erase(std::ranges::find(list, entry.name, &AssetBundlePatchData::name));
    bool isOpen = false;
    try {
        request.transfer->Take();
        isOpen = AssetPatcher::Inst().assetloader.Add(entry.name, PackageCache::PathOf(entry));
    } catch (const std::exception& error) {
        Log::Error(error.what());
        // No connection or no room would stop the other packages too, so these end the run. Any
        // other error concerns this package alone and is handled like one that can't be opened.
        if (dynamic_cast<const OfflineError*>(&error)) return PatchFailure::Offline;
        if (dynamic_cast<const DiskError*>(&error)) return PatchFailure::NoRoom;
    }
    if (isOpen) {
        onComplete();
    } else {
        // Removed first, so that the package is out of the cache when onError puts it on another
        // list.
        PackageCache::Remove(entry);
        onError(entry);
    }
    return {};
}
