#pragma once
#include "startup/patch/PatchList.h"

class Transfer;

// The downloaded packages on this machine, each under its name and version.
namespace PackageCache {
std::string PathOf(const AssetBundlePatchData& entry);
bool Has(const AssetBundlePatchData& entry);

// Both block, beside the game. What isn't exactly the listed package is not kept, and throws.
void Download(const AssetBundlePatchData& entry, Transfer& transfer);
void Check(const AssetBundlePatchData& entry);

void RemoveOthers(const AssetBundlePatchList& listed);  // old versions
}  // namespace PackageCache
