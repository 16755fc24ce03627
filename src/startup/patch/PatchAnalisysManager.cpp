#include "startup/patch/PatchAnalisysManager.h"

#include <algorithm>

#include "startup/patch/PackageCache.h"

using enum PatchPhase;

void PatchAnalisysManager::Sort(const AssetBundlePatchList& list) {
    cachedResc.clear();
    for (PatchPhase phase : {Essential, Base, Optional}) resources[phase].clear();
    for (auto& entry : list.patchList) Add(entry);
}

void PatchAnalisysManager::Add(const AssetBundlePatchData& entry) {
    PatchPhase phase = entry.downLoadPhase();
    if (PackageCache::Has(entry))
        cachedResc.push_back(entry);
    else if (phase == Essential || phase == Base || phase == Optional)
        resources[phase].push_back(entry);
}

void PatchAnalisysManager::AddDamgedList(const AssetBundlePatchData& entry) {
    Packages& damaged = resources[Damaged];
    if (std::ranges::find(damaged, entry.name, &AssetBundlePatchData::name) == damaged.end()) damaged.push_back(entry);
}

uint64_t PatchAnalisysManager::GetPatchFileSize(std::initializer_list<PatchPhase> phases) const {
    uint64_t size = 0;
    for (PatchPhase phase : phases)
        if (auto found = resources.find(phase); found != resources.end())
            for (auto& entry : found->second) size += uint64_t(entry.bytes);
    return size;
}

bool PatchAnalisysManager::isValidDownLoad(PatchPhase phase) const {
    auto found = resources.find(phase);
    return found != resources.end() && !found->second.empty();
}
