#pragma once
#include <map>

#include "startup/patch/PatchList.h"

// What is to be done with each package of the patch list.
class PatchAnalisysManager {
public:
    using Packages = std::vector<AssetBundlePatchData>;

    void Sort(const AssetBundlePatchList& list);  // anew; the damaged ones stay
    void Add(const AssetBundlePatchData& entry);
    void AddDamgedList(const AssetBundlePatchData& entry);

    Packages& Resources(PatchPhase phase) { return resources[phase]; }
    uint64_t GetPatchFileSize(std::initializer_list<PatchPhase> phases) const;
    bool isValidDownLoad(PatchPhase phase) const;
    bool isValidDownLoad() const { return isValidDownLoad(PatchPhase::Essential) || isValidDownLoad(PatchPhase::Base); }

    Packages cachedResc;  // here already, and to be opened

private:
    std::map<PatchPhase, Packages> resources;  // to be downloaded
};
