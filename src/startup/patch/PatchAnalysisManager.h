#pragma once
#include "startup/patch/PatchList.h"

// What is to be done with each package of the patch list.
namespace PatchAnalysisManager {
using Packages = std::vector<AssetBundlePatchData>;

Packages& cachedResc();                 // here already, and to be opened
Packages& Resources(PatchPhase phase);  // to be downloaded
inline Packages& damagedResc() { return Resources(PatchPhase::Damaged); }

void Clear();                                 // the damaged ones stay
void Sort(const AssetBundlePatchList& list);  // Clear, and Add each
void Add(const AssetBundlePatchData& entry);
void AddToDownloads(const AssetBundlePatchData& entry);  // one of no phase is never downloaded
void AddDamagedList(const AssetBundlePatchData& entry);  // each name once

uint64_t GetPatchFileSize(std::initializer_list<PatchPhase> phases);

inline bool isValidEssentialDownLoad() { return !Resources(PatchPhase::Essential).empty(); }
inline bool isValidbaseDownLoad() { return !Resources(PatchPhase::Base).empty(); }
inline bool isValidOptionalDownLoad() { return !Resources(PatchPhase::Optional).empty(); }
inline bool isValidDamagedDownLoad() { return !damagedResc().empty(); }
inline bool isValidDownLoad() { return isValidEssentialDownLoad() || isValidbaseDownLoad(); }
}  // namespace PatchAnalysisManager
