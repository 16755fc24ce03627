#include "startup/patch/PatchAnalysisManager.h"

#include <algorithm>
#include <array>

#include "startup/patch/CachingUtility.h"
#include "startup/patch/PackageCache.h"

namespace PatchAnalysisManager {
using enum PatchPhase;

namespace {
Packages cached;
std::array<Packages, +Max> resources;
}  // namespace

Packages& cachedResc() { return cached; }
Packages& Resources(PatchPhase phase) { return resources.at(size_t(phase)); }

void Clear() {
    cached.clear();
    for (PatchPhase phase : {Essential, Base, Optional}) Resources(phase).clear();
}

void Sort(const AssetBundlePatchList& list) {
    Clear();
    for (auto& entry : list.patchList) Add(entry);
}

void Add(const AssetBundlePatchData& entry) {
    if (PackageCache::Has(entry))
        cached.push_back(entry);
    else
        AddToDownloads(entry);
}

void AddToDownloads(const AssetBundlePatchData& entry) {
    PatchPhase phase = entry.downLoadPhase();
    if (phase == Essential || phase == Base || phase == Optional) Resources(phase).push_back(entry);
}

void AddDamagedList(const AssetBundlePatchData& entry) {
    Packages& damaged = damagedResc();
    if (std::ranges::find(damaged, entry.name, &AssetBundlePatchData::name) == damaged.end()) damaged.push_back(entry);
}

uint64_t GetPatchFileSize(std::initializer_list<PatchPhase> phases) {
    uint64_t size = 0;
    for (PatchPhase phase : phases) size += CachingUtility::GetDownLoadDataSize(Resources(phase));
    return size;
}
}  // namespace PatchAnalysisManager
